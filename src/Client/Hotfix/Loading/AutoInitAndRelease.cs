namespace Orvex;

/// <summary>Marks a patch class whose static Init runs once the patch is in place, and whose static Release runs before it goes.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AutoInitAndRelease : Attribute;
