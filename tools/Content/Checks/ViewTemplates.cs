using System.Reflection;
using Orvex.Engine;

namespace Kettlehelm.Content.Checks;

/// <summary>The templates in which a class finds its children.</summary>
public sealed class ViewTemplates(List<(string Template, SceneObject Root)> roots)
{
    public List<(string Template, SceneObject Root)> Roots { get; } = roots;

    /// <summary>Reports a name or path that one of the templates doesn't have anywhere.</summary>
    public void Check(Problems problems, string child, ClientCall call)
    {
        foreach (var (template, root) in Roots)
        {
            if (!Has(root.Transform, child))
                problems.Add(call.File, call.Line, $"the template {template} has no \"{child}\"");
        }
    }

    /// <summary>Whether the object or one below it has that name, or a child at that path.</summary>
    public static bool Has(Transform at, string child) =>
        at.Name == child || at.Find(child) != null || at.Children.Any(below => Has(below, child));
}

/// <summary>All templates, as the game builds them.</summary>
public sealed class TemplateBook
{
    /// <summary>By path below the asset folder, in small letters, without the extension.</summary>
    public Dictionary<string, SceneObject> ByPath { get; } = [];

    /// <summary>By the name of a component's class: the objects that carry it.</summary>
    public Dictionary<string, ViewTemplates> ByComponent { get; } = [];

    /// <summary>The fields of the game's components that must not be null and that their template leaves so.</summary>
    public IEnumerable<(string Template, string Problem)> UnsetFields()
    {
        var nullability = new NullabilityInfoContext();
        return from pair in ByPath
            from component in pair.Value.GetComponentsBelow<Component>(includeInactive: true)
            from field in component.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
            where field.FieldType.IsAssignableTo(typeof(EngineObject)) && field.GetValue(component) is null
            where nullability.Create(field).ReadState == NullabilityState.NotNull
            select (pair.Key, $"the {component.GetType().Name} of \"{component.Name}\" needs its {field.Name}");
    }

    public void Add(string path, SceneObject template)
    {
        ByPath[path] = template;
        foreach (var component in template.GetComponentsBelow<Component>(includeInactive: true))
        {
            for (var type = component.GetType(); type != typeof(Component); type = type.BaseType!)
            {
                if (!ByComponent.TryGetValue(type.FullName!, out var view))
                    ByComponent[type.FullName!] = view = new ViewTemplates([]);
                view.Roots.Add((path, component.SceneObject));
            }
        }
    }
}
