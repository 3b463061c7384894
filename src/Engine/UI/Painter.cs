using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>
/// Draws one frame onto a surface. A drawable finds its own units around its pivot, y pointing down, and its group's alpha
/// already counted in.
/// </summary>
public sealed class Painter : IDisposable
{
    internal static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.None);

    const int PartsAcross = 4;

    readonly SKRect[] partAreas = new SKRect[PartsAcross * PartsAcross];
    readonly SKRotationScaleMatrix[] partPlaces = new SKRotationScaleMatrix[PartsAcross * PartsAcross];
    readonly SKColor[] partTints = new SKColor[PartsAcross * PartsAcross];
    readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    readonly SKPaint layerPaint = new();
    readonly SKPaint cutPaint = new() { BlendMode = SKBlendMode.DstIn };
    readonly List<(DrawScope Scope, int Saved)> open = [];
    readonly Stack<float> layers = [];
    Matrix3x2 view;
    bool isTurned;
    IEnumerator? rehearsal;

    /// <summary>The surface's canvas, in the units of the drawable that draws now.</summary>
    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>The screen's pixels for one of the canvas's units, also where a drawable has scaled the canvas itself.</summary>
    public float PixelScale
    {
        get
        {
            var matrix = Canvas.TotalMatrix;
            return MathF.Sqrt(matrix.ScaleX * matrix.ScaleX + matrix.SkewY * matrix.SkewY);
        }
    }

    /// <summary>Share of the groups above the drawable.</summary>
    public float Alpha { get; private set; }

    /// <summary>Draws a little of what would be new to the graphics driver, for the scene to cover; false once nothing is left.</summary>
    public bool Rehearse(SKCanvas canvas)
    {
        Canvas = canvas;
        Alpha = 1;
        rehearsal ??= new Rehearsal(this).Acts();
        return rehearsal.MoveNext();
    }

    /// <summary>Draws the scene as it stands, from the canvas's present origin on.</summary>
    public void DrawScene(SKCanvas canvas, int pixelWidth, int pixelHeight)
    {
        DrawSome(canvas, pixelWidth, pixelHeight, static _ => true);
        TextureMemory.EndFrame();
    }

    /// <summary>Draws only a part of the scene, each thing where it stands.</summary>
    internal void DrawSome(SKCanvas canvas, int pixelWidth, int pixelHeight, Predicate<Drawable> which)
    {
        Canvas = canvas;
        var origin = canvas.TotalMatrix;
        view =
            Camera.ViewMatrix.Flat()
            * Matrix3x2.CreateTranslation(0, -Screen.Height)
            * Matrix3x2.CreateScale(pixelWidth / Screen.Width, -pixelHeight / Screen.Height)
            * Matrix3x2.CreateTranslation(origin.TransX, origin.TransY);
        var outermost = canvas.Save();
        var layers = DrawList.Current();
        for (var layer = 0; layer < layers.Count; layer++)
        for (var i = 0; i < layers[layer].Count; i++)
            if (which(layers[layer][i].Drawable))
                Draw(layers[layer][i]);
        Enter(null);
        canvas.RestoreToCount(outermost);
    }

    /// <summary>A paint in the drawable's colour, for shapes and texts. Valid until the next call.</summary>
    public SKPaint Fill(Color color, Material? material = null)
    {
        paint.Shader = null;
        paint.Style = SKPaintStyle.Fill;
        paint.ColorFilter = material == null ? null : ImageEffect.FilterOf(material, Color.White);
        paint.BlendMode = ImageEffect.BlendOf(material);
        paint.Color = ToSkia(color.WithAlpha(color.A * Alpha * ImageEffect.AlphaOf(material)));
        return paint;
    }

    /// <summary>A paint for pictures, tinted and treated as the material says. Valid until the next call.</summary>
    public SKPaint Tint(Color color, Material? material = null)
    {
        paint.Shader = null;
        paint.Style = SKPaintStyle.Fill;
        paint.ColorFilter = ImageEffect.FilterOf(material, color.WithAlpha(1));
        paint.BlendMode = ImageEffect.BlendOf(material);
        paint.Color = SKColors.White.WithAlpha(Byte(color.A * Alpha * ImageEffect.AlphaOf(material)));
        return paint;
    }

    /// <summary>Draws a piece of a sprite (in its texture's pixels, y down) into a rectangle.</summary>
    public void DrawImage(Sprite sprite, Rect source, SKRect target, Color color, Material? material = null)
    {
        if (source.Width <= 0)
            return;
        var scale = target.Width * PixelScale / source.Width;
        if (sprite.Pieces is { } pieces)
            DrawPieces(pieces, scale, source, target, Tint(color, material));
        else if (sprite.For(scale) is not { } copy)
            return;
        else if (IsTurnedOverEdge(target) && ImageEffect.OnlyTints(material))
            DrawParts(copy.Image, copy.Find(source), target, color, material);
        else
            Canvas.DrawImage(copy.Image, copy.Find(source), target, Smooth, Tint(color, material));
    }

    /// <summary>Draws a whole sprite into a rectangle.</summary>
    public void DrawSprite(Sprite sprite, SKRect target, Color color, Material? material = null) =>
        DrawImage(sprite, sprite.Area, target, color, material);

    /// <summary>Draws what follows as one picture that fades as a whole, so that nothing shines through from below.</summary>
    public void BeginLayer(SKRect area, float alpha)
    {
        layerPaint.Color = SKColors.White.WithAlpha(Byte(Alpha * alpha));
        Canvas.SaveLayer(area, layerPaint);
        layers.Push(Alpha);
        Alpha = 1;
    }

    public void EndLayer()
    {
        Canvas.Restore();
        Alpha = layers.Pop();
    }

    public void Dispose()
    {
        paint.Dispose();
        layerPaint.Dispose();
        cutPaint.Dispose();
    }

    /// <summary>Many pieces of one picture at once, each with its place and colour.</summary>
    public void DrawMany(SKImage image, SKRect[] areas, SKRotationScaleMatrix[] places, SKColor[] tints, bool additive)
    {
        Fill(Color.White);
        paint.Color = SKColors.White;
        paint.BlendMode = additive ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        Canvas.DrawAtlas(image, areas, places, tints, SKBlendMode.Modulate, Smooth, paint);
    }

    /// <summary>Triangles between some points, each of which has its own colour.</summary>
    /// <param name="corners">Three points of each triangle.</param>
    public void DrawTriangles(SKPoint[] points, SKColor[] colors, ushort[] corners, bool additive)
    {
        Fill(Color.White);
        paint.Color = SKColors.White;
        paint.BlendMode = additive ? SKBlendMode.Plus : SKBlendMode.SrcOver;
        // On the screen's own pixels the driver needs the same program for every pose.
        using var triangles = SKVertices.CreateCopy(SKVertexMode.Triangles, Canvas.TotalMatrix.MapPoints(points), null, colors, corners);
        Canvas.Save();
        Canvas.ResetMatrix();
        Canvas.DrawVertices(triangles, SKBlendMode.Modulate, paint);
        Canvas.Restore();
    }

    public static SKColor ToSkia(Color c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    /// <summary>A rectangle with y up as one with y down.</summary>
    public static SKRect ToSkia(Rect rect) => new(rect.X, -rect.Max.Y, rect.Max.X, -rect.Y);

    bool IsTurnedOverEdge(SKRect target) => isTurned && !((SKRect)Canvas.DeviceClipBounds).Contains(Canvas.TotalMatrix.MapRect(target));

    /// <summary>Software drivers bend a picture where they cut off a large corner of it, and hardly do where it is a small one.</summary>
    void DrawParts(SKImage image, SKRect source, SKRect target, Color color, Material? material)
    {
        var size = new SKSize(source.Width / PartsAcross, source.Height / PartsAcross);
        Array.Fill(partTints, ToSkia(color.WithAlpha(color.A * Alpha * ImageEffect.AlphaOf(material))));
        for (var i = 0; i < partAreas.Length; i++)
        {
            var corner = new SKPoint(i % PartsAcross * size.Width, i / PartsAcross * size.Height);
            partAreas[i] = SKRect.Create(source.Location + corner, size);
            partPlaces[i] = new(1, 0, corner.X, corner.Y);
        }
        Canvas.Save();
        Canvas.Translate(target.Location);
        Canvas.Scale(target.Width / source.Width, target.Height / source.Height);
        DrawMany(image, partAreas, partPlaces, partTints, ImageEffect.BlendOf(material) == SKBlendMode.Plus);
        Canvas.Restore();
    }

    void DrawPieces(TexturePiece[] pieces, float scale, Rect source, SKRect target, SKPaint paint)
    {
        // Smooth edges would leave a seam.
        paint.IsAntialias = false;
        var toTarget = new Vector2(target.Width, target.Height) / source.Size;
        foreach (var piece in pieces)
        {
            var min = Vector2.Max(piece.Area.Min, source.Min);
            var max = Vector2.Min(piece.Area.Max, source.Max);
            if (min.X >= max.X || min.Y >= max.Y)
                continue;
            var from = (min - source.Min) * toTarget;
            var to = (max - source.Min) * toTarget;
            var place = new SKRect(target.Left + from.X, target.Top + from.Y, target.Left + to.X, target.Top + to.Y);
            if (!Canvas.QuickReject(place) && piece.For(scale) is { } copy)
                Canvas.DrawImage(copy.Image, copy.Find(new(min, max - min)), place, Smooth, paint);
        }
        paint.IsAntialias = true;
    }

    void Draw(DrawItem item)
    {
        if (item.Scope.Alpha <= 0)
            return;
        Enter(item.Scope.InnerMask);
        Show(item.Drawable, item.Scope.Alpha);
    }

    void Show(Drawable drawable, float alpha)
    {
        Alpha = alpha;
        Place(drawable.Transform);
        Guard.Run(static d => d.drawable.Draw(d.painter), (drawable, painter: this));
    }

    /// <summary>Opens the masks around a drawable and closes those that it isn't in.</summary>
    void Enter(DrawScope? mask)
    {
        while (open.Count > 0 && !IsInside(mask, open[^1].Scope))
            Leave();
        if (mask is not null && (open.Count == 0 || !ReferenceEquals(open[^1].Scope, mask)))
            Open(mask);
    }

    static bool IsInside(DrawScope? mask, DrawScope outer)
    {
        while (mask is not null && !ReferenceEquals(mask, outer))
            mask = mask.OuterMask;
        return mask is not null;
    }

    void Open(DrawScope scope)
    {
        if (scope.OuterMask is { } outer && (open.Count == 0 || !ReferenceEquals(open[^1].Scope, outer)))
            Open(outer);
        open.Add((scope, Canvas.Save()));
        Place(scope.Mask!.Transform);
        var area = ToSkia(scope.Mask.Area);
        // On whole pixels: for a soft edge the driver needs another program for everything that can lie across it.
        Canvas.ClipRect(area);
        if (scope.Mask is ShapeMask)
            Canvas.SaveLayer(area, null);
    }

    void Leave()
    {
        var (scope, saved) = open[^1];
        open.RemoveAt(open.Count - 1);
        if (scope.Mask is ShapeMask mask && mask.GetComponent<Drawable>() is { } shape)
        {
            // What the shape doesn't cover is taken out of the layer again.
            Place(mask.Transform);
            Canvas.SaveLayer(ToSkia(mask.Area), cutPaint);
            Show(shape, 1);
        }
        Canvas.RestoreToCount(saved);
    }

    void Place(Transform transform)
    {
        var m = transform.LocalToWorld.Flat() * view;
        isTurned = m.M12 != 0;
        Canvas.SetMatrix(new SKMatrix(m.M11, -m.M21, m.M31, m.M12, -m.M22, m.M32, 0, 0, 1));
    }

    static byte Byte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
