namespace Orvex;

/// <summary>Ties a patch class to the one kind of <see cref="ILComponent"/> that hosts it, for the patch's own tools to find.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SingleILComponent(Type host) : Attribute
{
    public readonly string type = host.FullName!;
}
