using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Mono.Cecil;
using Mono.Cecil.Cil;

/// <summary>
/// Puts every static field of some assemblies back to what it is in a new process: empties them all, then runs the classes'
/// initializers again. So a restart forgets what a real one forgets, without compiling the game anew each time.
/// </summary>
public sealed class FreshProcess
{
    const BindingFlags OwnStatics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly List<Type> classes;
    readonly List<FieldInfo> variables;

    public FreshProcess(params Assembly[] assemblies)
    {
        classes = [.. assemblies.SelectMany(ClassesOf)];
        // The patch empties its slots by itself.
        variables =
        [
            .. classes
                .SelectMany(static type => type.GetFields(OwnStatics))
                .Where(static field => !field.IsLiteral && !field.IsInitOnly && field.FieldType != typeof(Orvex.DelegateBridge)),
        ];
    }

    public unsafe void Restore()
    {
        // Else the runtime would run one a second time, in the middle of the game.
        foreach (var type in classes)
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        foreach (var field in variables)
            field.SetValue(null, null);
        foreach (var initializer in classes.Select(static type => type.TypeInitializer).OfType<ConstructorInfo>())
            ((delegate* <void>)initializer.MethodHandle.GetFunctionPointer())();
    }

    /// <summary>The classes with static fields, each after those that its initializer uses.</summary>
    static IEnumerable<Type> ClassesOf(Assembly assembly)
    {
        if (assembly.GetCustomAttribute<DebuggableAttribute>() is not { IsJITOptimizerDisabled: true })
            throw new InvalidOperationException("The debug build is needed: optimized code takes read-only statics for constants.");
        using var module = ModuleDefinition.ReadModule(assembly.Location);
        var met = new HashSet<TypeDefinition>();
        var order = new List<int>();
        foreach (var type in module.GetTypes())
            Place(type, met, order);
        var closed = ClosedGenerics(assembly.ManifestModule, module).ToLookup(static type => type.GetGenericTypeDefinition());
        return order
            .Select(assembly.ManifestModule.ResolveType)
            .Where(static type => !type.FullName!.Contains('<') && !type.IsEnum && type.GetFields(OwnStatics).Length > 0)
            .SelectMany(type => type.IsGenericTypeDefinition ? closed[type] : [type]);
    }

    static void Place(TypeDefinition type, HashSet<TypeDefinition> met, List<int> order)
    {
        if (!met.Add(type) || type.Name == "<Module>")
            return;
        foreach (var initializer in type.Methods.Where(static method => method is { IsConstructor: true, IsStatic: true }))
        foreach (var used in ClassesUsedBy(initializer, []))
            Place(used, met, order);
        order.Add(type.MetadataToken.ToInt32());
    }

    /// <summary>The classes whose static fields a method reaches, by itself or through what it calls.</summary>
    static IEnumerable<TypeDefinition> ClassesUsedBy(MethodDefinition method, HashSet<MethodDefinition> met)
    {
        if (!met.Add(method) || !method.HasBody)
            return [];
        return method.Body.Instructions.SelectMany(step =>
            step.Operand is not MemberReference { DeclaringType: { } owner } || owner.GetElementType() is not TypeDefinition own ? []
            : step.OpCode.Code is Code.Ldsfld or Code.Ldsflda or Code.Stsfld ? [own]
            : step.OpCode.FlowControl == FlowControl.Call ? ClassesUsedBy(((MethodReference)step.Operand).Resolve(), met)
            : []
        );
    }

    /// <summary>Each use of a generic class has static fields of its own, as the singletons have.</summary>
    static IEnumerable<Type> ClosedGenerics(Module loaded, ModuleDefinition module)
    {
        var named = Closed(module, Mono.Cecil.TokenType.TypeSpec).Select(loaded.ResolveType);
        var throughMethods = Closed(module, Mono.Cecil.TokenType.MethodSpec)
            .Select(token => loaded.ResolveMethod(token)!)
            .Where(method => method.Module == loaded)
            .SelectMany(method =>
                ((MethodDefinition)module.LookupToken(method.MetadataToken))
                    .Body?.Instructions.Select(static step => step.Operand)
                    .OfType<MemberReference>()
                    .Where(static member => member.DeclaringType is GenericInstanceType)
                    .Select(member =>
                        loaded
                            .ResolveMember(
                                member.MetadataToken.ToInt32(),
                                method.DeclaringType!.GenericTypeArguments,
                                method.GetGenericArguments()
                            )!
                            .DeclaringType!
                    )
                ?? []
            );
        return named.Concat(throughMethods).SelectMany(WithBases).Where(static type => type.IsConstructedGenericType).Distinct();
    }

    /// <summary>The rows of a metadata table that leave no type argument open.</summary>
    static IEnumerable<int> Closed(ModuleDefinition module, Mono.Cecil.TokenType table) =>
        Enumerable
            .Range((int)table + 1, ushort.MaxValue)
            .TakeWhile(token => module.LookupToken(token) is not null)
            .Where(token => module.LookupToken(token) is MemberReference { ContainsGenericParameter: false });

    static IEnumerable<Type> WithBases(Type type) => type.BaseType is { } above ? WithBases(above).Prepend(type) : [type];
}
