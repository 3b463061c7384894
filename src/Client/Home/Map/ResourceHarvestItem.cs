/// <summary>One flying icon: it waits for its turn, flies along a curve, and tells what it brought.</summary>
public class ResourceHarvestItem : Component
{
    /// <summary>
    /// A flight has steps 0 to 30, and the icon lands in the first frame in which its step is past
    /// 30.
    /// </summary>
    const int bezierMaxPoint = 30;
    const float StepSeconds = 0.02f;
    const float Pause = 0.08f;
    const float PauseBetweenPlaces = 0.1f;

    /// <summary>
    /// Shared by all icons and not tied to the container, so it can hold icons that have been
    /// destroyed meanwhile; Get passes over those.
    /// </summary>
    static readonly Stack<SceneObject> itemPool = new();

    Image iconImage = null!;
    Transform? startTf;
    Transform? target;
    Vector3 startOffset;
    Vector3 _startPos;
    Vector3 _endPos;
    Vector3 bezierOffset;
    /// <summary>
    /// A point on the Clock.RealTime scale, not a length of time.
    /// </summary>
    double delayTime;
    int amount;
    int index;
    int showCount;
    int bezierIndex;
    eHarvestType harvestType;
    Action? callback;
    Action? totalCallback;

    /// <summary>
    /// Worked out anew on each read, so a flight follows its start while the map is dragged. The
    /// fixed point serves when there is no transform or it is gone.
    /// </summary>
    public Vector3 StartPos => startTf != null ? startTf.Position + startOffset : _startPos;

    public Vector3 EndPos => target != null ? target.Position : _endPos;

    /// <summary>An idle icon in the home screen's container, or null when there is none.</summary>
    public static ResourceHarvestItem? Get()
    {
        while (itemPool.TryPop(out var idle))
        {
            if (idle == null)
                continue;
            idle.SetActive(true);
            return idle.GetComponent<ResourceHarvestItem>();
        }
        // HomeOverlay.SetScreenContainer makes this container, so before the home's first opening
        // an empty pool gives null.
        var container = LayerManager.GetLayerContainer(LayerType.ScreenLayer)?.Find("ScreenContainer/ResourceHarveContainer");
        if (
            container == null
            || AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(
                ResourcePath.GetUITemplatePath("Home/ResourceHarvestItem"),
                ".prefab"
            )
                is not { } template
        )
            return null;
        var icon = template.Copy();
        icon.Transform.SetParent(container, keepWorld: false);
        return icon.AddComponent<ResourceHarvestItem>();
    }

    /// <summary>
    /// An icon may be pushed only once per flight, or Get would hand the same one to two flights.
    /// </summary>
    public static void Pool(SceneObject icon)
    {
        icon.SetActive(false);
        itemPool.Push(icon);
    }

    public void SetData(
        eHarvestTarget type,
        int amount,
        Transform startTf,
        Vector3 startOffset,
        int index,
        int showCount,
        Action? totalCallback
    )
    {
        this.amount = amount;
        this.startTf = startTf;
        this.startOffset = startOffset;
        this.index = index;
        this.showCount = showCount;
        this.totalCallback = totalCallback;
        (harvestType, var iconType, var icon) = LookOf(type);
        iconImage.Sprite = AssetManager.Instance.LoadSpriteItem(iconType, icon);
        target = ResourceHarvestManager.Instance.GetTarget(type);
        // Should the start or the target be missing, the flight uses the zero point in its place.
        // TakeOff reads StartPos, so this has to be set before it.
        _startPos = _endPos = Vector3.Zero;
        callback = null;
        // The icon with index 0 leaves at once, the one with index 3 after 0.24 seconds.
        TakeOff(index * Pause);
    }

    /// <summary>A flight between two fixed places, which reports no amount.</summary>
    public void SetData(Vector3 start, Vector3 end, IconType iconType, string iconName, int index, Action? callback, Action? totalCallback)
    {
        this.callback = callback;
        this.totalCallback = totalCallback;
        _startPos = start;
        _endPos = end;
        // With both null, StartPos and EndPos give the fixed points, and Land skips the pop and
        // the coin sound.
        startTf = target = null;
        harvestType = eHarvestType.None;
        iconImage.SetSprite(iconType, iconName);
        TakeOff(index * PauseBetweenPlaces);
    }

