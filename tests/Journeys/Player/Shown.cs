namespace Kettlehelm.Journeys;

/// <summary>A picture, text or figure as it is drawn in one frame.</summary>
/// <param name="Order">Higher ones are drawn later.</param>
sealed record Shown(Drawable Drawable, float Alpha, int Order)
{
    public Transform Transform => Drawable.Transform;

    public Transform View => field ??= Transform.View();

    /// <summary>On the screen; of a text, only what its letters take.</summary>
    public Rect Area => Drawable is Text text ? Transform.OnScreen(LettersOf(text)) : Transform.OnScreen();

    /// <summary>What is read, without tags and on one line; empty for a picture.</summary>
    public string Words => Drawable is Text text ? OneLine(text.Words) : "";

    /// <summary>Toasts come and go by themselves, over whatever shows.</summary>
    public bool IsToast => IsToastView(View);

    public static bool IsToastView(Transform view) =>
        view.Name == "Toast"
        || view.Parent is { Name: nameof(LayerType.TipLayer) or nameof(LayerType.GuideLayer) }
            && view.PlainName().StartsWith("Window_Drift", StringComparison.Ordinal);

    public static string OneLine(string text) =>
        string.Join(' ', text.Replace("\uFFFC", "").Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));

    /// <summary>From the top of the first line's capitals to the last base line, in the text's own units.</summary>
    public static Rect LettersOf(Text text)
    {
        const float CapitalsOfAscent = 0.75f;
        var block = text.Block;
        var rect = text.Transform.Rect;
        if (block.LineCount == 0)
            return new(rect.Center, default);
        var lines = Enumerable.Range(0, block.LineCount);
        var left = lines.Min(block.StartOf);
        var top = block.BaselineOf(0) - block.Metrics.Ascent * CapitalsOfAscent * block.Scale;
        var bottom = block.BaselineOf(block.LineCount - 1);
        return new(rect.X + left, rect.Max.Y - bottom, lines.Max(block.EndOf) - left, bottom - top);
    }
}
