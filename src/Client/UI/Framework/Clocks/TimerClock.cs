namespace Orvex.UI;

/// <summary>
/// Counts whole milliseconds of game time through rounds of equal length. Raises <see cref="OnUpdate"/> every interval with the
/// share of the round that is left, and <see cref="OnComplete"/> at the end of the first round, after which both lose their handlers.
/// </summary>
public sealed class TimerClock(string id, int delay)
{
    int mRoundTotalTime;
    int mRoundPassedTime;
    int mCurrentDelay;
    int mPassedTime;

    public event Action<float>? OnUpdate;
    public event Action? OnComplete;

    public string ID { get; } = id;

    public bool IsRunning { get; private set; }

    /// <summary>Rounds to run; 0 or less runs without end.</summary>
    public int TotalCount { get; private set; }

    public int CompleteCount { get; private set; }

    /// <summary>Milliseconds left in the round.</summary>
    public int LeftTime => mRoundTotalTime - mRoundPassedTime;

    /// <summary>Share of the round that is left; 0 for a clock without a round.</summary>
    public float Progress => mRoundTotalTime == 0 ? 0 : (float)LeftTime / mRoundTotalTime;

    /// <summary>Minutes and seconds, from an hour on with the hours before them.</summary>
    public string LeftTimeString => TimeUtil.getTimeString(LeftTime / 1000);

    /// <summary>
    /// Starts with `startSeconds` left of a round of `totalSeconds`, or of just that length when `totalSeconds` isn't positive.
    /// </summary>
    public void Start(float startSeconds, float totalSeconds, int repeatCount)
    {
        if (IsRunning)
            ResetCounters();
        CompleteCount = 0;
        TotalCount = repeatCount;
        var length = totalSeconds > 0 ? totalSeconds : startSeconds;
        mRoundTotalTime = Milliseconds(length);
        mRoundPassedTime = Milliseconds(length - startSeconds);
        mCurrentDelay = Math.Min(delay, mRoundTotalTime);
        if (mRoundTotalTime < 1)
            OnUpdate?.Invoke(0);
        else
            IsRunning = true;
    }

    public void Update()
    {
        if (!IsRunning)
            return;
        var frame = Milliseconds(Clock.Delta);
        mRoundPassedTime += frame;
        mPassedTime += frame;
        if (mPassedTime < mCurrentDelay)
            return;
        mPassedTime -= mCurrentDelay;
        mCurrentDelay = Math.Min(delay, LeftTime);
        if (mRoundPassedTime >= mRoundTotalTime)
            CompleteRound();
        OnUpdate?.Invoke(Progress);
    }

    /// <param name="isComFun">Raise the completion once, as if the round had ended.</param>
    public void Stop(bool isComFun)
    {
        ResetCounters();
        if (isComFun)
            RaiseComplete();
    }

    public void Pause() => IsRunning = false;

    public void Resume() => IsRunning = true;

    internal void ResetCounters()
    {
        mRoundPassedTime = 0;
        IsRunning = false;
        mPassedTime = 0;
        CompleteCount = 0;
    }

    void CompleteRound()
    {
        if (++CompleteCount == TotalCount)
            ResetCounters();
        else
            mRoundPassedTime -= mRoundTotalTime;
        RaiseComplete();
    }

    void RaiseComplete()
    {
        if (OnComplete is not { } complete)
            return;
        // Cleared first, so that a handler can give its clock new handlers for the next run.
        OnComplete = null;
        OnUpdate = null;
        complete();
    }

    static int Milliseconds(float seconds) => (int)(seconds * 1000f);
}
