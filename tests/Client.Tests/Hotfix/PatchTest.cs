/*
 * Sets up a game that can load a patch and offers derived tests the means to make one. The
 * constructor places the packaged folder inside the test's data folder and starts collecting log
 * lines. Signed turns the sample assembly into a signed patch, and Store wraps such bytes in a
 * bundle at a path. A test stores a patch at Packaged or Downloaded before it calls hotMgr.Init,
 * then looks at Lines or at the patched methods.
 */
using System.Reflection;
using System.Security.Cryptography;
using Orvex;
using Orvex.Engine;

/// <summary>Gives each test folders of its own for the packaged and the downloaded patch.</summary>
public abstract class PatchTest : ClientTest
{
    static readonly byte[] Sample = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "SamplePatch.dll"));

    protected PatchTest()
    {
        Folders.Shipped = Path.Combine(Folders.Data, "shipped");
        CPathManager.Instance.InitPath(null);
        LogHub.OnLine += Note;
    }

    protected string Downloaded => Path.Combine(Folders.Data, "android/assetbundles/assets/gameassets/materials", hotMgr.ResName);

    protected string Packaged =>
        Path.Combine(Folders.Shipped, "gameassets/android/assetbundles/assets/gameassets/materials", hotMgr.ResName);

    /// <summary>The information lines so far.</summary>
    protected List<string> Lines { get; } = [];

    protected static void Store(string path, byte[] patch)
    {
        var bundle = new BundleFile();
        bundle.Add("heromaterial.bytes", patch);
        // WriteAllBytes does not create missing folders, so the folder has to exist first.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bundle.ToBytes());
    }

    /// <summary>The sample patch as the build would sign it.</summary>
    protected static byte[] Signed(int number = 1, string? clientVersion = null)
    {
        // The build leaves the path of the key file in this assembly's metadata. Single throws
        // when that entry is missing or doubled.
        using var key = ECDsa.Create();
        key.ImportFromPem(
            File.ReadAllText(
                typeof(PatchTest)
                    .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
                    .Single(data => data.Key == "PatchKeyFile")
                    .Value!
            )
        );
        return new PatchFile(clientVersion ?? PatchTrust.ClientVersion, number, Sample).Sign(key);
    }

    void Note(LogLine line)
    {
        // Other kinds of line are dropped, so a match in Lines cannot come from an error.
        if (line.Kind == LogKind.Info)
            Lines.Add(line.Text);
    }
}
