namespace Orvex.UI;

/// <summary>The one instance of a framework manager, made on first use from whatever thread.</summary>
public static class SingletonProvider<T>
    where T : class, new()
{
    public static T Singleton => SingletonCreator.Singleton;

    static class SingletonCreator
    {
        internal static readonly T Singleton = new();

        // Keeps the creation at the first access instead of somewhere before it.
        static SingletonCreator() { }
    }
}
