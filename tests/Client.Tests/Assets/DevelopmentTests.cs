/*
 * Checks loading templates straight from their source files, filing downloaded names by asset
 * type, and the tip for slow downloads. Each test builds its own objects and moves things on by
 * hand: one resource update delivers a pending load, and engine steps paired with timer updates
 * let the seconds pass.
 */
using Orvex.Engine;

public sealed class DevelopmentTests : ClientTest
{
    [Fact]
    public void In_development_assets_come_from_the_sources()
    {
        SafeFile.WriteAllText($"{Folders.Data}/templates/GameUIPrefab/A.xml", "<object><Text content=\"first\"/></object>");
        Stage.OpenSources(new(Folders.Data, Folders.Data, "assets/gameassets/"));

        SceneObject? late = null;
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>("A", AssetType.GameUI, item => late = (SceneObject?)item.Obj);
        // One update has to be enough to deliver the load, as the next line already uses what the
        // callback stored.
        ResourcesManager.instance.OnUpdate();
        Assert.Equal("first", late!.GetComponent<Text>()!.Content);
        Assert.Null(late.GetComponent<SyncAsset>());
        Assert.Same(late, AssetManager.Instance.LoadOneAssetItem<SceneObject>("A", AssetType.GameUI));
        Assert.Null(AssetManager.Instance.LoadOneAssetItem<SceneObject>("B", AssetType.GameUI));
    }

    [Fact]
    public void Names_of_downloaded_assets_are_kept_by_type()
    {
        var names = new AssetLoadTypeManager();
        names.AddAssetLoadTypeItem("android/exceldata/Hero.bytes");
        names.AddAssetLoadTypeItem("android/Sound/click.ogg");
        names.AddAssetLoadTypeItem("android/sound/CLICK.ogg");
        // Without a folder there is no type to file the name under, so it is reported as an error
        // and not kept.
        names.AddAssetLoadTypeItem("click.ogg");
        Assert.Equal(["下载的资源路径错误====click.ogg"], TakeErrors());
        // This manager is given no names itself, so what it returns was stored by the first one.
        // The two spellings of click.ogg count as one name.
        var read = new AssetLoadTypeManager();
        Assert.Equal([AssetType.ExcelDataBytesFile, AssetType.Sound], read.GetAssetLoadTypeDataList().Select(static i => i.AssetType));
        Assert.True(read.GetIsBeAssetLoadTypeItemName(AssetType.Sound, "Click.ogg"));
        Assert.Single(read.GetAssetLoadTypeItemNames(AssetType.Sound)!);
    }

    [Theory]
    [InlineData("3", 2.5f, false)]
    [InlineData("3", 3.5f, true)]
    [InlineData("0", 60f, false)]
    public void The_download_tip_shows_itself_only_when_it_takes_long(string delay, float seconds, bool shown)
    {
        var root = new SceneObject("DownloadTip");
        var progress = new SceneObject("Text2", root.Transform).AddComponent<Text>();
        var tip = root.AddComponent<WindowDownloadTip>();
        tip.checkTimeoutDuration = float.Parse(delay, System.Globalization.CultureInfo.InvariantCulture);
        tip.StartDownload();
        tip.SetProgress(5, 12);
        // A delay of 3 has run out after 3.5 seconds but not after 2.5; with 0 the tip stays
        // hidden even after 60. The progress text is set in all three cases.
        for (var passed = 0f; passed < seconds; passed += 0.05f)
        {
            EngineLoop.Step(0.05f);
            Orvex.UI.TimerManager.Update();
        }
        Assert.Equal((shown, "(5/12)"), (root.ActiveSelf, progress.Content));
        tip.StopCheck();
        Assert.False(root.ActiveSelf);
    }
}
