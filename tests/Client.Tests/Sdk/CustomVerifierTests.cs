/*
 * Builds a root certificate in memory, signs a server certificate with it for each case and asks
 * CustomVerifier whether the pair fits the address. Each refused case differs from the accepted
 * one in a single point: the name, the end date or the list of roots.
 */
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

public sealed class CustomVerifierTests : IDisposable
{
    static readonly DateTimeOffset now = DateTimeOffset.UtcNow;

    readonly ECDsa key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
    readonly X509Certificate2 root;

    public CustomVerifierTests()
    {
        var request = new CertificateRequest("CN=Root", key, HashAlgorithmName.SHA256);
        // The extension marks the root as an authority, without which Create below would refuse it
        // as issuer.
        request.CertificateExtensions.Add(new X509BasicConstraintsExtension(true, false, 0, true));
        // The root's dates must enclose those of the server certificates, which begin 60 days
        // back, or Create throws.
        root = request.CreateSelfSigned(now.AddYears(-2), now.AddYears(1));
    }

    public void Dispose()
    {
        root.Dispose();
        key.Dispose();
    }

    [Theory]
    [InlineData("https://content.example/a", true, 30, true)]
    [InlineData("https://other.example/a", true, 30, false)]
    [InlineData("https://content.example/a", true, -1, false)]
    [InlineData("https://content.example/a", false, 30, false)]
    public void A_server_needs_a_trusted_root_valid_dates_and_its_own_name(string address, bool isRootTrusted, int daysLeft, bool expected)
    {
        var request = new CertificateRequest("CN=Server", key, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        names.AddDnsName("content.example");
        request.CertificateExtensions.Add(names.Build());
        using var server = request.Create(root, now.AddDays(-60), now.AddDays(daysLeft), [1, 2, 3]);
        // The root is part of the presented chain in every case, but that doesn't count unless
        // Roots holds it too.
        var verifier = new CustomVerifier { Roots = isRootTrusted ? [root] : null };
        Assert.Equal(expected, verifier.IsValid(new Uri(address), [server, root]));
    }
}
