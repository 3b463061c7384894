using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Mono.Cecil;
using Mono.Cecil.Cil;

/// <summary>Which class of the client names which other, read from the compiled client. A partial class lies where the part does.</summary>
static partial class NamedClasses
{
    public readonly record struct Place(string Folder, string Class)
    {
        public override string ToString() => $"{Folder}/{Class}";
    }

    static readonly string sources = Path.GetFullPath("../../src/Client/", Folder());

    static readonly Dictionary<string, string> folders = Directory
        .EnumerateFiles(sources, "*.cs", SearchOption.AllDirectories)
        .OrderBy(static file => Path.GetFileName(file).Length)
        .SelectMany(
            static file => Declaration().Matches(File.ReadAllText(file)),
            static (file, found) => (Name: found.Groups[1].Value, file)
        )
        .DistinctBy(static declared => declared.Name)
        .ToDictionary(static declared => declared.Name, static declared => FolderOf(declared.file));

    public static HashSet<(Place Of, Place Used)> Read()
    {
        using var client = ModuleDefinition.ReadModule(typeof(PlayerModel).Assembly.Location, new ReaderParameters { ReadSymbols = true });
        var inherited =
            from type in client.GetTypes()
            from parent in type.Interfaces.Select(static each => each.InterfaceType).Append(type.BaseType)
            from used in Classes(parent)
            select (PlaceOf(type), PlaceOf(used));
        var inMethods = from type in client.GetTypes() from method in type.Methods from use in Named(method) select use;
        return [.. inherited, .. inMethods];
    }

    static IEnumerable<(Place Of, Place Used)> Named(MethodDefinition method)
    {
        var place = PlaceOf(method);
        foreach (var type in method.Parameters.Select(static parameter => parameter.ParameterType).Append(method.ReturnType))
        foreach (var used in Classes(type))
            yield return (place, PlaceOf(used));
        foreach (var step in method.HasBody ? method.Body.Instructions : [])
        {
            // A constructor sets fields of all parts of its class.
            if (method.DebugInformation.GetSequencePoint(step) is { } point)
                place = place with { Folder = FolderOf(point.Document.Url) };
            foreach (var used in Named(step.Operand))
                yield return (place, used);
        }
    }

    static IEnumerable<Place> Named(object? operand)
    {
        List<TypeReference> types = [];
        if (operand is TypeReference type)
            types.Add(type);
        else if (operand is FieldReference field)
            types.AddRange([field.DeclaringType, field.FieldType]);
        else if (operand is MethodReference called)
        {
            types.AddRange((called as GenericInstanceMethod)?.GenericArguments ?? []);
            types.AddRange((called.DeclaringType as GenericInstanceType)?.GenericArguments ?? []);
            if (Classes(called.DeclaringType.GetElementType()).Any() && called.Resolve() is { } method)
                yield return PlaceOf(method);
        }
        foreach (var used in types.SelectMany(Classes))
            yield return PlaceOf(used);
    }

    /// <summary>The client's own classes in a type such as a list of an array of heroes.</summary>
    static IEnumerable<TypeDefinition> Classes(TypeReference? type) =>
        type switch
        {
            GenericInstanceType generic => generic.GenericArguments.Append(generic.ElementType).SelectMany(Classes),
            TypeSpecification { ElementType: var element } => Classes(element),
            { IsGenericParameter: false, Scope: ModuleDefinition } => [type.Resolve()],
            _ => [],
        };

    static Place PlaceOf(MethodDefinition method)
    {
        var place = PlaceOf(method.DeclaringType);
        return method.DebugInformation.SequencePoints is [var begin, ..] ? place with { Folder = FolderOf(begin.Document.Url) } : place;
    }

    static Place PlaceOf(TypeDefinition type)
    {
        while (type.DeclaringType != null)
            type = type.DeclaringType;
        var name = type.Name.Split('`')[0];
        return new(folders.GetValueOrDefault(name, ""), name);
    }

    static string FolderOf(string file) => Path.GetRelativePath(sources, Path.GetDirectoryName(file)!).Replace('\\', '/');

    static string Folder([CallerFilePath] string here = "") => Path.GetDirectoryName(here)!;

    [GeneratedRegex(@"^(?:\w+ )*(?:class|struct|interface|enum|record|delegate \S+) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declaration();
}
