using Mono.Cecil;
using Orvex.Engine;

namespace Kettlehelm.Content.Checks;

/// <summary>
/// Asks the compiled game which sprites, templates and children of templates it looks up by name. Whatever isn't there would show as
/// nothing, or fail, once a player comes to it.
/// </summary>
public sealed class ClientCheck : IContentStep
{
    private static readonly string[] Searchers = ["UIView", "ViewSkin", "SceneObjectUtil", "Transform"];

    public string Name => "what code asks for";

    public void Run(ContentBuild build)
    {
        using var client = new ClientCalls(Path.Combine(AppContext.BaseDirectory, "Client.dll"));
        TypeDefinition icons = client.Find("IconType")!;
        var views = new Dictionary<string, ViewTemplates>(build.Shared<TemplateBook>().ByComponent);
        var lookups = new List<(ClientCall Call, string Child)>();
        foreach (ClientCall call in client.All())
        {
            switch (call.Method.Name)
            {
                case "LoadSpriteItem" when call.Constants is [int set, string sprite, ..]:
                    string name = icons.Fields.First(field => field.HasConstant && (int)field.Constant == set).Name;
                    build.Names.Ask(NameKind.Sprite, $"{name}/{sprite}", call.File, call.Line);
                    break;
                case ".ctor" when call.Method.DeclaringType.Name == "WindowEntry" && call.Text("Class") is { } window
                    && client.Find(window) != null:
                    AddWindow(build, views, call);
                    break;
                default:
                    if (call.Text("pathName") is { } template
                        || call.Method.Name == "GetUITemplatePath" && (template = call.Constants[0] as string) != null)
                        build.Names.Ask(NameKind.Template, $"gameuiprefab/{template.ToLowerInvariant()}", call.File, call.Line);
                    else if (IsSearch(call) && (call.Text("path") ?? call.Text("childName") ?? call.Text("objName")) is { } child)
                        lookups.Add((call, child));
                    break;
            }
        }

        // Templates follow once the last window is there; until then "wanted.tsv" lists what is missing.
        foreach (NameKind kind in new[] { NameKind.Sprite, NameKind.Figure, NameKind.Sound, NameKind.Effect })
            build.Names.Complete(kind);

        foreach ((ClientCall call, string child) in lookups)
        {
            if (views.TryGetValue(call.Caller.FullName, out ViewTemplates? view) && !child.Contains('{'))
                view.Check(build.Problems, child, call);
        }
    }

    /// <summary>A window's template belongs to its class.</summary>
    private static void AddWindow(ContentBuild build, Dictionary<string, ViewTemplates> views, ClientCall entry)
    {
        string template = $"gameuiprefab/{entry.Text("Template")!.ToLowerInvariant()}";
        build.Names.Ask(NameKind.Template, template, entry.File, entry.Line);
        if (build.Shared<TemplateBook>().ByPath.TryGetValue(template, out SceneObject? root))
            views[entry.Text("Class")!] = new ViewTemplates([(template, root)]);
    }

    /// <summary>Whether the call looks for a child: by the framework's searches, or by one that the class has for itself.</summary>
    private static bool IsSearch(ClientCall call)
    {
        TypeReference owner = call.Method.DeclaringType;
        return Searchers.Contains(owner.Name) || owner.FullName == call.Caller.FullName;
    }
}
