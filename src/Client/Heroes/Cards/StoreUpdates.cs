/// <summary>How views follow the stores of heroes and troops.</summary>
public static class StoreUpdates
{
    /// <summary>Hands over each record that takes the place of another.</summary>
    public static void OnUpdate<T>(this Subscriptions whileShown, DataDictionary<int, T> store, Action<T> handler)
    {
        store.OnUpdate += handler;
        whileShown.AtEnd(() => store.OnUpdate -= handler);
    }

    /// <summary>Runs once in a frame in which records were replaced, however many: one message can bring hundreds.</summary>
    public static void AfterUpdates<T>(this Subscriptions whileShown, DataDictionary<int, T> store, Action refresh)
    {
        var isStale = false;
        whileShown.OnUpdate(store, _ => isStale = true);
        whileShown.EachFrame(() =>
        {
            if (!isStale)
                return;
            isStale = false;
            refresh();
        });
    }
}
