using System.Reflection;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// The key under which a part of an entity's state is saved. What players have stored hangs on it, so it stays when the class
/// gets another name. Classes that have one end in "State".
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
sealed class SavedAsAttribute(string key) : Attribute
{
    public string Key => key;

    /// <summary>Throws for a class that has no key, as nothing of it would be found again.</summary>
    public static string KeyOf<T>() =>
        Known<T>.Key ?? throw new InvalidOperationException($"{typeof(T).Name} has no key to be saved under.");

    static class Known<T>
    {
        public static readonly string? Key = typeof(T).GetCustomAttribute<SavedAsAttribute>()?.Key;
    }
}
