/// <summary>The time of an actor's step: that of the frame, but once after the screen was closed all the time it was away.</summary>
public sealed class ActorClock
{
    double? closeLogicTime;

    public void Close() => closeLogicTime = Clock.Time;

    public float Take()
    {
        var step = closeLogicTime is { } closed ? (float)(Clock.Time - closed) : Clock.Delta;
        closeLogicTime = null;
        return step;
    }
}
