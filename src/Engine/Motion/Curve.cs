namespace Orvex.Engine;

/// <param name="Ease">How the value goes on from this key to the next; null jumps there.</param>
public readonly record struct CurveKey(float Time, float Value, Ease? Ease = Engine.Ease.InOutSine);

/// <summary>A value over time by its keys. Before the first and after the last key it stands still.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public CurveKey[] Keys { get; } = keys;

    /// <summary>
    /// Reads keys such as "0 0.75, 0.3 1 OutBack": a time, a value and how it goes on from there ("Jump" for not at all).
    /// </summary>
    public static Curve Parse(string text) =>
        new([
            .. text.Split(',')
                .Select(static key =>
                    key.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
                    {
                        [var time, var value] => new CurveKey(Number(time), Number(value)),
                        [var time, var value, "Jump"] => new CurveKey(Number(time), Number(value), null),
                        [var time, var value, var ease] => new CurveKey(
                            Number(time),
                            Number(value),
                            Enum.Parse<Ease>(ease, ignoreCase: true)
                        ),
                        _ => throw new FormatException(),
                    }
                ),
        ]);

    static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    public float At(float time)
    {
        if (Keys.Length == 0)
            return 0;
        if (time <= Keys[0].Time)
            return Keys[0].Value;
        for (var i = 1; i < Keys.Length; i++)
        {
            var from = Keys[i - 1];
            var to = Keys[i];
            if (time >= to.Time)
                continue;
            return from.Ease is { } ease
                ? from.Value + (to.Value - from.Value) * Eases.At(ease, (time - from.Time) / (to.Time - from.Time))
                : from.Value;
        }
        return Keys[^1].Value;
    }
}
