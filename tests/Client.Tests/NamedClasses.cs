/*
 * Reads the compiled client with Mono.Cecil and gives pairs of places, a folder and a class, where
 * the first names the second. Read gathers them from base types and interfaces, from method
 * signatures and from the operands of instructions. Folders come from two sources: debug symbols
 * tell the file of a method or instruction, and a search of the source text tells the folder of a
 * type. Types that belong to neither client nor engine are dropped.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Mono.Cecil;

/// <summary>
/// Which class of the client names which other, or one of the engine's, read from the compiled client. A partial class lies where the part
/// does.
/// </summary>
static partial class NamedClasses
{
    public readonly record struct Place(string Folder, string Class)
    {
        public override string ToString() => $"{Folder}/{Class}";
    }

    /// <summary>
    /// Must stay above folders, whose initializer uses it through FolderOf; static fields are set
    /// in the order of the text.
    /// </summary>
    static readonly string sources = Path.GetFullPath("../../src/Client/", Folder());

    /// <summary>
    /// A partial class is declared in several files. The shortest file name comes first and
    /// DistinctBy keeps it, so X.cs wins over X.Part.cs; without that step ToDictionary would throw
    /// on the second declaration.
    /// </summary>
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
        // Symbols are required, since sequence points give the files. The set is filled before the
        // module is closed, which the lazy queries need. A class that names itself is in it too.
        using var client = ModuleDefinition.ReadModule(typeof(PlayerModel).Assembly.Location, new ReaderParameters { ReadSymbols = true });
        return [.. client.GetTypes().SelectMany(Inherited), .. client.GetTypes().SelectMany(static type => type.Methods).SelectMany(Named)];
    }

    /// <summary>
    /// An interface has no base type; Places turns that null into nothing.
    /// </summary>
    static IEnumerable<(Place Of, Place Used)> Inherited(TypeDefinition type) =>
        from parent in type.Interfaces.Select(static each => each.InterfaceType).Append(type.BaseType)
        from used in Places(parent)
        select (PlaceOf(type), used);

    static IEnumerable<(Place Of, Place Used)> Named(MethodDefinition method)
    {
        // The signature counts for the file where the body begins. In the body, an instruction
        // without a sequence point keeps the folder of the one before it.
        var place = PlaceOf(method);
        foreach (
            var used in method.Parameters.Select(static parameter => parameter.ParameterType).Append(method.ReturnType).SelectMany(Places)
        )
            yield return (place, used);
        foreach (var step in method.HasBody ? method.Body.Instructions : [])
        {
            // A constructor sets fields of all parts of its class.
            if (method.DebugInformation.GetSequencePoint(step) is { } point)
                place = place with { Folder = FolderOf(point.Document.Url) };
            foreach (var used in Named(step.Operand))
                yield return (place, used);
        }
    }

    /// <summary>
    /// The order of cases matters: a GenericInstanceMethod is also a MethodReference, and its type
    /// arguments would be lost in the later cases. A field brings in its own type as well as its
    /// owner, but a called method does not bring in its parameter types.
    /// </summary>
    static IEnumerable<Place> Named(object? operand) =>
        operand switch
        {
            TypeReference type => Places(type),
            FieldReference field => [.. Places(field.DeclaringType), .. Places(field.FieldType)],
            GenericInstanceMethod method => [.. method.GenericArguments.SelectMany(Places), .. Named(method.ElementMethod)],
            // The part of its class that holds the method counts.
            MethodReference { DeclaringType: { Scope: ModuleDefinition } type } method when method.Resolve() is { } own =>
            [
                PlaceOf(own),
                .. (type as GenericInstanceType)?.GenericArguments.SelectMany(Places) ?? [],
            ],
            MethodReference method => Places(method.DeclaringType),
            _ => [],
        };

    /// <summary>Those of client and engine in a type such as a list of an array of heroes.</summary>
    static IEnumerable<Place> Places(TypeReference? type) =>
        type switch
        {
            GenericInstanceType generic => generic.GenericArguments.Append(generic.ElementType).SelectMany(Places),
            TypeSpecification { ElementType: var element } => Places(element),
            { IsGenericParameter: false, Scope: ModuleDefinition } => [PlaceOf(type)],
            { IsGenericParameter: false, Scope.Name: "Engine" } => [new("../Engine", type.Name)],
            _ => [],
        };

    static Place PlaceOf(MethodDefinition method)
    {
        // A method without sequence points, such as an abstract one, falls back to the folder of
        // its type.
        var place = PlaceOf(method.DeclaringType);
        return method.DebugInformation.SequencePoints is [var begin, ..] ? place with { Folder = FolderOf(begin.Document.Url) } : place;
    }

    static Place PlaceOf(TypeReference type)
    {
        // Nested types count as the outermost type around them, and the arity mark is cut off:
        // Pool`1 becomes Pool. A name missing from folders gets an empty folder.
        while (type.DeclaringType != null)
            type = type.DeclaringType;
        var name = type.Name.Split('`')[0];
        return new(folders.GetValueOrDefault(name, ""), name);
    }

    static string FolderOf(string file) => Path.GetRelativePath(sources, Path.GetDirectoryName(file)!).Replace('\\', '/');

    /// <summary>
    /// Called without an argument, it gives the folder of the calling source file, filled in at
    /// compile time.
    /// </summary>
    public static string Folder([CallerFilePath] string here = "") => Path.GetDirectoryName(here)!;

    /// <summary>
    /// Only declarations at the very start of a line match, so indented, nested types are left out.
    /// For a delegate the word after the return type is taken: "public delegate void Done(" gives
    /// Done.
    /// </summary>
    [GeneratedRegex(@"^(?:\w+ )*(?:class|struct|interface|enum|record|delegate \S+) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Declaration();
}
