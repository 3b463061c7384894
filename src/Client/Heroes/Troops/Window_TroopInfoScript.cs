/*
 * Shows one troop with its picture, level, stars and bonuses, and lets the player lock it if it
 * comes from the bag. Open hands over the troop and the place it was opened from; bindingData
 * finds the parts and initUI paints them through Show. The padlock only sends a request: the
 * window paints the new state when TroopModel reports the changed troop to refreshUI.
 */
using Orvex.Net;

/// <summary>All about one troop. The player's own can be locked here.</summary>
public class Window_TroopInfoScript : DialogWindow
{
    public readonly record struct Param(TroopData TroopData, OpenTroopInfoType OpenTroopInfoType);

    Image Image_Fram = null!;
    Image Image_TroopsIcon = null!;
    Image Image_Professional = null!;
    Text Text_Name = null!;
    Text Text_Level = null!;
    StarRow Rect_Stars = null!;
    TroopPropertyRect bonuses = null!;
    LockButtons padlock = null!;
    SceneObject SummonInfoObj = null!;

    Param param => DataAs<Param>();

    /// <summary>
    /// Basic troops and those opened from elsewhere can't be locked. The same test decides in
    /// refreshUI whether the window follows changes at all.
    /// </summary>
    bool CanLock => param.OpenTroopInfoType == OpenTroopInfoType.FromBag && !param.TroopData.IsBasic;

    public static void Open(TroopData troop, OpenTroopInfoType type) =>
        WindowManager.ShowWindow(WindowType.Window_TroopInfo, new Param(troop, type));

    protected override void bindingData()
    {
        Image_Fram = Bind<Image>("Panel/Stage/Image_Fram");
        Image_TroopsIcon = Bind<Image>("Panel/Stage/Image_TroopsIcon");
        Image_Professional = Bind<Image>("Panel/Stage/Image_Professional");
        Text_Level = Bind<Text>("Panel/Stage/Text_Level");
        Rect_Stars = Bind<StarRow>("Panel/Stage/Rect_Stars");
        Text_Name = Bind<Text>("Panel/Sign/Text");
        bonuses = Bind<TroopPropertyRect>("Panel/Rect_Buffs");
        SummonInfoObj = Bind<SceneObject>("Panel/SummonInfoObj");
        padlock = Bind<LockButtons>("Panel/Padlock");
        // The troop is looked up when the padlock is pressed, not when the parts are bound. The
        // value of locked is the state that is asked for.
        padlock.Asked = locked => Net.Send(new CSTroopLock { targetId = param.TroopData.ID, locked = locked }, true);
        BindButton("Panel/GameButton_Close", closeUI);
        BindButton("GameButton_BlackBg", closeUI);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.OnUpdate(TroopModel.Instance, refreshUI);
    }

    protected override void initUI() => Show(param.TroopData);

    /// <summary>
    /// Updates come for other troops too, so the ID is compared. The Param keeps the old troop,
    /// which still serves for its ID; what is painted comes from the changed one.
    /// </summary>
    void refreshUI(TroopData changed)
    {
        if (CanLock && changed.ID == param.TroopData.ID)
            Show(changed);
    }

    void Show(TroopData troop)
    {
        var kind = troop.ConfTroops;
        ElementPart.Paint(ViewRoot!, kind.relation);
        Image_Fram.SetSprite(IconType.TroopsIcon, ConfRelation.Get(kind.relation)!.bagTroopsFrame);
        Image_TroopsIcon.SetSprite(IconType.TroopsIcon, kind.card);
        Image_Professional.SetSprite(IconType.HeroTypeIcon, kind.bagTypeIcon);
        Text_Name.SetI18N(kind.name);
        Text_Level.SetI18N("UI_Window_EditTeamScript_15", troop.Level);
        Rect_Stars.Show(kind.star);
        // Null says that there is nothing to lock here, while true and false are the state of the
        // troop.
        padlock.Show(CanLock ? troop.IsLock : null);
        SummonInfoObj.SetActive(param.OpenTroopInfoType == OpenTroopInfoType.FromSummon);
        bonuses.Show(TroopBonus.Of(troop));
    }

    protected override void OnClose()
    {
        base.OnClose();
        // This goes out however the window was opened, not just after a summon.
        NotificationManager.Instance.Notify(ApplicationCMD.CLOSE_SUMMON_CHECK);
    }
}
