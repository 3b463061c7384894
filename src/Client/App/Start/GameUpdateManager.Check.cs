/*
 * Runs as a chain of callbacks in which one stage starts the next. StartCheckForceUpdate gets the
 * version document by a web request or through the SDK, and both ways end in Take or Fail. Fail
 * starts another attempt until the limit is reached; Take parses the text and lets Decide choose
 * between the store dialog and the downloads. Bundles come before tables, and a stage with nothing
 * to load passes straight on to the next, until CheckUpdateComplete marks the end. The stages
 * share static lists, the matching version and counters, so one check should end before another
 * starts.
 */
using System.Globalization;
using System.Xml.Linq;

/// <summary>
/// The check at the start: it asks the content server which versions are current, sends players of an old game to the store,
/// points the game at its servers and brings bundles and tables up to date.
/// </summary>
public static partial class GameUpdateManager
{
    /// <summary>
    /// Failed attempts in a row before the player is asked: failures 1 and 2 start attempts 2 and
    /// 3, failure 3 opens the dialog.
    /// </summary>
    const int MostErrors = 3;

    static readonly List<AppVo> appList = [];
    static readonly List<LobbyServer> lobbyServers = [];
    static readonly List<AssetServer> assetServers = [];
    /// <summary>
    /// The entry that fits the running game. It is held apart from the lists, so clearing them
    /// doesn't take it from the download stages.
    /// </summary>
    static VersionVo? currentVersionVo;
    static int xmlConnectErrorTimes;
    static int checkResUpdateCount;
    /// <summary>
    /// Why the last attempt failed. The next attempt reports it behind its own number, for example
    /// as 2_Finished_StatusCode_404.
    /// </summary>
    static string csFailReason = "";

    /// <summary>Raised with the version of the on-demand file list that the running game should have.</summary>
    public static Action<string>? OnClientConfigComplete;

    /// <summary>Starts the check, or an attempt after the first.</summary>
    public static void StartCheckForceUpdate(int times)
    {
        Track("check_update_begin");
        DataCollectionManager.Instance.LoadDataCollection(16, times == 1 ? "1" : $"{times}_{csFailReason}");
        // With the setting at 1 the SDK fetches the document, and the result has to come back
        // through UWRHandleSuccess or UWRHandleFailed; without either call the check stands still.
        if (SettingsStore.GetInt(GlobalConstants.HttpMethod) == 1)
            SDKManager.Instance!.StartGetClientSetting();
        else
            CheckForceUpdate();
    }

    /// <summary>The version document has come by the other way.</summary>
    public static void UWRHandleSuccess(string text) => Take(text);

    public static void UWRHandleFailed(string error) => Fail(error);

    public static void ClearData()
    {
        appList.Clear();
        assetServers.Clear();
        lobbyServers.Clear();
    }

    /// <summary>Reports how far the update has come.</summary>
    static void Track(string step)
    {
        if (SDKManager.Instance is { } sdk)
            sdk.SendSDKTrackGameEvent("custom_loss", step, "1");
    }

    static void CheckForceUpdate()
    {
        LogHub.Info("checkForceUpdate====best=======begin=");
        new WebRequest(GlobalConstants.GetUpdateUrl())
        {
            Limit = GlobalConstants.GetHttpTimeOut(),
            ConnectLimit = GlobalConstants.GetHttpConnectionTimeOut(),
            OnAnswer = UpdateCallBack,
        }.Send();
    }

    static void UpdateCallBack(WebRequest request)
    {
        if (request.State != WebState.Finished)
        {
            Fail(
                request.State != WebState.Error
                    ? request.State.ToString()
                    : "Request Finished with Error! " + (request.Error is { } e ? $"Exception: {e.Message}{e.StackTrace}" : "")
            );
            return;
        }
        // Marks the end of the request whatever its status code: a 404 is tracked here and still
        // goes to Fail.
        Track("check_update_end");
        if (request.StatusCode == 200)
            Take(request.Text);
        else
            Fail($"{request.State}_StatusCode_{request.StatusCode}");
    }

    static void Take(string text)
    {
        DataCollectionManager.Instance.LoadDataCollection(17, "");
        // An answer that arrives but can't be used counts as a failed attempt, just like a lost
        // connection, and is fetched again.
        if (!ParseGameVersionXml(text))
        {
            Fail("The version document can't be read");
            return;
        }
        Decide();
        xmlConnectErrorTimes = 0;
        csFailReason = "";
    }

