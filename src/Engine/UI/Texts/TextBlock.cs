using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>A text laid out in a rectangle and ready to be drawn. Coordinates start at the rectangle's upper left corner, y down.</summary>
sealed class TextBlock : IDisposable
{
    readonly ShapedText shaped;
    readonly List<TextLine> lines;
    readonly List<float> lineStarts = [];
    readonly List<float> baselines = [];
    readonly List<TextPiece> pieces = [];
    readonly float scale;

    public TextBlock(ShapedText shaped, List<TextLine> lines, float scale, TextMetrics metrics, Vector2 room, TextAlign align)
    {
        this.shaped = shaped;
        this.lines = lines;
        this.scale = scale;
        Metrics = metrics;
        var height = metrics.HeightOf(lines.Count) * scale;
        var column = (int)align % 3;
        var row = (int)align / 3;
        var top = (room.Y - height) * row / 2;
        using var builder = new SKTextBlobBuilder();
        for (var i = 0; i < lines.Count; i++)
        {
            lineStarts.Add((room.X - lines[i].Width * scale) * column / 2);
            baselines.Add(top + (metrics.Ascent + metrics.Step * i) * scale);
            AddPieces(lines[i], lineStarts[i], baselines[i], builder);
        }
        Area = new(0, top, room.X, top + height);
    }

    public TextMetrics Metrics { get; }

    public float Scale => scale;

    public int LineCount => lines.Count;

    /// <summary>A word is too long for a line and goes on in the next.</summary>
    public bool SplitsWord => lines.Exists(static line => line.SplitsWord);

    /// <summary>The lines' height over the rectangle's whole width.</summary>
    public SKRect Area { get; }

    public List<TextPiece> Pieces => pieces;

    /// <summary>Where the caret stands before a character: its x, and the number of the line.</summary>
    public (float X, int Line) CaretAt(int character)
    {
        for (var i = lines.Count - 1; i > 0; i--)
            if (FirstOf(lines[i]) <= character)
                return (XOf(i, character), i);
        return (XOf(0, character), 0);
    }

    /// <summary>The place in the text that is nearest to a point.</summary>
    public int CharacterAt(Vector2 point)
    {
        var line = 0;
        while (line + 1 < lines.Count && point.Y > baselines[line] + Metrics.Descent * scale)
            line++;
        var x = lineStarts[line];
        for (var i = lines[line].First; i < lines[line].End; i++)
        {
            var width = shaped.Clusters[i].Width * scale;
            if (point.X < x + width / 2)
                return shaped.Clusters[i].Start;
            x += width;
        }
        // Behind the last letter, but before the break or the blank that ends the line.
        return line + 1 < lines.Count ? Math.Max(FirstOf(lines[line + 1]) - 1, FirstOf(lines[line])) : shaped.Text.Length;
    }

    public float BaselineOf(int line) => baselines[line];

    public float StartOf(int line) => lineStarts[line];

    public float EndOf(int line) => lineStarts[line] + shaped.WidthOf(lines[line].First, lines[line].End) * scale;

    public void Dispose()
    {
        foreach (var piece in pieces)
            piece.Blob?.Dispose();
    }

    int FirstOf(TextLine line) => line.First < shaped.Clusters.Count ? shaped.Clusters[line.First].Start : shaped.Text.Length;

    float XOf(int line, int character)
    {
        var x = lineStarts[line];
        for (var i = lines[line].First; i < lines[line].End && shaped.Clusters[i].Start < character; i++)
            x += shaped.Clusters[i].Width * scale;
        return x;
    }

    void AddPieces(TextLine line, float x, float baseline, SKTextBlobBuilder builder)
    {
        for (var first = line.First; first < line.End; )
        {
            var run = shaped.Clusters[first].Run;
            var end = first;
            while (end < line.End && shaped.Clusters[end].Run == run)
                end++;
            var width = shaped.WidthOf(first, end) * scale;
            var (face, style) = shaped.Runs[run];
            if (face is not null)
                pieces.Add(new(BuildBlob(face, style, first, end, builder), style, x, baseline, width));
            else if (style.Sprite is not null)
                pieces.Add(new(null, style, x, baseline, width));
            else
                for (var (i, boxX) = (first, x); i < end; boxX += shaped.Clusters[i++].Width * scale)
                    if (!shaped.Clusters[i].IsBlank)
                        pieces.Add(new(null, style, boxX, baseline, shaped.Clusters[i].Width * scale));
            x += width;
            first = end;
        }
    }

    SKTextBlob? BuildBlob(FontFace face, TextStyle style, int first, int end, SKTextBlobBuilder builder)
    {
        var from = shaped.Clusters[first].FirstGlyph;
        var count = shaped.Clusters[end - 1].FirstGlyph + shaped.Clusters[end - 1].GlyphCount - from;
        if (count == 0)
            return null;
        var glyphs = count <= 256 ? stackalloc ushort[count] : new ushort[count];
        var points = count <= 256 ? stackalloc SKPoint[count] : new SKPoint[count];
        var x = 0f;
        var next = 0;
        for (var i = first; i < end; i++)
        {
            var cluster = shaped.Clusters[i];
            for (var glyph = cluster.FirstGlyph; glyph < cluster.FirstGlyph + cluster.GlyphCount; glyph++)
            {
                var offset = shaped.OffsetAt(glyph);
                glyphs[next] = shaped.GlyphAt(glyph);
                points[next++] = new((x + offset.X) * scale, offset.Y * scale);
            }
            x += cluster.Width;
        }
        using var font = face.At(style.Size * scale, style.Bold, style.Italic);
        builder.AddPositionedRun(glyphs, font, points);
        return builder.Build();
    }
}

/// <summary>Letters of one look on one line, or a single sprite or box.</summary>
/// <param name="Blob">Null for a sprite and for a box.</param>
readonly record struct TextPiece(SKTextBlob? Blob, TextStyle Style, float X, float Baseline, float Width);

/// <summary>Heights of a text's lines at full size.</summary>
/// <param name="Step">From one base line to the next.</param>
readonly record struct TextMetrics(float Ascent, float Descent, float Step)
{
    public float HeightOf(int lines) => lines == 0 ? 0 : Ascent + Descent + Step * (lines - 1);
}
