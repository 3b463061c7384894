namespace Orvex.UI;

/// <summary>Event handlers that are taken off together.</summary>
public sealed class Subscriptions : IDisposable
{
    readonly List<Action> removals = [];

    public void Add(string name, MsgCallbackForVoid handler)
    {
        NotificationManager.Instance.Add(name, handler);
        removals.Add(() => NotificationManager.Instance.Remove(name, handler));
    }

    public void Add(string name, MsgCallback handler)
    {
        NotificationManager.Instance.Add(name, handler);
        removals.Add(() => NotificationManager.Instance.Remove(name, handler));
    }

    public void Dispose()
    {
        removals.ForEach(remove => remove());
        removals.Clear();
    }
}
