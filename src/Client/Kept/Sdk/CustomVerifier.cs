using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

/// <summary>
/// Judges the certificates of an HTTPS server by the standard rules: a trusted root, valid dates, and the address's host among the names.
/// </summary>
public class CustomVerifier
{
    const string ServerPurpose = "1.3.6.1.5.5.7.3.1";

    /// <summary>Trusted instead of the system's roots.</summary>
    public X509Certificate2Collection? Roots { get; init; }

    /// <param name="certs">The server's own certificate first.</param>
    public bool IsValid(Uri targetUri, X509Certificate2Collection certs)
    {
        if (certs.Count == 0 || !certs[0].MatchesHostname(targetUri.IdnHost))
            return false;
        using var chain = new X509Chain();
        var rules = chain.ChainPolicy;
        rules.RevocationMode = X509RevocationMode.NoCheck;
        rules.ApplicationPolicy.Add(new Oid(ServerPurpose));
        rules.ExtraStore.AddRange(certs);
        if (Roots != null)
        {
            rules.TrustMode = X509ChainTrustMode.CustomRootTrust;
            rules.CustomTrustStore.AddRange(Roots);
        }
        return chain.Build(certs[0]);
    }
}
