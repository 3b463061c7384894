/*
 * Feeds hand-written version documents to GameUpdateManager.UWRHandleSuccess and checks what it
 * leaves in GlobalConstants. The constructor puts the static state back to a known start, because
 * xUnit builds a new instance for each test while the statics outlive it. Answer wraps version
 * entries in a whole document and Version writes one such entry. The tests then read the state,
 * the chosen servers, the callback's arguments and the errors that were logged.
 */
using Orvex.Engine;

/// <summary>What the game decides from a version document. It has version 1.0.0 with bundles 1 and tables 1.</summary>
public sealed class VersionCheckTests : ClientTest
{
    /// <summary>
    /// Receives the argument of each OnClientConfigComplete call, so a test can check the value and
    /// also how often the callback ran.
    /// </summary>
    readonly List<string> fileListVersions = [];

    public VersionCheckTests()
    {
        CPathManager.Instance.InitPath(null);
        ResourcesManager.instance.Init(LoadAssetMode.LocalAssetBundle, "", "", 30);
        new SceneObject("SDKManager").AddComponent<SDKManager>();
        GlobalConstants.ClientVersion = "1.0.0";
        GlobalConstants.AssetVersion = 1;
        GlobalConstants.ExcelDataVersion = 1;
        // Tests of refused documents expect None at the end, so a state left behind by an earlier
        // test would fail them.
        GlobalConstants.initializeState = InitializeState.None;
        GlobalConstants.GameStoreUrl = "https://store.example/";
        // Nothing answers there.
        GlobalConstants.NoticeUrl = GlobalConstants.AssetTestUrl = GlobalConstants.GameUpdateUrl = "http://127.0.0.1:1/";
        GameUpdateManager.OnClientConfigComplete = fileListVersions.Add;
    }

    [Fact]
    public void An_up_to_date_game_goes_on()
    {
        Answer(Version(1, 1));
        Assert.Equal(InitializeState.UpdateComplete, GlobalConstants.initializeState);
        Assert.Equal(["7"], fileListVersions);
    }

    /// <summary>
    /// The row with assets 0 lies below the installed 1 and still starts an update: a lower number
    /// counts as a difference too.
    /// </summary>
    [Theory]
    [InlineData(2, 1, InitializeState.StartUpdateRes)]
    [InlineData(1, 2, InitializeState.StartUpdateExcelData)]
    [InlineData(0, 1, InitializeState.StartUpdateRes)]
    public void A_difference_starts_its_update(int assets, int tables, InitializeState state)
    {
        Answer(Version(assets, tables));
        Assert.Equal(state, GlobalConstants.initializeState);
    }

    [Fact]
    public void Of_several_entries_the_last_one_names_the_servers()
    {
        // Both entries fit the game and are handled in turn. The callback runs twice, and the
        // values of server 2 replace those of server 1.
        Answer(Version(1, 1, server: 1) + Version(1, 1, server: 2));
        Assert.Equal(
            ("http://lobby2/", "http://notice2/", "2"),
            (GlobalConstants.GameLobbyCheckLogin, GlobalConstants.NoticeUrl, GlobalConstants.ServerId)
        );
        Assert.Equal(2, fileListVersions.Count);
    }

    /// <summary>
    /// The first row differs in the game version. The second keeps 1.0.0 but forces the update, and
    /// its newer bundles and tables then start no update of their own. Without an entry there is no
    /// updateUrl, so the store address from the constructor stays.
    /// </summary>
    [Theory]
    [InlineData(
        """<version vesionId="2.0.0" updateUrl="https://new.example/" assetVersion="1" excelDataVersion="1"/>""",
        "https://new.example/"
    )]
    [InlineData(
        """<version vesionId="1.0.0" forceUpdate="true" updateUrl="https://new.example/" assetVersion="2" excelDataVersion="2"/>""",
        "https://new.example/"
    )]
    [InlineData("", "https://store.example/")]
    public void An_old_game_is_sent_to_the_store(string versions, string store)
    {
        // Stands for a table from an earlier download, which has to be gone once the game is sent
        // to the store.
        var downloaded = $"{Folders.Data}/android/exceldata/Hero.bytes";
        SafeFile.WriteAllText(downloaded, "old");
        Answer(versions);
        Assert.Equal((InitializeState.None, store), (GlobalConstants.initializeState, GlobalConstants.GameStoreUrl));
        Assert.False(File.Exists(downloaded));
        // Only the dialog lacks its template here.
        Assert.Contains("Window_Dialog", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData("")]
    [InlineData("<html><body>Log in")]
    [InlineData("""<!DOCTYPE x [<!ENTITY a SYSTEM "file:///etc/passwd">]><setting>&a;</setting>""")]
    [InlineData(
        """<setting><appMap><app packageName="net.kettlehelm.game"><version vesionId="1.0.0" assetVersion="new" excelDataVersion="1"/></app></appMap></setting>"""
    )]
    public void An_unreadable_document_counts_as_no_answer(string text)
    {
        // Three bad answers in a row lead to one dialog error in total, not to one each.
        for (var attempt = 0; attempt < 3; attempt++)
            GameUpdateManager.UWRHandleSuccess(text);
        Assert.Equal(InitializeState.None, GlobalConstants.initializeState);
        Assert.Contains("Window_Dialog", Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// The 7 at the end is the value that the callback hands on when nothing needs an update.
    /// </summary>
    static string Version(int assets, int tables, int server = 1) =>
        $"""<version vesionId="1.0.0" forceUpdate="false" updateUrl="" server="{server}" assetServer="1" assetVersion="{assets}" excelDataVersion="{tables}" fileListVersion="7"/>""";

    /// <summary>
    /// Another app comes first, so the right one must be found by packageName; taking the first
    /// would find no version at all.
    /// </summary>
    static void Answer(string versions) =>
        GameUpdateManager.UWRHandleSuccess(
            $"""
            <!-- by hand --><setting><appMap><app id="9" packageName="other"/><app id="1" packageName="net.kettlehelm.game">{versions}</app></appMap>
            <servers><server id="1" serverUrl="http://lobby1/" noticeUrl="http://notice1/"/><server id="2" serverUrl="http://lobby2/" noticeUrl="http://notice2/"/></servers></setting>
            """
        );
}
