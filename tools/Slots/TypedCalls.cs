/*
 * Emits bridge methods that pack typed arguments into an object array, make one general call and
 * hand its result back. For reduces a method's signature to a key, and Write runs only for a key
 * not met before, so methods with equal keys share a call. By-reference arguments travel in holder
 * objects, whose values are copied back after the general call returns. The cache belongs to the
 * instance, so one instance has to serve the whole bridge, or names and signatures would repeat.
 */
using System.Text;
using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Kettlehelm.Slots;

/// <summary>
/// Writes the typed calls of the bridge: one for each distinct signature, where all reference types count as one.
/// </summary>
sealed class TypedCalls(Runtime runtime)
{
    readonly Dictionary<string, MethodDefinition> calls = [];
    readonly TypeReference anyObject = runtime.Module.TypeSystem.Object;

    /// <summary>The typed call that takes the arguments of the method, the object first.</summary>
    public MethodDefinition For(MethodDefinition method)
    {
        var parameters = new List<ParameterDefinition>();
        var key = new StringBuilder();
        if (method.HasThis)
            Add(new ParameterDefinition(anyObject));
        foreach (var parameter in method.Parameters)
            Add(Simplified(parameter));
        var result = method.ReturnType.Plain();
        if (!result.IsValueType && result.MetadataType != MetadataType.Void)
            result = anyObject;
        // An instance method int M(string, out int) ends up with the key
        // "System.Object;System.Object;out System.Int32&;->System.Int32".
        key.Append("->").Append(result.FullName);

        if (!calls.TryGetValue(key.ToString(), out var call))
        {
            // Entries are only ever added, so the count gives each call a number of its own,
            // starting at 1.
            call = Write($"__Gen_Delegate_Imp{calls.Count + 1}", parameters, result);
            calls.Add(key.ToString(), call);
        }
        return call;

        void Add(ParameterDefinition parameter)
        {
            parameters.Add(parameter);
            key.Append(
                    parameter.IsIn ? "in "
                    : parameter.IsOut ? "out "
                    : ""
                )
                .Append(parameter.ParameterType.FullName)
                .Append(';');
        }
    }

    ParameterDefinition Simplified(ParameterDefinition parameter)
    {
        var type = parameter.ParameterType.Plain();
        // A reference keeps its exact type, because Write loads and stores through it: ref string
        // and ref object get separate calls. The in and out flags stay since they decide what is
        // cleared and copied back.
        if (type is ByReferenceType)
            return new ParameterDefinition(null, parameter.Attributes & (ParameterAttributes.In | ParameterAttributes.Out), type);
        return new ParameterDefinition(type.IsValueType ? type : anyObject);
    }

    MethodDefinition Write(string name, List<ParameterDefinition> parameters, TypeReference result)
    {
        // Without the static flag this is an instance method of the bridge, so argument zero is
        // the bridge itself and the listed parameters follow it.
        var call = new MethodDefinition(name, MethodAttributes.Assembly | MethodAttributes.HideBySig, result)
        {
            // Inlined into every game method it would cost more than the empty slot.
            NoInlining = true,
        };
        var il = call.Body.GetILProcessor();
        var list = new VariableDefinition(new ArrayType(anyObject));
        call.Body.Variables.Add(list);
        call.Body.InitLocals = true;
        il.Append(Il.Number(parameters.Count));
        il.Emit(OpCodes.Call, runtime.TakeArguments);
        il.Emit(OpCodes.Stloc, list);

        var holders = new List<(ParameterDefinition Parameter, TypeReference Type, VariableDefinition Holder)>();
        foreach (var parameter in parameters)
        {
            call.Parameters.Add(parameter);
            if (parameter.ParameterType is ByReferenceType { ElementType: var type })
            {
                var holder = new VariableDefinition(runtime.HolderOf(type));
                call.Body.Variables.Add(holder);
                holders.Add((parameter, type, holder));
                // The caller may pass an out variable that was never set, so it is cleared before
                // the load below reads it.
                if (parameter.IsOut)
                {
                    il.Emit(OpCodes.Ldarg, parameter);
                    il.Emit(OpCodes.Initobj, type);
                }
                il.Emit(OpCodes.Ldarg, parameter);
                il.Emit(OpCodes.Ldobj, type);
                il.Emit(OpCodes.Newobj, runtime.NewHolder(type));
                il.Emit(OpCodes.Stloc, holder);
            }
        }
        for (var i = 0; i < parameters.Count; i++)
        {
            il.Emit(OpCodes.Ldloc, list);
            il.Append(Il.Number(i));
            // Find answers an empty tuple for a parameter without a holder; its null Holder fails
            // the pattern and leads to the plain load.
            if (holders.Find(entry => entry.Parameter == parameters[i]) is { Holder: { } holder })
            {
                il.Emit(OpCodes.Ldloc, holder);
            }
            else
            {
                il.Emit(OpCodes.Ldarg, parameters[i]);
                if (parameters[i].ParameterType.IsValueType)
                    il.Emit(OpCodes.Box, parameters[i].ParameterType);
            }
            il.Emit(OpCodes.Stelem_Ref);
        }
        // This is the bridge object; the game object, if there is one, already sits in the first
        // slot of the list.
        il.Emit(OpCodes.Ldarg_0);
        il.Emit(OpCodes.Ldloc, list);
        il.Emit(OpCodes.Call, result.IsValueType && result.MetadataType != MetadataType.Void ? runtime.CallFor.Of(result) : runtime.Call);
        // The general call leaves an object even for a void method, and a leftover value would
        // make the return invalid.
        if (result.MetadataType == MetadataType.Void)
            il.Emit(OpCodes.Pop);
        // A result waits on the stack beneath these copies until the return. Parameters marked in
        // are skipped, as their callers expect no change.
        foreach (var (parameter, type, holder) in holders)
        {
            if (parameter.IsIn)
                continue;
            il.Emit(OpCodes.Ldarg, parameter);
            il.Emit(OpCodes.Ldloc, holder);
            il.Emit(OpCodes.Ldfld, runtime.HolderValue(type));
            il.Emit(OpCodes.Stobj, type);
        }
        il.Emit(OpCodes.Ret);
        runtime.Bridge.Methods.Add(call);
        return call;
    }
}
