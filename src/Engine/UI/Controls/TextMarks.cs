/*
 * Draws a caret and one rectangle for each selected line on a sibling of the text. Below creates
 * that sibling, Show works out the areas from the text's block, and Draw paints them. KeepInSight
 * slides the text itself, then calls Follow as Show does, so that marks and text keep the same
 * rectangle. Areas count from the upper left corner of the text with y going down, whereas in a
 * transform's rectangle y goes up.
 */
using System.Numerics;
using SkiaSharp;

namespace Orvex.Engine;

/// <summary>Caret and selection of a text field, drawn behind its text.</summary>
sealed class TextMarks : Graphic
{
    const float CaretWidth = 4;

    readonly List<SKRect> selection = [];
    SKRect caret;
    Color caretColor;
    Color selectionColor;
    /// <summary>
    /// Read once in Below, so the text must stand at its normal place then; KeepInSight brings it
    /// back here when it fits.
    /// </summary>
    float restingX;

    /// <summary>Adds the marks right behind a text, in the same place.</summary>
    public static TextMarks Below(Text text)
    {
        var marks = new SceneObject("Marks", text.Transform.Parent).AddComponent<TextMarks>();
        // DrawList collects children in order, so the marks need a place before the text to be
        // painted under it.
        marks.Transform.SiblingIndex = text.Transform.SiblingIndex;
        marks.RaycastTarget = false;
        marks.restingX = text.Transform.AnchoredPosition.X;
        marks.SceneObject.AddComponent<LayoutElement>().Ignored = true;
        return marks;
    }

    public void Show(Text text, int caretAt, int anchor, Color caretColor, Color selectionColor)
    {
        this.caretColor = caretColor;
        this.selectionColor = selectionColor;
        Follow(text);
        caret = CaretArea(text.Block, caretAt);
        selection.Clear();
        if (caretAt == anchor)
            return;
        var block = text.Block;
        var first = block.CaretAt(Math.Min(caretAt, anchor));
        var last = block.CaretAt(Math.Max(caretAt, anchor));
        for (var line = first.Line; line <= last.Line; line++)
        {
            var from = line == first.Line ? first.X : block.StartOf(line);
            var to = line == last.Line ? last.X : block.EndOf(line);
            selection.Add(new(from, Top(block, line), to, Bottom(block, line)));
        }
    }

    /// <summary>Moves a text that is longer than its parent so that the caret is inside.</summary>
    public void KeepInSight(Text text, int caretAt)
    {
        if (text.Transform.Parent is not { } window)
            return;
        var block = text.Block;
        var area = CaretArea(text.Block, caretAt);
        var room = window.Rect;
        // Left edge of the text in the window's units.
        var edge = text.Transform.LocalPosition.X + text.Transform.Rect.X;
        // Only the first line's width decides whether the text fits. Otherwise it moves just far
        // enough: with the edge at -100, a caret ending at 230 and a window ending at 100, the
        // shift is -30.
        var shift =
            block.EndOf(0) - block.StartOf(0) <= text.Transform.Size.X ? restingX - text.Transform.AnchoredPosition.X
            : edge + area.Right > room.Max.X ? room.Max.X - edge - area.Right
            : edge + area.Left < room.X ? room.X - edge - area.Left
            : 0;
        text.Transform.AnchoredPosition += new Vector2(shift, 0);
        Follow(text);
    }

    /// <summary>Where the caret is on the screen, in layout pixels.</summary>
    public Rect ScreenArea(Text text, int caretAt)
    {
        var area = CaretArea(text.Block, caretAt);
        var rect = text.Transform.Rect;
        var toScreen = text.Transform.LocalToWorld.Flat() * Camera.ViewMatrix.Flat();
        var low = Vector2.Transform(new(rect.X + area.Left, rect.Max.Y - area.Bottom), toScreen);
        var high = Vector2.Transform(new(rect.X + area.Right, rect.Max.Y - area.Top), toScreen);
        // Whichever corner ends up lower after the transform, the size stays positive.
        return new(Vector2.Min(low, high), Vector2.Abs(high - low));
    }

    protected internal override void Draw(Painter painter)
    {
        var rect = Transform.Rect;
        painter.Canvas.Save();
        // Puts the origin at the text's upper left corner, negating y because the canvas counts
        // downwards.
        painter.Canvas.Translate(rect.X, -rect.Max.Y);
        foreach (var area in selection)
            painter.Canvas.DrawRect(area, painter.Fill(selectionColor));
        if (caretColor.A > 0)
            painter.Canvas.DrawRect(caret, painter.Fill(caretColor));
        painter.Canvas.Restore();
    }

    static SKRect CaretArea(TextBlock block, int character)
    {
        var (x, line) = block.CaretAt(character);
        return new(x - CaretWidth / 2, Top(block, line), x + CaretWidth / 2, Bottom(block, line));
    }

    static float Top(TextBlock block, int line) => block.BaselineOf(line) - block.Metrics.Ascent * block.Scale;

    static float Bottom(TextBlock block, int line) => block.BaselineOf(line) + block.Metrics.Descent * block.Scale;

    void Follow(Text text)
    {
        var own = Transform;
        var other = text.Transform;
        own.AnchorMin = other.AnchorMin;
        own.AnchorMax = other.AnchorMax;
        own.Pivot = other.Pivot;
        own.SizeDelta = other.SizeDelta;
        own.AnchoredPosition = other.AnchoredPosition;
    }
}