    static void Fail(string reason)
    {
        // Stored before the next attempt starts, because StartCheckForceUpdate sends it along.
        csFailReason = reason;
        LogHub.Info($"The version check failed: {reason}");
        if (++xmlConnectErrorTimes < MostErrors)
        {
            StartCheckForceUpdate(xmlConnectErrorTimes + 1);
            return;
        }
        xmlConnectErrorTimes = 0;
        UpdateDialogs.ShowConnectError(() =>
        {
            xmlConnectErrorTimes = 0;
            StartCheckForceUpdate(1);
        });
        LogHub.Info("DataCollectionManager.Instance.LoadDataCollection(18)");
        DataCollectionManager.Instance.LoadDataCollection(18, csFailReason);
    }

    /// <summary>False when the text is no version document, or a version in it is no number.</summary>
    static bool ParseGameVersionXml(string text)
    {
        // Comes before the clearing, so a text without a root leaves the lists of the previous
        // check as they were.
        if (ContentXml.Parse(text) is not { } root)
            return false;
        ClearData();
        // The section's name decides which list an entry joins. Sections with other names are
        // passed over, and a section that occurs twice adds to the same list.
        foreach (var section in root.Elements())
        foreach (var entry in section.Elements())
            switch (section.Name.LocalName)
            {
                case "appMap":
                    appList.Add(
                        new()
                        {
                            id = entry.Text("id"),
                            packageName = entry.Text("packageName"),
                            versions = [.. entry.Elements().Select(ReadVersion)],
                        }
                    );
                    break;
                case "servers":
                    lobbyServers.Add(
                        new()
                        {
                            id = entry.Text("id"),
                            serverName = entry.Text("serverName"),
                            serverUrl = entry.Text("serverUrl"),
                            requestClientVersion = entry.Text("requestClientVersion"),
                            noticeUrl = entry.Text("noticeUrl"),
                        }
                    );
                    break;
                case "assets":
                    assetServers.Add(
                        new()
                        {
                            id = entry.Text("id"),
                            serverName = entry.Text("serverName"),
                            url = entry.Text("url"),
                            requestClientVersion = entry.Text("requestClientVersion"),
                        }
                    );
                    break;
            }
        LogHub.Info("=====================");
        // Number parses these texts later without a test of its own, so they are proved here. One
        // empty or broken number, even in the entry of another package, rejects the whole
        // document.
        return appList.TrueForAll(static a => a.versions.TrueForAll(static v => IsNumber(v.assetVersion) && IsNumber(v.excelDataVersion)));
    }

    static bool IsNumber(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out _);

    static VersionVo ReadVersion(XElement version) =>
        new()
        {
            vesionId = version.Text("vesionId"),
            forceUpdate = version.Text("forceUpdate"),
            updateUrl = version.Text("updateUrl"),
            server = version.Text("server"),
            assetServer = version.Text("assetServer"),
            assetVersion = version.Text("assetVersion"),
            excelDataVersion = version.Text("excelDataVersion"),
            fileListVersion = version.Text("fileListVersion"),
        };

    static void Decide()
    {
        // True means that the store dialog has been asked for, so this check loads nothing more.
        if (CheckVersionUpdate())
            RemovePersistentAssets();
        else
            CheckResUpdate();
    }

    /// <summary>Whether the installed game must be replaced. If not, its servers are set.</summary>
    static bool CheckVersionUpdate()
    {
        currentVersionVo = null;
        var apps = appList.FindAll(static a => a.packageName == RunPlatformHelper.PackageName);
        foreach (var app in apps)
        {
            var versions = app.versions.FindAll(static v => v.vesionId == GlobalConstants.ClientVersion);
            // If several entries fit, each sets the servers and raises the event, and the last
            // one's values stay. A forceUpdate of exactly "true" ends the search at once.
            foreach (var version in versions)
            {
                currentVersionVo = version;
                if (version.forceUpdate == "true")
                    return ShowUpdateUI(version.updateUrl);
                SetServers(version);
                EventHelper.Instance.Do(OnClientConfigComplete, version.fileListVersion);
            }
            // A client version that the package doesn't list counts as one to be replaced. The
            // store address then comes from the first listed version, or is empty if there is
            // none.
            if (versions.Count == 0)
                return ShowUpdateUI(app.versions.FirstOrDefault()?.updateUrl ?? "");
        }
        // A document that doesn't know this package also sends the player to the store, at the
        // address already set. Otherwise the result is false and the downloads may begin.
        return apps.Count == 0 && ShowUpdateUI(GlobalConstants.GameStoreUrl);
    }

