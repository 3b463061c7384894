/*
 * Turns the attributes that place an object into settings of the object and its transform. `Apply`
 * goes through them in the order of its own list, whatever their order in the template, since
 * later ones build on what earlier ones have set. The anchors come first, because they decide on
 * which axes a size or a margin counts. An object without a size takes that of its image's sprite,
 * so its components must have been added and filled before.
 */
using System.Globalization;
using System.Numerics;

namespace Orvex.Engine;

/// <summary>The attributes that every object of a template has: its name and switches, and where it stands.</summary>
static class TemplatePlacement
{
    /// <summary>
    /// The order is that of application. "anchor" written in words also sets the pivot, so "pivot"
    /// must follow it; "size" and "margin" compare the anchors, so they come later still. "name" is
    /// listed for `IsOwn` alone: the switch in `Apply` passes over it.
    /// </summary>
    static readonly string[] own = ["name", "active", "layer", "tag", "anchor", "pivot", "at", "size", "margin", "z", "angle", "scale"];

    public static bool IsOwn(string attribute) => own.Contains(attribute);

    public static void Apply(TemplateElement element, SceneObject obj)
    {
        var place = obj.Transform;
        foreach (var name in own)
            if (name == "size" && element[name] is null)
                TakeSpriteSize(obj, place);
            else if (element[name] is { } text)
                try
                {
                    Apply(name, text, obj, place);
                }
                catch (FormatException)
                {
                    // The parsers know only the text; here the element adds its file and line.
                    throw element.Problem($"'{text}' is no {name}");
                }
    }

    static void TakeSpriteSize(SceneObject obj, Transform place)
    {
        // An axis that stretches keeps the size it has. Without an image, or a sprite in it,
        // nothing changes.
        if (obj.GetComponent<Image>() is { Sprite: { } sprite })
            place.SizeDelta = Spanned(place, place.SizeDelta, sprite.Size);
    }

    static void Apply(string name, string text, SceneObject obj, Transform place)
    {
        switch (name)
        {
            case "active":
                obj.SetActive(bool.Parse(text));
                break;
            case "layer":
                obj.Layer = int.Parse(text, CultureInfo.InvariantCulture);
                break;
            case "tag":
                obj.Tag = text;
                break;
            case "anchor":
                SetAnchor(place, text);
                break;
            case "pivot":
                place.Pivot = TemplateValues.Vector(text);
                break;
            case "at":
                place.AnchoredPosition = TemplateValues.Numbers(text, 2, 2) is [var x, var y] ? new(x, y) : default;
                break;
            case "size":
                // On a stretched axis the number written is dropped and the size becomes 0.
                place.SizeDelta = Spanned(place, Vector2.Zero, TemplateValues.Vector(text));
                break;
            case "margin":
                SetMargin(place, TemplateValues.Numbers(text, 1, 4));
                break;
            case "z":
                place.LocalPosition = place.LocalPosition with { Z = TemplateValues.Numbers(text, 1, 1)[0] };
                break;
            case "angle":
                // Three numbers set all angles; otherwise the text is read again as a single one,
                // for Z.
                place.LocalAngles = TemplateValues.Numbers(text, 1, 3) is { Length: 3 } angles
                    ? new(angles)
                    : new(0, 0, TemplateValues.Numbers(text, 1, 1)[0]);
                break;
            case "scale":
                var scale = TemplateValues.Vector(text);
                place.LocalScale = new(scale, 1);
                break;
        }
    }

    /// <summary>
    /// Words for the edge or corner the object hangs on ("top left") and the ways it stretches ("wide", "tall", "fill"), or four numbers.
    /// </summary>
    static void SetAnchor(Transform place, string text)
    {
        // The first character that isn't blank decides between words and numbers, so "-0.5 0" is
        // read as numbers.
        if (!char.IsLetter(text.TrimStart()[0]))
        {
            var corners = TemplateValues.Numbers(text, 2, 4);
            place.AnchorMin = new(corners[0], corners[1]);
            // Two numbers put both anchors on one point. Unlike words, numbers leave the pivot
            // alone.
            place.AnchorMax = corners.Length == 4 ? new(corners[2], corners[3]) : place.AnchorMin;
            return;
        }
        Vector2 min = new(0.5f);
        Vector2 max = new(0.5f);
        // Words work one after the other from the centre, each on its own axis or, with "fill", on
        // both. "top wide" gives (0, 1) to (1, 1); in "wide left" the later word wins on X.
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            switch (word)
            {
                case "left":
                    min.X = max.X = 0;
                    break;
                case "right":
                    min.X = max.X = 1;
                    break;
                case "bottom":
                    min.Y = max.Y = 0;
                    break;
                case "top":
                    min.Y = max.Y = 1;
                    break;
                case "wide":
                    min.X = 0;
                    max.X = 1;
                    break;
                case "tall":
                    min.Y = 0;
                    max.Y = 1;
                    break;
                case "fill":
                    min = Vector2.Zero;
                    max = Vector2.One;
                    break;
                case "center":
                    break;
                default:
                    throw new FormatException();
            }
        place.AnchorMin = min;
        place.AnchorMax = max;
        // The pivot goes to the middle of the anchors: (0, 1) for "top left", (0.5, 1) for "top
        // wide".
        place.Pivot = (min + max) / 2;
    }

    /// <summary>A size counts only where the object doesn't stretch with its parent.</summary>
    static Vector2 Spanned(Transform place, Vector2 stretched, Vector2 free) =>
        new(place.AnchorMin.X == place.AnchorMax.X ? free.X : stretched.X, place.AnchorMin.Y == place.AnchorMax.Y ? free.Y : stretched.Y);

    /// <summary>Space to the parent's edges where the object stretches: for all four, or left, top, right and bottom.</summary>
    static void SetMargin(Transform place, float[] margin)
    {
        // Two numbers are for the sides, then for top and bottom: "8 4" leaves 8 left and right.
        var (left, top, right, bottom) = margin switch
        {
            [var all] => (all, all, all, all),
            [var x, var y] => (x, y, x, y),
            [var l, var t, var r, var b] => (l, t, r, b),
            _ => throw new FormatException(),
        };
        // Axes that don't stretch get their own offset back. With "fill", a margin of 10 makes the
        // offsets (10, 10) and (-10, -10): the upper one is negative to point inwards.
        place.OffsetMin = Spanned(place, new(left, bottom), place.OffsetMin);
        place.OffsetMax = Spanned(place, new(-right, -top), place.OffsetMax);
    }
}
