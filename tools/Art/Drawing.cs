using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>
/// A cut-card puppet: pieces laid over each other in order. All silhouettes are inked first and all colours come on top,
/// so the whole has one bold contour and no black lines inside.
/// </summary>
public sealed class Drawing
{
    sealed record Piece(SKPath Path, SKColor Colour)
    {
        public float Shade { get; init; }
        public float Light { get; init; }

        /// <summary>Width of a stroke; 0 for a filled piece.</summary>
        public float Stroke { get; init; }

        /// <summary>Whether the piece counts for the contour.</summary>
        public bool Silhouette { get; init; }

        /// <summary>Whether a thin line in its own dark tone parts it from its neighbours.</summary>
        public bool Edge { get; init; }

        /// <summary>The bone that moves it; empty for what only moves with the whole.</summary>
        public required string Bone { get; init; }
    }

    /// <summary>A joint of the figure; what belongs to it turns around this point of the drawing.</summary>
    public readonly record struct Joint(string Bone, string Parent, SKPoint Place);

    readonly List<Piece> pieces = [];
    readonly List<Joint> joints = [];
    readonly Stack<(SKMatrix Matrix, string Bone)> outer = new();
    SKMatrix matrix = SKMatrix.Identity;
    string bone = "";

    /// <summary>Parents come before their children.</summary>
    public IReadOnlyList<Joint> Joints => joints;

    /// <summary>Bounds of all pieces, without the contour.</summary>
    public SKRect Bounds
    {
        get
        {
            var bounds = SKRect.Empty;
            foreach (var piece in pieces)
            {
                var own = piece.Path.TightBounds;
                own.Inflate(piece.Stroke / 2, piece.Stroke / 2);
                bounds = bounds.IsEmpty ? own : SKRect.Union(bounds, own);
            }
            return bounds;
        }
    }

    /// <summary>Moves the origin for everything drawn until <see cref="Pop"/>.</summary>
    public void Push(float x, float y, float turn = 0, float scaleX = 1, float scaleY = 1) =>
        Push(
            SKMatrix
                .CreateScale(scaleX, scaleY)
                .PostConcat(SKMatrix.CreateRotationDegrees(turn))
                .PostConcat(SKMatrix.CreateTranslation(x, y))
        );

    public void Push(SKMatrix inner)
    {
        outer.Push((matrix, bone));
        matrix = inner.PostConcat(matrix);
    }

    /// <summary>What follows turns around this point, until <see cref="Pop"/>. A bone may be opened again for more pieces.</summary>
    public void PushBone(string name, float x, float y)
    {
        outer.Push((matrix, bone));
        if (joints.All(joint => joint.Bone != name))
            joints.Add(new Joint(name, bone, matrix.MapPoint(x, y)));
        bone = name;
    }

    public void Pop() => (matrix, bone) = outer.Pop();

    /// <summary>A shaded piece. Shade and light default to a share of its size.</summary>
    public void Solid(SKPath path, SKColor colour, float? shade = null, float? light = null, bool silhouette = true)
    {
        var placed = path.With(matrix);
        var size = Math.Min(placed.Bounds.Width, placed.Bounds.Height);
        pieces.Add(
            new Piece(placed, colour)
            {
                Shade = shade ?? Math.Clamp(size * .16f, 1.2f, 7),
                Light = light ?? Math.Clamp(size * .05f, .8f, 2.2f),
                Silhouette = silhouette,
                Edge = true,
                Bone = bone,
            }
        );
    }

    /// <summary>A flat detail on top of a piece.</summary>
    public void Flat(SKPath path, SKColor colour) => pieces.Add(new Piece(path.With(matrix), colour) { Bone = bone });

    public void Line(SKPath path, SKColor colour, float width, bool silhouette = false) =>
        pieces.Add(
            new Piece(path.With(matrix), colour)
            {
                Stroke = width,
                Silhouette = silhouette,
                Bone = bone,
            }
        );

    /// <summary>The parts that move on their own, from back to front: runs of pieces with the same bone.</summary>
    public IEnumerable<(string Bone, Drawing Part)> Parts()
    {
        for (var from = 0; from < pieces.Count; )
        {
            var to = from + 1;
            while (to < pieces.Count && pieces[to].Bone == pieces[from].Bone)
                to++;
            var part = new Drawing();
            part.pieces.AddRange(pieces[from..to]);
            yield return (pieces[from].Bone, part);
            from = to;
        }
    }

    /// <summary>Draws contour and colours; the contour's width is in units of the drawing.</summary>
    public void Draw(SKCanvas canvas, float x, float y, float scale, float contour, bool flipped = false, SKColor? ink = null)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(flipped ? -scale : scale, scale);
        DrawContour(canvas, contour, ink ?? Palette.Ink);
        DrawColours(canvas);
        canvas.Restore();
    }

    public void DrawContour(SKCanvas canvas, float width, SKColor ink)
    {
        if (width <= 0)
            return;
        foreach (var piece in pieces.Where(piece => piece.Silhouette))
        {
            if (piece.Stroke == 0)
                canvas.Fill(piece.Path, ink);
            canvas.Line(piece.Path, ink, piece.Stroke + width * 2);
        }
    }

    public void DrawColours(SKCanvas canvas)
    {
        foreach (var piece in pieces)
        {
            if (piece.Stroke > 0)
            {
                canvas.Line(piece.Path, piece.Colour, piece.Stroke);
                continue;
            }
            if (piece.Edge)
                canvas.Line(piece.Path, piece.Colour.Darker(.72f), 1.7f);
            canvas.Card(piece.Path, piece.Colour, piece.Shade, piece.Light, .36f, .42f);
        }
    }
}
