/*
 * Writes small bundles into a temporary folder and opens them again through AssetBundle. Make
 * packs named bytes with BundleFile, and the tests then check loading, links between bundles, life
 * of the assets, damaged files and the manifest. Asynchronous requests need an EngineLoop.Step
 * before their result can be read.
 */
using System.Text;
using Orvex.Engine;
using SkiaSharp;

namespace Kettlehelm.Engine.Tests;

public sealed class BundleTests : EngineTest, IDisposable
{
    /// <summary>
    /// The sprite's size is its rect less the overhang: 20 - 1 - 1 = 18 wide and 24 - 1 - 5 = 18
    /// high. The border's second and fourth numbers change places on loading, so [1,2,3,4] becomes
    /// Border(1, 4, 3, 2).
    /// </summary>
    const string Atlas =
        """{"texture":"ui.png","pixelsPerUnit":1,"sprites":[{"name":"gem","rect":[2,2,20,24],"border":[1,2,3,4],"overhang":[1,1,1,5],"pivot":[0.5,0]}]}""";
    /// <summary>
    /// Names the sprite by atlas and sprite, not by bundle. It is found because the atlas bundle is
    /// already open.
    /// </summary>
    const string Window = """<object><object name="Icon"><Image sprite="ui/gem"/></object></object>""";

    readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;

    /// <summary>
    /// Implementing the interface again makes a call through IDisposable end up here, so the base
    /// is cleaned up first and the folder deleted after it.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_template_finds_the_sprites_of_another_bundle_and_keeps_showing_them()
    {
        var atlas = AssetBundle.Open(Make("ui", ("a/atlas/ui.atlas", Encoding.UTF8.GetBytes(Atlas)), ("a/atlas/ui.png", Png())));
        var window = AssetBundle.Open(Make("window", ("a/window.prefab", Encoding.UTF8.GetBytes(Window))));
        var copy = window.Load<SceneObject>("a/window.prefab")!.Copy();
        var image = copy.Transform.Find("Icon")!.GetComponent<Image>()!;
        var sprite = image.Sprite!;

        Assert.Equal(new(18, 18), sprite.Size);
        Assert.Equal(new Border(1, 4, 3, 2), sprite.Border);
        Assert.Same(sprite, atlas.Load<SpriteAtlas>("a/atlas/ui.atlas")!.Find("gem"));

        atlas.Close(withAssets: true);
        window.Close(withAssets: true);
        // Closing with assets doesn't take away what an image still shows. The texture goes with
        // its last user, the copy destroyed below.
        Assert.True(image.Sprite == sprite && !sprite.Texture.IsDestroyed);
        EngineObject.DestroyNow(copy);
        Assert.True(sprite.Texture.IsDestroyed);
    }

    [Fact]
    public void An_open_bundle_does_not_hold_its_file()
    {
        var path = Make("a", ("text.txt", "old"u8.ToArray()));
        var bundle = AssetBundle.Open(path);
        // Deleting and rewriting the file leaves the open bundle with its old content, while
        // opening the same path again reads the new one.
        File.Delete(path);
        Make("a", ("text.txt", "new"u8.ToArray()));
        Assert.Equal("old", bundle.Load<TextAsset>("text.txt")!.Text);
        Assert.Equal("new", AssetBundle.Open(path).Load<TextAsset>("text.txt")!.Text);
    }

    [Fact]
    public void Loading_beside_the_frames_gives_the_same_asset()
    {
        var opening = AssetBundle.OpenAsync(Make("a", ("text.txt", "text"u8.ToArray())));
        Assert.False(opening.IsDone);
        EngineLoop.Step(0.02f);
        var first = opening.Bundle!.LoadAsync("text.txt", typeof(TextAsset));
        // Asking by the base type gives the very same object as asking by the exact one. A wrong
        // type or an unknown name gives null and no exception.
        var second = opening.Bundle.LoadAsync("text.txt", typeof(EngineObject));
        var wrongType = opening.Bundle.LoadAsync("text.txt", typeof(Texture));
        var missing = opening.Bundle.LoadAsync("none.txt", typeof(TextAsset));
        EngineLoop.Step(0.02f);
        Assert.Same(first.Asset, second.Asset);
        Assert.Equal("text", ((TextAsset)first.Asset!).Text);
        Assert.Null(wrongType.Asset);
        Assert.Null(missing.Asset);
    }

    [Fact]
    public void A_cut_or_lying_file_is_refused()
    {
        var whole = File.ReadAllBytes(Make("a", ("text.txt", new byte[5000]), ("other.txt", Encoding.UTF8.GetBytes(Atlas))));
        var path = Path.Combine(folder, "damaged");
        // Tries every length from nothing to one byte short of the whole, so a cut at any place
        // must be noticed on opening and not later on loading.
        for (var length = 0; length < whole.Length; length++)
        {
            File.WriteAllBytes(path, whole[..length]);
            Assert.ThrowsAny<IOException>(() => AssetBundle.Open(path));
        }
        // The file still lacks its last byte from the loop. The asynchronous way reports that by a
        // null Bundle instead of throwing.
        var request = AssetBundle.OpenAsync(path);
        EngineLoop.Step(0.02f);
        Assert.True(request.IsDone);
        Assert.Null(request.Bundle);
        Assert.Throws<FileNotFoundException>(() => AssetBundle.Open(path + "none"));
    }

    [Fact]
    public void The_manifest_tells_direct_dependencies()
    {
        var manifest = new BundleManifest(new Dictionary<string, string[]> { ["b"] = ["ui", "font"], ["ui"] = [] });
        var read = AssetBundle
            .Open(Make("assetbundles", ("AssetBundleManifest", manifest.ToBytes())))
            .Load<BundleManifest>("AssetBundleManifest")!;
        Assert.Equal(["ui", "font"], read.DirectDependencies("b"));
        Assert.Empty(read.DirectDependencies("ui"));
        // A bundle the manifest doesn't know gives an empty list, the same as one without
        // dependencies.
        Assert.Empty(read.DirectDependencies("unknown"));
    }

    string Make(string name, params (string Name, byte[] Bytes)[] assets)
    {
        var file = new BundleFile();
        foreach (var (asset, bytes) in assets)
            file.Add(asset, bytes);
        var path = Path.Combine(folder, name);
        File.WriteAllBytes(path, file.ToBytes());
        return path;
    }

    static byte[] Png()
    {
        // Large enough for the atlas rect, which ends at 2 + 20 = 22 and 2 + 24 = 26.
        using var pixels = new SKBitmap(32, 32);
        return SKImage.FromBitmap(pixels).Encode().ToArray();
    }
}
