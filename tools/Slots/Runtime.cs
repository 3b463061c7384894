using Mono.Cecil;

namespace Kettlehelm.Slots;

/// <summary>The classes of the patch runtime that the woven code uses, found in the assembly itself.</summary>
sealed class Runtime
{
    public Runtime(ModuleDefinition module)
    {
        Module = module;
        Bridge = Type("DelegateBridge");
        Call = Method(Bridge, "Call");
        CallFor = Method(Bridge, "CallFor");
        SessionStart = Method(Bridge, "InvokeSessionStart");
        InParam = Method(Bridge, "InParam");
        InParams = Method(Bridge, "InParams");
        Invoke = Method(Bridge, "Invoke");
        OutParam = Method(Bridge, "OutParam");
        SessionEnd = Method(Bridge, "InvokeSessionEnd");
        SessionEndWithResult = Method(Bridge, "InvokeSessionEndWithResult");
        TakeArguments = Method(Type("ArgumentLists"), "Take");
        Holder = Type("RefOutParam`1");
        SlotAttribute = Method(Type("SlotAttribute"), ".ctor");
    }

    public ModuleDefinition Module { get; }
    public TypeDefinition Bridge { get; }
    public MethodDefinition Call { get; }
    public MethodDefinition CallFor { get; }
    public MethodDefinition SessionStart { get; }
    public MethodDefinition InParam { get; }
    public MethodDefinition InParams { get; }
    public MethodDefinition Invoke { get; }
    public MethodDefinition OutParam { get; }
    public MethodDefinition SessionEnd { get; }
    public MethodDefinition SessionEndWithResult { get; }
    public MethodDefinition TakeArguments { get; }
    public TypeDefinition Holder { get; }
    public MethodDefinition SlotAttribute { get; }

    public GenericInstanceType HolderOf(TypeReference value) => new(Holder) { GenericArguments = { value } };

    public MethodReference NewHolder(TypeReference value) => Method(Holder, ".ctor").On(HolderOf(value));

    public FieldReference HolderValue(TypeReference value) => new("value", Holder.GenericParameters[0], HolderOf(value));

    TypeDefinition Type(string name) =>
        Module.GetType("Orvex", name) ?? throw new BadImageFormatException($"it lacks the class Orvex.{name}, which patched methods use.");

    static MethodDefinition Method(TypeDefinition type, string name) =>
        type.Methods.FirstOrDefault(method => method.Name == name)
        ?? throw new BadImageFormatException($"{type.FullName} lacks {name}, which patched methods use.");
}
