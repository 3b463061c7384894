using System.Globalization;
using System.Runtime.CompilerServices;

namespace Kettlehelm;

/// <summary>As the game's and the servers' programs do: what tests write reads alike on a machine of any language.</summary>
static class InvariantCulture
{
    [ModuleInitializer]
    internal static void Use() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
}
