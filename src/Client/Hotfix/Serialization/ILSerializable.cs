namespace Orvex;

/// <summary>Names the type that a field of type <see cref="RefType"/> refers to.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ILSerializable(string typeName) : Attribute
{
    public readonly string typeName = typeName;
}
