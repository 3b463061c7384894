/// <summary>The balloons over one building, at most one of each type.</summary>
public class BuildingBalloonMgr(Transform owner)
{
    /// <summary>
    /// World units at map scale 1; the balloon multiplies them by the current scale, so 0.82
    /// becomes 1.64 at scale 2.
    /// </summary>
    static readonly Vector2 Above = new(0, 0.82f);
    static readonly Vector2 AbovePlane = new(0, 0.45f);

    /// <summary>
    /// An entry stands for a balloon that is up. The check for the key before each creation keeps
    /// it to one per type.
    /// </summary>
    readonly Dictionary<BalloonType, BuildingBalloon> balloonDic = [];

    public HomeBuildingData? buildingData { get; set; }

    /// <summary>Shows the balloon that asks for collecting while there is enough to collect.</summary>
    public void CheckHarvest()
    {
        // A null buildingData fails the pattern too, so the balloon is then removed like one that
        // is no longer due.
        if (buildingData is not { level: > 0, IsHarvest: true })
            DestroyPao(BalloonType.ResHarvest);
        else if (!balloonDic.ContainsKey(BalloonType.ResHarvest) && BuildingBalloon.Create() is { } balloon)
        {
            balloonDic[BalloonType.ResHarvest] = balloon;
            balloon.SetData(buildingData, BalloonType.ResHarvest, IconType.Token, GetResIcon(buildingData.buildingType), owner, Above);
        }
    }

    /// <summary>The balloon gives way to the amount, which fades.</summary>
    public void SetHarvestAnimation(int value)
    {
        // Over something without a building there is no amount to show; FadeVip serves that case.
        // A second amount isn't started while the first still fades.
        if (buildingData == null || balloonDic.ContainsKey(BalloonType.ResHarvestAnimation) || BuildingBalloon.Create() is not { } balloon)
            return;
        balloonDic[BalloonType.ResHarvestAnimation] = balloon;
        balloon.SetData(buildingData, BalloonType.ResHarvestAnimation, IconType.Token, GetResIcon(buildingData.buildingType), owner, Above);
        balloon.SetText(value);
        balloon.SetBalloonAnimInfo(() => DestroyPao(BalloonType.ResHarvestAnimation));
        // The harvest balloon goes only after the amount is up in its place.
        DestroyPao(BalloonType.ResHarvest);
    }

    /// <summary>Shows the balloon with a VIP's daily gems while they are due.</summary>
    public void CheckVip()
    {
        if (!ShopModel.Instance.IsVipReceive())
            DestroyPao(BalloonType.Vip);
        else if (!balloonDic.ContainsKey(BalloonType.Vip))
            AddGemBalloon(BalloonType.Vip);
    }

    /// <summary>The daily gems have been taken.</summary>
    public void FadeVip()
    {
        // The gems fade under a type of their own, so the entry for Vip can be removed at once.
        // That removal happens whether or not a fading balloon was made.
        if (!balloonDic.ContainsKey(BalloonType.ResHarvestAnimation))
            AddGemBalloon(BalloonType.ResHarvestAnimation)?.SetBalloonAnimInfo(() => DestroyPao(BalloonType.ResHarvestAnimation));
        DestroyPao(BalloonType.Vip);
    }

    /// <summary>
    /// Types not named here show the food icon.
    /// </summary>
    public static string GetResIcon(eBuildingType type) =>
        type switch
        {
            eBuildingType.Mine or eBuildingType.AdvancedMine => "icon_resource_iron",
            eBuildingType.AdvancedHouse => "icon_resource_human",
            _ => "icon_resource_food",
        };

    public void DestroyPao(BalloonType type)
    {
        if (balloonDic.Remove(type, out var balloon))
            balloon.Dispose();
    }

    public void Dispose()
    {
        // The balloons are disposed directly, not through DestroyPao, so the dictionary doesn't
        // change during the loop and is cleared afterwards.
        foreach (var balloon in balloonDic.Values)
            balloon.Dispose();
        balloonDic.Clear();
        buildingData = null;
    }

    /// <summary>
    /// The caller must have checked that the type is free: the assignment would replace an existing
    /// entry without disposing its balloon.
    /// </summary>
    BuildingBalloon? AddGemBalloon(BalloonType type)
    {
        if (BuildingBalloon.Create() is not { } balloon)
            return null;
        // Without a building the balloon never takes the full background, and its click is decided
        // by the type alone.
        balloon.SetData(null, type, IconType.Token, "icon_resource_gem", owner, AbovePlane);
        return balloonDic[type] = balloon;
    }
}
