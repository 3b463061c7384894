using System.Collections;
using Orvex;

/// <summary>
/// Brings into memory what the first minutes of play need at once: icons, the main display, every table, the patch, and eleven windows that
/// are prepared ahead. Tables and windows are done a few per frame, so that the loading screen keeps moving.
/// </summary>
public class BeforInGameLoadManager
{
    const float _beforAssetWeight = 0.7f;
    const float _excelAssetWeight = 0.3f;

    static readonly int[] _preLoadWindowList =
    [
        WindowType.Window_Summon,
        WindowType.Window_BattleResult,
        WindowType.Window_EditTeam,
        WindowType.WINDOW_HEROLIST,
        WindowType.WINDOW_HEROLEVELUP,
        WindowType.Window_HeroLevelUpResult,
        WindowType.Window_HeroAnimation,
        WindowType.Window_PvpBattleResult,
        WindowType.Window_AllianceTitanHuntResult,
        WindowType.Window_BattlePass,
        WindowType.Window_Shop,
    ];

    public static readonly BeforInGameLoadManager Instance = new();

    static readonly StopwatchItem stopwatch = new(StopwatchItem.TwoThirdOfTheFrame, false);

    bool isLoad;
    bool isLoaded;
    Action<float>? onProgressChange;
    Action? onFinished;

    /// <summary>Frames that are moved by hand take no real time, and must end alike on every machine.</summary>
    static bool IsFrameUsedUp => !Background.RunInline && stopwatch.CheckTimeOver();

    /// <summary>Loads everything once; a later call only reports the end, and takes the place of an earlier one that still waits.</summary>
    /// <param name="onProgressChange">Gets the share that is done.</param>
    public void Load(Action<float>? onProgressChange, Action? onFinished)
    {
        if (isLoaded)
        {
            EventHelper.Instance.Do(onFinished);
            return;
        }
        this.onProgressChange = onProgressChange;
        this.onFinished = onFinished;
        if (isLoad)
            return;
        isLoad = true;
        LoadViews();
    }

    public void LoadExcelData(string table) => TableClasses.Init(table);

    void LoadViews()
    {
        var views = new ProgressItem_LoadAssetsAsync(
            [
                new() { AssetType = AssetType.IconObjectDictionary },
                new()
                {
                    AssetType = AssetType.GameUI,
                    FileNames = ["Windows_MainUI/Windows_MainUI", GameUINames.GuideDialog, GameUINames.GuideMask],
                },
            ],
            null
        );
        var queue = new ProgressItem_ProgressItemQueueRun();
        queue.SetProgressData([new(2, views)]);
        queue.OnProgressChange += item => Report(item.Progress * _beforAssetWeight);
        queue.OnStatusChange += item =>
        {
            if (item.Status == ProgressItemStatus.Finished)
                RunTimer.Instance.StartRoutine(LoadTablesAndWindows());
        };
        queue.Start(autoDispose: true);
    }

    /// <summary>One thing that can't be loaded must not keep the player out: it is logged, and the rest follows.</summary>
    IEnumerator LoadTablesAndWindows()
    {
        stopwatch.ResetAndStart();
        var tables = ConfFact.totalList.Count;
        var step = _excelAssetWeight / (tables + _preLoadWindowList.Length);
        for (var i = 0; i < tables; i++)
        {
            EventHelper.Instance.Do(LoadExcelData, ConfFact.totalList[i]);
            if (!IsFrameUsedUp)
                continue;
            yield return null;
            Report(_beforAssetWeight + step * i);
            stopwatch.ResetAndStart();
        }
        LogHub.Info("[BeforInGameLoadManager] StartLoadExcelData");
        EventHelper.Instance.Do(LoadPatch);

        for (var j = 0; j < _preLoadWindowList.Length; j++)
        {
            EventHelper.Instance.Do(static id => WindowManager.PreInitWindow(id, 1), _preLoadWindowList[j]);
            if (!IsFrameUsedUp)
                continue;
            yield return null;
            Report(_beforAssetWeight + step * (tables + j));
            stopwatch.ResetAndStart();
        }
        Report(1);
        yield return null;
        isLoaded = true;
        EventHelper.Instance.Do(onFinished);
    }

    static void LoadPatch()
    {
        hotMgr.ReleaseAll();
        hotMgr.Init();
    }

    void Report(float progress) => EventHelper.Instance.Do(onProgressChange, progress);
}