    static void SetServers(VersionVo version)
    {
        if (version.updateUrl.Length > 0)
            GlobalConstants.GameStoreUrl = version.updateUrl;
        // Where an id occurs twice, the last entry wins. An id that isn't found falls back to the
        // online addresses, in test mode too: the branch below only chooses where the result is
        // stored.
        var lobby = lobbyServers.FindLast(s => s.id == version.server);
        var assetUrl = assetServers.FindLast(s => s.id == version.assetServer)?.url ?? GlobalConstants.AssetOnlineUrl;
        var lobbyUrl = lobby?.serverUrl ?? GlobalConstants.GameLobbyCheckLoginOnline;
        var noticeUrl = lobby?.noticeUrl ?? GlobalConstants.NoticeUrlOnline;
        if (GameConfigManager.Instance.OnLineUrlLogin)
        {
            GlobalConstants.AssetOnlineUrl = assetUrl;
            GlobalConstants.GameLobbyCheckLoginOnline = lobbyUrl;
            GlobalConstants.NoticeUrlOnline = noticeUrl;
        }
        else
        {
            GlobalConstants.AssetTestUrl = assetUrl;
            GlobalConstants.GameLobbyCheckLogin = lobbyUrl;
            GlobalConstants.NoticeUrl = noticeUrl;
        }
        GlobalConstants.ServerId = version.server;
    }

    /// <summary>
    /// Returns true in every case, so that a caller can show the dialog and report the replacement
    /// in one expression. An empty address leaves the stored store address as it is.
    /// </summary>
    static bool ShowUpdateUI(string address)
    {
        if (address.Length > 0)
            GlobalConstants.GameStoreUrl = address;
        UpdateDialogs.ShowNewGame(address, static () =>
        {
            // The downloads are gone. If this version is let in after all, they must come again.
            ReadGameVersionConfig();
            StartCheckForceUpdate(1);
        });
        return true;
    }

    static void CheckResUpdate()
    {
        // Counted before the comparison, so a check that finds the bundles current counts too. If
        // the first check finds 12 on both sides and the second finds 13 in the document, the
        // count is 2 and the player is asked to restart.
        checkResUpdateCount++;
        // Any difference counts, not just a higher number: with 12 installed and 11 in the
        // document, the update runs and 11 is stored.
        if (currentVersionVo is not { } version || GlobalConstants.AssetVersion == Number(version.assetVersion))
        {
            CheckExcelDataUpdate();
            return;
        }
        // A running game has its bundles open; a second update in one run asks for a restart.
        if (checkResUpdateCount >= 2)
        {
            UpdateDialogs.ShowRestart();
            return;
        }
        Update(ResourcesUpdateManager.Instance, () =>
        {
            ResourcesManager.instance.ReloadManifest();
            // Set only when the update reports its completion. One that breaks off leaves the old
            // number, and the next check finds the difference again.
            GlobalConstants.AssetVersion = Number(version.assetVersion);
            GlobalConstants.isCodeReload = true;
            SaveGameVersionConfig();
            CheckExcelDataUpdate();
            Track("resource_update_end");
        });
        GlobalConstants.initializeState = InitializeState.StartUpdateRes;
    }

    static void CheckExcelDataUpdate()
    {
        // The tables have a number of their own, so they may be updated while the bundles are
        // current. No restart is asked for here, however often it happens.
        if (currentVersionVo is not { } version || GlobalConstants.ExcelDataVersion == Number(version.excelDataVersion))
        {
            CheckUpdateComplete();
            return;
        }
        Update(ExcelDataUpdateManager.Instance, () =>
        {
            GlobalConstants.ExcelDataVersion = Number(version.excelDataVersion);
            GlobalConstants.isExcelReload = true;
            SaveGameVersionConfig();
            CheckUpdateComplete();
        });
        GlobalConstants.initializeState = InitializeState.StartUpdateExcelData;
    }

    /// <summary>
    /// Bundles and tables share the same report numbers: 19 at the start, 20 on completion, 21 for
    /// failed files. The failure handler only reports; the next stage hangs on onComplete alone.
    /// </summary>
    static void Update<T>(HotUpdateManagerBase<T> content, Action onComplete)
        where T : HotUpdateManagerBase<T>, new()
    {
        Track("resource_update_begin");
        DataCollectionManager.Instance.LoadDataCollection(19, "");
        content.OnFilesFailed = static () => DataCollectionManager.Instance.LoadDataCollection(21, "");
        content.StartUpdate(() =>
        {
            DataCollectionManager.Instance.LoadDataCollection(20, "");
            onComplete();
        });
    }

    /// <summary>
    /// Reached directly when the tables are current, otherwise from the end of their update. Unlike
    /// Track, it needs an SDKManager to be there.
    /// </summary>
    static void CheckUpdateComplete()
    {
        GlobalConstants.initializeState = InitializeState.UpdateComplete;
        SDKManager.Instance!.StartShowGameNotice();
    }

    /// <summary>
    /// Relies on IsNumber having accepted the text under the same culture; any other text would
    /// throw.
    /// </summary>
    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
