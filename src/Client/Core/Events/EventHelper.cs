/// <summary>
/// Calls callbacks so that the caller never sees their exceptions: they go to <see cref="OnException"/>.
/// A callback that throws ends its raise; the subscribers behind it are skipped.
/// </summary>
public class EventHelper
{
    public static readonly EventHelper Instance = new();

    /// <summary>Receives every exception of a guarded call. It must not throw itself.</summary>
    public static Action<Exception>? OnException;

    public void Do(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception e)
        {
            DoException(e);
        }
    }

    public void Do<T1>(Action<T1>? action, T1 t1)
    {
        if (action != null)
            Do(() => action(t1));
    }

    public void Do<T1, T2>(Action<T1, T2>? action, T1 t1, T2 t2)
    {
        if (action != null)
            Do(() => action(t1, t2));
    }

    public void Do<T1, T2, T3>(Action<T1, T2, T3>? action, T1 t1, T2 t2, T3 t3)
    {
        if (action != null)
            Do(() => action(t1, t2, t3));
    }

    public void Do<T1, T2, T3, T4>(Action<T1, T2, T3, T4>? action, T1 t1, T2 t2, T3 t3, T4 t4)
    {
        if (action != null)
            Do(() => action(t1, t2, t3, t4));
    }

    // Not guarded: a handler that throws would call itself without end.
    public static void DoException(Exception exception) => OnException?.Invoke(exception);

    /// <summary>Reports a misuse for which nothing was thrown.</summary>
    public static void DoException(string message) => DoException(new Exception(message));
}
