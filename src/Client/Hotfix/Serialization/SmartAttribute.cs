namespace Orvex;

/// <summary>Marks a type whose values are stored together with the name of their own type, which may be a subtype.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface)]
public sealed class SmartAttribute : Attribute;
