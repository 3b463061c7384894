using Mono.Cecil;

namespace Kettlehelm.Slots;

/// <summary>What the weaver asks about types.</summary>
static class TypeQuestions
{
    /// <summary>The type without the hidden marks that <c>init</c> and <c>in</c> leave on it.</summary>
    public static TypeReference Plain(this TypeReference type)
    {
        while (type is IModifierType modified)
            type = modified.ElementType;
        return type;
    }

    /// <summary>Whether the class has one of the bases, at any distance.</summary>
    public static bool DerivesFrom(this TypeDefinition type, params ReadOnlySpan<string> bases)
    {
        for (var parent = type.BaseType; parent != null; parent = parent.Resolve()?.BaseType)
        {
            if (bases.Contains(parent.GetElementType().FullName))
                return true;
        }
        return false;
    }

    /// <summary>Whether the type is or contains a nested type that other classes can't see.</summary>
    public static bool HidesNestedType(this TypeReference type)
    {
        if (type is GenericInstanceType generic && generic.GenericArguments.Any(HidesNestedType))
            return true;
        if (type is TypeSpecification wrapper)
            return wrapper.ElementType.HidesNestedType();
        return type is TypeDefinition { IsNested: true } nested && (!nested.IsNestedPublic || nested.DeclaringType.HidesNestedType());
    }

    /// <summary>Why a value of the type can't be handed to the patch, or none when it can.</summary>
    public static string? Obstacle(this TypeReference type)
    {
        type = type.Plain();
        if (type.IsPointer || type.IsFunctionPointer)
            return "a pointer";
        if (type is GenericParameter parameter)
            return ((int)parameter.Attributes & 0x20) != 0 ? "a type that may be a ref struct" : null;
        if (!type.IsValueType || type.IsPrimitive)
            return null;
        if (type.FullName == "System.TypedReference")
            return "a typed reference";
        var definition = type.Resolve();
        var refStruct =
            definition is { HasCustomAttributes: true }
            && definition.CustomAttributes.Any(attribute =>
                attribute.AttributeType.FullName == "System.Runtime.CompilerServices.IsByRefLikeAttribute"
            );
        return refStruct ? $"a {type.Name.Split('`')[0]}, which lives on the stack only" : null;
    }

    /// <summary>The name by which overloads are ordered: as reflection spells it, without assemblies.</summary>
    public static string OrderName(this TypeReference type) =>
        type.Plain() switch
        {
            ByReferenceType reference => reference.ElementType.OrderName() + "&",
            ArrayType array => $"{array.ElementType.OrderName()}[{new string(',', array.Rank - 1)}]",
            GenericInstanceType generic =>
                $"{generic.ElementType.OrderName()}[{string.Join(',', generic.GenericArguments.Select(OrderName))}]",
            var plain => plain.FullName.Replace('/', '+'),
        };
}
