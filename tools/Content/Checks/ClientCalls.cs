using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Kettlehelm.Content.Checks;

/// <summary>A call in the compiled game.</summary>
/// <param name="Caller">The class it stands in; for code in a lambda, the class around it.</param>
/// <param name="Constants">The arguments that are written there: texts and whole numbers; null for all others.</param>
/// <param name="File">Where it was written; empty when the compiler made it.</param>
public sealed record ClientCall(TypeDefinition Caller, MethodReference Method, object?[] Constants, string File, int Line)
{
    /// <summary>The text given for the parameter of that name, if it stands there.</summary>
    public string? Text(string parameter)
    {
        for (int i = 0; i < Constants.Length; i++)
        {
            if (Parameters[i].Name == parameter && Constants[i] is string text)
                return text;
        }

        return null;
    }

    private IList<ParameterDefinition> Parameters => Method.Resolve()?.Parameters ?? Method.Parameters;
}

/// <summary>Reads the calls of the compiled game, with the arguments that are constants.</summary>
public sealed class ClientCalls : IDisposable
{
    private readonly ModuleDefinition module;

    public ClientCalls(string assembly)
    {
        var resolver = new DefaultAssemblyResolver();
        resolver.AddSearchDirectory(Path.GetDirectoryName(assembly));
        module = ModuleDefinition.ReadModule(assembly, new ReaderParameters { ReadSymbols = true, AssemblyResolver = resolver });
    }

    public TypeDefinition? Find(string type) => module.GetType(type);

    public IEnumerable<ClientCall> All() => module.GetTypes()
        .SelectMany(type => type.Methods)
        .Where(method => method.HasBody)
        .SelectMany(CallsOf);

    public void Dispose() => module.Dispose();

    private static IEnumerable<ClientCall> CallsOf(MethodDefinition method)
    {
        TypeDefinition caller = method.DeclaringType;
        while (caller.DeclaringType != null && caller.Name.Contains('<'))
            caller = caller.DeclaringType;

        SequencePoint? place = null;
        foreach (Instruction instruction in method.Body.Instructions)
        {
            if (method.DebugInformation.GetSequencePoint(instruction) is { IsHidden: false } point)
                place = point;
            if (instruction.OpCode.FlowControl == FlowControl.Call && instruction.Operand is MethodReference called)
                yield return new ClientCall(caller, called, ConstantsBefore(instruction, called.Parameters.Count),
                    place?.Document.Url ?? "", place?.StartLine ?? 0);
        }
    }

    /// <summary>Goes back over arguments that are pushed by one instruction each; what lies before anything else stays unknown.</summary>
    private static object?[] ConstantsBefore(Instruction call, int count)
    {
        var constants = new object?[count];
        Instruction? at = call.Previous;
        for (int i = count - 1; i >= 0 && at != null && IsSimplePush(at); i--, at = at.Previous)
            constants[i] = at.OpCode.Code == Code.Ldstr ? at.Operand : NumberOf(at);
        return constants;
    }

    private static bool IsSimplePush(Instruction instruction) => instruction.OpCode.StackBehaviourPop == StackBehaviour.Pop0
        && instruction.OpCode.StackBehaviourPush is not (StackBehaviour.Push0 or StackBehaviour.Varpush);

    private static object? NumberOf(Instruction push) => push.OpCode.Code switch
    {
        Code.Ldc_I4 => push.Operand,
        Code.Ldc_I4_S => (int)(sbyte)push.Operand,
        Code.Ldc_I4_M1 => -1,
        >= Code.Ldc_I4_0 and <= Code.Ldc_I4_8 => push.OpCode.Code - Code.Ldc_I4_0,
        _ => null,
    };
}
