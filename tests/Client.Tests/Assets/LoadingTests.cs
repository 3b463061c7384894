/*
 * Tests how assets are loaded, shared and let go of, using small bundles in which templates share
 * a picture atlas. A load can be asked for directly, by callback or by polling its result, and
 * Frames moves the pending ones on. The tests watch the reference counts of the bundles, where
 * null means that a bundle is not open, and the list of templates waiting to be unloaded. Several
 * tests repeat one sequence with a different number of frames to hit a load at different stages.
 */
using Orvex.Engine;

public sealed class LoadingTests : AssetTest
{
    /// <summary>
    /// What the callbacks made by Note have reported, in the order of the calls.
    /// </summary>
    readonly List<string> calls = [];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_template_on_its_way_gets_the_pictures_that_another_has_just_let_go_of(int frames)
    {
        var a = Load("A")!;
        var coming = AssetManager.Instance.LoadAsyncResourcesLoadResultWithPathAndExt<SceneObject>(
            ResourcePath.GetUITemplatePath("B"),
            ".prefab",
            LoadPriority.eNormal
        );
        // After 1, 2 or 3 frames the load of B is at a different stage each time. Unloading A at
        // that moment must not take away the atlas that B is about to use.
        Frames(frames);
        ResourcesManager.instance.UnLoadResource(a);
        Frames();
        Assert.NotNull(((SceneObject)coming.asset!).GetComponent<Image>()!.Sprite);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_template_on_its_way_arrives_though_another_that_needed_its_bundle_goes(int frames)
    {
        var coming = AssetManager.Instance.LoadAsyncResourcesLoadResultWithPathAndExt<SceneObject>(
            ResourcePath.GetUITemplatePath("A"),
            ".prefab",
            LoadPriority.eNormal
        );
        Frames(frames);
        // Frame is loaded and dropped in one go while A is 0, 1 or 2 frames on its way.
        ResourcesManager.instance.UnLoadResource(Load("Frame"));
        Frames();
        Assert.NotNull(coming.asset);
        // The direct load has to return the very object that the pending one brought, not a second
        // template.
        Assert.Same(coming.asset, Load("A"));
    }

    [Fact]
    public void Living_copies_keep_a_bundle_and_what_it_needs_open()
    {
        var a = Load("A")!;
        var b = Load("B")!;
        // A loaded template alone counts nothing. Its bundle is open with a count of 0; only
        // copies raise it.
        Assert.Equal((0, 0, 0), (RefCount(UI + "a.bundle"), RefCount(UI + "b.bundle"), RefCount(Atlas)));

        var first = a.Copy();
        // A copy of a copy counts for itself.
        var second = first.Copy();
        Assert.Equal((2, 2), (RefCount(UI + "a.bundle"), RefCount(Atlas)));
        EngineObject.DestroyNow(first);
        EngineObject.DestroyNow(second);
        // Two copies were destroyed but the count falls from 2 to 1: the last reference is held
        // back while the template waits in ReadyToUnload.
        Assert.Equal(1, RefCount(UI + "a.bundle"));
        Assert.Equal([a], SyncAsset.ReadyToUnload.Keys);

        // Shown again within its ten seconds it takes over the reference it had.
        var third = a.Copy();
        Assert.Empty(SyncAsset.ReadyToUnload);
        // Still 1 and not 2, since the new copy takes the held reference instead of adding one.
        Assert.Equal(1, RefCount(UI + "a.bundle"));
        EngineObject.DestroyNow(third);

        ResourcesManager.instance.UnLoadResource(a);
        Assert.Null(RefCount(UI + "a.bundle"));
        Assert.True(a.IsDestroyed);
        // The other window was loaded but not shown yet: its pictures stay.
        Assert.NotNull(RefCount(Atlas));
        Assert.False(b.Copy().GetComponent<Image>()!.Sprite!.Texture.IsDestroyed);
        // The destroyed template must not be handed out again, so a new load gives a new object.
        Assert.NotSame(a, Load("A"));
    }

    [Fact]
    public void A_template_that_is_asked_for_in_its_last_second_waits_anew()
    {
        var a = Load("A")!;
        EngineObject.DestroyNow(a.Copy());
        // The value is the time already waited, put here just short of the limit at which the
        // template would go.
        SyncAsset.ReadyToUnload[a] = SyncAsset.DeadTime - 1;

        AssetManager.Instance.LoadAsyncResourcesLoadResultWithPathAndExt<SceneObject>(
            ResourcePath.GetUITemplatePath("A"),
            ".prefab",
            LoadPriority.eNormal
        );
        // Asking for the template sets its waiting time back to 0, so it can't be unloaded while
        // the request is under way.
        Assert.Equal(0, SyncAsset.ReadyToUnload[a]);
    }

    [Fact]
    public void Everyone_who_waits_for_an_asset_is_called_once()
    {
        var polled = AssetManager.Instance.LoadAsyncResourcesLoadResultWithPathAndExt<SceneObject>(
            ResourcePath.GetUITemplatePath("A"),
            ".prefab",
            LoadPriority.eNormal
        );
        // A load that has to wait returns -2; one that is already there returns -999 and calls
        // back before it returns, as seen below.
        Assert.Equal(-2, AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>("A", AssetType.GameUI, Note("name")));
        AssetManager.Instance.LoadOneAssetItemAsyncWithPathAndExt<SceneObject>(
            ResourcePath.GetUITemplatePath("A"),
            ".prefab",
            Note("path")
        );
        Assert.Equal(-2, AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>("A", AssetType.GameUI, Note("again")));
        Frames();
        // Callers by name are served before those by path, although the path was asked for before
        // "again". Each gets the file name in the form it used itself.
        Assert.Equal(["name A", "again A", "path Assets/GameAssets/GameUIPrefab/A"], calls);
        Assert.Equal(LoadState.e_loaded, polled.m_state);
        Assert.Same(Load("A"), polled.asset);

        calls.Clear();
        Assert.Equal(-999, AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>("A", AssetType.GameUI, Note("loaded")));
        Assert.Equal(["loaded A"], calls);
    }

    [Fact]
    public void A_cancelled_callback_leaves_the_others()
    {
        // Cancelling needs the same delegate that was registered, and each call of Note makes a
        // new one, so both are kept in variables.
        var one = Note("one");
        var two = Note("two");
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>("A", AssetType.GameUI, one);
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>("A", AssetType.GameUI, two);
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>("B", AssetType.GameUI, one);
        // A callback is cancelled for one asset name at a time, so the one registered for both A
        // and B has to be cancelled twice.
        AssetManager.Instance.CancelAsyncLoad("A", one);
        AssetManager.Instance.CancelAsyncLoad("B", one);
        Frames();
        Assert.Equal(["two A"], calls);
        // B can be asked for again after its only callback was cancelled.
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>("B", AssetType.GameUI, two);
        Frames();
        Assert.Equal(["two A", "two B"], calls);
    }

    [Fact]
    public void A_missing_asset_reaches_its_callback_as_nothing()
    {
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>("None", AssetType.GameUI, item =>
            calls.Add(item.Obj == null ? "nothing" : "something")
        );
        Frames();
        Assert.Equal(["nothing"], calls);
        // The one failed load is reported once, with its path in lower case.
        Assert.Equal(["async load resources failed assets/gameassets/gameuiprefab/none"], TakeErrors());
        Assert.Null(Load("None"));
    }

    [Fact]
    public void A_damaged_download_does_not_hide_the_shipped_bundle()
    {
        Template(UI + "a", "<object><Text content=\"new\"/></object>", Downloaded);
        // The shipped A has no such text, so the downloaded bundle goes before the shipped one.
        Assert.Equal("new", Load("A")!.GetComponent<Text>()!.Content);
        var path = Path.Combine(Downloaded, UI + "b.bundle");
        // This is no bundle at all, so opening it fails and B has to come from the package.
        File.WriteAllText(path, "half");
        Assert.NotNull(Load("B")!.GetComponent<Image>());
    }

    [Fact]
    public void An_icon_set_lives_as_long_as_the_window_that_used_it()
    {
        ObjectDictionary.PushWindow(1101);
        ObjectDictionary.PushWindow(2301);
        var gem = AssetManager.Instance.LoadSpriteItem("ui", "gem")!;
        Assert.Equal("gem", gem.Name);
        Assert.Null(AssetManager.Instance.LoadSpriteItem("ui", "none"));
        Assert.Equal(1, RefCount(Atlas));
        ObjectDictionary.DestroyWindowIcons(1101);
        // The icon was loaded while 2301 was the window pushed last, so the end of 1101 doesn't
        // release the set.
        Assert.Same(gem, AssetManager.Instance.LoadSpriteItem("ui", "gem"));
        var image = new SceneObject("still there").AddComponent<Image>();
        image.Sprite = gem;
        ObjectDictionary.DestroyWindowIcons(2301);
        Assert.Null(RefCount(Atlas));
        // The bundle is closed, but the texture stays because a living image still shows it.
        Assert.False(gem.Texture.IsDestroyed);
    }

    [Fact]
    public void Urgent_loads_go_first_and_only_so_many_at_once()
    {
        var order = new List<string>();
        // The updater gets its two steps as delegates, so no real file is loaded: starting writes
        // down the name, and the first poll reports the load as finished.
        var queue = new AsyncLoaderUpdater
        {
            maxLoadingCnt = 2,
            doLoad = r =>
            {
                order.Add(r.m_relativeFile!);
                return true;
            },
            updateLoadRet = static r =>
            {
                r.m_state = LoadState.e_loaded;
                return true;
            },
        };
        Add("low", LoadPriority.eLow);
        Add("high1", LoadPriority.eHigh);
        Add("normal", LoadPriority.eNormal);
        Add("high2", LoadPriority.eHigh);
        Add("low2", LoadPriority.eLow);
        queue.OnUpdate();
        Assert.Equal(["high1", "high2"], order);
        queue.OnUpdate();
        queue.OnUpdate();
        // With two places the five loads need three updates: high1 and high2, then normal and low,
        // then low2. Equal priorities keep the order in which they were added.
        Assert.Equal(["high1", "high2", "normal", "low", "low2"], order);

        void Add(string name, LoadPriority priority) =>
            queue.insertWait(new AsyncLoadFromResourcesResult { m_relativeFile = name, m_loadPriority = priority });
    }

    /// <summary>
    /// Makes a new delegate on each call, which writes down its label and the file name it was
    /// given.
    /// </summary>
    Action<LoadAssetItem> Note(string name) => item => calls.Add($"{name} {item.FileName}");
}
