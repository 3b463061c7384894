/// <summary>The watchtower. It opens the battles against other players, and gathers food and iron by itself.</summary>
public class WatchtowerModel : Singleton<WatchtowerModel>, IPlayerData
{
    const float AsGoodAsFull = 0.99f;

    readonly int harvestIntervalTime = ConfConstants.Int("WATCHTOWER_COLLECT_RES_TIME", 3600);

    /// <summary>The levels of the campaign that make it gather more.</summary>
    readonly List<int> completeOutpostsList = [];
    int buildingId;
    int collectFood;
    int collectIron;
    int lastCollectTime;
    int nextCollectTime;

    /// <summary>It stands.</summary>
    public static bool WatchtowerValid =>
        HomeModel.Instance.GetBuildings(eBuildingType.Watchtower).Exists(static tower => tower.State != eBuildingState.Construct);

    /// <summary>Null while there is none.</summary>
    public HomeBuildingData? WatchtowerBuildingData => HomeModel.Instance.GetBuildingByBId(buildingId);

    public int CompleteOutpostsCount => completeOutpostsList.Count;

    /// <summary>What the outposts multiply its work with.</summary>
    public float OutpostsAdd => HomeRules.TowerFactor(CompleteOutpostsCount);

    /// <summary>What one more outpost adds, in percent; 0 after the last.</summary>
    public int NextOutpostAdds =>
        Math.Max(0, HomeRules.TowerBonus(CompleteOutpostsCount + 1) - HomeRules.TowerBonus(CompleteOutpostsCount));

    public int FoodPerHour => HomeRules.TowerOutput(Row?.resource1PerHour ?? 0, CompleteOutpostsCount);

    public int IronPerHour => HomeRules.TowerOutput(Row?.resource2PerHour ?? 0, CompleteOutpostsCount);

    public int CurrentCollectFood => Stored(collectFood, FoodPerHour, Row?.maxStoredResource1 ?? 0);

    public int CurrentCollectIron => Stored(collectIron, IronPerHour, Row?.maxStoredResource2 ?? 0);

    public int SecondsToNextCollect => nextCollectTime - Now;

    /// <summary>Whether the player may collect again.</summary>
    public bool IsHarvest => SecondsToNextCollect < 1;

    public bool IsResFull =>
        IsIdle
        && CurrentCollectFood / (float)Row!.maxStoredResource1 >= AsGoodAsFull
        && CurrentCollectIron / (float)Row.maxStoredResource2 >= AsGoodAsFull;

    /// <summary>Seconds until both stores are full.</summary>
    public float ResourceFullRemainTime =>
        !IsIdle
            ? 0
            : MathF.Max(
                HomeRules.TimeToGather(Row!.maxStoredResource1 - CurrentCollectFood, FoodPerHour),
                HomeRules.TimeToGather(Row.maxStoredResource2 - CurrentCollectIron, IronPerHour)
            );

    static int Now => PlayerInfoModel.Instance.CurrentTimestamp;

    ConfBuilding? Row => WatchtowerBuildingData?.config;

    bool IsIdle => Row != null && WatchtowerBuildingData!.State == eBuildingState.Idle;

    /// <summary>Tells the player what can't be done without the tower, and leads them to it or its plot.</summary>
    public static void TellMissing([TextKey] string title, [TextKey] string info) =>
        WindowManager.ShowWindow(
            WindowType.Window_FunctionOpenTip,
            new Window_FunctionOpenTip.Param
            {
                TitleID = title,
                InfoID = HomeModel.Instance.GetBuildingCount(eBuildingType.Watchtower) > 0 ? "outpost_unlock_in_work" : info,
                BtnID = "insufficient_gems_panel_btn_001",
                IconType = IconType.MainUI,
                Icon = "Ui_main_face_btn_raid",
                action = static () => GotoUtil.GoToBuildingOrPlot(eBuildingType.Watchtower),
            }
        );

    /// <summary>Counts the level if it is an outpost.</summary>
    public void SetCompleteOutposts(int level)
    {
        if (ConfLevelInfo.Get(level)?.type == (int)LevelType.Pvp && !completeOutpostsList.Contains(level))
            completeOutpostsList.Add(level);
    }

    public void ClearOutposts() => completeOutpostsList.Clear();

    public void SCBuildingWatchTower(SCBuildingWatchTower message)
    {
        buildingId = message.building.buildingId;
        lastCollectTime = (int)(message.lastCollectTime / 1000);
        nextCollectTime = (int)(message.lastPlayerCollectTime / 1000) + harvestIntervalTime;
        collectFood = message.collectFood;
        collectIron = message.collectIron;
    }

    /// <summary>The server has collected one of its resources; what the player had no room for stays.</summary>
    public void SCBuildingCurrencyChanged(SCBuildingCurrencyChanged message)
    {
        if (Row is not { } row)
            return;
        var type = (eHarvestType)message.currencyId;
        if (message.amount > 0)
        {
            var capacity = type == eHarvestType.Food ? row.maxStoredResource1 : row.maxStoredResource2;
            NotificationManager.Instance.Notify(ApplicationCMD.RemoveRefreshTokenNotify);
            NotificationManager.Instance.Notify(
                ApplicationCMD.HARVEST_RES,
                type,
                (int)message.amount,
                buildingId,
                (int)(message.amount / (float)capacity * 5) + 5
            );
        }
        if (type == eHarvestType.Iron)
            collectIron = (int)message.remain;
        else if (type == eHarvestType.Food)
            collectFood = (int)message.remain;
        lastCollectTime = Now;
        HomeModel.Instance.CheckResourceFullTip(type, message.remain > 0);
    }

    int Stored(int then, int perHour, int capacity) =>
        Math.Clamp(then + (int)HomeRules.Gathered(perHour, Now - lastCollectTime), 0, capacity);

    void IPlayerData.ClearData() => Clear();
}
