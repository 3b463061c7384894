namespace Orvex;

/// <summary>Restricts a patch class or a replacement to platforms, named as in <see cref="PlatformKind"/>.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method, AllowMultiple = true)]
public sealed class Platform(string name) : Attribute
{
    public string Name { get; } = name;
}
