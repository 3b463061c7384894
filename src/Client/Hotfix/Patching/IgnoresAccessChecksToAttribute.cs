namespace System.Runtime.CompilerServices;

/// <summary>Lets a patch use what is private in the named assembly. The runtime looks for this name.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class IgnoresAccessChecksToAttribute(string assemblyName) : Attribute
{
    public string AssemblyName { get; } = assemblyName;
}
