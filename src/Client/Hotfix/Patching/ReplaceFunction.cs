namespace Orvex;

/// <summary>
/// Marks a static patch method that replaces a game method. It is named like the game method (with its number, if that
/// is overloaded) unless a slot is given, and takes the object first.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ReplaceFunction : Attribute
{
    internal const string SlotPrefix = "__Hotfix_";

    public ReplaceFunction() { }

    public ReplaceFunction(Type type) => TypeName = type.FullName;

    /// <param name="slotOrType">A slot if it begins with "__Hotfix_", else the full name of the game class.</param>
    public ReplaceFunction(string slotOrType)
    {
        if (slotOrType.StartsWith(SlotPrefix, StringComparison.Ordinal))
            Slot = slotOrType;
        else
            TypeName = slotOrType;
    }

    public ReplaceFunction(Type type, string slot)
        : this(type.FullName!, slot) { }

    public ReplaceFunction(string typeName, string slot)
    {
        TypeName = typeName;
        Slot = slot;
    }

    public string? TypeName { get; }

    public string? Slot { get; }
}
