using Mono.Cecil;

namespace Kettlehelm.Slots;

/// <summary>Finds referenced assemblies among the files that the compiler was given.</summary>
sealed class References(IEnumerable<string> paths) : IAssemblyResolver
{
    readonly Dictionary<string, string> files = paths
        .Where(path => path != "")
        .GroupBy(path => Path.GetFileNameWithoutExtension(path), StringComparer.OrdinalIgnoreCase)
        .ToDictionary(group => group.Key, group => group.First(), StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, AssemblyDefinition> assemblies = new(StringComparer.OrdinalIgnoreCase);

    public AssemblyDefinition Resolve(AssemblyNameReference name) => Resolve(name, new ReaderParameters());

    public AssemblyDefinition Resolve(AssemblyNameReference name, ReaderParameters parameters)
    {
        if (assemblies.TryGetValue(name.Name, out var assembly))
            return assembly;
        if (!files.TryGetValue(name.Name, out var file))
            throw new AssemblyResolutionException(name);
        parameters.AssemblyResolver = this;
        return assemblies[name.Name] = AssemblyDefinition.ReadAssembly(file, parameters);
    }

    public void Dispose()
    {
        foreach (var assembly in assemblies.Values)
            assembly.Dispose();
    }
}
