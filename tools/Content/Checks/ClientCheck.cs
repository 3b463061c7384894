using Mono.Cecil;
using Orvex.Engine;

namespace Kettlehelm.Content.Checks;

/// <summary>
/// Asks the compiled game and its patch which sprites, templates and children of templates they look up by name. Whatever isn't there
/// would show as nothing, or fail, once a player comes to it.
/// </summary>
public sealed class ClientCheck : IContentStep
{
    private const string CopyMark = "(Clone)";

    public string Name => "what code asks for";

    public void Run(ContentBuild build)
    {
        using var client = new ClientCalls(Path.Combine(AppContext.BaseDirectory, "Client.dll"));
        using var patch = new ClientCalls(Path.Combine(AppContext.BaseDirectory, "Patch.dll"));
        TypeDefinition icons = client.Find("IconType")!;
        var views = new ViewBook(build);
        var searches = new ChildSearches();
        var lookups = new List<(ClientCall Call, string Child)>();
        var made = new HashSet<string>();
        foreach (ClientCall call in client.All().Concat(patch.All()))
        {
            if (call.Method.Name == "LoadSpriteItem" && call.Constants is [int set, string sprite, ..])
            {
                string name = icons.Fields.First(field => field.HasConstant && (int)field.Constant == set).Name;
                build.Names.Ask(NameKind.Sprite, $"{name}/{sprite}", call.File, call.Line);
            }
            else if (call.Method.Name == ".ctor" && call.Constants is [int, string window, string template, ..])
                views.Add(client.Find(window), template, call);
            else if (call.Text("templateName") is { } own)
                views.Add(call.Caller, own, call);
            else if (call.Text("pathName") is { } overlay)
                views.Ask(overlay, call);
            else if (call.Method.Name == "GetUITemplatePath" && call.Constants[0] is string path)
                views.Ask(path, call);
            else if (call.Method.DeclaringType.Name == nameof(SceneObject) && call.Text("name") is { } created)
                made.Add(created);
            else if (searches.ChildOf(call) is { } child && !child.Contains(CopyMark, StringComparison.Ordinal))
                lookups.Add((call, child));
        }

        // Templates follow once the last window is there; until then "wanted.tsv" lists what is missing.
        foreach (NameKind kind in new[] { NameKind.Sprite, NameKind.Figure, NameKind.Sound, NameKind.Effect })
            build.Names.Complete(kind);

        foreach ((ClientCall call, string child) in lookups)
        {
            if (!made.Contains(child))
                views.Check(child, call);
        }
    }
}
