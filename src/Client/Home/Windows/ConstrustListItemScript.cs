/// <summary>A building that can be built on the plot.</summary>
public class ConstrustListItemScript : BuildingListItem
{
    /// <summary>By the building's row.</summary>
    public static readonly IReadOnlyDictionary<int, int> GuideTargets = new Dictionary<int, int>
    {
        [17000] = GuideId.Guide_100004,
        [14000] = GuideId.Guide_100013,
        [12000] = GuideId.Guide_100032,
        [18000] = GuideId.Guide_270004,
        [15000] = GuideId.Guide_400004,
    };

    ConfBuilding? confBuilding;
    int gridID;

    /// <summary>
    /// The type is 0 until InitUI has set the row.
    /// </summary>
    public eBuildingType buildingType => (eBuildingType)(confBuilding?.buildingClass ?? 0);

    public void InitUI(ConfBuilding row, int grid)
    {
        confBuilding = row;
        gridID = grid;
        // The level that the next building of this type asks for, which can differ from one type
        // to another.
        var level = HomeModel.Instance.StrongholdLevelForNext((eBuildingType)row.buildingClass);
        var count = HomeModel.Instance.GetBuildingCount((eBuildingType)row.buildingClass);
        // If the next one needs stronghold level 7 and the player has 5, the text names only 7
        // when none is built, and 7 together with the count when there are some. At 7 or above it
        // is null and the row is open.
        Show(
            row,
            level <= HomeModel.Instance.StrongholdLevel ? null
                : count == 0 ? TextOf("UI_Window_Construst_02", level)
                : TextOf("build_next_opens", level, count)
        );
        ShowPrice(row.upgradeResource, row.upgradeCost, row.upgradeTime);
        // Only rows listed in GuideTargets are handed to the guide, with this row's transform as
        // the target.
        if (GuideTargets.TryGetValue(row.sn, out var target))
            GuideManager.Instance.Add(target, Transform);
    }

    public static ConstrustListItemScript GetConstrustListItem(Transform list) =>
        UITemplate.Add<ConstrustListItemScript>("Window_Building/ConstrustListItem", list);

    protected override void onhandleClick() => HomeModel.Instance.CSBuyBuilding(confBuilding!.sn, gridID);
}
