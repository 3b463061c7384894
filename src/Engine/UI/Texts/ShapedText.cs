using System.Globalization;
using System.Text;
using HarfBuzzSharp;

namespace Orvex.Engine;

/// <summary>Characters that stay together on a line: what one group of glyphs shows.</summary>
/// <param name="Start">Place of its first character in the text.</param>
/// <param name="Run">Number of the run whose look it has.</param>
readonly record struct TextCluster(
    int Start,
    int Run,
    int FirstGlyph,
    int GlyphCount,
    float Width,
    bool IsBlank,
    bool EndsLine,
    bool MayEndLine
);

/// <summary>Neighbouring characters of one font and look.</summary>
/// <param name="Face">Null where no font knows the characters; they show as boxes.</param>
readonly record struct TextRun(FontFace? Face, TextStyle Style);

/// <param name="End">Cluster after the last one; a line break belongs to neither line.</param>
/// <param name="Width">Without blanks at the end.</param>
/// <param name="SplitsWord">The next line goes on in the middle of a word, for want of room.</param>
readonly record struct TextLine(int First, int End, float Width, bool SplitsWord);

/// <summary>
/// A text turned into glyphs, before it is broken into lines. Widths grow with the size, so the same glyphs serve when a text is shrunk.
/// </summary>
sealed class ShapedText
{
    /// <summary>Height of a sprite beside letters of size 1.</summary>
    public const float SpriteHeight = 1.15f;

    const float BoxWidth = 0.6f;
    const char Ellipsis = '…';

    static readonly HarfBuzzSharp.Buffer buffer = new();

    readonly List<TextCluster> clusters = [];
    readonly List<TextRun> runs = [];
    readonly List<ushort> glyphs = [];
    readonly List<(float X, float Y)> offsets = [];
    readonly FontAsset? font;
    readonly TextSpan[] spans;

    public ShapedText(string text, FontAsset? font, IReadOnlyList<TextSpan> spans)
    {
        Text = text;
        this.font = font;
        this.spans = [.. spans];
        var start = 0;
        foreach (var span in spans)
        {
            AddSpan(start, span.End, font, span.Style);
            start = span.End;
        }
    }

    /// <summary>The size of the largest letters.</summary>
    public float LargestSize => runs.Count == 0 ? 0 : runs.Max(static r => r.Style.Size);

    /// <summary>The characters that show; a sprite is one of them.</summary>
    public string Text { get; }

    public IReadOnlyList<TextCluster> Clusters => clusters;

    public IReadOnlyList<TextRun> Runs => runs;

    public ushort GlyphAt(int index) => glyphs[index];

    /// <summary>A glyph's place from the start of its cluster, y down.</summary>
    public (float X, float Y) OffsetAt(int index) => offsets[index];

    /// <summary>Breaks the text so that no line is wider than allowed.</summary>
    public void BreakLines(float allowed, List<TextLine> lines)
    {
        lines.Clear();
        // A rectangle made for exactly this text must hold it in spite of rounding.
        allowed += 0.05f;
        var first = 0;
        var lastChance = -1;
        var width = 0f;
        for (var i = 0; i < clusters.Count; i++)
        {
            var cluster = clusters[i];
            if (cluster.EndsLine)
            {
                lines.Add(Line(first, i, false));
                first = i + 1;
                lastChance = -1;
                width = 0;
                continue;
            }
            if (!cluster.IsBlank && width + cluster.Width > allowed && i > first)
            {
                var end = lastChance > first ? lastChance : i;
                lines.Add(Line(first, end, lastChance <= first));
                first = end;
                lastChance = -1;
                width = WidthOf(end, i);
            }
            width += cluster.Width;
            if (cluster.MayEndLine)
                lastChance = i + 1;
        }
        lines.Add(Line(first, clusters.Count, false));
    }

    /// <summary>Its first characters, with an ellipsis behind them.</summary>
    public ShapedText Cut(int characters)
    {
        if (characters < Text.Length && char.IsLowSurrogate(Text[characters]))
            characters--;
        var last = Array.Find(spans, span => span.End >= characters);
        TextSpan[] kept = [.. spans.TakeWhile(span => span.End < characters), last with { End = characters }];
        return new(Text[..characters] + Ellipsis, font, [.. kept, new(characters + 1, last.Style with { Sprite = null })]);
    }

    /// <summary>The character at which a line leaves that much room.</summary>
    public int EndOf(TextLine line, float room)
    {
        var end = line.First;
        while (end < line.End && WidthOf(line.First, end + 1) <= room)
            end++;
        return end < clusters.Count ? clusters[end].Start : Text.Length;
    }

