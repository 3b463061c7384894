/// <summary>A flying resource, which tells what it brought when it lands.</summary>
public class ResourceHarvestItem : FlyingIcon
{
    const float Pause = 0.08f;
    const float PauseBetweenPlaces = 0.1f;

    /// <summary>
    /// Shared by all flights. Its objects can be destroyed while they lie here, so Get has to check
    /// each one it pops.
    /// </summary>
    static readonly Stack<SceneObject> itemPool = new();

    Image iconImage = null!;
    Transform? startTf;
    Transform? target;
    Vector3 startOffset;
    Vector3 _startPos;
    Vector3 _endPos;
    int amount;
    int index;
    int showCount;
    eHarvestType harvestType;
    Action? callback;
    Action? totalCallback;

    /// <summary>Where all icons fly. The home screen makes it.</summary>
    public static Transform? Container =>
        LayerManager.GetLayerContainer(LayerType.ScreenLayer)?.Find("ScreenContainer/ResourceHarveContainer");

    /// <summary>
    /// Follows the start object while it exists, and falls back to the fixed place once it is gone
    /// or was never given.
    /// </summary>
    public override Vector3 StartPos => startTf != null ? startTf.Position + startOffset : _startPos;

    public override Vector3 EndPos => target != null ? target.Position : _endPos;

    protected override SceneObject Picture => iconImage.SceneObject;

    /// <summary>An idle icon in the home screen's container, or null when there is none.</summary>
    public static ResourceHarvestItem? Get()
    {
        while (itemPool.TryPop(out var idle))
        {
            // A destroyed object compares equal to null; it is dropped and the next one tried.
            if (idle == null)
                continue;
            idle.SetActive(true);
            return idle.GetComponent<ResourceHarvestItem>();
        }
        // Reached only when the pool has no usable icon. A missing container or template gives
        // null, and callers must cope with flying nothing.
        var container = Container;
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
    /// The icon must already be off the manager's list of flights, so RemoveEffect is the way to
    /// get here. Pushing the same icon twice would hand it to two flights.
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
        // Looked up once at the start. With no target registered the icon flies to the zero
        // position and lands without pop or sound.
        target = ResourceHarvestManager.Instance.GetTarget(type);
        // A pooled icon still holds the places and callback of its last flight, so they are reset
        // here.
        _startPos = _endPos = Vector3.Zero;
        callback = null;
        // The index counts from 1, so the first icon waits 0.08 seconds and the third 0.24.
        TakeOff(index * Pause);
    }

    /// <summary>A flight between two fixed places, which reports no amount.</summary>
    public void SetData(Vector3 start, Vector3 end, IconType iconType, string iconName, int index, Action? callback, Action? totalCallback)
    {
        this.callback = callback;
        this.totalCallback = totalCallback;
        _startPos = start;
        _endPos = end;
        // Without these two objects StartPos and EndPos fall back to the fixed places, and Land
        // skips the pop and the sound.
        startTf = target = null;
        // None keeps Land from sending the notification, as there is no amount to report.
        harvestType = eHarvestType.None;
        iconImage.SetSprite(iconType, iconName);
        TakeOff(index * PauseBetweenPlaces);
    }

    /// <summary>
    /// Both SetData methods and Picture use this image, so it has to be bound before the first
    /// flight.
    /// </summary>
    protected override void OnCreate() => iconImage = Transform.Bind<Image>("Icon");

    /// <summary>
    /// Maps a target to what is reported on landing and to the picture shown. A type of None flies
    /// and lands but reports no amount, and unlisted targets look and count as food.
    /// </summary>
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

    protected override void Land()
    {
        if (target != null)
        {
            // The icon may be on another flight before the pop is over.
            var counter = target;
            // An earlier icon's pop may still be running. Starting from its enlarged scale would
            // make the counter swing back to that size and stay too big.
            counter.LocalScale = Vector3.One;
            // Two loops of 0.08 seconds, up to 1.15 and back to 1.
            Tween
                .To(() => counter.LocalScale, value => counter.LocalScale = value, new Vector3(1.15f), 0.08f, counter.SceneObject)
                .SetLoops(2, backAndForth: true);
            SoundManager.Instance.PlaySound(SoundType.MUSIC_Coin);
        }
        // The last argument is true for the icon with the highest index, which also carries the
        // remainder: 10 shared by 3 icons arrives as 3, 3 and 4.
        if (harvestType != eHarvestType.None)
            NotificationManager.Instance.Notify(ApplicationCMD.HarvestResAnimCallback, harvestType, amount, index == showCount);
        // Joined into one delegate, with the callback for each icon before the one for the whole
        // flight, and null if neither is set. They are saved here because the fields are cleared
        // next.
        var done = callback + totalCallback;
        callback = totalCallback = null;
        startTf = null;
        // From here on the icon is in the pool and may be reused. The callbacks therefore run
        // last: one that starts a new flight can take this very icon without its fresh data being
        // overwritten.
        ResourceHarvestManager.Instance.RemoveEffect(SceneObject);
        EventHelper.Instance.Do(done);
    }
}
