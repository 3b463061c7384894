namespace Orvex.UI;

public delegate void MsgCallback(object? value);

public delegate void MsgCallbackForVoid();

/// <summary>An event on its way: a name and what it tells.</summary>
public sealed class MessageObject(string msgName, object? msgValue)
{
    public object? MsgValue { get; } = msgValue;
    public string MsgName { get; } = msgName;
}

/// <summary>
/// The event bus. <see cref="Notify"/> queues an event for the next frame, <see cref="NotifyImmediate"/> delivers at once on the
/// calling thread. A name is bound for good to handlers with or without a value, whichever came first.
/// </summary>
public sealed class NotificationManager
{
    static volatile bool isInCalling;

    readonly Dictionary<string, List<MsgCallback>> registedCallbacks = [];
    readonly Dictionary<string, List<MsgCallbackForVoid>> registedCallbacksForVoid = [];
    readonly Dictionary<string, MsgCallback[]> followers = [];
    readonly List<MessageObject> delayedNotifyMsgs = [];
    readonly List<MessageObject> realCallbacks = [];

    public static NotificationManager Instance => SingletonProvider<NotificationManager>.Singleton;

    /// <summary>Registers a handler that receives the event's value; a second time changes nothing.</summary>
    public void Add(string msgName, MsgCallback msgCallback) =>
        Add(registedCallbacks, registedCallbacksForVoid.ContainsKey, msgName, msgCallback);

    public void Add(string msgName, MsgCallbackForVoid msgCallback) =>
        Add(registedCallbacksForVoid, registedCallbacks.ContainsKey, msgName, msgCallback);

    public void Remove(string msgName, MsgCallback msgCallback) => Remove(registedCallbacks, msgName, msgCallback);

    public void Remove(string msgName, MsgCallbackForVoid msgCallback) => Remove(registedCallbacksForVoid, msgName, msgCallback);

    /// <summary>For <see cref="Subscriptions"/>: hears an event whichever kind of handler its name is bound to, after those.</summary>
    internal void Follow(string msgName, MsgCallback handler)
    {
        lock (this)
            followers[msgName] = [.. followers.GetValueOrDefault(msgName, []), handler];
    }

    internal void Unfollow(string msgName, MsgCallback handler)
    {
        lock (this)
            followers[msgName] = Array.FindAll(followers[msgName], other => !ReferenceEquals(other, handler));
    }

    /// <summary>Queues the event. One argument is delivered as itself, none or several as their array.</summary>
    public void Notify(string msgName, params object?[]? msgParam)
    {
        lock (this)
        {
            if (registedCallbacks.ContainsKey(msgName) || registedCallbacksForVoid.ContainsKey(msgName) || followers.ContainsKey(msgName))
                (isInCalling ? delayedNotifyMsgs : realCallbacks).Add(new(msgName, ValueOf(msgParam)));
        }
    }

    public void NotifyImmediate(string msgName, params object?[]? msgParam)
    {
        lock (this)
            Deliver(msgName, ValueOf(msgParam));
    }

    /// <summary>Delivers what was queued before this frame. What handlers queue meanwhile waits for a frame without fresh events.</summary>
    internal void Update()
    {
        lock (this)
        {
            if (realCallbacks.Count == 0)
            {
                realCallbacks.AddRange(delayedNotifyMsgs);
                delayedNotifyMsgs.Clear();
                return;
            }
            isInCalling = true;
            foreach (var message in realCallbacks)
                if (!Deliver(message.MsgName, message.MsgValue))
                    LogHub.Info("MSG_ALREADY_DELETED:" + message.MsgName);
            realCallbacks.Clear();
        }
        isInCalling = false;
    }

    /// <summary>Delivers the queued events of one name, which would show too late in the next frame.</summary>
    internal void DeliverEarly(string msgName)
    {
        lock (this)
        {
            DeliverFrom(realCallbacks, msgName);
            DeliverFrom(delayedNotifyMsgs, msgName);
        }
    }

    void DeliverFrom(List<MessageObject> queue, string msgName)
    {
        for (var i = 0; i < queue.Count; i++)
        {
            if (queue[i].MsgName != msgName)
                continue;
            var message = queue[i];
            queue.RemoveAt(i--);
            Deliver(msgName, message.MsgValue);
        }
    }

    static object? ValueOf(object?[]? msgParam) => msgParam is [var single] ? single : msgParam;

    void Add<T>(Dictionary<string, List<T>> own, Func<string, bool> isOtherKind, string name, T callback)
        where T : Delegate
    {
        lock (this)
        {
            if (isOtherKind(name))
                throw new InvalidOperationException("重复类型注册消息");
            if (!own.TryGetValue(name, out var callbacks))
                own[name] = callbacks = [];
            if (!callbacks.Contains(callback))
                callbacks.Add(callback);
        }
    }

    void Remove<T>(Dictionary<string, List<T>> own, string name, T callback)
        where T : Delegate
    {
        lock (this)
            if (own.TryGetValue(name, out var callbacks))
                callbacks.Remove(callback);
    }

    bool Deliver(string name, object? value)
    {
        var isKnown = DeliverToRegistered(name, value);
        if (!followers.TryGetValue(name, out var following))
            return isKnown;
        // One of them may close the view of the next.
        foreach (var handler in following)
            if (followers[name].Contains(handler))
                Call(name, handler, static (callback, v) => callback(v), value);
        return true;
    }

    bool DeliverToRegistered(string name, object? value)
    {
        if (registedCallbacks.TryGetValue(name, out var withValue))
        {
            // The live list: who is added during the walk is called in it.
            for (var i = 0; i < withValue.Count; i++)
                Call(name, withValue[i], static (callback, v) => callback(v), value);
            return true;
        }
        if (!registedCallbacksForVoid.TryGetValue(name, out var withoutValue))
            return false;
        for (var i = 0; i < withoutValue.Count; i++)
            Call(name, withoutValue[i], static (callback, _) => callback(), value);
        return true;
    }

    static void Call<T>(string name, T callback, Action<T, object?> call, object? value)
    {
        try
        {
            call(callback, value);
        }
        catch (Exception e)
        {
            LogHub.Error($"CallbackError:{name} : {e}");
        }
    }
}
