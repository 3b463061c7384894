/// <summary>Base of a manager or model of which there is one, made on first use. Main thread only.</summary>
public abstract class Singleton<T>
    where T : class, new()
{
    static T? _instance;

    protected Singleton() { }

    public static T Instance => _instance ??= new T();

    /// <summary>Puts a fresh instance in place. Whoever holds the old one keeps a working object that nobody else sees.</summary>
    public static void Clear() => _instance = new T();
}
