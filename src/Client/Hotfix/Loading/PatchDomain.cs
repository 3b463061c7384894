using System.Reflection;
using System.Runtime.Loader;

namespace Orvex;

/// <summary>
/// Holds the loaded patch assembly, and is the game's way to the classes that only the patch has. It can be dropped
/// and loaded anew while the game runs.
/// </summary>
public sealed class PatchDomain
{
    readonly AssemblyLoadContext context = new("patch", isCollectible: true);
    readonly Dictionary<string, Type> types = [];
    Assembly? assembly;

    /// <summary>The types of the patch by full name.</summary>
    public IReadOnlyDictionary<string, Type> LoadedTypes => types;

    public void LoadAssembly(Stream image)
    {
        assembly = context.LoadFromStream(image);
        foreach (var type in assembly.GetTypes())
            types.Add(type.FullName!, type);
        // Templates may name the patch's components.
        ComponentTypes.Add(assembly);
    }

    public bool Has(string className) => Find(className) != null;

    /// <summary>A new object of a patch class.</summary>
    /// <exception cref="KeyNotFoundException">The patch has no class of that name.</exception>
    public T Instantiate<T>(string className) => (T)Activator.CreateInstance(Type(className), nonPublic: true)!;

    /// <summary>Calls a method of a patch class by name, without an object for a static one.</summary>
    /// <exception cref="KeyNotFoundException">The patch has no such class or method.</exception>
    public object? Invoke(string className, string method, object? instance, params object?[] arguments)
    {
        var found = Method(Type(className), method, arguments.Length)
            ?? throw new KeyNotFoundException($"The patch class {className} has no method {method} with {arguments.Length} parameters.");
        return found.Invoke(instance, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    internal static MethodInfo? Method(Type type, string method, int parameters) =>
        type.GetMethods(hotMgr.bindingFlags | BindingFlags.FlattenHierarchy)
            .FirstOrDefault(candidate => candidate.Name == method && candidate.GetParameters().Length == parameters);

    internal Type? Find(string fullName) => types.GetValueOrDefault(fullName.Replace('/', '+')) ?? assembly?.GetType(fullName);

    internal bool Owns(Type type) => type.Assembly == assembly;

    internal void Unload()
    {
        if (assembly != null)
            ComponentTypes.Remove(assembly);
        context.Unload();
    }

    Type Type(string className) => Find(className) ?? throw new KeyNotFoundException($"The patch has no class {className}.");
}
