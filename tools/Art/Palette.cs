using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>Four steps of one colour, from its light to its deepest shade.</summary>
public readonly record struct Tones(SKColor Light, SKColor Base, SKColor Dark, SKColor Deep)
{
    public static Tones Parse(string light, string middle, string dark, string deep) =>
        new(SKColor.Parse(light), SKColor.Parse(middle), SKColor.Parse(dark), SKColor.Parse(deep));
}

/// <summary>The colours every picture of the game shares. Shadows lean to violet and lights to cream, never to grey.</summary>
public static class Palette
{
    public static readonly SKColor Ink = SKColor.Parse("#191430");

    /// <summary>Contour of things that stand behind the figures.</summary>
    public static readonly SKColor FarInk = SKColor.Parse("#2B2148");
    public static readonly SKColor Night0 = SKColor.Parse("#120E26");
    public static readonly SKColor Night1 = SKColor.Parse("#1E1838");
    public static readonly SKColor Night2 = SKColor.Parse("#2B234C");
    public static readonly SKColor Night3 = SKColor.Parse("#3D3366");
    public static readonly SKColor Night4 = SKColor.Parse("#5A4E8A");
    public static readonly SKColor Cream = SKColor.Parse("#FFF3DC");
    public static readonly SKColor Amber = SKColor.Parse("#FFB72E");
    public static readonly SKColor White = SKColors.White;

    /// <summary>Cast by plates and cards.</summary>
    public static readonly SKColor Shadow = SKColor.Parse("#0A0718");

    static readonly SKColor shadeTarget = SKColor.Parse("#1C1440");
    static readonly SKColor lightTarget = SKColor.Parse("#FFF4CF");

    /// <summary>By element number; 0 is the colour of things that have no element.</summary>
    public static readonly Tones[] Elements =
    [
        Tones.Parse("#E6DFF5", "#A79CC8", "#6A5F92", "#352C58"),
        Tones.Parse("#FF9C78", "#F04A36", "#B02336", "#571430"),
        Tones.Parse("#B9EE62", "#4DBB40", "#1E7C45", "#0D3F3A"),
        Tones.Parse("#8CE6FF", "#2AA5F2", "#1C62C6", "#122F70"),
        Tones.Parse("#E3A6FF", "#A352E8", "#6A2BB4", "#331560"),
        Tones.Parse("#FFF09A", "#FFC42C", "#D6800F", "#6C3A10"),
    ];

    /// <summary>Skin of beasts, by element.</summary>
    public static readonly SKColor[] Hides = Parse("#8D88A3", "#C4605A", "#6F9A5C", "#5B86BC", "#7D5CAB", "#D3A040");

    /// <summary>By rarity: tin, copper, silver, gold, aurora. Index 0 is an empty place.</summary>
    public static readonly Tones[] Materials =
    [
        Tones.Parse("#6F6A92", "#4B4272", "#2B234C", "#1E1838"),
        Tones.Parse("#C9C4D6", "#8D88A3", "#55506E", "#3A3550"),
        Tones.Parse("#F0B27C", "#C97B43", "#7C4226", "#4A2418"),
        Tones.Parse("#FFFFFF", "#C3D3E6", "#6F83A6", "#3E4E70"),
        Tones.Parse("#FFF0A0", "#FFC233", "#B96A12", "#6C3A10"),
        Tones.Parse("#FFD9F4", "#FF6FB5", "#7A3BD6", "#3A1A70"),
    ];

    public static readonly SKColor[] Aurora = Parse("#FFE08A", "#FF6FB5", "#8A5BFF", "#37D6F5");

    public static SKColor[] Parse(params string[] colours) => Array.ConvertAll(colours, SKColor.Parse);

    public static SKColor Mix(SKColor from, SKColor to, float share)
    {
        byte Step(byte a, byte b) => (byte)Math.Clamp(a + (b - a) * share, 0, 255);
        return new SKColor(Step(from.Red, to.Red), Step(from.Green, to.Green), Step(from.Blue, to.Blue), Step(from.Alpha, to.Alpha));
    }

    public static SKColor Darker(this SKColor colour, float share) => Mix(colour, shadeTarget, share).WithAlpha(colour.Alpha);

    public static SKColor Lighter(this SKColor colour, float share) => Mix(colour, lightTarget, share).WithAlpha(colour.Alpha);

    public static SKColor Alpha(this SKColor colour, float alpha) => colour.WithAlpha((byte)Math.Clamp(alpha * 255, 0, 255));
}
