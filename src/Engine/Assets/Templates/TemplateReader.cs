/*
 * Turns a tree of expanded template elements into a tree of scene objects in three passes. Build
 * walks the elements, makes the objects with their components and notes each pair of element and
 * object in `objects`. Read then goes through that list to set the values, with TemplateValues
 * turning texts into what fields take, and goes through it once more to call OnRestored. A reader
 * serves one Read only, so the list holds the objects of a single template.
 */
using System.Numerics;
using System.Reflection;

namespace Orvex.Engine;

/// <summary>
/// Builds the template object that a template's text describes. The language is explained in content/templates/README.md.
/// </summary>
public sealed class TemplateReader
{
    /// <summary>
    /// Parents stand before their children, since Build adds an object before it goes down. Both
    /// later passes keep this order.
    /// </summary>
    readonly List<(TemplateElement Element, SceneObject Object)> objects = [];
    readonly TemplateValues values;

    TemplateReader(IAssetSource assets) => values = new TemplateValues(assets);

    /// <summary>Reads a template without styles; <see cref="TemplateStyles.Expand"/> makes one out of a written file.</summary>
    /// <exception cref="TemplateException">Something in the text can't be built.</exception>
    public static SceneObject Read(TemplateElement template, IAssetSource assets, string name)
    {
        var reader = new TemplateReader(assets);
        var root = reader.Build(template);
        // A name written in the text wins over the one that the caller gives.
        if (template["name"] is null)
            root.Name = name;
        // References may point forward, so values are set when all objects and components stand.
        foreach (var (element, obj) in reader.objects)
            reader.SetValues(element, obj);
        // A loop of its own after the values, so that a component's OnRestored finds the fields of
        // the others already set.
        foreach (var (_, obj) in reader.objects)
        foreach (var component in obj.Components)
            component.OnRestored();
        return root;
    }

    SceneObject Build(TemplateElement element)
    {
        if (element.Tag != "object")
            throw element.Problem($"there is no style '{element.Tag}'");
        var obj = new SceneObject(element["name"] ?? "object", isTemplate: true);
        objects.Add((element, obj));
        // Components are attached in the order of their elements, which SetValues counts on when
        // it pairs the two again.
        foreach (var child in element.Children)
            if (child.IsObject)
                Build(child).Transform.SetParent(obj.Transform, keepWorld: false);
            else
                obj.Attach(NewComponent(child));
        return obj;
    }

    static Component NewComponent(TemplateElement element)
    {
        var type = ComponentTypes.Find(element.Tag) ?? throw element.Problem($"there is no component '{element.Tag}'");
        // The constructor needn't be public, but it must take no arguments.
        return (Component)Activator.CreateInstance(type, nonPublic: true)!;
    }

    void SetValues(TemplateElement element, SceneObject obj)
    {
        // Index 0 is the component that a new object already has, so the first component element
        // belongs to index 1.
        var next = 1;
        foreach (var child in element.Children)
            if (!child.IsObject)
                SetFields(child, obj.Components[next++], obj);
        // These come after the component elements and so win: with text="A" on the object and
        // text="B" on the component it goes to, the field ends as "A".
        foreach (var (name, text) in element.Attributes)
            if (!TemplatePlacement.IsOwn(name))
                SetField(element, obj, name, text);
        TemplatePlacement.Apply(element, obj);
    }

    void SetFields(TemplateElement element, Component component, SceneObject obj)
    {
        // `enabled` must be written in small letters; other names go through FieldOf, which
        // forgives capitals.
        foreach (var (name, text) in element.Attributes)
            if (name == "enabled")
                component.Enabled = (bool)values.Read(text, typeof(bool), element, obj)!;
            else
                Set(
                    component,
                    FieldOf(component.GetType(), name) ?? throw element.Problem($"{element.Tag} has no field '{name}'"),
                    text,
                    element,
                    obj
                );
        // Children with the same tag fill one field together: three `item` elements give three
        // entries. They are set after the attributes, so they win where both name the same field.
        foreach (var group in element.Children.GroupBy(static c => c.Tag))
        {
            var field = FieldOf(component.GetType(), group.Key) ?? throw group.First().Problem($"{element.Tag} has no field '{group.Key}'");
            field.SetValue(component, values.ReadEntries([.. group], field.FieldType, obj));
        }
    }

    /// <summary>An attribute of the object that isn't its own belongs to the first component with such a field.</summary>
    void SetField(TemplateElement element, SceneObject obj, string name, string text)
    {
        // Transform is passed over, so its fields can't be set this way.
        foreach (var component in obj.Components)
            if (component is not Transform && FieldOf(component.GetType(), name) is { } field)
            {
                Set(component, field, text, element, obj);
                return;
            }
        throw element.Problem($"neither the object nor one of its components has a '{name}'");
    }

    void Set(Component component, FieldInfo field, string text, TemplateElement element, SceneObject obj) =>
        field.SetValue(component, values.Read(text, field.FieldType, element, obj));

    static FieldInfo? FieldOf(Type type, string name) => TemplateValues.FieldOf(Copying.StoredFields(type), name);
}
