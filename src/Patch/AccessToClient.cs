using System.Runtime.CompilerServices;

[assembly: IgnoresAccessChecksTo("Client")]

namespace System.Runtime.CompilerServices;

/// <summary>Lets the patch use what is private in the named assembly. The runtime looks for this name.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
sealed class IgnoresAccessChecksToAttribute(string assemblyName) : Attribute
{
    public string AssemblyName { get; } = assemblyName;
}
