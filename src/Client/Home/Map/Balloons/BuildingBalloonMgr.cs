/*
 * Keeps the balloons that hover over one building, the plane or the bus in step with the game's
 * models. Each check works out whether its balloon is due and hands that to the private Check,
 * which creates, keeps or removes it in balloonDic. What a balloon looks like and does comes from
 * a BalloonKind, either shared and static or built for the building. Balloons leave through
 * DestroyPao, which also clears the guide's hold on a harvest. Set buildingData before
 * CheckBuilding or CheckHarvest, as without it they find nothing due.
 */
using System.Collections;

/// <summary>The balloons over one building, at most one of each type. A check shows its balloon or takes it away.</summary>
public class BuildingBalloonMgr(Transform owner)
{
    /// <summary>
    /// Seconds between the click on the gas balloon and the bus's new picture.
    /// </summary>
    const float RefuelSeconds = 1.5f;
    const float GasEffectScale = 300;

    /// <summary>
    /// One instance serves every manager, as it holds nothing about a particular owner.
    /// SetHarvestAnimation also copies it for the fading balloon.
    /// </summary>
    static readonly BalloonKind dailyGems = new(BalloonType.Vip, IconType.Token, "icon_resource_gem", static () =>
        ShopModel.Instance.CSObtainVipDailyReward()
    )
    {
        Offset = new(0.5f, 0.4f),
    };

    /// <summary>
    /// The balloon calls IsFull in each late update, so the model's present state decides the
    /// colour, not the state at creation.
    /// </summary>
    static readonly BalloonKind watchtowerLoad = new(
        BalloonType.WatchtowerHarvest,
        IconType.BattleUI,
        "battle_frame_top_loot_resources",
        static () => WindowManager.ShowWindow(WindowType.Window_WatchTower)
    )
    {
        Offset = new(-0.1f, 0.9f),
        IsFull = static () => WatchtowerModel.Instance.IsResFull,
    };

    static readonly BalloonKind errandsWait = new(BalloonType.College, IconType.BuildingFunction, "Ui_building_btn_send_86", static () =>
        WindowManager.ShowWindow(WindowType.Window_HeroDispatch)
    )
    {
        IsFull = static () => DispatchModel.Instance.HasReward,
    };

    /// <summary>
    /// Holds exactly the balloons that are up: Check alone adds entries and DestroyPao alone
    /// removes them. A type found here is not created again.
    /// </summary>
    readonly Dictionary<BalloonType, BuildingBalloon> balloonDic = [];

    /// <summary>Null over the plane and the bus.</summary>
    public HomeBuildingData? buildingData { get; set; }

    /// <summary>
    /// Any yield other than iron or people falls back to the food icon.
    /// </summary>
    public static string GetResIcon(eBuildingType type) =>
        HomeRules.YieldOf(type) switch
        {
            eHarvestType.Iron => "icon_resource_iron",
            eHarvestType.People => "icon_resource_human",
            _ => "icon_resource_food",
        };

    /// <summary>Runs the check that fits the building.</summary>
    public void CheckBuilding()
    {
        // The first match wins, so a resource building gets the harvest check whatever its type.
        // With buildingData null no branch matches and nothing happens.
        if (buildingData is { IsResBuilding: true })
            CheckHarvest();
        else if (buildingData?.buildingType == eBuildingType.Watchtower)
            CheckWatchtower();
        else if (buildingData?.buildingType == eBuildingType.College)
            CheckMagic();
        else if (buildingData?.buildingType == eBuildingType.TrainingCamp)
            CheckTrain(buildingData.buildingId);
        else if (buildingData?.buildingType is eBuildingType.Forge or eBuildingType.HunterLodge)
            CheckForge(buildingData.buildingId);
        else if (buildingData?.buildingType == eBuildingType.ArtifactFurnace)
            CheckArtifactFurnace(buildingData.buildingId);
    }

    public void CheckTrain(int buildingId) =>
        CheckWorkshop(BalloonType.Training, buildingId, IconType.BuildingFunction, "Ui_building_btn_training_collect", static id =>
            TrainModel.Instance.CSTrainCollect(id, show: false)
        );

    /// <summary>
    /// The icon is looked up at each check, and a null one counts as nothing to collect, which
    /// takes the balloon away. A balloon that is already up keeps its icon, since Check asks for a
    /// kind only when it creates one.
    /// </summary>
    public void CheckForge(int buildingId) =>
        CheckWorkshop(
            BalloonType.Forge,
            buildingId,
            IconType.Item,
            CraftModel.Instance.GetCraftItemIcon(buildingId),
            CraftModel.Instance.CSCraftCollect
        );

    public void CheckArtifactFurnace(int buildingId) =>
        CheckWorkshop(
            BalloonType.ArtifactFurnace,
            buildingId,
            IconType.BuildingFunction,
            "Ui_building_btn_artifact_collect",
            FurnaceModel.Instance.CSFurnaceDrawCollect
        );

    public void CheckMagic()
    {
        var errands = DispatchModel.Instance;
        // Either a reward to fetch or room for another task is enough, but talents and hero
        // dispatch must both be open as well.
        var isDue = errands.HasReward || errands.HasRoomForATask;
        Check(BalloonType.College, isDue && TalentModel.Instance.IsOpen && ApplicationModel.Instance.Is_HeroDispatch_Open, static () =>
            errandsWait
        );
    }

    public void CheckHarvest()
    {
        // The pattern fails for null, so Harvest runs only with a building that is set. Level 0
        // never shows a harvest.
        var added = Check(BalloonType.ResHarvest, buildingData is { level: > 0, IsHarvest: true }, () => Harvest(buildingData!));
        // Registered only for a new balloon, not at each check; DestroyPao takes the entry out
        // again.
        if (added != null && GuideManager.Instance.IsGuide)
            GuideManager.Instance.Add(GuideId.Guide_100021, added.Transform);
    }

