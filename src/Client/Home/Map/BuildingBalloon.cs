/// <summary>A balloon that hovers over a building: a click on it collects.</summary>
public class BuildingBalloon : HomeScreenElement
{
    const float ClickPause = 0.5f;

    Transform? target;
    BalloonType ballonType;
    Vector3 offset;
    double lastHitTime = double.NegativeInfinity;
    bool isResFull;

    public HomeBuildingData? buildingData { get; private set; }

    // Not looked up in OnCreate: under a window that fills the screen a balloon gets its data before it comes to life.
    Image iconBgImage => Transform.Bind<Image>("Bg");

    Image iconImage => Transform.Bind<Image>("Icon");

    /// <summary>Where all balloons are, over the home screen; null before its first opening.</summary>
    public static Transform? Container =>
        LayerManager.GetLayerContainer(LayerType.ScreenLayer)?.Find("ScreenContainer/BuildingBalloonContainer");

    /// <summary>A balloon in the container; null while there is none.</summary>
    public static BuildingBalloon? Create()
    {
        if (
            Container is not { } container
            || AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(
                ResourcePath.GetUITemplatePath("Home/BuildingBalloon"),
                ".prefab"
            )
                is not { } template
        )
            return null;
        var balloon = template.Copy();
        balloon.Transform.SetParent(container, keepWorld: false);
        return balloon.AddComponent<BuildingBalloon>();
    }

    public void SetData(HomeBuildingData? building, BalloonType type, IconType iconType, string icon, Transform over, Vector2 above)
    {
        buildingData = building;
        ballonType = type;
        target = over;
        offset = new(above, 0);
        iconImage.Sprite = AssetManager.Instance.LoadSpriteItem(iconType, icon);
        SetPosition();
        SetBgImage(false);
    }

    /// <summary>Shows an amount under the icon.</summary>
    public void SetText(int value)
    {
        var label = Transform.Bind<Transform>("Text");
        label.SceneObject.SetActive(true);
        label.GetComponent<Text>()!.Content = $"{value}";
    }

    /// <summary>Lets the balloon fade away.</summary>
    public void SetBalloonAnimInfo(Action finish)
    {
        if (GetComponent<UTweenAlpha>() is not { } fade)
            return;
        fade.from = 1;
        fade.to = 0.1f;
        fade.m_delay = 0.1f;
        fade.m_duration = 0.8f;
        fade.Enabled = true;
        fade.onFinished = finish;
        fade.Play();
    }

    public void Dispose()
    {
        target = null;
        buildingData = null;
        Destroy(SceneObject);
    }

    protected override void OnCreate()
    {
        operateObj = iconBgImage.SceneObject;
        SetClickEvent(_ => ClickBalloon());
        base.OnCreate();
    }

    /// <summary>A drag that starts on it collects, too.</summary>
    protected override void OnBeginDrag()
    {
        base.OnBeginDrag();
        if (ballonType == BalloonType.ResHarvest)
            ClickBalloon();
    }

    protected override void OnLateUpdate()
    {
        SetPosition();
        if (buildingData is { IsResBuilding: true } && buildingData.IsResFull != isResFull)
            SetBgImage(buildingData.IsResFull);
    }

    void SetPosition()
    {
        if (target != null)
            Transform.Position = target.Position + offset * (GlobalConstants.ScreenMoveCtl?.CurrentScale ?? 1);
    }

    void SetBgImage(bool isFull)
    {
        isResFull = isFull;
        iconBgImage.Sprite = AssetManager.Instance.LoadSpriteItem(
            IconType.BuildingFunction,
            isFull ? "Ui_building_btn_res_full" : "Ui_building_btn_res_gray"
        );
    }

    void ClickBalloon()
    {
        if (Clock.RealTime - lastHitTime < ClickPause || GuideManager.Instance.IsGuide)
            return;
        lastHitTime = Clock.RealTime;
        if (ballonType == BalloonType.ResHarvest)
            HomeModel.Instance.CSCollectBuilding(buildingData);
        else if (ballonType == BalloonType.Vip)
            ShopModel.Instance.CSObtainVipDailyReward();
    }
}
