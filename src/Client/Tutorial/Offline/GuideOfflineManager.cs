/*
 * Builds the replies that features use in place of the server's during the first tutorial, and
 * asks the real server for what can't be made up. Many builders only forward to GuideDataManager,
 * while some differ from its versions, for instance by resetting a hero's level on a new rank. The
 * shared state is the pair of battle lists: RecoverInitGuideData requests them, SCGuideHandler
 * stores them, and until then the two battle getters return null and ask again. At the end
 * OnGuideComplete sends the chosen name and avatar to the server.
 */
using Orvex.Net;

/// <summary>What the features ask instead of the server while the first tutorial runs on local data.</summary>
public class GuideOfflineManager : Singleton<GuideOfflineManager>, IPlayerData
{
    const int UsualGems = 2;
    const int ProgressOfNextMission = 2;

    /// <summary>The battles of the tutorial's levels; null until the server has sent them.</summary>
    public List<DStageLevelBattle>? battleList;

    /// <summary>Their results, likewise.</summary>
    public List<SCBattleResult>? battleResultList;

    readonly bool isOfflineGuide = true;

    /// <summary>
    /// True for each instance; whether the tutorial runs now is told by
    /// GuideDataManager.IsUseLocalData.
    /// </summary>
    public bool IsOfflineGuide => isOfflineGuide;

    /// <summary>Fetches what the tutorial can't make up: the pools, and its battles.</summary>
    public static void RecoverInitGuideData(int nowId)
    {
        SummonModel.RequestInfo();
        // The answer arrives later through SCGuideHandler, so this call itself fills no list.
        Net.Send(new CSNewPlayerBattle(), true);
    }

    /// <summary>Null while the battles are missing; they are asked for then.</summary>
    public SCStageLevelBattle? GetSCStageLevelBattle(int teamId, int levelId) =>
        Arrived(battleList) is { } battles
            ? new()
            {
                result = true,
                teamId = teamId,
                info = battles.FindLast(battle => battle.levelId == levelId),
            }
            : null;

    /// <inheritdoc cref="GetSCStageLevelBattle"/>
    public SCBattleResult? GetSCBattleResult(int levelId) => Arrived(battleResultList)?.Find(result => result.targetId == levelId);

    /// <summary>
    /// Goes from the mission to its task row, from there to the drop row, and takes gemMax as the
    /// diamonds. A missing task looks for drop row 0; if no drop row turns up, UsualGems gives 2.
    /// </summary>
    public static SCMissionComplete GetSCMissionComplete(int missionSn) =>
        new()
        {
            missionSn = missionSn,
            dropInfo = new() { diamond = ConfDrops.Get(ConfTask.Get(missionSn)?.dropID ?? 0)?.gemMax ?? UsualGems },
        };

    /// <summary>The next mission of the group takes its place.</summary>
    public static SCMissionUpdate GetCompleteSCMissionUpdate(int missionSn) =>
        new() { del = [missionSn], add = [new() { missionSn = missionSn + 1, progress = ProgressOfNextMission }] };

    /// <summary>
    /// The craft formula's row must exist; its time in seconds becomes milliseconds in Timer.
    /// </summary>
    public static SCBuildingTimer GetSCCraftBuildingTimer(int buildingId, int craftId) =>
        GuideDataManager.Timer(buildingId, craftId, ConfCraftFormula.Get(craftId)!.produceCostTime);

    /// <summary>
    /// The same single battle item is made whatever the formula, and the draw reply below has to
    /// name the same item and count.
    /// </summary>
    public static SCCraftAddItem GetSCCraftAddItem(int buildingId) =>
        new()
        {
            buildingId = buildingId,
            itemId = GuideId.Guide_BattleItemId,
            itemCount = 1,
        };

    public static SCCraftDrawItem GetSCCraftDrawItem(int buildingId) =>
        new()
        {
            success = true,
            buildingId = buildingId,
            itemId = GuideId.Guide_BattleItemId,
            num = 1,
        };

    /// <summary>The patch knows who comes at that step.</summary>
    public static SCSummonHero GetSCSummonHero(int guideId) => new() { result = [new()] };

    /// <summary>Changes nothing: the steps' rows hold the amounts.</summary>
    public static SCHumanUpdate GetSCHumanUpdate(int guideId) => new() { human = new() };

    /// <summary>The patch buys the building.</summary>
    public static void CreateBuilding(int confID, int gridID) { }

