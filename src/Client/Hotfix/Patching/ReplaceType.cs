namespace Orvex;

/// <summary>Names the game class whose methods a patch class replaces.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ReplaceType : Attribute
{
    public ReplaceType(Type type) => TypeName = type.FullName!;

    public ReplaceType(string typeName) => TypeName = typeName;

    public string TypeName { get; }
}
