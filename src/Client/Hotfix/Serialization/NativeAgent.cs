namespace Orvex;

/// <summary>Marks a class whose objects stand for an engine object, which they hold in their field "engine".</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NativeAgent : Attribute;
