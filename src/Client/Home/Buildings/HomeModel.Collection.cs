using Orvex.Net;

// Collecting what buildings have gathered.
public partial class HomeModel
{
    const int FewestIcons = 5;

    /// <summary>Collects from a building, or tells the player that there is no room.</summary>
    public void CSCollectBuilding(HomeBuildingData? building)
    {
        if (building == null || CheckResourceFullTip(HomeRules.YieldOf(building.buildingType), false))
            return;
        if (GuideDataManager.IsUseLocalData)
            SCAccountHandler.OnSCHumanUpdate(GuideOfflineManager.GetSCHumanUpdate(GuideManager.Instance.Id));
        else
            Net.Send(new CSCollectBuilding { buildingId = building.buildingId }, false);
        if (building.IsResBuilding)
            FakeCollect(building);
    }

    /// <summary>Shows the harvest before the server has confirmed it: as much as the player has room for.</summary>
    public void FakeCollect(HomeBuildingData building)
    {
        var player = PlayerModel.Instance;
        var harvest = building.IsResBuilding ? HomeRules.YieldOf(building.buildingType) : eHarvestType.Food;
        var room = building.IsResBuilding
            ? harvest switch
            {
                eHarvestType.Food => player.Max_Food - player.Food,
                eHarvestType.Iron => player.Max_Mineral - player.Mineral,
                _ => player.Max_PeopleNum - player.PeopleNum,
            }
            : long.MaxValue;
        var amount = (int)Math.Min(Math.Min(building.CurrentCollect, building.MaxStoredResource), room);
        if (amount < 1)
            return;
        building.SetClickReapTime();
        NotificationManager.Instance.Notify(ApplicationCMD.RemoveRefreshTokenNotify);
        var icons = FewestIcons + (int)(amount / (float)Math.Max(1, building.config?.maxStoredResource1 ?? 0) * 5);
        NotificationManager.Instance.Notify(ApplicationCMD.HARVEST_RES, harvest, amount, building.buildingId, icons);
    }

    /// <summary>Tells the player that there is no room for a resource; false when there is.</summary>
    /// <param name="isfull">Something had to stay behind, whatever the player has now.</param>
    public bool CheckResourceFullTip(eHarvestType type, bool isfull)
    {
        var player = PlayerModel.Instance;
        var (isFull, text) = type switch
        {
            eHarvestType.Food => (isfull || player.IsFoodMax, "collect_food_full_tips"),
            eHarvestType.Iron => (isfull || player.IsMineralMax, "collect_iron_full_tips"),
            eHarvestType.People => (isfull || player.IsPeopleMax, "trainee_storage_full_txt"),
            eHarvestType.All => (player.IsMineralMax && player.IsFoodMax, "collect_food_full_tips"),
            _ => (true, ""),
        };
        if (isFull)
            TipManager.ShowErrorTip(text, 400, true);
        return isFull;
    }

    /// <summary>The server has collected; what the player had no room for stays in the building.</summary>
    public void SCBuildingCurrencyChanged(SCBuildingCurrencyChanged message)
    {
        if (GetBuildingByBId(message.buildingId) is not { } building)
            return;
        if (building.buildingType == eBuildingType.Watchtower)
        {
            WatchtowerModel.Instance.SCBuildingCurrencyChanged(message);
            return;
        }
        building.SetResource((int)message.remain);
        CheckResourceFullTip((eHarvestType)message.currencyId, message.remain > 0);
    }

    public void SetResourceBuilding(int buildingId, int collect) => GetBuildingByBId(buildingId)?.SetResource(collect);
}
