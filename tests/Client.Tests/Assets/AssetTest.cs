/*
 * Writes a small set of asset bundles to disk and starts the resource manager on them, as a basis
 * for tests of loading and releasing. Template and Write make the bundles, and the manifest tells
 * which bundle needs which. Derived tests load with Load, let time pass with Frames and look at
 * the reference counts with RefCount.
 */
using System.Text;
using Orvex.Assets;
using Orvex.Engine;
using SkiaSharp;

/// <summary>
/// A resource manager over a few bundles: the atlas "ui", its icon set, and the windows "a" and "b", which show a sprite of it;
/// "frame" needs "a".
/// </summary>
public abstract class AssetTest : ClientTest
{
    protected const string UI = "assets/gameassets/gameuiprefab/";
    protected const string Atlas = "assets/gameassets/atlas/ui.bundle";

    protected readonly string Shipped;
    protected readonly string Downloaded;

    protected AssetTest()
    {
        // Background work is done on the spot, so the tests need not wait for other threads.
        Background.RunInline = true;
        Shipped = Path.Combine(Folders.Data, "shipped");
        Downloaded = Path.Combine(Folders.Data, "downloaded");
        // Two sprites of 8 by 8 lie side by side, which fills the texture of 16 by 8 made below.
        const string index =
            """{"texture":"ui.png","pixelsPerUnit":1,"sprites":[{"name":"gem","rect":[0,0,8,8]},{"name":"food","rect":[8,0,8,8]}]}""";
        using var pixels = new SKBitmap(16, 8);
        Write(
            Shipped,
            Atlas,
            ("assets/gameassets/atlas/ui.atlas", Encoding.UTF8.GetBytes(index)),
            ("assets/gameassets/atlas/ui.png", SKImage.FromBitmap(pixels).Encode().ToArray())
        );
        Template("assets/gameassets/iconobjectdictionary/ui", """<object><ObjectDictionary objects="ui/*"/></object>""");
        Template(UI + "a", """<object><Image sprite="ui/gem"/></object>""");
        Template(UI + "b", """<object><Image sprite="ui/food"/></object>""");
        Template(UI + "frame", "<object/>");
        // Only direct needs are listed. "frame" reaches the atlas by way of "a", so loading it
        // concerns three bundles.
        var manifest = new BundleManifest(
            new Dictionary<string, string[]>
            {
                [UI + "a.bundle"] = [Atlas],
                [UI + "b.bundle"] = [Atlas],
                [UI + "frame.bundle"] = [UI + "a.bundle"],
                ["assets/gameassets/iconobjectdictionary/ui.bundle"] = [Atlas],
            }
        );
        Write(Shipped, "assetbundles", ("AssetBundleManifest", manifest.ToBytes()));
        // Comes last, when the bundles and the manifest are on disk. Nothing has been written to
        // the downloaded folder at this point; a derived test can do so through Template.
        ResourcesManager.instance.Init(LoadAssetMode.LocalAssetBundle, Shipped, Downloaded, 30);
    }

    /// <summary>
    /// The cast holds because Init was called with LocalAssetBundle.
    /// </summary>
    protected static AssetBundleLoader Bundles => ((ABResourcesLoader)ResourcesManager.instance.m_resLoader!).m_abLoader;

    /// <summary>
    /// Null means that the bundle isn't in the cache, which is different from a count of 0.
    /// </summary>
    protected static int? RefCount(string bundle) => Bundles.GetFromCache(bundle)?.RefCount;

    protected static SceneObject? Load(string name) => AssetManager.Instance.LoadOneAssetItem<SceneObject>(name, AssetType.GameUI);

    /// <summary>
    /// Six frames of 0.02 make 0.12 seconds. The resource manager is updated by hand after each
    /// step of the engine.
    /// </summary>
    protected static void Frames(int count = 6)
    {
        for (; count > 0; count--)
        {
            EngineLoop.Step(0.02f);
            ResourcesManager.instance.OnUpdate();
        }
    }

    /// <summary>
    /// A path such as UI + "a" becomes the bundle a.bundle with the single asset a.prefab. Without
    /// a folder it goes to the shipped files.
    /// </summary>
    protected void Template(string path, string xml, string? folder = null) =>
        Write(folder ?? Shipped, path + ".bundle", (path + ".prefab", Encoding.UTF8.GetBytes(xml)));

    /// <summary>
    /// Writes the whole bundle at once, so a second call for the same name replaces the earlier
    /// content.
    /// </summary>
    protected static void Write(string folder, string bundle, params (string Name, byte[] Bytes)[] assets)
    {
        var file = new BundleFile();
        foreach (var (name, bytes) in assets)
            file.Add(name, bytes);
        var path = Path.Combine(folder, bundle);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, file.ToBytes());
    }
}
