using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;

/// <summary>
/// The time that a loading loop may spend in one frame: restart it when the frame begins, do a unit of work,
/// and wait for the next frame once <see cref="CheckTimeOver"/> says so.
/// </summary>
[SuppressMessage("Engine", "KH0002", Justification = "Loading takes as much of a real frame as it may.")]
public class StopwatchItem
{
    public const long OneFrame = 24;
    public const long TwoThirdOfTheFrame = 16;
    public const long HalfTheFrame = 12;
    public const long OneThirdOfTheFrame = 8;
    public const long OneFiveOfTheFrame = 4;

    readonly Stopwatch stopwatch = new();
    readonly long checkTime = long.MaxValue;

    public StopwatchItem(long checkTime, bool isStart)
    {
        this.checkTime = checkTime;
        if (isStart)
            Start();
    }

    public StopwatchItem(StopwatchUseType useType, bool isStart)
    {
        switch (useType)
        {
            case StopwatchUseType.OneFrame:
                checkTime = OneFrame;
                break;
            case StopwatchUseType.TwoThirdOfTheFrame:
                checkTime = TwoThirdOfTheFrame;
                break;
            case StopwatchUseType.HalfTheFrame:
                checkTime = HalfTheFrame;
                break;
            case StopwatchUseType.OneThirdOfTheFrame:
                checkTime = OneThirdOfTheFrame;
                break;
            case StopwatchUseType.OneFiveOfTheFrame:
                checkTime = OneFiveOfTheFrame;
                break;
            default:
                EventHelper.DoException($"未找到使用类型:{useType}");
                break;
        }
        if (isStart)
            Start();
    }

    public long ElapsedMilliseconds => stopwatch.ElapsedMilliseconds;

    /// <summary>Whether the budget is spent. A stopwatch that doesn't run is never over.</summary>
    public bool CheckTimeOver() => stopwatch.IsRunning && stopwatch.ElapsedMilliseconds >= checkTime;

    public void Start() => stopwatch.Start();

    public void Stop() => stopwatch.Stop();

    public void Reset() => stopwatch.Reset();

    public void ResetAndStart() => stopwatch.Restart();
}