    public void CheckWatchtower() =>
        Check(BalloonType.WatchtowerHarvest, WatchtowerModel.WatchtowerValid && WatchtowerModel.Instance.IsHarvest, static () =>
            watchtowerLoad
        );

    /// <summary>
    /// Check answers null for a balloon that is already up, so the VIP background is set once,
    /// right after SetData has painted the usual one.
    /// </summary>
    public void CheckVip() => Check(BalloonType.Vip, ShopModel.Instance.IsVipReceive(), static () => dailyGems)?.SetVipBgImage();

    /// <param name="bus">Is repaired shortly after the click.</param>
    public void CheckGasonline(Image bus)
    {
        // Always due, so a repeated check neither removes nor replaces it; it stays until
        // DestroyPao or Dispose. The kind is made per call because its click needs this bus.
        var can = new BalloonKind(BalloonType.Gasonline, IconType.Token, "icon_token_gas", Refuel) { Offset = Vector2.Zero };
        if (Check(BalloonType.Gasonline, true, () => can) is { } added)
            added.SceneObject.Name = "SchoolBusGas";

        void Refuel()
        {
            // A disabled icon marks a refuelling that has begun, so a second click ends here. This
            // is needed because ClickBalloon applies no pause to this type.
            if (GetGasBall() is not { iconImage.Enabled: true } balloon)
                return;
            // Only the two images are hidden, not the balloon itself, because the flame becomes
            // its child and must stay visible.
            balloon.iconBgImage.Enabled = balloon.iconImage.Enabled = false;
            var flame = PoolInstantiater.GetPoolObject("effect_gas", Vector3.Zero, isUI: true, true, 1, applyVisible: false, 0)!;
            flame.Transform.SetParent(balloon.Transform, keepWorld: false);
            flame.Transform.LocalScale = new(GasEffectScale);
            flame.Transform.LocalPosition = new(-30, 0, 0);
            flame.SetActive(true);
            RunTimer.Instance.StartRoutine(ShowNewSchoolBusSprite(bus, RefuelSeconds));
        }
    }

    public BuildingBalloon? GetGasBall() => balloonDic.GetValueOrDefault(BalloonType.Gasonline);

    /// <summary>The balloon gives way to one that fades: with the amount over a building, without over the plane.</summary>
    public void SetHarvestAnimation(int value)
    {
        var collected = buildingData == null ? dailyGems : Harvest(buildingData);
        // The copy has a type of its own, so it can be up beside the balloon it replaces. Without
        // Click and IsFull it ignores clicks and never turns full while it fades.
        var fading = collected with { Type = BalloonType.ResHarvestAnimation, Click = null, IsFull = null };
        if (Check(fading.Type, true, () => fading) is not { } balloon)
            return;
        balloon.SetBalloonAnimInfo(AnimCallback);
        if (buildingData == null)
            balloon.SetVipBgImage();
        else
            balloon.SetText(value);
        // Last, so that the collected balloon goes only once the fading one is in place. The type
        // is Vip over the plane and ResHarvest over a building.
        DestroyPao(collected.Type);
    }

    /// <summary>
    /// Does nothing for a type that isn't up, so callers needn't look first.
    /// </summary>
    public void DestroyPao(BalloonType type)
    {
        if (!balloonDic.Remove(type, out var balloon))
            return;
        balloon.Dispose();
        if (type == BalloonType.ResHarvest)
            GuideManager.Instance.Remove(GuideId.Guide_100021);
    }

    public void Dispose()
    {
        // The keys are copied because DestroyPao removes entries during the loop. Going through it
        // also frees the guide's entry for a harvest.
        foreach (var type in balloonDic.Keys.ToList())
            DestroyPao(type);
        buildingData = null;
    }

    /// <summary>
    /// Made anew for each building, since both the click and IsFull hold on to that building.
    /// </summary>
    static BalloonKind Harvest(HomeBuildingData building) =>
        new(BalloonType.ResHarvest, IconType.Token, GetResIcon(building.buildingType), () => HomeModel.Instance.CSCollectBuilding(building))
        {
            IsFull = () => building.IsResFull,
        };

    static IEnumerator ShowNewSchoolBusSprite(Image bus, float delayTime)
    {
        yield return EngineUtil.GetOneWaitForSeconds(delayTime);
        // Tested after the wait, as the bus may have gone in the meantime.
        if (bus != null)
            HomeBuilding.SetPicture(bus, "building_bus_new");
    }

    /// <summary>
    /// A null icon makes the balloon not due, and the kind is built only when it is due, so the
    /// icon is present by then.
    /// </summary>
    void CheckWorkshop(BalloonType type, int buildingId, IconType set, string? icon, Action<int> collect) =>
        Check(type, icon != null && BuildingTipModel.Instance.IsBalloon(buildingId), () =>
            new(type, set, icon!, () => collect(buildingId))
        );

    /// <summary>Answers the balloon if it is new.</summary>
    BuildingBalloon? Check(BalloonType type, bool isDue, Func<BalloonKind> kind)
    {
        if (!isDue)
            DestroyPao(type);
        // Create stands last in the condition because it makes a scene object: it must not run
        // when nothing is due or the type is already up. Due and absent gives a new balloon; due
        // and present gives null and leaves the old one as it is.
        if (!isDue || balloonDic.ContainsKey(type) || BuildingBalloon.Create() is not { } balloon)
            return null;
        balloon.SetData(kind(), owner);
        return balloonDic[type] = balloon;
    }

    void AnimCallback() => DestroyPao(BalloonType.ResHarvestAnimation);
}
