namespace Orvex.Net;

/// <summary>Watches the request to the chat server that waits for an answer.</summary>
public sealed class ChatWaitManager : PlainSingleton<ChatWaitManager>
{
    readonly PendingRequest pending = new(nameof(ChatWaitManager));

    /// <summary>The request of that id has got no answer in time.</summary>
    public event Action<int>? OnTimeOut;

    public void Add(int id) => pending.Add(id);

    public void Remove() => pending.Remove();

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        var late = pending.TakeTimeOut();
        if (late != 0)
            OnTimeOut?.Invoke(late);
    }
}
