using Mono.Cecil;
using Mono.Cecil.Cil;

namespace Kettlehelm.Slots;

/// <summary>
/// Gives the methods of the game's classes their patch slots: a static field for each, and a test at the start
/// of the method that hands the call to the patch when the field is filled.
/// </summary>
sealed class SlotWeaver
{
    // The engine makes the objects of such classes itself, so their constructors have no slot.
    const string Component = "Orvex.Engine.Component";

    readonly ModuleDefinition module;
    readonly Runtime runtime;
    readonly TypedCalls typedCalls;
    readonly List<string> faults = [];

    SlotWeaver(ModuleDefinition module)
    {
        this.module = module;
        runtime = new Runtime(module);
        typedCalls = new TypedCalls(runtime);
    }

    /// <summary>Writes the assembly with its slots, and gives the faults that forbid it as compiler messages.</summary>
    public static IReadOnlyList<string> Weave(string compiled, string woven, NoSlots noSlots, IAssemblyResolver resolver)
    {
        var reading = new ReaderParameters
        {
            AssemblyResolver = resolver,
            InMemory = true,
            ReadSymbols = true,
            SymbolReaderProvider = new DefaultSymbolReaderProvider(throwIfNoSymbol: false),
        };
        using var assembly = AssemblyDefinition.ReadAssembly(compiled, reading);
        var weaver = new SlotWeaver(assembly.MainModule);
        foreach (var type in assembly.MainModule.Types.Where(type => CarriesSlots(type, noSlots)).ToList())
            weaver.AddSlots(type);
        if (weaver.faults.Count > 0)
            return weaver.faults;
        var writing = new WriterParameters { DeterministicMvid = true, WriteSymbols = assembly.MainModule.HasSymbols };
        if (writing.WriteSymbols)
            writing.SymbolWriterProvider = new PortablePdbWriterProvider();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(woven))!);
        assembly.Write(woven, writing);
        return [];
    }

    static bool CarriesSlots(TypeDefinition type, NoSlots noSlots) =>
        type is { IsClass: true, IsValueType: false, HasGenericParameters: false, Namespace: "" }
        && type.Name[0] != '<'
        && !noSlots.Contains(type.Name)
        && !type.DerivesFrom("System.Attribute", "System.MulticastDelegate");

    void AddSlots(TypeDefinition type)
    {
        var engineMade = type.DerivesFrom(Component);
        // Lambdas and local functions are methods too; the compiler begins their names with "<".
        List<MethodDefinition> methods =
        [
            .. type.Methods.Where(method =>
                method is { HasBody: true, IsPInvokeImpl: false } && method.Name[0] != '<' && method.Name != ".cctor"
            ),
        ];
        foreach (var (method, slot, numbered) in SlotNames.Of(methods))
        {
            if (method.IsConstructor && engineMade)
                continue;
            if (Obstacle(method) is { } obstacle)
                Refuse(method, obstacle);
            else if (type.Fields.Any(field => field.Name == slot))
                Refuse(method, $"its slot {slot} has the name of another method's slot: rename one of them");
            else
                AddSlot(method, slot, numbered);
        }
    }

    static string? Obstacle(MethodDefinition method)
    {
        const string remedy = "Use an array or a list, or move the method to a class inside a namespace (its methods can't be patched)";
        if (method.ReturnType.Plain().IsByReference)
            return $"it returns a reference. {remedy}";
        if (method.ReturnType.Obstacle() is { } result)
            return $"it returns {result}. {remedy}";
        foreach (var parameter in method.Parameters)
        {
            var type = parameter.ParameterType.Plain();
            if ((type is ByReferenceType reference ? reference.ElementType : type).Obstacle() is { } obstacle)
                return $"its parameter {parameter.Name} is {obstacle}. {remedy}";
        }
        return null;
    }

    void Refuse(MethodDefinition method, string reason)
    {
        var place = method.DebugInformation.SequencePoints.FirstOrDefault(point => !point.IsHidden);
        var origin = place == null ? module.Name : $"{place.Document.Url}({place.StartLine},{place.StartColumn})";
        faults.Add($"{origin} : error SLOT01: {method.DeclaringType.Name}.{method.Name} can't be patched: {reason}.");
    }

    void AddSlot(MethodDefinition method, string name, bool numbered)
    {
        var slot = new FieldDefinition(name, FieldAttributes.Private | FieldAttributes.Static, runtime.Bridge);
        method.DeclaringType.Fields.Add(slot);
        if (numbered && !method.IsConstructor)
        {
            var text = new CustomAttributeArgument(module.TypeSystem.String, name);
            method.CustomAttributes.Add(new CustomAttribute(runtime.SlotAttribute) { ConstructorArguments = { text } });
        }
        var start = method.IsConstructor ? AfterBaseConstructor(method) : 0;
        var body = method.Body.Instructions[start];
        var session =
            method.HasGenericParameters
            || method.ReturnType.HidesNestedType()
            || method.Parameters.Any(parameter => parameter.ParameterType.HidesNestedType());

        List<Instruction> call = [.. session ? SessionCall(method) : TypedCall(method), Instruction.Create(OpCodes.Ret)];
        // The bridge stays on the stack, so that a patch that is released during the call still finishes it.
        List<Instruction> test =
        [
            Instruction.Create(OpCodes.Ldsfld, slot),
            Instruction.Create(OpCodes.Dup),
            Instruction.Create(OpCodes.Brtrue_S, call[0]),
            Instruction.Create(OpCodes.Pop),
            Instruction.Create(OpCodes.Br, body),
            .. call,
        ];
        for (var i = 0; i < test.Count; i++)
            method.Body.Instructions.Insert(start + i, test[i]);
        HideFromDebugger(method, test[0]);
    }

    static int AfterBaseConstructor(MethodDefinition constructor)
    {
        var type = constructor.DeclaringType;
        for (var i = 0; i < constructor.Body.Instructions.Count; i++)
        {
            if (
                constructor.Body.Instructions[i] is { OpCode.Code: Code.Call, Operand: MethodReference { Name: ".ctor" } called }
                && (called.DeclaringType.FullName == type.FullName || called.DeclaringType.FullName == type.BaseType.FullName)
            )
                return i + 1;
        }
        throw new BadImageFormatException($"the constructor of {type.Name} calls no base constructor.");
    }

    IEnumerable<Instruction> TypedCall(MethodDefinition method)
    {
        var count = method.Parameters.Count + (method.HasThis ? 1 : 0);
        for (var i = 0; i < count; i++)
            yield return Il.Argument(method, i);
        yield return Instruction.Create(OpCodes.Call, typedCalls.For(method));
        var result = method.ReturnType.Plain();
        if (!result.IsValueType && result.MetadataType is not (MetadataType.Void or MetadataType.Object))
            yield return Instruction.Create(OpCodes.Castclass, result);
    }

    IEnumerable<Instruction> SessionCall(MethodDefinition method)
    {
        yield return Instruction.Create(OpCodes.Dup);
        yield return Instruction.Create(OpCodes.Call, runtime.SessionStart);
        if (method.HasThis)
        {
            yield return Instruction.Create(OpCodes.Dup);
            yield return Instruction.Create(OpCodes.Ldarg_0);
            yield return Instruction.Create(OpCodes.Call, runtime.InParam.Of(module.TypeSystem.Object));
        }
        var first = method.HasThis ? 1 : 0;
        var references = new List<(int Index, TypeReference Type)>();
        for (var i = 0; i < method.Parameters.Count; i++)
        {
            var parameter = method.Parameters[i];
            var type = parameter.ParameterType.Plain();
            if (type is ByReferenceType { ElementType: var value })
            {
                if (parameter.IsOut)
                {
                    yield return Il.Argument(method, first + i);
                    yield return Instruction.Create(OpCodes.Initobj, value);
                }
                yield return Instruction.Create(OpCodes.Dup);
                yield return Il.Argument(method, first + i);
                yield return Instruction.Create(OpCodes.Ldobj, value);
                yield return Instruction.Create(OpCodes.Newobj, runtime.NewHolder(value));
                yield return Instruction.Create(OpCodes.Call, runtime.InParam.Of(runtime.HolderOf(value)));
                if (!parameter.IsIn)
                    references.Add((first + i, value));
                continue;
            }
            yield return Instruction.Create(OpCodes.Dup);
            yield return Il.Argument(method, first + i);
            yield return type is ArrayType { IsVector: true, ElementType: var element }
                ? Instruction.Create(OpCodes.Call, runtime.InParams.Of(element))
                : Instruction.Create(OpCodes.Call, runtime.InParam.Of(type));
        }
        yield return Instruction.Create(OpCodes.Dup);
        yield return Il.Number(first + method.Parameters.Count);
        yield return Instruction.Create(OpCodes.Call, runtime.Invoke);
        foreach (var (index, type) in references)
        {
            yield return Instruction.Create(OpCodes.Dup);
            yield return Il.Number(index);
            yield return Il.Argument(method, index);
            yield return Instruction.Create(OpCodes.Call, runtime.OutParam.Of(type));
        }
        var result = method.ReturnType.Plain();
        yield return result.MetadataType == MetadataType.Void
            ? Instruction.Create(OpCodes.Call, runtime.SessionEnd)
            : Instruction.Create(OpCodes.Call, runtime.SessionEndWithResult.Of(result));
    }

    // Stepping into a method stops at its first own line, not at the test.
    static void HideFromDebugger(MethodDefinition method, Instruction first)
    {
        IList<SequencePoint> points = method.DebugInformation.SequencePoints;
        if (points.Count == 0)
            return;
        const int hidden = 0xfeefee;
        var point = new SequencePoint(first, points[0].Document) { StartLine = hidden, EndLine = hidden };
        var offset = first.Previous == null ? 0 : first.Previous.Offset + 1;
        var index = points.TakeWhile(earlier => earlier.Offset < offset).Count();
        points.Insert(index, point);
    }
}
