using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Kettlehelm.Slots;

/// <summary>Short forms for writing instructions.</summary>
static class Il
{
    static readonly OpCode[] FirstArguments = [OpCodes.Ldarg_0, OpCodes.Ldarg_1, OpCodes.Ldarg_2, OpCodes.Ldarg_3];

    /// <summary>Loads an argument; for an instance method 0 is the object itself.</summary>
    public static Instruction Argument(MethodDefinition method, int index)
    {
        if (index < FirstArguments.Length)
            return Instruction.Create(FirstArguments[index]);
        var parameter = method.Parameters[method.HasThis ? index - 1 : index];
        return Instruction.Create(index <= byte.MaxValue ? OpCodes.Ldarg_S : OpCodes.Ldarg, parameter);
    }

    public static Instruction Number(int value) =>
        value <= sbyte.MaxValue ? Instruction.Create(OpCodes.Ldc_I4_S, (sbyte)value) : Instruction.Create(OpCodes.Ldc_I4, value);

    /// <summary>A member of a generic class, named for one instance of it.</summary>
    public static MethodReference On(this MethodReference method, GenericInstanceType type)
    {
        var reference = new MethodReference(method.Name, method.ReturnType, type) { HasThis = method.HasThis };
        foreach (var parameter in method.Parameters)
            reference.Parameters.Add(new ParameterDefinition(parameter.ParameterType));
        return reference;
    }

    public static GenericInstanceMethod Of(this MethodReference method, TypeReference argument) =>
        new(method) { GenericArguments = { argument } };
}
