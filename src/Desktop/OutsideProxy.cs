using System.Net;

namespace Kettlehelm;

/// <summary>
/// Lets the system's proxy help only on the way out: it would look for this machine's servers on its own machine. The search for one, which
/// takes Windows long in some networks, then holds nobody up who stays here.
/// </summary>
/// <param name="others">Where all other addresses are asked for.</param>
sealed class OutsideProxy(IWebProxy others) : IWebProxy
{
    public ICredentials? Credentials
    {
        get => others.Credentials;
        set => others.Credentials = value;
    }

    public bool IsBypassed(Uri host) => host.IsLoopback || others.IsBypassed(host);

    public Uri? GetProxy(Uri destination) => destination.IsLoopback ? null : others.GetProxy(destination);
}