    /// <summary>
    /// Starts the builder's timer before success is reported, so the job is in place when the
    /// handler runs. GuideDataManager's version plays a sound instead and reports nothing.
    /// </summary>
    public static void UpgradeBuilding(int confid, int buildingId)
    {
        GuideDataManager.StartJob(confid, buildingId, eBuildingState.Upgrade);
        SCBuildingHandler.SCUpgradeBuildingResultSucceed(buildingId);
    }

    /// <summary>The hero begins his new rank at the first level. Changes the record.</summary>
    public static SCHeroUpgradeRank GetSCHeroUpgradeRank(DHero dHero)
    {
        // A hero of rank 2, level 10, exp 50 leaves as rank 3, level 1, exp 0; the rank is raised
        // by the call below.
        dHero.exp = 0;
        dHero.level = 1;
        return GuideDataManager.GetSCHeroUpgradeRank(dHero);
    }

    public void OnGuideComplete()
    {
        GetSaveNameAndAvatar(out var name, out var avatarSn);
        Net.Send(new CSComleteNewGuide { name = name, avatarSn = avatarSn }, true);
    }

    public static void OnNext() => RecoverData(ConfGuideClient.Get(GuideManager.Instance.Id));

    public static void RecoverData(ConfGuideClient? confGuideClient)
    {
        if (confGuideClient != null)
            SCAccountHandler.OnSCHumanUpdate(GetSCHumanUpdate(confGuideClient.sn));
    }

    public static void AddBuildingData(int buildingId, int confid, int gridID, eBuildingState state)
    {
        // Stored first, because the notification carries the building that SetBuilding returns. No
        // job is started and no workshop is opened, unlike in GuideDataManager.CreateBuilding.
        var building = HomeModel.Instance.SetBuilding(GuideDataManager.AddCommonBuildingData(buildingId, confid, gridID, state));
        NotificationManager.Instance.Notify(ApplicationCMD.SET_BUILDING, building);
    }

    // The same as the data manager's.

    public static void SetNameAndAvatar(string name, int avatarSn) => GuideDataManager.SetNameAndAvatar(name, avatarSn);

    public static void GetSaveNameAndAvatar(out string name, out int avatarSn) =>
        GuideDataManager.GetSaveNameAndAvatar(out name, out avatarSn);

    public static SCMissionUpdate GetSCMissionUpdate(int missionSn) => GuideDataManager.GetSCMissionUpdate(missionSn);

    public static SCBuildingTimer GetSCBuildingTimer(int buildingId, int trainId) =>
        GuideDataManager.GetSCBuildingTimer(buildingId, trainId);

    public static ConfBuilding? OnBuidlingUpgrade(int buildingId, eBuildingState state) =>
        GuideDataManager.OnBuidlingUpgrade(buildingId, state);

    public static void UpdateFreeQueue(int queueId, int buildingId, eBuildingState state, int endTime, int lifeTime) =>
        GuideDataManager.UpdateFreeQueue(queueId, buildingId, state, endTime, lifeTime);

    public static DHero CreateDHero(int heroInstanceId, int confId) => GuideDataManager.CreateDHero(heroInstanceId, confId);

    /// <summary>
    /// Gives a new record to be filled, so no stored building is changed by the reply.
    /// </summary>
    public static SCBuildingTrain GetSCBuildingTrain(int buildingId, int gridId, int confID, eBuildingState status) =>
        GuideDataManager.GetSCBuildingTrain(buildingId, gridId, confID, status, new());

    public static SCBuildingCraft GetSCBuildingCraft(int buildingId, int gridId, int confID, eBuildingState status) =>
        GuideDataManager.GetSCBuildingCraft(buildingId, gridId, confID, status, new());

    /// <summary>
    /// Names no hero; GuideDataManager's version takes a heroId and does.
    /// </summary>
    public static SCTrainAddHero GetSCTrainAddHero(int buildingId) => new() { buildingId = buildingId };

    public static SCTrainDrawHero GetSCTrainDrawHero(int buildingId) => new() { success = true, buildingId = buildingId };

    void IPlayerData.ClearData() => Clear();

    static List<T>? Arrived<T>(List<T>? list)
    {
        // Null means that no answer has come, while an empty list counts as arrived. Each call
        // with null sends the request again and returns at once without waiting.
        if (list != null)
            return list;
        LogHub.Warning("关卡战斗数据为空,获取关卡战斗数据");
        Net.Send(new CSNewPlayerBattle(), true);
        return null;
    }
}
