using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

public enum TextAlign
{
    UpperLeft,
    Upper,
    UpperRight,
    Left,
    Center,
    Right,
    LowerLeft,
    Lower,
    LowerRight,
}

/// <summary>
/// A text in its object's rectangle. It is laid out anew only when something about it has changed. Tags in angle brackets
/// change colour, size and style or put in a sprite: color, size, b, i, br, sprite.
/// </summary>
public class Text : Graphic
{
    /// <summary>
    /// A long text shrinks to the first share and then wraps; only a word that is wider than the whole line shrinks it to the second.
    /// </summary>
    const float SmallestShare = 0.8f;
    const float SmallestForWord = 0.6f;

    /// <summary>Nobody should have to read smaller letters.</summary>
    const float SmallestTyped = 24;
    const float ShrinkStep = 0.04f;
    const float SpriteDrop = 0.22f;

    static readonly List<TextSpan> spans = [];

    readonly record struct Look(string Content, FontAsset? Font, int Fallbacks, float FontSize, bool Rich, int VisibleCharacters);

    readonly record struct Place(Vector2 Room, TextAlign Align, bool BestFit, bool Typed, bool Wrap, float LineSpacing);

    [Stored]
    string content = "";
    ShapedText? shaped;
    TextBlock? block;
    Look shapedFor;
    Place placedFor;
    TextureHold hold;
    SKShader? gradient;
    (Color Color, Color Top, Color Bottom, float Size) gradientFor;

    /// <summary>Null for the default font.</summary>
    public FontAsset? Font;
    public float FontSize = 30;
    public TextAlign Align = TextAlign.Center;

    /// <summary>Shrinks a text that is too long for its rectangle, down to four fifths of its size and further only where a word
    /// would be split.</summary>
    public bool BestFit;
    public bool Wrap = true;

    /// <summary>
    /// For what players write, in which nobody has seen to it that it fits: a word may be broken between any letters, and what has no
    /// room in a readable size gives way to an ellipsis.
    /// </summary>
    public bool Typed;

    /// <summary>Hundredths of the font size that the lines lie further apart; below 0 closer.</summary>
    public float LineSpacing;

    /// <summary>Off: tags show as they are written.</summary>
    public bool Rich = true;

    /// <summary>The others keep their places. Tags don't count.</summary>
    public int VisibleCharacters = int.MaxValue;
    public Color OutlineColor = Color.Clear;

    /// <summary>How far the outline reaches beyond the letters.</summary>
    public float OutlineWidth;

    /// <summary>A second outline behind the first, moved by the offset.</summary>
    public Color ShadowColor = Color.Clear;
    public Vector2 ShadowOffset;

    /// <summary>Makes the letters fatter by this share of their size.</summary>
    public float ExtraWeight;

    /// <summary>Multiply the colour from the top of the letters down to their base line.</summary>
    public Color TopColor = Color.White;
    public Color BottomColor = Color.White;

    /// <summary>The sprites that its tags can name, all of one set.</summary>
    public Sprite[] Sprites = [];

    public virtual string Content
    {
        get => content;
        set
        {
            value ??= "";
            if (content == value)
                return;
            content = value;
            if (SceneObject is { IsTemplate: false })
                Layout.MarkContent(Transform);
        }
    }

    /// <summary>Without tags.</summary>
    public int CharacterCount => Words.Length;

    /// <summary>Width without any wrapping, and the height that the text needs in its present width.</summary>
    public override Vector2 PreferredSize
    {
        get
        {
            var text = Shape();
            var lines = new List<TextLine>();
            text.BreakLines(float.PositiveInfinity, lines);
            var width = lines.Max(static l => l.Width);
            if (Wrap && Transform.Size.X > 0 && Transform.Size.X < width)
                text.BreakLines(Transform.Size.X, lines);
            return new(width, Metrics(text).HeightOf(lines.Count));
        }
    }

    /// <summary>All of it without tags, also what has no room.</summary>
    internal string Words => Shape().Text;

    /// <summary>The text as it is laid out now.</summary>
    internal TextBlock Block
    {
        get
        {
            var text = Shape();
            var place = new Place(Transform.Size, Align, BestFit, Typed, Wrap, LineSpacing);
            if (block is not null && placedFor == place)
                return block;
            block?.Dispose();
            placedFor = place;
            return block = LayOut(text);
        }
    }

    protected internal override void OnRestored() => hold.Set(Sprites is [var any, ..] ? any.Texture : null);

