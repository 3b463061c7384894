namespace Orvex.UI;

/// <summary>The one instance of a framework manager, made on first use from whatever thread.</summary>
public static class SingletonProvider<T>
    where T : class, new()
{
    static readonly Lazy<T> made = new(static () => new());

    public static T Singleton => made.Value;
}
