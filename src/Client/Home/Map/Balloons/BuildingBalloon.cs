/// <summary>A balloon that hovers over something on the home map and asks for a click.</summary>
public class BuildingBalloon : HomeScreenElement
{
    /// <summary>
    /// Seconds after an accepted click in which further ones are dropped, so a drag and a click on
    /// the same harvest collect it once.
    /// </summary>
    const float ClickPause = 0.5f;

    public Image iconBgImage = null!;
    public Image iconImage = null!;
    public Text amountText = null!;

    BalloonKind? kind;
    Transform? target;
    /// <summary>
    /// Minus infinity makes the first click pass: the time since then is infinite, never below
    /// ClickPause.
    /// </summary>
    double lastHitTime = double.NegativeInfinity;
    /// <summary>
    /// Null until the first CheckResFull, so that neither true nor false equals it and the
    /// background is set once in either case.
    /// </summary>
    bool? isResFull;

    /// <summary>Null while there is no place for balloons.</summary>
    public static BuildingBalloon? Create() =>
        HomeOverlay.Balloons.IfAlive() is { } container ? UITemplate.Add<BuildingBalloon>("Home/BuildingBalloon", container) : null;

    /// <summary>What it hovers over.</summary>
    public Transform? Target => target;

    /// <summary>
    /// The kind and target must be stored first, because SetPosition and CheckResFull read them.
    /// Both run here so that the balloon doesn't wait for the next late update to get its place and
    /// background.
    /// </summary>
    public void SetData(BalloonKind shown, Transform over)
    {
        kind = shown;
        target = over;
        iconImage.SetSprite(shown.IconType, shown.Icon);
        SetPosition();
        CheckResFull();
    }

    /// <summary>Shows an amount under the icon.</summary>
    public void SetText(int value)
    {
        amountText.SceneObject.SetActive(true);
        amountText.Content = $"{value}";
    }

    /// <summary>
    /// Call it after SetData, which paints the usual background. It lasts only for a kind without
    /// IsFull, since CheckResFull then sees no change and leaves the sprite alone.
    /// </summary>
    public void SetVipBgImage() => iconBgImage.SetSprite(IconType.BuildingFunction, "Ui_building_btn_res_gray_side");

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

    /// <summary>
    /// With target and kind null, SetPosition and ClickBalloon return at once should they still be
    /// called.
    /// </summary>
    public void Dispose()
    {
        target = null;
        kind = null;
        Destroy(SceneObject);
    }

    protected override void OnCreate()
    {
        SetClickEvent(_ => ClickBalloon());
        base.OnCreate();
    }

    /// <summary>A drag that starts on a harvest collects it, too.</summary>
    protected override void OnBeginDrag()
    {
        base.OnBeginDrag();
        if (kind?.Type == BalloonType.ResHarvest)
            ClickBalloon();
    }

    protected override void OnLateUpdate()
    {
        SetPosition();
        CheckResFull();
    }

    void SetPosition()
    {
        if (target == null || kind == null)
            return;
        var shape = LayerManager.Instance.UIAspectRatioInfo;
        // The offset grows with the map's zoom. At scale 1.5 and an EnlargeMultiple of 1.25
        // without IsEnlargeWidth, zoom is 1.2 and an offset of 0.62 becomes 0.744. Without a
        // ScreenMoveCtl the scale counts as 1.
        var zoom = (GlobalConstants.ScreenMoveCtl?.CurrentScale ?? 1) / (shape.IsEnlargeWidth ? 1 : shape.EnlargeMultiple);
        Transform.Position = target.Position + new Vector3(kind.Offset * zoom, 0);
    }

    void CheckResFull()
    {
        // A kind without IsFull counts as not full.
        var isFull = kind?.IsFull?.Invoke() == true;
        if (isFull == isResFull)
            return;
        isResFull = isFull;
        iconBgImage.SetSprite(IconType.BuildingFunction, isFull ? "Ui_building_btn_res_full" : "Ui_building_btn_res_gray");
    }

    void ClickBalloon()
    {
        if (kind == null || Clock.RealTime - lastHitTime < ClickPause)
            return;
        // The gas balloon skips both the pause and the guide's block; its own click handler
        // ignores repeats.
        if (kind.Type != BalloonType.Gasonline)
        {
            // During a guide only the balloon it points at reacts. A blocked click returns before
            // the time is noted, so it starts no pause.
            if (GuideManager.Instance.IsGuide && GuideManager.Instance.GetGuideTf() != Transform)
                return;
            lastHitTime = Clock.RealTime;
        }
        kind.Click?.Invoke();
    }
}
