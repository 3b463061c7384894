using System.Globalization;
using System.Net;
using System.Runtime.CompilerServices;

namespace Kettlehelm;

/// <summary>
/// As the game's and the servers' programs do: what tests write reads alike on a machine of any language, and no proxy stands between them
/// and the servers that they start.
/// </summary>
static class AnyMachine
{
    [ModuleInitializer]
    internal static void Prepare()
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        HttpClient.DefaultProxy = new WebProxy();
    }
}
