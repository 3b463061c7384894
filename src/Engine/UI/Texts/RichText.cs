using System.Globalization;
using System.Text;

namespace Orvex.Engine;

/// <summary>How a stretch of a text looks where tags say so.</summary>
/// <param name="Size">Font size in canvas units.</param>
/// <param name="Color">Null for the text's own.</param>
/// <param name="Sprite">Set when the stretch is one character that stands for a picture.</param>
readonly record struct TextStyle(float Size, Color? Color = null, bool Bold = false, bool Italic = false, Sprite? Sprite = null);

/// <param name="End">Place after its last character.</param>
readonly record struct TextSpan(int End, TextStyle Style);

/// <summary>
/// Takes the tags out of a text: color, font color, size, b, i, br, sprite. A style tag only disappears; anything else in
/// angle brackets is text, since players write such things.
/// </summary>
static class RichText
{
    const char SpriteMark = '\uFFFC';

    static readonly Dictionary<string, Color> names = new()
    {
        ["black"] = Color.Black,
        ["white"] = Color.White,
        ["red"] = new(1, 0, 0),
        ["green"] = new(0, 0.5f, 0),
        ["blue"] = new(0, 0, 1),
        ["yellow"] = new(1, 1, 0),
        ["orange"] = new(1, 0.5f, 0),
        ["purple"] = new(0.63f, 0.13f, 0.94f),
        ["grey"] = new(0.5f, 0.5f, 0.5f),
        ["gray"] = new(0.5f, 0.5f, 0.5f),
    };

    /// <summary>The text without tags; `spans` gets its looks from the first character to the last.</summary>
    public static string Parse(string text, float size, Sprite[] sprites, List<TextSpan> spans)
    {
        var plain = new StringBuilder(text.Length);
        var colors = new Stack<Color?>([null]);
        var sizes = new Stack<float>([size]);
        var bold = 0;
        var italic = 0;
        var at = 0;
        while (at < text.Length)
        {
            var open = text.IndexOf('<', at);
            var close = open < 0 ? -1 : text.IndexOf('>', open);
            if (close < 0)
                break;
            plain.Append(text, at, open - at);
            EndSpan();
            if (!Apply(text.AsSpan(open + 1, close - open - 1)))
            {
                plain.Append('<');
                close = open;
            }
            at = close + 1;
        }
        plain.Append(text, at, text.Length - at);
        EndSpan();
        return plain.ToString();

        TextStyle Style() => new(sizes.Peek(), colors.Peek(), bold > 0, italic > 0);

        void EndSpan(Sprite? sprite = null)
        {
            if (plain.Length > (spans.Count == 0 ? 0 : spans[^1].End))
                spans.Add(new(plain.Length, Style() with { Sprite = sprite }));
        }

        bool Apply(ReadOnlySpan<char> tag)
        {
            var end = tag.IndexOfAny('=', ' ');
            var name = (end < 0 ? tag : tag[..end]).ToString().ToLowerInvariant();
            var value = end < 0 ? "" : ValueIn(tag[end..]);
            switch (name)
            {
                case "br" or "br/":
                    plain.Append('\n');
                    break;
                case "b":
                    bold++;
                    break;
                case "/b":
                    bold = Math.Max(bold - 1, 0);
                    break;
                case "i":
                    italic++;
                    break;
                case "/i":
                    italic = Math.Max(italic - 1, 0);
                    break;
                case "color" or "font" when ColorOf(value) is { } color:
                    colors.Push(color);
                    break;
                case "/color" or "/font":
                    if (colors.Count > 1)
                        colors.Pop();
                    break;
                case "size" when SizeOf(value, sizes.Peek()) is { } newSize:
                    sizes.Push(newSize);
                    break;
                case "/size":
                    if (sizes.Count > 1)
                        sizes.Pop();
                    break;
                case "sprite" when Array.Find(sprites, s => s.Name == value) is { } sprite:
                    plain.Append(SpriteMark);
                    EndSpan(sprite);
                    break;
                case "style" or "/style":
                    break;
                default:
                    return false;
            }
            return true;
        }
    }

    /// <summary>What stands behind the last equals sign, without quotes.</summary>
    static string ValueIn(ReadOnlySpan<char> rest) => rest[(rest.LastIndexOf('=') + 1)..].Trim("\"' /").ToString();

    static Color? ColorOf(string value) =>
        names.TryGetValue(value.ToLowerInvariant(), out var color) || Color.TryParse(value, out color) ? color : null;

    /// <summary>"30", "80%", "+4" or "-4".</summary>
    static float? SizeOf(string value, float current)
    {
        var isShare = value.EndsWith('%');
        if (!float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            return null;
        var size =
            isShare ? current * number / 100
            : value[0] is '+' or '-' ? current + number
            : number;
        return Math.Clamp(size, 1, 400);
    }
}
