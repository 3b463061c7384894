namespace Orvex.Net;

/// <summary>
/// The one request of a connection that waits for an answer. Whatever arrives next ends the wait; the first look after
/// its time counts as a time-out.
/// </summary>
public sealed class PendingRequest(string name)
{
    const float UsualSeconds = 10;
    const int FramesBetweenLooks = 30;

    int frames;
    float longest;

    /// <summary>The message that waits, or 0.</summary>
    public int Id { get; private set; }

    public double Since { get; private set; }

    /// <param name="longest">The seconds that it may take.</param>
    public void Add(int id, float longest = UsualSeconds)
    {
        Id = id;
        this.longest = longest;
        Since = Clock.UnscaledTime;
    }

    public void Remove() => Id = 0;

    /// <summary>Called once a frame; answers the id of a request whose time is over, else 0.</summary>
    public int TakeTimeOut()
    {
        if (++frames % FramesBetweenLooks != 0 || Id == 0 || Clock.UnscaledTime - Since <= longest)
            return 0;
        var late = Id;
        Id = 0;
        LogHub.Warning($"[{name}] === request timeout  msgId ={MessageCodec.NameOf(late)}");
        return late;
    }
}
