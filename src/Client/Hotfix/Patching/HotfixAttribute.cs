namespace Orvex;

/// <summary>Marks records that patches often touch.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HotfixAttribute : Attribute;
