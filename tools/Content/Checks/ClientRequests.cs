/*
 * Scans the methods of Client.dll and Patch.dll once, in the constructor, and sorts what they name
 * by constant strings into lists for the checks. Text keys come from TextKeys.In; sprites, views,
 * templates and children come from the recorded calls, each of which goes to the first branch that
 * fits it. Names that code gives to scene objects it creates are gathered on the way and taken out
 * of the children at the end. Both assemblies stay open until Dispose.
 */
using Mono.Cecil;
using Orvex.Engine;

namespace Kettlehelm.Content.Checks;

/// <summary>What the compiled game and its patch ask for by name.</summary>
public sealed class ClientRequests : IDisposable
{
    const string CopyMark = "(Clone)";

    readonly ClientCalls client = new(Path.Combine(AppContext.BaseDirectory, "Client.dll"));
    readonly ClientCalls patch = new(Path.Combine(AppContext.BaseDirectory, "Patch.dll"));

    public ClientRequests()
    {
        // Looked up in the client alone, so set numbers in calls of the patch are also named by
        // the client's type.
        var icons = client.Find("IconType")!;
        var searches = new ChildSearches();
        var made = new HashSet<string>();
        Texts.AddRange(client.Methods().Concat(patch.Methods()).SelectMany(TextKeys.In));
        foreach (var call in client.All().Concat(patch.All()).Where(call => call.Constants.Any(given => given is string)))
        {
            // Unknown constants in front are skipped: null, 3, "sword" matches as 3, "sword". The
            // 3 then becomes the name of the IconType field whose constant is 3, and First throws
            // when there is none.
            if (
                call.Method.Name is "LoadSpriteItem" or "SetSprite"
                && call.Constants.SkipWhile(given => given == null).ToArray() is [int set, string sprite, ..]
            )
                Sprites.Add(($"{icons.Fields.First(field => field.HasConstant && (int)field.Constant == set).Name}/{sprite}", call));
            else if (call.Method.Name == ".ctor" && call.Constants is [int, TypeReference view, string template, ..])
                Views.Add((view.Resolve(), template, call));
            else if (call.Text("templateName") is { } own)
                Views.Add((call.Caller, own, call));
            else if (call.Text("pathName") is { } overlay)
                Templates.Add((overlay, call));
            else if (call.Method.Name == "GetUITemplatePath" && call.Constants[0] is string path)
                Templates.Add((path, call));
            else if (call.Method.DeclaringType.Name == nameof(SceneObject) && call.Text("name") is { } created)
                made.Add(created);
            else if (searches.ChildOf(call) is { } child && !child.Contains(CopyMark, StringComparison.Ordinal))
                Children.Add((child, call));
        }
        // Has to wait for the end, since the call that creates an object may come after the one
        // that looks for it. Only whole texts match, so a path that merely ends in a created name
        // stays.
        Children.RemoveAll(request => made.Contains(request.Child));
    }

    public List<(string Key, string File, int Line)> Texts { get; } = [];

    /// <summary>As "set/name".</summary>
    public List<(string Sprite, ClientCall Call)> Sprites { get; } = [];

    /// <summary>Classes with the template that each of them shows.</summary>
    public List<(TypeDefinition View, string Template, ClientCall Call)> Views { get; } = [];

    public List<(string Template, ClientCall Call)> Templates { get; } = [];

    /// <summary>Names and paths of children, without those that code makes itself.</summary>
    public List<(string Child, ClientCall Call)> Children { get; } = [];

    public void Dispose()
    {
        client.Dispose();
        patch.Dispose();
    }
}