    protected internal override void Draw(Painter painter)
    {
        var laidOut = Block;
        if (laidOut.Pieces.Count == 0)
            return;
        var rect = Transform.Rect;
        var color = ShownColor;
        var weight = ExtraWeight * FontSize * laidOut.Scale;
        var edge = OutlineWidth * laidOut.Scale * 2 + weight;
        var hasOutline = OutlineWidth > 0 && OutlineColor.A > 0;
        var hasShadow = ShadowColor.A > 0 && ShadowOffset != Vector2.Zero;
        var isLayered = (hasOutline || hasShadow) && color.A * painter.Alpha < 1;
        painter.Canvas.Save();
        painter.Canvas.Translate(rect.X, -rect.Max.Y);
        if (isLayered)
            painter.BeginLayer(SKRect.Inflate(laidOut.Area, edge + FontSize, edge + FontSize), color.A);
        if (hasShadow)
            DrawEdge(painter, laidOut, ShadowColor, edge, ShadowOffset);
        if (hasOutline)
            DrawEdge(painter, laidOut, OutlineColor, edge, Vector2.Zero);
        DrawLetters(painter, laidOut, isLayered ? color.WithAlpha(1) : color, weight);
        if (isLayered)
            painter.EndLayer();
        painter.Canvas.Restore();
    }

    internal override void LetGo()
    {
        hold.Set(null);
        block?.Dispose();
        gradient?.Dispose();
        block = null;
        gradient = null;
    }

    ShapedText Shape()
    {
        // A font serves on after its bundle was closed.
        var font = Font ?? FontAsset.Default;
        var look = new Look(Content, font, FallbacksOf(font), FontSize, Rich, VisibleCharacters);
        if (shaped is not null && shapedFor == look)
            return shaped;
        // Whoever fits itself to the text must know of a new size or font too.
        if (shaped is not null && shapedFor.Content == look.Content && shapedFor.VisibleCharacters == look.VisibleCharacters)
            Layout.MarkContent(Transform);
        shapedFor = look;
        block?.Dispose();
        block = null;
        spans.Clear();
        var text = WithoutControls(look.Content);
        if (Rich && text.Contains('<'))
            text = RichText.Parse(text, FontSize, Sprites, spans);
        else if (text.Length > 0)
            spans.Add(new(text.Length, new(FontSize)));
        HideFrom(VisibleCharacters);
        return shaped = new ShapedText(text, font, spans);
    }

    static void HideFrom(int end)
    {
        var first = spans.FindIndex(span => span.End > end);
        if (first < 0)
            return;
        if (end > (first == 0 ? 0 : spans[first - 1].End))
            spans.Insert(first, spans[first++] with { End = end });
        for (var i = first; i < spans.Count; i++)
            spans[i] = spans[i] with { Style = spans[i].Style with { Color = Color.Clear } };
    }

    /// <summary>Texts from outside may hold characters that no font draws. The places of the others stay.</summary>
    static string WithoutControls(string text)
    {
        if (text.AsSpan().IndexOfAnyInRange('\0', '\x1F') < 0)
            return text;
        return string.Create(text.Length, text, static (shown, text) =>
        {
            for (var i = 0; i < shown.Length; i++)
                shown[i] = text[i] switch
                {
                    '\t' => ' ',
                    '\n' => '\n',
                    < ' ' => '\u200B',
                    var c => c,
                };
        });
    }

    /// <summary>Changes with the fonts that step in.</summary>
    static int FallbacksOf(FontAsset? font)
    {
        var sum = 0;
        if (font is not null)
            for (var i = 0; i < font.Fallbacks.Count; i++)
                sum = sum * 31 + font.Fallbacks[i].InstanceId;
        return sum;
    }

    TextBlock LayOut(ShapedText text)
    {
        var room = Transform.Size;
        var metrics = Metrics(text);
        var lines = new List<TextLine>();
        var scale = 1f;
        Break(1);
        if (BestFit)
        {
            var smallest = Typed ? MathF.Min(1, SmallestTyped / FontSize) : SmallestShare;
            ShrinkUnless(() => HasRoom() && !SplitsWord(), smallest);
            ShrinkUnless(() => !SplitsWord(), Typed ? smallest : SmallestForWord);
            // Small letters that don't even save the word help nobody.
            if (SplitsWord())
            {
                Break(1);
                ShrinkUnless(HasRoom, smallest);
            }
        }
        if (Typed)
            Cut();
        return new(text, lines, scale, metrics, room, Align);

        void ShrinkUnless(Func<bool> isRight, float smallest)
        {
            while (!isRight() && scale > smallest)
                Break(MathF.Max(scale - ShrinkStep, smallest));
        }

        bool SplitsWord() => lines.Exists(static l => l.SplitsWord);

        void Cut()
        {
            var whole = text;
            var rows = 1;
            while (rows < lines.Count && metrics.HeightOf(rows + 1) * scale <= room.Y + 1)
                rows++;
            for (var end = whole.EndOf(lines[rows - 1], room.X / scale); !HasRoom() && end > 0 && room.X > 0; end--)
            {
                text = whole.Cut(end);
                Break(scale);
            }
        }

        void Break(float newScale)
        {
            scale = newScale;
            text.BreakLines(Wrap ? room.X / scale : float.PositiveInfinity, lines);
        }

        bool HasRoom() => metrics.HeightOf(lines.Count) * scale <= room.Y + 1 && lines.TrueForAll(l => l.Width * scale <= room.X + 1);
    }

