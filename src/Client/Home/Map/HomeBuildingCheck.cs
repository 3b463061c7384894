/// <summary>The marks of a building: its level, whether it can grow or is idle, and the scaffold while a builder works.</summary>
public class HomeBuildingCheck
{
    readonly Image buildingImage;
    readonly Image busyIconImage;
    readonly Image levelImage;
    readonly SceneObject markObj;
    readonly SceneObject upgradeMarkObj;
    readonly Transform levelImageTf;
    readonly Text levelText;
    readonly SceneObject functionMarkObj;
    readonly Image functionImage;
    readonly Text functionText;
    /// <summary>
    /// The language key of the idle text, or null for a kind of building that has none. SetMarkInfo
    /// fills it, and SetMarkShow takes null to mean that no idle mark may show.
    /// </summary>
    string? functionDesc;
    /// <summary>
    /// The busy state that was drawn last. CheckMarkShow compares it with the data, so the whole
    /// redraw runs only when a builder starts or ends, not in every frame.
    /// </summary>
    bool isCheckBusy;

    public HomeBuildingCheck(Transform building, Image buildingImage)
    {
        this.buildingImage = buildingImage;
        markObj = building.Bind<SceneObject>("Mark");
        levelImageTf = building.Bind<Transform>("Mark/LevelImage");
        levelImage = levelImageTf.GetComponent<Image>()!;
        levelText = building.Bind<Text>("Mark/LevelImage/LevelText");
        upgradeMarkObj = building.Bind<SceneObject>("Mark/LevelImage/UpgradeImage");
        functionMarkObj = building.Bind<SceneObject>("Mark/Idle");
        functionImage = building.Bind<Image>("Mark/Idle/Tool");
        functionText = building.Bind<Text>("Mark/Idle/FunctionText");
        busyIconImage = building.Bind<Image>("Icon/BusyIcon");
    }

    /// <summary>
    /// SetMarkInfo must run before SetMarkShow, which reads the functionDesc that it sets.
    /// </summary>
    public void ShowInfo(HomeBuildingData data)
    {
        SetMarkInfo(data);
        SetBusyState(data);
        SetMarkShow(data);
    }

    /// <summary>Called every frame.</summary>
    public void CheckMarkShow(HomeBuildingData data)
    {
        // Only a change of IsBusy is noticed here. A new level, a spent resource or a finished job
        // leaves the marks as they are until ShowInfo or SetMarkShow is called for it.
        if (data.IsBusy != isCheckBusy)
            ShowInfo(data);
    }

    public void SetMarkShow(HomeBuildingData data)
    {
        // The level, upgrade and idle marks all lie under this object, so a busy building needs no
        // more than this. Their own states stay old until the next call that finds it not busy.
        markObj.SetActive(!data.IsBusy);
        if (data.IsBusy)
            return;
        upgradeMarkObj.SetActive(CanGrow(data));
        // These three kinds drop their idle mark while they are the operateBuildingData. A
        // HunterLodge has an idle mark too but isn't listed, so it keeps its mark then.
        var givesWayToRing =
            data.buildingType is eBuildingType.Forge or eBuildingType.TrainingCamp or eBuildingType.ArtifactFurnace
            && data == HomeModel.Instance.operateBuildingData;
        functionMarkObj.SetActive(functionDesc != null && IsIdle(data) && !givesWayToRing && !GuideManager.Instance.IsForceGuide);
    }

    public void LanguageChange() => functionText.SetI18N(functionDesc);

    static bool IsIdle(HomeBuildingData data) =>
        !BuildingTipModel.Instance.IsBalloon(data.buildingId) && !BuildingTipModel.Instance.IsBusyFunction(data.buildingId);

    /// <summary>What an idle building says, and the picture of the tool that waits. The college has a balloon for that.</summary>
    static (string Text, string Tool)? IdleMarkOf(eBuildingType type) =>
        type switch
        {
            eBuildingType.Forge or eBuildingType.HunterLodge => ("building_Idle_craft", "building_function_produce"),
            eBuildingType.TrainingCamp => ("building_Idle_train", "building_function_train"),
            eBuildingType.ArtifactFurnace => ("building_Idle_artifact", "Ui_building_btn_artifact_collect"),
            _ => null,
        };

    /// <summary>
    /// Every condition must hold, and a missing config row ends the test before its fields are
    /// read. Having exactly the cost is enough: 500 held against a cost of 500 passes. The idle
    /// test comes on top, so a balloon or a running function also hides the upgrade mark.
    /// </summary>
    static bool CanGrow(HomeBuildingData data) =>
        data.config is { } row
        && HomeModel.Instance.StrongholdLevel >= row.holdlLevel
        && HomeModel.Instance.IsShowUpgrade(data)
        && BuildQueueModel.Instance.IsIdle
        && PlayerModel.Instance.GetTokForInt(row.upgradeResource) >= row.upgradeCost
        && IsIdle(data);

    void SetMarkInfo(HomeBuildingData data)
    {
        levelText.Content = $"{data.level}";
        var idle = IdleMarkOf(data.buildingType);
        functionDesc = idle?.Text;
        functionImage.SetSprite(IconType.BuildingFunction, idle?.Tool ?? "");
        LanguageChange();
        // Without a class row the comparison with 2 is false, so the plain badge is used.
        var badge = data.confBuildingClass?.buildingRank == 2 ? "Ui_building_level_sign_bg_2" : "Ui_building_level_sign_bg";
        levelImage.Sprite = AssetManager.Instance.LoadSpriteItem(IconType.BuildingFunction, badge);
        // At the left foot of the picture.
        var size = buildingImage.Transform.Size;
        // The offset follows the size and pivot of the picture, so SetMarkInfo must run again when
        // either changes. With a size of 200 by 100 and a pivot of 0.5, 0.5 it is -62, -25.
        var pivot = buildingImage.Transform.Pivot;
        levelImageTf.AnchoredPosition = new(-size.X * pivot.X * 0.62f, -size.Y * pivot.Y * 0.5f);
    }

    void SetBusyState(HomeBuildingData data)
    {
        // Stored before the early return below, or CheckMarkShow would see a difference in every
        // frame after the work ends.
        isCheckBusy = data.IsBusy;
        busyIconImage.SceneObject.SetActive(isCheckBusy);
        // Only the Image is switched off, not its object; its size and pivot are still read to
        // place the marks and the busy icon.
        buildingImage.Enabled = !isCheckBusy;
        if (!isCheckBusy)
            return;
        // On the middle of the plot, as the picture that it replaces.
        busyIconImage.Transform.AnchorMin = busyIconImage.Transform.AnchorMax = buildingImage.Transform.Pivot;
        busyIconImage.Transform.LocalScale = new(data.buildingType == eBuildingType.Stronghold ? 2.4f : 1.4f);
        // Reached only while busy, so the scaffold's picture is chosen anew each time that
        // ShowInfo finds a builder at work.
        HomeBuilding.SetPicture(
            busyIconImage,
            data.buildingType switch
            {
                eBuildingType.Stronghold => "building_upgrade_castle",
                eBuildingType.Watchtower => "building_upgrade_watchtower_001",
                _ => "building_upgrade_common",
            }
        );
    }
}
