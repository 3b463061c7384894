/*
 * Rewrites a template's elements until no use of a style is left. Add collects the styles by name
 * and must have run for those that Expand will meet. ExpandObject makes the copies for `repeat`,
 * ExpandOne replaces a use by the style's piece, and ExpandChildren goes down a level and drops
 * what `if` rules out; they call each other until the tree is done. The set `open` travels along
 * with the styles whose pieces are being expanded, so that a style leading back to itself ends as
 * a problem and not in endless recursion.
 */
using System.Globalization;

namespace Orvex.Engine;

/// <summary>
/// The elements that style files add to the template language. A style is a piece of template with parameters; where its name is used
/// as a tag, the piece is put in, changed by what the use says.
/// </summary>
public sealed class TemplateStyles
{
    const string Slot = "content";

    readonly Dictionary<string, TemplateElement> styles = [];

    /// <summary>Takes over the styles of a file: `styles` with one `style` element each.</summary>
    public void Add(string text, string file)
    {
        foreach (var style in TemplateElement.Parse(text, file).Children)
        {
            var name = style["name"] ?? throw style.Problem("a style needs a name");
            if (style.Children.Count != 1 || !style.Children[0].IsObject)
                throw style.Problem($"style '{name}' must hold exactly one object");
            if (!styles.TryAdd(name, style))
                throw style.Problem($"there is another style '{name}' in {styles[name].File}, line {styles[name].Line}");
        }
    }

    /// <summary>The element with all styles put in: only `object` elements and their components are left.</summary>
    public TemplateElement Expand(TemplateElement template) => Single(ExpandObject(template, []), template);

    /// <summary>
    /// A root with repeat="0" or repeat="2" gives no element or two, and both are refused here.
    /// </summary>
    static TemplateElement Single(List<TemplateElement> expanded, TemplateElement template) =>
        expanded.Count == 1 ? expanded[0] : throw template.Problem("a template has exactly one root");

    List<TemplateElement> ExpandObject(TemplateElement element, HashSet<string> open)
    {
        if (element["repeat"] is not { } repeat)
            return [ExpandOne(element, open)];
        if (!int.TryParse(repeat, CultureInfo.InvariantCulture, out var times) || times < 0)
            throw element.Problem($"'{repeat}' is no number of times");
        var copies = new List<TemplateElement>();
        // The number counts from 1: repeat="3" fills the copies with 1, 2 and 3, and repeat="0"
        // leaves none.
        for (var n = 1; n <= times; n++)
        {
            var copy = element.Fill(new() { ["n"] = n.ToString(CultureInfo.InvariantCulture) });
            // Left in place, it would be merged into the style's piece like any other attribute.
            copy.Attributes.Remove("repeat");
            copies.Add(ExpandOne(copy, open));
        }
        return copies;
    }

    TemplateElement ExpandOne(TemplateElement element, HashSet<string> open)
    {
        // The use's children are expanded before its tag goes into `open`, so a `panel` may stand
        // in the content of another `panel`, but not in the piece of the style `panel` itself.
        var use = ExpandChildren(element, open);
        if (use.Tag == "object")
            return use;
        if (!styles.TryGetValue(use.Tag, out var style))
            throw use.Problem($"there is no style '{use.Tag}'");
        if (!open.Add(use.Tag))
            throw use.Problem($"style '{use.Tag}' contains itself");
        // The style's attributes are its parameters with their defaults. What the use gives for
        // them is taken out of its attributes, so that Merge doesn't write it on the object too;
        // `name` stays, as it names the object.
        var values = new Dictionary<string, string>(style.Attributes);
        foreach (var parameter in style.Attributes.Keys)
            if (parameter != "name" && use.Attributes.Remove(parameter, out var value))
                values[parameter] = value;
        var body = style.Children[0].Fill(values, use);
        // Done before the piece is expanded, so that a slot inside the use of another style is
        // filled first and its children are then handed on to that style.
        Merge(body, use);
        // After Merge, so the tag becomes the name only if neither the use nor the piece has one.
        body.Attributes.TryAdd("name", use.Tag);
        // The piece may itself be the use of another style, and its own children are still to be
        // expanded.
        var result = ExpandOne(body, open);
        open.Remove(use.Tag);
        return result;
    }

    TemplateElement ExpandChildren(TemplateElement element, HashSet<string> open)
    {
        var result = element.WithoutChildren();
        // Only an `if` with empty text drops the child and what is below it; any other text, even
        // "false", keeps it. Components and the slot keep their tags, and just their children are
        // expanded.
        foreach (var child in element.Children)
            if (child["if"] is "")
                continue;
            else if (child.IsObject && child.Tag != Slot)
                result.Children.AddRange(ExpandObject(child, open));
            else
                result.Children.Add(ExpandChildren(child, open));
        result.Attributes.Remove("if");
        return result;
    }

    /// <summary>Puts the use's attributes, components and children into the style's piece.</summary>
    static void Merge(TemplateElement body, TemplateElement use)
    {
        foreach (var (name, value) in use.Attributes)
            body.Attributes[name] = value;
        // A component that both have becomes one: the use's attributes win, and its child elements
        // follow the style's, so that list entries add up.
        foreach (var component in use.Children.Where(static c => !c.IsObject))
            if (body.Children.Find(c => c.Tag == component.Tag) is { } same)
            {
                foreach (var (name, value) in component.Attributes)
                    same.Attributes[name] = value;
                same.Children.AddRange(component.Children);
            }
            else
                body.Children.Add(component);
        var children = use.Children.Where(static c => c.IsObject).ToList();
        if (!FillSlot(body, children))
            body.Children.AddRange(children);
    }

    static bool FillSlot(TemplateElement element, List<TemplateElement> children)
    {
        // A slot among the direct children goes before a deeper one, and only the first one found
        // is filled. With no children to put in, the slot just vanishes.
        var slot = element.Children.FindIndex(static c => c.Tag == Slot);
        if (slot < 0)
            return element.Children.Exists(c => FillSlot(c, children));
        element.Children.RemoveAt(slot);
        element.Children.InsertRange(slot, children);
        return true;
    }
}
