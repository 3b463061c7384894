namespace Orvex;

/// <summary>Marks a patch class that is meant to live in an <see cref="ILComponent"/>, for the patch's own tools to find.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AutoILComponent : Attribute;
