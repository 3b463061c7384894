using Orvex.Net;

// Building, upgrading and converting. Gems pay for the food or iron that is missing.
public partial class HomeModel
{
    const int Build = 1;
    const int Upgrade = 2;

    /// <summary>Builds on a plot, once a builder is free.</summary>
    public void CSBuyBuilding(int confid, int gridId)
    {
        if (BuildQueueModel.Instance.CheckBuildQueue(Go))
            Go();

        void Go() =>
            Pay(
                ConfBuilding.Get(confid),
                () => Net.Send(new CSBuyBuilding { id = gridId, confId = confid }, true),
                Build,
                [gridId, confid]
            );
    }

    /// <summary>Takes a building to its next level, once a builder is free.</summary>
    public void CSUpgradeBuilding(int buildingid)
    {
        if (GetBuildingByBId(buildingid) is not { } building)
            return;
        if (BuildQueueModel.Instance.CheckBuildQueue(Go))
            Go();

        void Go() => Pay(building.config, () => Net.Send(new CSUpgradeBuilding { buildingId = buildingid }, true), Upgrade, [buildingid]);
    }

    /// <summary>Goes on if the player has enough; else asks whether gems shall pay for the rest.</summary>
    void Pay(ConfBuilding? row, Action send, int exchange, List<long> values)
    {
        if (row == null || ConfGameResource.Get(row.upgradeResource) is not { } resource)
            return;
        var player = PlayerModel.Instance;
        var missing = row.upgradeCost - player.GetTokForString(resource.resType);
        if (missing <= 0)
        {
            send();
            return;
        }
        var price = player.GetLackTokForGem(missing, resource.resType == "Food" ? player.TableFood : player.TableIron);
        WindowManager.ShowWindow(
            WindowType.Window_TwiceTokenConfirm,
            new Window_TwiceTokenConfirmScript.Param { NeedGemNum = price, Action_Confirm = () => CSExchangeFunc(exchange, values) }
        );
    }
}
