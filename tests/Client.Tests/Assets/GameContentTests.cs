/*
 * Loads real built content through the same managers as the game. One test asks for an asset that
 * is missing from the package, lets it download from a local server and then imitates later starts
 * with changed or damaged files. The other opens the shipped bundles one by one and shows each
 * template they hold. Both depend on the bundles opened in the constructor.
 */
using Orvex.Assets;
using Orvex.Engine;

/// <summary>The content that the build has made, loaded as the game loads it.</summary>
public sealed class GameContentTests : ClientTest
{
    const string Bundles = "gameassets/android/assetbundles";

    public GameContentTests() => Stage.OpenBundles();

    [Fact]
    public void Content_that_is_not_in_the_package_comes_when_it_is_asked_for()
    {
        const string map = "bm_p_bridge_1";
        using var servers = new TestServers();
        var remote = RemoteResourcesManager.Instance;
        var host = new SceneObject("Main").AddComponent<RoutineHost>();
        // The manager only signals that there is work; the download itself is a routine that needs
        // a component to run on and engine steps to advance.
        RemoteResourcesManager.OnClientStartDownLoad = () => host.StartRoutine(remote.DownLoadWork());
        remote.ReadLocalFileList($"http://127.0.0.1:{servers.ContentPort}/zombie/1.0.0/android/assetbundles/");
        var asset = AssetPathManager.GetAssetRelativePath(AssetType.IconObjectDictionary, map);
        Assert.True(remote.NeedDownLoad(asset));

        // Whoever can't wait gets nothing now, and hears of it later.
        var announced = 0;
        // Only a successful event that carries an asset is counted, so a failure announced early
        // can't end the wait below.
        ResourcesManager.instance.AddEventListener(AssetLoadedEvents.e_HDHeroInfo, (_, _, loaded, success) =>
            announced += success && loaded != null ? 1 : 0
        );
        Assert.Null(
            AssetManager.Instance.LoadOneAssetItem<SceneObject>(map, AssetType.IconObjectDictionary, AssetLoadedEvents.e_HDHeroInfo)
        );
        // Somebody who leaves before the download has ended disturbs nobody.
        ResourcesManager.instance.RecycleLoader(
            ResourcesManager.instance.AsyncLoadResource<SceneObject>(
                asset[..^".prefab".Length],
                ".prefab",
                LoadPriority.eNormal,
                AssetLoadedEvents.none
            )
        );
        Sprite? ground = null;
        AssetManager.Instance.LoadOneSpriteAsync(map, AssetType.IconObjectDictionary, item => ground = item.GetOneSprite(map, map));
        RunUntil(() => ground != null && announced > 0);
        Assert.False(remote.NeedDownLoad(asset));
        Assert.True(ground!.Texture.Width > 100);

        // The next start knows what is here. What has changed on the server or was damaged on the disk is fetched again.
        var record = File.ReadAllText(CPathManager.Instance.localFileList);
        // One asset brought two bundles, and the record lists both. The cases below damage them
        // one at a time.
        var bundles = ContentXml.Parse(record)!.Elements().Select(static f => RemoteCatalogue.PathOf(f.Text("filename"))).ToList();
        Assert.Equal(2, bundles.Count);
        Assert.False(NeedsDownloadAtNextStart());
        var whole = File.ReadAllBytes(bundles[0]);
        File.WriteAllBytes(bundles[0], [1]);
        Assert.True(NeedsDownloadAtNextStart());
        File.WriteAllBytes(bundles[0], whole);
        // The record is put back together with the file, because a start drops entries that fail
        // its check, as the last assertion shows. Otherwise the next case would not test the
        // deleted file alone.
        File.WriteAllText(CPathManager.Instance.localFileList, record);
        File.Delete(bundles[1]);
        Assert.True(NeedsDownloadAtNextStart());
        File.WriteAllBytes(bundles[0], [1]);
        // Now record and disk agree on the wrong content, so only a comparison with the server's
        // list can notice it. ToHexString gives upper case and Replace heeds case, so the swap
        // works only while the record holds its sums in upper case.
        File.WriteAllText(CPathManager.Instance.localFileList, record.Replace(Md5(whole), Md5([1])));
        Assert.True(NeedsDownloadAtNextStart());
        Assert.False(File.Exists(bundles[0]));
        Assert.DoesNotContain("filename=", File.ReadAllText(CPathManager.Instance.localFileList));

        // Imitates a new process: the manager is cleared and reads the record from disk again.
        bool NeedsDownloadAtNextStart()
        {
            RemoteResourcesManager.Clear();
            RemoteResourcesManager.Instance.ReadLocalFileList("");
            return RemoteResourcesManager.Instance.NeedDownLoad(asset);
        }

        static string Md5(byte[] bytes) => Convert.ToHexString(System.Security.Cryptography.MD5.HashData(bytes));
    }

    sealed class RoutineHost : Component;

    /// <summary>
    /// The engine step comes first so that the download routine can go on; then the downloads and
    /// the waiting loads are updated.
    /// </summary>
    static void RunUntil(Func<bool> done) =>
        Patience.Until(
            done,
            static () =>
            {
                EngineLoop.Step(0.02f);
                DownloadManager.Instance.Update();
                ResourcesManager.instance.OnUpdate();
            },
            pause: 0
        );

    [Fact]
    public void Every_template_can_be_shown_with_its_pictures()
    {
        var loader = ((ABResourcesLoader)ResourcesManager.instance.m_resLoader!).m_abLoader;
        var manifest = AssetBundle.Open($"{Folders.Shipped}/{Bundles}/assetbundles").Load<BundleManifest>("AssetBundleManifest")!;
        var canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        var count = 0;
        foreach (var bundle in manifest.Bundles)
        {
            // A bundle without a prefab of its own name is passed over.
            if (loader.LoadAsset(bundle, Path.ChangeExtension(bundle, ".prefab"), typeof(SceneObject)) is not SceneObject template)
                continue;
            count++;
            var copy = template.Copy(canvas.Transform);
            EngineLoop.Step(0.02f);
            // An image without a sprite passes. What must not happen is a sprite whose texture was
            // destroyed when an earlier bundle in this loop was unloaded.
            Assert.All(copy.GetComponentsBelow<Image>(includeInactive: true), image =>
                Assert.False(image.Sprite is { Texture.IsDestroyed: true }, bundle)
            );
            // The copy goes before its bundle does, so nothing shown still uses the bundle while
            // it is unloaded.
            EngineObject.DestroyNow(copy);
            loader.UnloadBundleByName(bundle);
        }
        // Guards against a loop that skips everything and so passes without having tested a
        // template.
        Assert.InRange(count, 100, int.MaxValue);
    }
}
