/// <summary>Like <see cref="Singleton{T}"/>, for classes whose instance is never replaced.</summary>
public abstract class PlainSingleton<T>
    where T : class, new()
{
    static T? _instance;

    protected PlainSingleton() { }

    public static T Instance => _instance ??= new T();
}
