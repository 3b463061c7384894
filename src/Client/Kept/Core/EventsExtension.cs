/// <summary>Calls a callback when it is set. Exceptions pass through; see <see cref="EventHelper"/> for guarded calls.</summary>
public static class EventsExtension
{
    /// <summary>
    /// An extension method is a static call, so it may be called on a null callback. With several
    /// subscribers, one that throws keeps the later ones from running.
    /// </summary>
    public static void SafeInvoke(this Action? action) => action?.Invoke();

    /// <summary>
    /// The arguments are evaluated before the null check, so their side effects happen even without
    /// a callback.
    /// </summary>
    public static void SafeInvoke<T1>(this Action<T1>? action, T1 t1) => action?.Invoke(t1);

    public static void SafeInvoke<T1, T2>(this Action<T1, T2>? action, T1 t1, T2 t2) => action?.Invoke(t1, t2);

    public static void SafeInvoke<T1, T2, T3>(this Action<T1, T2, T3>? action, T1 t1, T2 t2, T3 t3) => action?.Invoke(t1, t2, t3);

    public static void SafeInvoke<T1, T2, T3, T4>(this Action<T1, T2, T3, T4>? action, T1 t1, T2 t2, T3 t3, T4 t4) =>
        action?.Invoke(t1, t2, t3, t4);

    public static void SafeInvoke<T1, T2, T3, T4, T5>(this Action<T1, T2, T3, T4, T5>? action, T1 t1, T2 t2, T3 t3, T4 t4, T5 t5) =>
        action?.Invoke(t1, t2, t3, t4, t5);

    /// <summary>
    /// Without a callback the result is the default of TResult, such as 0 for int, which looks the
    /// same as a callback that returned 0. With several subscribers the result is that of the last.
    /// </summary>
    public static TResult? SafeInvoke<TResult>(this Func<TResult>? func) => func == null ? default : func();

    public static TResult? SafeInvoke<T1, TResult>(this Func<T1, TResult>? func, T1 t1) => func == null ? default : func(t1);

    public static TResult? SafeInvoke<T1, T2, TResult>(this Func<T1, T2, TResult>? func, T1 t1, T2 t2) =>
        func == null ? default : func(t1, t2);

    public static TResult? SafeInvoke<T1, T2, T3, TResult>(this Func<T1, T2, T3, TResult>? func, T1 t1, T2 t2, T3 t3) =>
        func == null ? default : func(t1, t2, t3);

    public static TResult? SafeInvoke<T1, T2, T3, T4, TResult>(this Func<T1, T2, T3, T4, TResult>? func, T1 t1, T2 t2, T3 t3, T4 t4) =>
        func == null ? default : func(t1, t2, t3, t4);
}
