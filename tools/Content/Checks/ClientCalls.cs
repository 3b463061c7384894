/*
 * Opens the compiled assembly with its symbols and turns each call instruction into a ClientCall
 * with its arguments and source place. All runs Methods through CallsOf, and both work lazily, so
 * the results have to be read before Dispose closes the module.
 */
using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Kettlehelm.Content.Checks;

/// <summary>Reads the calls of the compiled game, with the arguments that are constants.</summary>
public sealed class ClientCalls : IDisposable
{
    readonly ModuleDefinition module;

    public ClientCalls(string assembly)
    {
        var resolver = new DefaultAssemblyResolver();
        resolver.AddSearchDirectory(Path.GetDirectoryName(assembly));
        // The symbols supply files and lines; the resolver finds referenced assemblies in the same
        // folder.
        module = ModuleDefinition.ReadModule(assembly, new ReaderParameters { ReadSymbols = true, AssemblyResolver = resolver });
    }

    public TypeDefinition? Find(string type) => module.GetType(type);

    /// <summary>The class and everything it derives from.</summary>
    public static IEnumerable<TypeDefinition> Lineage(TypeDefinition? type)
    {
        for (; type != null; type = type.BaseType?.Resolve())
            yield return type;
    }

    public IEnumerable<ClientCall> All() => Methods().SelectMany(CallsOf);

    public void Dispose() => module.Dispose();

    public IEnumerable<MethodDefinition> Methods() => module.GetTypes().SelectMany(type => type.Methods).Where(method => method.HasBody);

    public static IEnumerable<ClientCall> CallsOf(MethodDefinition method)
    {
        var caller = method.DeclaringType;
        // Lambdas are compiled into nested classes with "<" in their names: "Shop/<>c" leads back
        // to "Shop".
        while (caller.DeclaringType != null && caller.Name.Contains('<'))
            caller = caller.DeclaringType;

        SequencePoint? place = null;
        var points = new Queue<SequencePoint>(method.DebugInformation.SequencePoints.Where(point => !point.IsHidden));
        foreach (var instruction in method.Body.Instructions)
        {
            // Moves on to the last visible point at or before the instruction. With points at 0
            // and 12, a call at 7 belongs to the first. Hidden points were dropped, so a call
            // there keeps the place before it.
            while (points.TryPeek(out var next) && next.Offset <= instruction.Offset)
                place = points.Dequeue();
            // This takes in constructor calls by newobj, but not methods that are only made into
            // delegates.
            if (instruction.OpCode.FlowControl == FlowControl.Call && instruction.Operand is MethodReference called)
                yield return new ClientCall(
                    caller,
                    called,
                    Arguments.Of(instruction, called.Parameters.Count),
                    Arguments.IsTested(instruction),
                    place?.Document.Url ?? "",
                    place?.StartLine ?? 0,
                    place?.EndLine ?? 0
                );
        }
    }
}
