using Mono.Cecil;
using Orvex.Engine;

namespace Kettlehelm.Content.Checks;

/// <summary>Which templates the game's classes find their children in.</summary>
public sealed class ViewBook(ContentBuild build)
{
    const string View = "Orvex.UI.UIView";
    const string Component = "Orvex.Engine.Component";
    static readonly string[] Framework = [View, "Orvex.UI.UIWindow", "Orvex.UI.UIScreen"];

    readonly TemplateBook templates = build.Shared<TemplateBook>();
    readonly Dictionary<string, ViewTemplates> views = [];

    /// <summary>Notes the template of a view, also for what its class derives from.</summary>
    public void Add(TypeDefinition view, string template, ClientCall call)
    {
        string[] classes = [.. ClientCalls.Lineage(view).Select(type => type.FullName)];
        if (!classes.Contains(View))
            return;
        Ask(template, call);
        if (!templates.ByPath.TryGetValue(PathOf(template), out var root))
            return;
        foreach (var name in classes.TakeWhile(name => !Framework.Contains(name)))
        {
            if (!views.TryGetValue(name, out var known))
                views[name] = known = new ViewTemplates([]);
            known.Roots.Add((PathOf(template), root));
        }
    }

    public void Ask(string template, ClientCall call) =>
        build.Names.Ask(NameKind.Template, PathOf(template), call.File, call.LineOf(template));

    /// <summary>
    /// Reports a child that isn't in the template of the class that looks for it. A class that is no view itself gets its view from
    /// others, so any template may have the child, and none needs to if the code asks whether it is there. A view without a template
    /// isn't in use yet.
    /// </summary>
    public void Check(string child, ClientCall call)
    {
        var caller = call.Caller.FullName;
        if (views.TryGetValue(caller, out var view) || templates.ByComponent.TryGetValue(caller, out view))
            view.Check(build.Problems, child, call);
        else if (
            !call.IsTested
            && !ClientCalls.Lineage(call.Caller).Any(type => type.FullName is View or Component)
            && !templates.ByPath.Values.Any(root => ViewTemplates.Has(root.Transform, child))
        )
            build.Problems.Add(call.File, call.Line, $"no template has \"{child}\"");
    }

    static string PathOf(string template) => $"gameuiprefab/{template.ToLowerInvariant()}";
}
