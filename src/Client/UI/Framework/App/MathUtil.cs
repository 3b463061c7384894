using System.Diagnostics.CodeAnalysis;

namespace Orvex.UI;

public static partial class MathUtil
{
    /// <summary>The chance for all that no seed of the servers decides. Journeys seed it.</summary>
    [SuppressMessage("Engine", "KH0002", Justification = "Until somebody seeds it.")]
    public static Random Chance { get; set; } = Random.Shared;

    /// <summary>Halves round up, below zero too.</summary>
    public static double Round(double value, int digit)
    {
        var factor = Math.Pow(10, digit);
        return Math.Floor(value * factor + 0.5) / factor;
    }

    public static double Ceiling(double value) => Math.Ceiling(value);

    public static double Floor(double value) => Math.Floor(value);

    public static double Truncate(double value) => Math.Truncate(value);

    public static string[] MergerArray(string[] First, string[] Second) => [.. First, .. Second];

    public static string[] MergerArray(string[] Source, string str) => [.. Source, str];

    /// <summary>The array's end in the given length, filled up with blanks at the front.</summary>
    public static string[] MergerArray(string[] First, int byteLen) =>
        byteLen < First.Length ? First[^byteLen..] : [.. Enumerable.Repeat(" ", byteLen - First.Length), .. First];

    /// <summary>Both ends included; empty when the range isn't one.</summary>
    public static string[] SplitArray(string[] Source, int StartIndex, int EndIndex) =>
        StartIndex < 0 || EndIndex < StartIndex || EndIndex >= Source.Length ? [] : Source[StartIndex..(EndIndex + 1)];

    public static bool IsEqual(float a, float b) => MathF.Abs(a - b) < 0.00001f;

    public static bool IsEqual(Vector3 a, Vector3 b) => IsEqual(a.X, b.X) && IsEqual(a.Y, b.Y) && IsEqual(a.Z, b.Z);

    public static bool IsPowerOfTwo(int v) => (v & (v - 1)) == 0;
}