    public float WidthOf(int first, int end)
    {
        var width = 0f;
        for (var i = first; i < end; i++)
            width += clusters[i].Width;
        return width;
    }

    TextLine Line(int first, int end, bool splitsWord)
    {
        var last = end;
        while (last > first && clusters[last - 1].IsBlank)
            last--;
        return new(first, end, WidthOf(first, last), splitsWord);
    }

    void AddSpan(int start, int end, FontAsset? font, TextStyle style)
    {
        if (style.Sprite is { } sprite)
        {
            runs.Add(new(null, style));
            clusters.Add(new(start, runs.Count - 1, 0, 0, style.Size * SpriteHeight * sprite.Size.X / sprite.Size.Y, false, false, true));
            return;
        }
        while (start < end)
        {
            if (Text[start] == '\n')
            {
                clusters.Add(new(start, runs.Count - 1, 0, 0, 0, true, true, false));
                start++;
                continue;
            }
            var (face, next) = NextPiece(start, end, font);
            runs.Add(new(face, style));
            if (face is null)
                AddBoxes(start, next, style.Size);
            else
                AddGlyphs(start, next, face, style.Size);
            start = next;
        }
    }

    /// <summary>How far one font reaches.</summary>
    (FontFace? Face, int End) NextPiece(int start, int end, FontAsset? font)
    {
        FontFace? face = null;
        var at = start;
        var decided = false;
        while (at < end && Text[at] != '\n')
        {
            var rune = RuneAt(at);
            // Blanks and marks on letters stay in the font of what stands before them.
            if (!decided || !(Rune.IsWhiteSpace(rune) || IsMark(rune)))
            {
                var needed = FaceFor(rune, font);
                if (decided && !ReferenceEquals(needed, face))
                    break;
                face = needed;
                decided = true;
            }
            at += rune.Utf16SequenceLength;
        }
        return (face, at);
    }

    static FontFace? FaceFor(Rune rune, FontAsset? font)
    {
        if (IsMark(rune))
            rune = new('?');
        return font is null ? SystemFonts.Find(rune.Value) : font.FaceWith(rune.Value);
    }

    static bool IsMark(Rune rune) =>
        Rune.GetUnicodeCategory(rune)
            is UnicodeCategory.NonSpacingMark
                or UnicodeCategory.EnclosingMark
                or UnicodeCategory.Format
                or UnicodeCategory.Control;

    Rune RuneAt(int index) => Rune.TryGetRuneAt(Text, index, out var rune) ? rune : Rune.ReplacementChar;

    void AddBoxes(int start, int end, float size)
    {
        for (int at = start, next; at < end; at = next)
        {
            // Several characters may make one emoji.
            next = at + StringInfo.GetNextTextElementLength(Text.AsSpan(at, end - at));
            clusters.Add(new(at, runs.Count - 1, 0, 0, size * BoxWidth, Rune.IsWhiteSpace(RuneAt(at)), false, MayEndAfter(at, next)));
        }
    }

    void AddGlyphs(int start, int end, FontFace face, float size)
    {
        buffer.ClearContents();
        buffer.AddUtf16(Text.AsSpan(), start, end - start);
        buffer.GuessSegmentProperties();
        face.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var unit = size / face.UnitsPerEm;
        for (var i = 0; i < infos.Length; )
        {
            var cluster = infos[i].Cluster;
            var first = glyphs.Count;
            var width = 0f;
            for (; i < infos.Length && infos[i].Cluster == cluster; i++)
            {
                glyphs.Add((ushort)infos[i].Codepoint);
                offsets.Add((width + places[i].XOffset * unit, -places[i].YOffset * unit));
                width += places[i].XAdvance * unit;
            }
            var at = (int)cluster;
            var next = i < infos.Length && infos[i].Cluster > cluster ? (int)infos[i].Cluster : end;
            clusters.Add(
                new(at, runs.Count - 1, first, glyphs.Count - first, width, char.IsWhiteSpace(Text[at]), false, MayEndAfter(at, next))
            );
        }
    }

    /// <summary>Whether a line may end behind the cluster that begins at one place, when the next begins at another.</summary>
    bool MayEndAfter(int start, int next)
    {
        if (next >= Text.Length)
            return false;
        var last = next > start + 1 && char.IsLowSurrogate(Text[next - 1]) ? next - 2 : next - 1;
        return LineBreaks.Between(RuneAt(last), RuneAt(next));
    }
}
