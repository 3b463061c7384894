using System.Security.Cryptography;

namespace Orvex;

/// <summary>Decides which patches this client runs. A patch may do anything the game may, so this is the only barrier.</summary>
public static class PatchTrust
{
    const string KeyResource = "PatchKey";

    /// <summary>The version of this client; a patch fits one version.</summary>
    public static string ClientVersion { get; } = typeof(PatchTrust).Assembly.GetName().Version!.ToString(3);

    /// <summary>Checks the bytes of a stored patch.</summary>
    /// <exception cref="InvalidDataException">It must not be loaded; the message says why.</exception>
    public static PatchFile Check(byte[] bytes)
    {
        using var key = PublicKey();
        var patch = PatchFile.Open(bytes, key);
        if (patch.ClientVersion != ClientVersion)
            throw new InvalidDataException($"it is for client {patch.ClientVersion}, this is {ClientVersion}");
        return patch;
    }

    /// <summary>Checks the patch of a bundle.</summary>
    /// <exception cref="InvalidDataException">It must not be loaded; the message says why.</exception>
    public static PatchFile Check(BundleFile bundle) =>
        Check(bundle.Bytes(bundle.Names.FirstOrDefault() ?? throw new InvalidDataException("its bundle is empty")));

    static ECDsa PublicKey()
    {
        using var resource = typeof(PatchTrust).Assembly.GetManifestResourceStream(KeyResource)!;
        var bytes = new byte[resource.Length];
        resource.ReadExactly(bytes);
        var key = ECDsa.Create();
        key.ImportSubjectPublicKeyInfo(bytes, out _);
        return key;
    }
}
