using System.Globalization;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Security.Cryptography;
using Orvex;
using Orvex.Engine;

// PatchSigner newkey <key file>                              makes a key pair for development
// PatchSigner publickey <key file> <output>                  the half that is built into the client
// PatchSigner sign <assembly> <number> <key file> <output>   the patch as it is packaged and published
try
{
    switch (args)
    {
        case ["newkey", var keyFile]:
            NewKey(keyFile);
            return 0;
        case ["publickey", var keyFile, var output]:
            using (var key = Read(keyFile))
                WriteIfNew(output, key.ExportSubjectPublicKeyInfo());
            return 0;
        case ["sign", var assembly, var number, var keyFile, var output]:
            using (var key = Read(keyFile))
            {
                var image = File.ReadAllBytes(assembly);
                var patch = new PatchFile(ClientVersion(image), int.Parse(number, CultureInfo.InvariantCulture), image);
                var bundle = new BundleFile();
                bundle.Add("assets/gameassets/materials/heromaterial.bytes", patch.Sign(key));
                WriteIfNew(output, bundle.ToBytes());
            }
            return 0;
        default:
            Console.Error.WriteLine("PatchSigner : error PATCH: unknown command");
            return 2;
    }
}
catch (Exception e)
    when (e
            is IOException
                or UnauthorizedAccessException
                or CryptographicException
                or ArgumentException
                or FormatException
                or BadImageFormatException
    )
{
    Console.Error.WriteLine($"PatchSigner : error PATCH: {e.Message}");
    return 1;
}

static void NewKey(string file)
{
    Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
    using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
    var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
    if (!OperatingSystem.IsWindows())
        options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    using var writer = new StreamWriter(file, options);
    writer.Write(key.ExportPkcs8PrivateKeyPem());
}

static ECDsa Read(string file)
{
    var key = ECDsa.Create();
    key.ImportFromPem(File.ReadAllText(file));
    return key;
}

// The patch belongs to the client that it was compiled against.
static string ClientVersion(byte[] image)
{
    using var reader = new PEReader(new MemoryStream(image));
    var metadata = reader.GetMetadataReader();
    foreach (var handle in metadata.AssemblyReferences)
    {
        var reference = metadata.GetAssemblyReference(handle);
        if (metadata.StringComparer.Equals(reference.Name, "Client"))
            return reference.Version.ToString(3);
    }
    throw new BadImageFormatException("The assembly doesn't refer to the client.");
}

static void WriteIfNew(string file, byte[] bytes)
{
    Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
    if (!File.Exists(file) || !File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes))
        File.WriteAllBytes(file, bytes);
}
