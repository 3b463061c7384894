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
        module = ModuleDefinition.ReadModule(assembly, new ReaderParameters { ReadSymbols = true, AssemblyResolver = resolver });
    }

    public TypeDefinition? Find(string type) => module.GetType(type);

    /// <summary>The class and everything it derives from.</summary>
    public static IEnumerable<TypeDefinition> Lineage(TypeDefinition? type)
    {
        for (; type != null; type = type.BaseType?.Resolve())
            yield return type;
    }

    public static bool TakesTextKey(ICustomAttributeProvider? taker) =>
        taker?.CustomAttributes.Any(mark => mark.AttributeType.Name == "TextKeyAttribute") == true;

    public IEnumerable<ClientCall> All() => Methods().SelectMany(CallsOf);

    /// <summary>The keys of texts that the code writes into fields which take one.</summary>
    public IEnumerable<(string Key, string File, int Line)> KeysInFields() =>
        from method in Methods()
        from store in method.Body.Instructions
        where store is { OpCode.Code: Code.Stfld, Previous.Operand: string { Length: > 0 } }
        where TakesTextKey(((FieldReference)store.Operand).Resolve())
        let place = method.DebugInformation.SequencePoints.Last(point => !point.IsHidden && point.Offset <= store.Offset)
        select ((string)store.Previous.Operand, place.Document.Url, place.StartLine);

    public void Dispose() => module.Dispose();

    IEnumerable<MethodDefinition> Methods() => module.GetTypes().SelectMany(type => type.Methods).Where(method => method.HasBody);

    public static IEnumerable<ClientCall> CallsOf(MethodDefinition method)
    {
        TypeDefinition caller = method.DeclaringType;
        while (caller.DeclaringType != null && caller.Name.Contains('<'))
            caller = caller.DeclaringType;

        SequencePoint? place = null;
        var points = new Queue<SequencePoint>(method.DebugInformation.SequencePoints.Where(point => !point.IsHidden));
        foreach (Instruction instruction in method.Body.Instructions)
        {
            while (points.TryPeek(out SequencePoint? next) && next.Offset <= instruction.Offset)
                place = points.Dequeue();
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
