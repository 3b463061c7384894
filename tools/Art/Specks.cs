/*
 * Makes a square particle sprite from the name of its form. The switch picks a drawing action and
 * the returned sprite wraps it, so an unknown name fails at once, while painting waits until the
 * sprite is drawn. Forms are painted in white round the origin, on a field from -32 to 32; the
 * wrapper fits that field to the size and tints the result.
 */
using SkiaSharp;
using static Kettlehelm.Art.Brushes;
using static Kettlehelm.Art.Shapes;

namespace Kettlehelm.Art;

/// <summary>Forms for particles, soft enough to be seen in numbers.</summary>
static class Specks
{
    public static Sprite Draw(string kind, int size, SKColor colour)
    {
        Action<SKCanvas> form = kind switch
        {
            "dot" => canvas => canvas.Glow(0, 0, 32, SKColors.White),
            "spark" => canvas =>
            {
                canvas.Glow(0, 0, 30, SKColors.White, .5f);
                // Four points lie a quarter circle apart, so a turn of 0 already puts the tips on
                // both axes.
                canvas.Fill(Star(0, 0, 31, 5, 4, 0), SKColors.White);
            },
            "star" => canvas => canvas.Fill(Star(0, 1, 30, 14, 5, -90, 4), SKColors.White),
            "square" => canvas => canvas.Fill(Round(-14, -22, 28, 44, 4), SKColors.White),
            "ring" => canvas =>
            {
                // The broad, faint ring goes under the thin one as a halo; its outer rim lies at
                // 26 + 5 = 31, just inside the field.
                canvas.DrawOval(0, 0, 26, 26, Stroke(SKColors.White.Alpha(.35f), 10));
                canvas.DrawOval(0, 0, 26, 26, Stroke(SKColors.White, 3.4f));
            },
            "bubble" => canvas =>
            {
                canvas.DrawOval(0, 0, 26, 26, Fill(SKColors.White.Alpha(.22f)));
                canvas.DrawOval(0, 0, 26, 26, Stroke(SKColors.White, 4));
                canvas.DrawOval(-10, -11, 6, 4.5f, Fill(SKColors.White));
            },
            "smoke" => canvas =>
            {
                foreach (var (x, y, radius) in new[] { (-10f, 4f, 18f), (9f, 6f, 19f), (0f, -8f, 20f), (12f, -8f, 13f) })
                    canvas.Glow(x, y, radius * 1.25f, SKColors.White, .62f);
            },
            "streak" => canvas =>
                canvas.DrawPath(
                    Svg("M0,-31 C5,-6 7,12 4,24 C2,31 -2,31 -4,24 C-7,12 -5,-6 0,-31Z"),
                    Down(-31, 31, SKColors.White.Alpha(0), SKColors.White)
                ),
            "slash" => canvas =>
                canvas.DrawPath(
                    Svg("M-28,22 C-20,-14 4,-28 30,-24 C10,-18 -8,-4 -28,22Z"),
                    Across(-28, 22, 30, -24, [SKColors.White.Alpha(.1f), SKColors.White, SKColors.White.Alpha(.4f)])
                ),
            "crack" => canvas => canvas.Line(Svg("M-28,4 L-12,-6 L-2,6 L12,-8 L28,0 M-2,6 L-6,22 M12,-8 L16,-24"), SKColors.White, 4),
            "drop" => canvas =>
                canvas.Fill(
                    Svg("M0,-30 C10,-12 21,-2 21,10 C21,22 11,30 0,30 C-11,30 -21,22 -21,10 C-21,-2 -10,-12 0,-30Z"),
                    SKColors.White
                ),
            "leaf" => canvas => canvas.Fill(Svg("M-24,22 C-30,-6 -8,-30 27,-26 C30,8 6,30 -16,22 L-24,30Z"), SKColors.White),
            "flake" => canvas => canvas.Fill(Icon("Snowflake", 0, 0, 60), SKColors.White),
            // Thin below, where it came from.
            "trail" => canvas =>
                canvas.DrawPath(
                    Svg("M-14,-20 C-14,-28 14,-28 14,-20 L5,30 L-5,30Z"),
                    Down(-32, 32, SKColors.White, SKColors.White.Alpha(.7f), SKColors.White.Alpha(0)).Soft(3)
                ),
            "flare" => canvas =>
            {
                canvas.Glow(0, 0, 31, SKColors.White, .9f, 7);
                canvas.Glow(0, 0, 7, SKColors.White, .9f, 31);
                canvas.Glow(0, 0, 14, SKColors.White);
            },
            _ => throw new FormatException($"No speck is called {kind}"),
        };
        return new Sprite(size, size, canvas =>
        {
            // Moves before scaling, so the shift counts in pixels. At size 32 the shift is 16 and
            // the scale .5, which brings -32 to 0 and 32 to 32.
            canvas.Translate(size / 2f, size / 2f);
            canvas.Scale(size / 64f);
            // Modulate multiplies, alpha included: white takes on the colour exactly, while a
            // darker form would dull it.
            using var tint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate) };
            // The layer collects the whole form and is tinted once, at Restore, so overlapping
            // parts blend before the colour's own alpha applies.
            canvas.SaveLayer(tint);
            form(canvas);
            canvas.Restore();
        });
    }
}
