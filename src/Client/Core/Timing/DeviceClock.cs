using System.Diagnostics.CodeAnalysis;

/// <summary>
/// The device's own clock, which may be wrong and which no test can move. It is for logs, and for numbers that must be unlike any other.
/// </summary>
[SuppressMessage("Engine", "KH0002", Justification = "The one place that reads it.")]
public static class DeviceClock
{
    public static DateTime Now => DateTime.Now;

    public static DateTime UtcNow => DateTime.UtcNow;
}
