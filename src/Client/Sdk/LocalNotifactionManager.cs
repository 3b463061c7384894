/// <summary>Notices that the device shows while the game is away: what the player's home will have ready by then.</summary>
public class LocalNotifactionManager
{
    const int FarmsFull = 2001;
    const int MinesFull = 2002;
    const int TowerFull = 2003;
    const int TrainingDone = 3001;
    const int CraftingDone = 3002;

    public static readonly LocalNotifactionManager Instance = new();

    readonly List<int> localNotifyIDs = [];

    /// <summary>Schedules the notices, if the player wants any.</summary>
    public void SetLocalNotifation()
    {
        if (!PlayerModel.Instance.PushSetting || SDKManager.Instance == null)
            return;
        Schedule(
            FarmsFull,
            SDKConstants.NOTIFY_RESOURCE,
            TextOf("notificationInfo_fram_full"),
            UntilFull(eBuildingType.Farm, eBuildingType.AdvancedFarm)
        );
        Schedule(
            MinesFull,
            SDKConstants.NOTIFY_RESOURCE,
            TextOf("notificationInfo_iron_full"),
            UntilFull(eBuildingType.Mine, eBuildingType.AdvancedMine)
        );
        Schedule(
            TowerFull,
            SDKConstants.NOTIFY_RESOURCE,
            TextOf("notificationInfo_tower_full"),
            (int)WatchtowerModel.Instance.ResourceFullRemainTime
        );
        Schedule(
            TrainingDone,
            SDKConstants.NOTIFY_NORMAL,
            TextOf("notificationInfo_train_hero_done"),
            UntilDone(eBuildingType.TrainingCamp)
        );
        Schedule(CraftingDone, SDKConstants.NOTIFY_NORMAL, TextOf("notificationInfo_battle_item_done"), UntilDone(eBuildingType.Forge));
    }

    /// <summary>Cancels all notices.</summary>
    public void Clear()
    {
        var sdk = SDKManager.Instance;
        if (sdk == null)
            return;
        if (PlayerModel.Instance.PushSetting)
        {
            localNotifyIDs.ForEach(sdk.CancelLocalPushOnce);
            localNotifyIDs.Clear();
        }
        sdk.CancelAllLocalPushOnce();
        LogHub.Info("CancelAllLocalPushOnce");
    }

    /// <summary>Seconds until the last of the buildings is full; 0 without any.</summary>
    static int UntilFull(params eBuildingType[] types) =>
        types
            .SelectMany(HomeModel.Instance.GetBuildings)
            .Select(building => building.ResourceFullRemainTime)
            .Where(float.IsFinite)
            .Select(seconds => (int)seconds)
            .DefaultIfEmpty()
            .Max();

    /// <summary>Seconds until the last of the buildings has made what it makes; 0 when none is at work.</summary>
    static int UntilDone(eBuildingType type) =>
        HomeModel
            .Instance.GetBuildings(type)
            .Select(building => BuildingTipModel.Instance.IsCountDown(building.buildingId, out var times) ? times!.endTime : 0)
            .Where(end => end > 0)
            .Select(end => end - PlayerInfoModel.Instance.CurrentTimestamp)
            .DefaultIfEmpty()
            .Max();

    void Schedule(int id, int type, string content, int delay)
    {
        if (delay < 1)
            return;
        localNotifyIDs.Add(id);
        SDKManager.Instance!.LocalPushOnce(id, type, "", content, delay);
    }
}