    TextMetrics Metrics(ShapedText text)
    {
        var font = Font ?? FontAsset.Default;
        var face = font?.Face ?? SystemFonts.Find('x');
        var size = MathF.Max(text.LargestSize, text.Text.Length == 0 ? FontSize : 0);
        var ascent = size * (face?.Ascent ?? 0.97f);
        var descent = size * (face?.Descent ?? 0.24f);
        return new(ascent, descent, ascent + descent + LineSpacing / 100 * size);
    }

    static void DrawEdge(Painter painter, TextBlock laidOut, Color color, float width, Vector2 shift)
    {
        var paint = painter.Fill(color);
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = width;
        for (var i = 0; i < laidOut.Pieces.Count; i++)
            if (laidOut.Pieces[i] is { Style.Sprite: null } piece)
                DrawPiece(painter.Canvas, piece, laidOut.Scale, piece.X + shift.X, piece.Baseline - shift.Y, paint);
    }

    void DrawLetters(Painter painter, TextBlock laidOut, Color color, float weight)
    {
        for (var i = 0; i < laidOut.Pieces.Count; i++)
        {
            var piece = laidOut.Pieces[i];
            var size = piece.Style.Size * laidOut.Scale;
            if (piece.Style.Sprite is { } sprite)
            {
                var height = size * ShapedText.SpriteHeight;
                painter.DrawSprite(
                    sprite,
                    SKRect.Create(piece.X, piece.Baseline + size * SpriteDrop - height, piece.Width, height),
                    Color.White.WithAlpha(color.A)
                );
                continue;
            }
            var paint = painter.Fill(piece.Style.Color is { } own ? own.WithAlpha(own.A * color.A) : color, Material);
            if (weight > 0)
            {
                paint.Style = SKPaintStyle.StrokeAndFill;
                paint.StrokeWidth = weight;
            }
            if (piece.Style.Color is not null || (TopColor == Color.White && BottomColor == Color.White))
            {
                DrawPiece(painter.Canvas, piece, laidOut.Scale, piece.X, piece.Baseline, paint);
                continue;
            }
            // The gradient is made for a base line at 0.
            paint.Shader = GradientFor(color.WithAlpha(1), size);
            painter.Canvas.Save();
            painter.Canvas.Translate(0, piece.Baseline);
            DrawPiece(painter.Canvas, piece, laidOut.Scale, piece.X, 0, paint);
            painter.Canvas.Restore();
        }
    }

    static void DrawPiece(SKCanvas canvas, in TextPiece piece, float scale, float x, float baseline, SKPaint paint)
    {
        if (piece.Blob is { } blob)
        {
            canvas.DrawText(blob, x, baseline, paint);
            return;
        }
        var size = piece.Style.Size * scale;
        var style = paint.Style;
        var width = paint.StrokeWidth;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = size * 0.06f + (style == SKPaintStyle.Fill ? 0 : width);
        canvas.DrawRect(x + piece.Width * 0.12f, baseline - size * 0.7f, piece.Width * 0.76f, size * 0.7f, paint);
        paint.Style = style;
        paint.StrokeWidth = width;
    }

    SKShader GradientFor(Color color, float size)
    {
        if (gradient is not null && gradientFor == (color, TopColor, BottomColor, size))
            return gradient;
        gradientFor = (color, TopColor, BottomColor, size);
        gradient?.Dispose();
        return gradient = SKShader.CreateLinearGradient(
            new(0, size * -0.74f),
            new(0, size * 0.02f),
            [Painter.ToSkia(color * TopColor), Painter.ToSkia(color * BottomColor)],
            SKShaderTileMode.Clamp
        );
    }
}
