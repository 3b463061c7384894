/*
 * Loads a battle's files and builds its object pools. The preLoadRes methods collect the names in
 * a BattleAssets and give it to Load, which ends any earlier load and starts a new one; when that
 * finishes, loadRes makes the missing pools over several frames and reports the end. StopLoad
 * gives a load up, and ClearResAll cleans up after the battle. Throughout, the engine's
 * ToCheckAsset flag tells whether idle assets may be released: Load turns it off, and a stop or a
 * failure can turn it on again.
 */
using System.Collections;

/// <summary>
/// Brings all that a battle needs into memory before its screen opens, downloading what is missing. There is one preload at a time.
/// Progress comes with the number of files that have failed; the end comes once, with true if none has, and not after a stop.
/// </summary>
public partial class BattlePreLoadRes : Singleton<BattlePreLoadRes>
{
    const int FixedCopies = 2;
    const float ReleaseSeconds = 12;

    /// <summary>
    /// Kept after the load, because MissingPools reads it for the counts and ClearResAll for what
    /// to let go.
    /// </summary>
    BattleAssets assets = new();
    ProgressItem_LoadAssetsAsync? loadAssetsAsync;
    Routine? filling;
    int CurBattleTeamId;

    /// <summary>For a battle against monsters.</summary>
    /// <param name="checkAsset">Whether idle assets may be released meanwhile.</param>
    public static void preLoadRes(
        int teamId,
        int levelId,
        Action<float, int>? _onProgress,
        Action<int, int>? downloadProgress,
        Action<bool> _onFinish,
        bool checkAsset
    )
    {
        LogHub.Info("预加载资源");
        var assets = new BattleAssets { Battlefield = Battlefields.OfLevel(levelId) };
        assets.ReadHeroRes(teamId, levelId);
        assets.ReadMonsterRes(levelId);
        Instance.Load(teamId, assets, _onProgress, downloadProgress, _onFinish);
        // Must follow Load, which sets the flag to false.
        AppEngine.Instance?.ToCheckAsset = checkAsset;
    }

    /// <summary>For a duel with another player's heroes.</summary>
    public static void preLoadRes4Pvp(
        int teamId,
        IEnumerable<DMatchHero> opponents,
        Action<float, int>? _onProgress,
        Action<int, int>? downloadProgress,
        Action<bool> _onFinish,
        ConfBattleMap? battlefield
    )
    {
        var assets = new BattleAssets { Battlefield = battlefield };
        // Level 0 stands for none: outside a guide battle ReadHeroRes doesn't look at it.
        assets.ReadHeroRes(teamId, 0);
        assets.ReadPvpEnemyRes(opponents);
        Instance.Load(teamId, assets, _onProgress, downloadProgress, _onFinish);
    }

    public static void preLoadRes4Mine(
        int teamId,
        IEnumerable<DMatchHero> opponents,
        Action<float, int>? _onProgress,
        Action<int, int>? downloadProgress,
        Action<bool> _onFinish,
        ConfBattleMap? battlefield
    ) => preLoadRes4Pvp(teamId, opponents, _onProgress, downloadProgress, _onFinish, battlefield);

    /// <summary>No battle will follow.</summary>
    public static void StopLoad()
    {
        Instance.Stop();
        // A load may be stopped while a battle is running, and that battle's assets must stay.
        AppEngine.Instance?.ToCheckAsset = !BattleManager.Instance.IsInBattle;
    }

    /// <summary>The battle is over: gathers what will serve again and lets go of what was only its own.</summary>
    public static void ClearResAll()
    {
        var assets = Instance.assets;
        // Replaced at once, so the names of this battle are cleaned up a single time.
        Instance.assets = new();
        Instance.GatherViews();
        DamageUIManager.Instance.Clear();
        foreach (var sound in assets.SkillAudioDic)
            SoundManager.Instance.UnloadSound(AssetType.Sound, sound);
        // Figures and skill skeletons lose their pools here. Particle pools are left, and
        // MissingPools will find them next time.
        foreach (var figure in assets.BattleMonsterList.Concat(assets.SkillSkeletonDic.Keys))
            PoolManager.SingleTon.ClearOnePool(figure);
        EngineUtil.SetTimeOut(ReleaseSeconds, ReleaseUnused);
    }

