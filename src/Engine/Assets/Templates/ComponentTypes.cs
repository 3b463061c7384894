using System.Reflection;

namespace Orvex.Engine;

/// <summary>Finds component types by the names that templates use. The engine's are known; the game adds its assemblies.</summary>
public static class ComponentTypes
{
    static readonly List<Assembly> assemblies = [typeof(Component).Assembly];
    static readonly Dictionary<string, Type> known = [];

    public static void Add(Assembly assembly)
    {
        if (assemblies.Contains(assembly))
            return;
        assemblies.Add(assembly);
        known.Clear();
    }

    /// <summary>Forgets an assembly that is to be unloaded.</summary>
    public static void Remove(Assembly assembly)
    {
        assemblies.Remove(assembly);
        known.Clear();
    }

    /// <summary>The component type of that name, with or without its namespace. An assembly added later hides an earlier one's.</summary>
    public static Type? Find(string name)
    {
        if (known.Count == 0)
            foreach (var assembly in assemblies)
            foreach (var type in assembly.GetTypes())
                if (typeof(Component).IsAssignableFrom(type) && !type.IsAbstract && !type.ContainsGenericParameters)
                    known[type.FullName!] = known[type.Name] = type;
        return known.GetValueOrDefault(name);
    }
}
