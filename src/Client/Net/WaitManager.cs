namespace Orvex.Net;

/// <summary>Watches the request to the game server that waits for an answer.</summary>
public sealed class WaitManager : PlainSingleton<WaitManager>
{
    const float BadNetworkSeconds = 60;

    /// <summary>Servers that have only just been started on a slow machine load their world before they answer.</summary>
    const float LoginSeconds = 30;

    readonly PendingRequest pending = new(nameof(WaitManager));
    double? lastTimeOut;

    /// <summary>Tells whether the player should see that the game waits.</summary>
    public event Action<bool>? OnWaiting;

    /// <summary>The request of that id has got no answer in time.</summary>
    public event Action<int>? OnTimeOut;

    /// <summary>The message that waits and since when; null when none does.</summary>
    internal (int Id, double Since)? Pending => pending.Id == 0 ? null : (pending.Id, pending.Since);

    public void Add(int id, bool isShown)
    {
        var isLogin = id is MsgDef.CSLogin or MsgDef.CSCharacterLogin;
        if (isLogin)
            pending.Add(id, LoginSeconds);
        else
            pending.Add(id);
        if (isShown && !Guidance.Instance.IsOffline && !isLogin && id != MsgDef.CSZChatSendMessage)
            OnWaiting?.Invoke(true);
    }

    /// <summary>Something has arrived, so nothing waits any more.</summary>
    public void Remove()
    {
        if (pending.Id == 0)
            return;
        pending.Remove();
        OnWaiting?.Invoke(false);
    }

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        var late = pending.TakeTimeOut();
        if (late == 0)
            return;
        OnWaiting?.Invoke(false);
        OnTimeOut?.Invoke(late);
    }

    /// <summary>Counts a time-out; true when it is the second one within a minute.</summary>
    public bool CountTimeOut()
    {
        var isSecond = Clock.UnscaledTime - lastTimeOut <= BadNetworkSeconds;
        lastTimeOut = isSecond ? null : Clock.UnscaledTime;
        return isSecond;
    }

    /// <summary>Forgets the time-outs counted so far.</summary>
    public void ClearTimes() => lastTimeOut = null;
}