    static void ReleaseUnused()
    {
        // Asked again after the wait, as a new battle may have begun or a new load may have turned
        // the flag off within those 12 seconds.
        if (!BattleManager.Instance.IsInBattle && AppEngine.Instance is { ToCheckAsset: true })
            EngineUtil.ReleaseResource(gc: false);
    }

    void Load(int teamId, BattleAssets needed, Action<float, int>? onProgress, Action<int, int>? onDownload, Action<bool> onFinished)
    {
        // Comes first, so that an earlier load can't finish into the new one's fields.
        Stop();
        AppEngine.Instance?.ToCheckAsset = false;
        CurBattleTeamId = teamId;
        assets = needed;
        var load = loadAssetsAsync = new(needed.GetNeedLoadAssetsItems(), onDownload);
        load.OnProgressChange += _ => EventHelper.Instance.Do(onProgress, load.Progress, load.failedFileNames.Count);
        load.OnStatusChange += _ =>
        {
            // The field no longer holds this load once it has been stopped or replaced, so a late
            // finish makes no pools and reports nothing.
            if (load.Status == ProgressItemStatus.Finished && loadAssetsAsync == load)
                filling = RunTimer.Instance.StartRoutine(loadRes(load.failedFileNames.Count == 0, onFinished));
        };
        // Started after both handlers are attached, or a quick finish could go unheard.
        load.Start(autoDispose: true);
    }

    void Stop()
    {
        var load = loadAssetsAsync;
        // Cleared before Dispose, so a status change raised by it fails the check in Load.
        loadAssetsAsync = null;
        load?.Dispose();
        filling?.Stop();
    }

    /// <summary>Makes the pools, a third of a frame at a time.</summary>
    IEnumerator loadRes(bool isComplete, Action<bool> comFun)
    {
        var stopwatch = new StopwatchItem(StopwatchItem.OneThirdOfTheFrame, isStart: true);
        // A failed load makes no pools but still runs to the end, so the caller hears of it.
        foreach (var makePool in isComplete ? MissingPools() : [])
        {
            makePool();
            // Time is checked after a pool is made, so every turn makes at least one, even if that
            // alone takes too long. When run inline, it never waits for a frame.
            if (Background.RunInline || !stopwatch.CheckTimeOver())
                continue;
            yield return Wait.EndOfFrame;
            stopwatch.ResetAndStart();
        }
        if (!isComplete)
            AppEngine.Instance?.ToCheckAsset = true;
        EventHelper.Instance.Do(comFun, isComplete);
    }

    /// <summary>
    /// Yields lazily: loadRes makes one pool before the next name is checked. A name that stands in
    /// two lists therefore gets its pool from the first, and a fixed effect keeps its 2 copies even
    /// if a skill asks for 9.
    /// </summary>
    IEnumerable<Action> MissingPools()
    {
        var effects = BattleAssets.resNameArrPartical.Select(static name => KeyValuePair.Create(name, FixedCopies));
        foreach (var (name, count) in effects.Concat(assets.SkillParticalDic))
            if (!PoolManager.SingleTon.IsHasPool(name))
                yield return () => PoolInstantiater.AddPoolEff(name, count, isUI: false);
        foreach (var name in BattleAssets.EndSigns)
            if (!PoolManager.SingleTon.IsHasPool(name))
                yield return () => PoolInstantiater.AddPoolEff(name, 1, isUI: true);
        var figures = assets.BattleMonsterList.Concat(BattleAssets.resNameArrSkeleton).Select(static name => KeyValuePair.Create(name, 1));
        // Skill skeletons come before the figures, so their own counts win over the single copy.
        foreach (var (name, count) in assets.SkillSkeletonDic.Concat(figures))
            if (!PoolManager.SingleTon.IsHasPool(name))
                yield return () => PoolInstantiater.AddPoolSkeletonObj(name, count);
    }
}
