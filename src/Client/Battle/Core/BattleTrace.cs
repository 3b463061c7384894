/*
 * Sends battle messages to LogHub while the config flag is on; an interpolated string binds to the
 * Line overload, whose constructor reads the flag before any value is formatted.
 */
using System.Runtime.CompilerServices;

namespace Orvex.Battles;

/// <summary>The battle's running commentary for developers. While it is off, a line's values aren't even computed.</summary>
public static class BattleTrace
{
    public static bool IsOn => GameConfigManager.Instance.IsFightingMsgLog;

    public static void Info(string text)
    {
        if (IsOn)
            LogHub.Info(text);
    }

    public static void Info(ref Line line)
    {
        if (IsOn)
            LogHub.Info(line.ToStringAndClear());
    }

    [InterpolatedStringHandler]
    public ref struct Line
    {
        DefaultInterpolatedStringHandler text;

        public Line(int literalLength, int formattedCount, out bool isOn)
        {
            // False makes the caller skip the Append calls and the expressions in the braces, so
            // battle logic mustn't rely on their side effects.
            isOn = IsOn;
            if (isOn)
                text = new(literalLength, formattedCount);
        }

        public void AppendLiteral(string value) => text.AppendLiteral(value);

        public void AppendFormatted<T>(T value) => text.AppendFormatted(value);

        /// <summary>
        /// Also gives back the handler's pooled buffer, so call it once per line.
        /// </summary>
        internal string ToStringAndClear() => text.ToStringAndClear();
    }
}