    /// <summary>
    /// Gives p0 at t = 0 and p2 at t = 1, while p1 only bends the way. From (0, 0) to (4, 0) with
    /// p1 at (0, 1), the middle is (1, 0.5).
    /// </summary>
    public static Vector3 GetBezier2Pos(Vector3 p0, Vector3 p1, Vector3 p2, float t) =>
        (1 - t) * (1 - t) * p0 + 2 * t * (1 - t) * p1 + t * t * p2;

    protected override void OnCreate() => iconImage = Transform.Bind<Image>("Icon");

    protected override void OnLateUpdate()
    {
        var flies = Clock.RealTime >= delayTime;
        // Only the child picture is hidden during the wait. The item's own object must stay
        // active, or this update would stop and the icon would never take off.
        iconImage.SceneObject.SetActive(flies);
        if (!flies)
            Transform.Position = StartPos;
        else if (bezierIndex > bezierMaxPoint)
            Land();
        else
        {
            Transform.Position = GetBezier2Pos(StartPos, StartPos + bezierOffset, EndPos, (float)bezierIndex / bezierMaxPoint);
            // Slow frames skip steps, but each frame takes at least one. A frame of 0.05 seconds
            // gives 2.5, cut to 2 steps; one of 0.016 gives 0, raised to 1.
            bezierIndex += Math.Max(1, (int)(Clock.UnscaledDelta / StepSeconds));
        }
    }

    static (eHarvestType, IconType, string) LookOf(eHarvestTarget type) =>
        type switch
        {
            eHarvestTarget.MainGem => (eHarvestType.Gem, IconType.Token, "icon_resource_gem"),
            eHarvestTarget.MainIron or eHarvestTarget.WatchtowerIron or eHarvestTarget.TarotIron => (
                eHarvestType.Iron,
                IconType.Token,
                "icon_resource_iron"
            ),
            eHarvestTarget.MainPeople => (eHarvestType.People, IconType.Token, "icon_resource_human"),
            eHarvestTarget.MainTicket => (eHarvestType.None, IconType.Item, "icon_item_5005"),
            eHarvestTarget.MainTalentItem => (eHarvestType.None, IconType.Talent, "icon_talent_fighter"),
            eHarvestTarget.MineToken => (eHarvestType.MineToken, IconType.Token, "Ui_mine_war_frame_024"),
            eHarvestTarget.Gasonline => (eHarvestType.People, IconType.Token, "icon_token_gas"),
            _ => (eHarvestType.Food, IconType.Token, "icon_resource_food"),
        };

    void TakeOff(float delay)
    {
        Transform.Position = StartPos;
        bezierIndex = 0;
        // The sideways part is random between -1 and 1, so icons with the same start and end
        // spread out on different curves.
        bezierOffset = new(Random.Shared.NextSingle() * 2 - 1, 1, 0);
        delayTime = Clock.RealTime + delay;
    }

    void Land()
    {
        if (target != null)
        {
            // The icon may be on another flight before the pop is over.
            var counter = target;
            // Icons start 0.08 seconds apart, but a pop takes 2 × 0.08 = 0.16, so one may land
            // during the pop before. Without this reset the enlarged scale would become the start
            // of the new pop.
            counter.LocalScale = Vector3.One;
            Tween
                .To(() => counter.LocalScale, value => counter.LocalScale = value, new Vector3(1.15f), 0.08f, counter.SceneObject)
                .SetLoops(2, backAndForth: true);
            SoundManager.Instance.PlaySound(SoundType.MUSIC_Coin);
        }
        // The last value is true only for the icon whose index equals showCount. Kinds with type
        // None, such as tickets, land without this message.
        if (harvestType != eHarvestType.None)
            NotificationManager.Instance.Notify(ApplicationCMD.HarvestResAnimCallback, harvestType, amount, index == showCount);
        // Both callbacks are joined in a local before the fields are cleared, and run last, when
        // the icon has already been given up. Either may be null.
        var done = callback + totalCallback;
        callback = totalCallback = null;
        startTf = null;
        ResourceHarvestManager.Instance.RemoveEffect(SceneObject);
        EventHelper.Instance.Do(done);
    }
}
