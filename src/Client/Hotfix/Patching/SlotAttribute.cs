namespace Orvex;

/// <summary>Names the patch slot of an overloaded method; the build adds it, since the numbers follow from no name.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class SlotAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
