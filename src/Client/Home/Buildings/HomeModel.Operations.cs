/*
 * Turns the player's wish to build, upgrade or convert into a request to the server. Each public
 * entry wraps its work in a job for WithBuilder, which runs it only when the build queue agrees;
 * the job then looks up the price and gives Prices.Pay two ways to go on, the plain request or the
 * exchange through CSExchangeFunc. No building is changed by these requests themselves, except
 * that the guide's local mode creates one offline.
 */
using Orvex.Net;

// Building, upgrading and converting. Each needs a builder; gems pay for the food or iron that is missing.
public partial class HomeModel
{
    /// <summary>
    /// Types without an entry here are not reported when they are built.
    /// </summary>
    static readonly Dictionary<eBuildingType, string> trackedBuildings = new()
    {
        [eBuildingType.House] = "construt_shelter",
        [eBuildingType.FoodStorage] = "construt_foodstorage",
        [eBuildingType.IronStorage] = "construt_metalstorage",
        [eBuildingType.Forge] = "construt_laboratory",
        [eBuildingType.Farm] = "construt_farm",
        [eBuildingType.Mine] = "construt_recyclingcenter",
        [eBuildingType.TrainingCamp] = "construt_trainingground",
        [eBuildingType.Magic] = "construt_workshop",
    };

    public void CSBuyBuilding(int confid, int gridId) => WithBuilder(() => buyBuilding(confid, gridId));

    public void CSUpgradeBuilding(int buildingid) => WithBuilder(() => SendUpgradeBuilding(buildingid));

    public void CSConvertBuilding(int buildingId, ConvertBuilding option) => WithBuilder(() => SendConvertBuilding(buildingId, option));

    public void SCConvertBuildingResult(SCConvertBuildingResult message)
    {
        // Only 0 counts as success; after a refusal the window stays open, so the player can
        // choose again.
        if (message.ret == 0)
            WindowManager.HideWindow(WindowType.Window_BuildingConvert);
        else
            Dialogs.Toast("building_refused");
    }

    /// <summary>
    /// The check receives the job as well, so when it returns false, nothing runs here and the job
    /// is left with BuildQueueModel.
    /// </summary>
    static void WithBuilder(Action job)
    {
        if (BuildQueueModel.Instance.CheckBuildQueue(job))
            job();
    }

    static void BuildingBuildTrackEvent(int buildingClass)
    {
        if (trackedBuildings.TryGetValue((eBuildingType)buildingClass, out var key))
            SDKManager.Instance?.SendSDKTrackGameEvent("custom_active", key, "1");
    }

    void buyBuilding(int confid, int gridId)
    {
        if (ConfBuilding.Get(confid) is not { } row)
            return;
        Prices.Pay(row.upgradeResource, row.upgradeCost, Buy, buyTokForBuilding);

        void Buy()
        {
            // With the guide's local data the building is made offline, and neither a request nor
            // a tracking event goes out.
            if (GuideDataManager.IsUseLocalData)
            {
                GuideOfflineManager.CreateBuilding(confid, gridId);
                return;
            }
            Net.Send(new CSBuyBuilding { id = gridId, confId = confid }, true);
            BuildingBuildTrackEvent(row.buildingClass);
        }

        void buyTokForBuilding()
        {
            // The plot comes first and the row second, the reverse of this method's own
            // parameters.
            CSExchangeFunc(ExchangeType.Build, [gridId, confid]);
            BuildingBuildTrackEvent(row.buildingClass);
        }
    }

    void SendUpgradeBuilding(int buildingid)
    {
        // Read when the job runs rather than at the tap, so the price belongs to the row the
        // building has by then; without a building or row nothing is sent.
        if (GetBuildingByBId(buildingid)?.config is { } row)
            Prices.Pay(
                row.upgradeResource,
                row.upgradeCost,
                () => Net.Send(new CSUpgradeBuilding { buildingId = buildingid }, true),
                () => CSExchangeFunc(ExchangeType.Upgrade, [buildingid])
            );
    }

    void SendConvertBuilding(int buildingId, ConvertBuilding option)
    {
        // Price is null without a conversion rule, so an option lacking either a rule or a target
        // row ends here silently.
        if (option is not { buildingConfig: { } target, Price: { } price })
            return;
        // A target building of 0 asks for a new building; otherwise it is the id of the backup to
        // bring back.
        var request = new CSConvertBuilding
        {
            buildingId = buildingId,
            convertConfId = target.sn,
            targetBuildingId = option.backUpBuildingData?.buildingId ?? 0,
        };
        Prices.Pay(
            price.Resource,
            price.Cost,
            () => Net.Send(request, true),
            () => CSExchangeFunc(ExchangeType.Convert, [buildingId, target.sn])
        );
    }
}
