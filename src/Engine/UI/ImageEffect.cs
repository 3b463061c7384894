using SkiaSharp;

namespace Orvex.Engine;

/// <summary>What the known shaders do to the colours of a picture. An unknown one leaves them as they are.</summary>
static class ImageEffect
{
    public static readonly string[] Shaders =
    [
        "UI/ImageGray",
        "UI/ImageGrayAndColor",
        "UI/White",
        "UI/BlendImageEffect",
        "Skeleton/Skeleton Fill2",
        "Skeleton/SkeletonGraphic",
        "Particles/Additive",
    ];

    static readonly TintFilters plainTints = new(static tint => SKColorFilter.CreateBlendMode(Painter.ToSkia(tint), SKBlendMode.Modulate));

    /// <summary>The grey of this game is a violet one.</summary>
    static readonly Color greyTone = new(1, 0.95f, 1.14f);

    /// <summary>What a material's value is while nobody has set it.</summary>
    public static float DefaultOf(string value) => value is "_Alpha" or "_FillPhase" or "_BlendRate" or "_ColorMax" ? 1 : 0;

    /// <summary>The filter for a picture with this opaque tint; null for a white one without a material.</summary>
    public static SKColorFilter? FilterOf(Material? material, Color tint)
    {
        if (material is { IsDestroyed: false })
            return material.FilterFor(tint);
        return tint == Color.White ? null : plainTints.For(tint);
    }

    /// <summary>Nothing happens to the picture's colours but a tint.</summary>
    public static bool OnlyTints(Material? material) => material is null or { Shader.Name: "Particles/Additive" };

    public static SKBlendMode BlendOf(Material? material) =>
        material is { Shader.Name: "Particles/Additive" } ? SKBlendMode.Plus : SKBlendMode.SrcOver;

    /// <summary>Share of a picture's alpha that the material leaves.</summary>
    public static float AlphaOf(Material? material) =>
        material switch
        {
            null => 1,
            // Half a tint is full strength, so that a light can also be made stronger than its picture.
            { Shader.Name: "Particles/Additive" } => MathF.Min(2 * material.GetColor("_TintColor").A, 1),
            _ => material.GetFloat("_Alpha"),
        };

    public static SKColorFilter MakeFilter(Material material, Color tint)
    {
        var r = tint.R;
        var g = tint.G;
        var b = tint.B;
        return material.Shader.Name switch
        {
            "UI/ImageGray" when material.HasKeyword("_ENABLEPURECOLOR_ON") => Plain(greyTone, 0.55f),
            "UI/ImageGray" => Grey(new(r, g, b), Color.White),
            "UI/ImageGrayAndColor" => Grey(Color.White, tint),
            "UI/White" when material.GetFloat("_ColorMax") is not 1 and var rate => Scale(r * rate, g * rate, b * rate),
            "UI/White" => Fill(tint, material.GetColor("_Color"), material.GetFloat("_FillPhase")),
            "Skeleton/Skeleton Fill2" => Fill(tint, material.GetColor("_FillColor"), material.GetFloat("_FillPhase")),
            "UI/BlendImageEffect" when material.GetFloat("_BlendRate") is var rate => Scale(r * rate, g * rate, b * rate),
            _ => Scale(r, g, b),
        };
    }

    static SKColorFilter Scale(float r, float g, float b) =>
        SKColorFilter.CreateColorMatrix([r, 0, 0, 0, 0, 0, g, 0, 0, 0, 0, 0, b, 0, 0, 0, 0, 0, 1, 0]);

    /// <summary>Brightness only; the picture is tinted before, the grey after.</summary>
    static SKColorFilter Grey(Color before, Color after)
    {
        var r = 0.299f * before.R;
        var g = 0.587f * before.G;
        var b = 0.114f * before.B;
        var tone = greyTone * after;
        return SKColorFilter.CreateColorMatrix([
            r * tone.R,
            g * tone.R,
            b * tone.R,
            0,
            0,
            r * tone.G,
            g * tone.G,
            b * tone.G,
            0,
            0,
            r * tone.B,
            g * tone.B,
            b * tone.B,
            0,
            0,
            0,
            0,
            0,
            1,
            0,
        ]);
    }

    /// <summary>From the tinted picture (phase 0) to its outline filled with one colour (phase 1).</summary>
    static SKColorFilter Fill(Color tint, Color fill, float phase)
    {
        var rest = 1 - phase;
        return SKColorFilter.CreateColorMatrix([
            tint.R * rest,
            0,
            0,
            0,
            fill.R * phase,
            0,
            tint.G * rest,
            0,
            0,
            fill.G * phase,
            0,
            0,
            tint.B * rest,
            0,
            fill.B * phase,
            0,
            0,
            0,
            1,
            0,
        ]);
    }

    static SKColorFilter Plain(Color color, float brightness) =>
        Fill(Color.White, color * new Color(brightness, brightness, brightness), 1);
}
