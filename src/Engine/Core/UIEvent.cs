namespace Orvex.Engine;

/// <summary>
/// The listeners of a control. They may come and go while they are called; one that fails doesn't keep the others from hearing it.
/// </summary>
public abstract class ListenerList<T>
    where T : Delegate
{
    T[] listeners = [];

    public int Count => listeners.Length;

    public void Add(T listener) => listeners = [.. listeners, listener];

    /// <summary>Takes back the listener that was added last among equal ones.</summary>
    public void Remove(T listener)
    {
        var place = Array.LastIndexOf(listeners, listener);
        if (place >= 0)
            listeners = [.. listeners[..place], .. listeners[(place + 1)..]];
    }

    public void Clear() => listeners = [];

    private protected ReadOnlySpan<T> Current => listeners;
}

/// <summary>Something that happened on a control.</summary>
public sealed class UIEvent : ListenerList<Action>
{
    public void Invoke()
    {
        foreach (var listener in Current)
            Guard.Run(listener);
    }
}

/// <summary>Something that happened on a control, with its new value.</summary>
public sealed class UIEvent<T> : ListenerList<Action<T>>
{
    public void Invoke(T value)
    {
        foreach (var listener in Current)
            Guard.Run(listener, value);
    }
}

/// <summary>Something that happened on a control, with two things to say.</summary>
public sealed class UIEvent<T1, T2> : ListenerList<Action<T1, T2>>
{
    public void Invoke(T1 first, T2 second)
    {
        foreach (var listener in Current)
            Guard.Run(static all => all.listener(all.first, all.second), (listener, first, second));
    }
}
