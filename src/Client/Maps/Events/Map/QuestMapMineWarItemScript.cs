/// <summary>The gate of the mine war, in the colours of its activity. It is grey until the stronghold is high enough.</summary>
public class QuestMapMineWarItemScript : QuestMapItemScript
{
    /// <summary>
    /// The key of the look used when Activity is null.
    /// </summary>
    const int OrdinaryLook = 1;
    const string OrdinaryGlow = "#3F9EE6";

    public Image Image_Icon = null!;
    public Image Image_Sign = null!;
    public Image Image_Frame = null!;
    public Image Image_Bg = null!;
    public Image Rect_Effect = null!;
    public SceneObject Rect_Open = null!;
    public SceneObject Rect_Time = null!;

    readonly Subscriptions whileMapIsOpen = new();

    static MineBattleModel Mines => MineBattleModel.Instance;

    /// <summary>
    /// Null for two reasons: no activity is set, or the stronghold is too low to take part. Either
    /// way the gate falls back to the ordinary look without a clock.
    /// </summary>
    static DMineActivity? Activity => Mines.CastleReachLevel ? Mines.mineActivity : null;

    public void OnOpen()
    {
        // Lets go of earlier subscriptions first, so that a second OnOpen without an OnClose does
        // not make each update run twice.
        whileMapIsOpen.Dispose();
        whileMapIsOpen.GuideTarget(GuideId.Guide_1110002, this);
        whileMapIsOpen.GuideTarget(GuideId.Guide_1120002, this);
        whileMapIsOpen.Add(ApplicationCMD.MINE_ACTIVE_UPDATE, SetMineWarData);
    }

    public void OnClose() => whileMapIsOpen.Dispose();

    public void SetMineWarData()
    {
        // Without a coordinate entry the gate stays where it is.
        if (ConfActiveCoordinate.Get(QuestMapModel.MineWarGate) is { } place)
            Transform.AnchoredPosition = new(place.posX, place.posY);
        var isReached = Mines.CastleReachLevel;
        var look = ConfMineActiveShow.Get(Activity?.activeId ?? OrdinaryLook);
        Rect_Time.SetActive(Activity != null);
        Image_Sign.ShowSprite(IconType.MineBattle, look?.buffIcon);
        // With no entry for the look, the images and tints keep their last values, while the sign
        // above is still handed a null icon.
        if (look != null)
        {
            Image_Icon.SetSprite(IconType.MineBattle, look.bgImage);
            Image_Frame.Tint(look.frameColor);
            Image_Bg.Tint(look.bgColor);
            // The glow takes the frame's colour only during an activity; otherwise it has a fixed
            // blue.
            Rect_Effect.Tint(Activity == null ? OrdinaryGlow : look.frameColor);
        }
        // A null colour makes SetName use the common colouring of the marks, in which the name
        // turns grey until the stronghold is high enough. During an activity the name takes the
        // colour of the look.
        SetName(Activity == null ? null : look?.nameColor, isReached);
        UpdateTime();
        ShaderManager.SetEffect(Rect_Open, isReached ? ShaderType.None : ShaderType.ImageGray);
        Rect_Effect.SceneObject.SetActive(isReached);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The gate sets its own click here, as it is not one of the marks that the map screen
        // copies and wires in MakeItem.
        SetClick(OnClickThis);
    }

    protected override void UpdateView() => SetMineWarData();

    protected override void FollowClock() => UpdateTime();

    void SetName(string? color, bool isReached)
    {
        var name = TextOf("UI_Windows_Minewar_entrance_title");
        Text_Name.Content = color == null ? Coloured(name, isGrey: !isReached) : $"<color={color}>{name}</color>";
    }

    void UpdateTime()
    {
        // The trigger time is read as the start while the war is announced and as the end while it
        // runs. In another status the text is left alone, and a time already past counts as zero.
        if (Activity is { status: MineStage.Announced or MineStage.Runs } activity)
            Text_Time.Content =
                TextOf(activity.status == MineStage.Announced ? "start_in_txt" : "advert_end_time_txt")
                + Countdown.Text(Math.Max(0, Countdown.SecondsUntil(activity.triggerTime)));
    }

    static void OnClickThis()
    {
        // Three answers: an unlocked war asks the server for the current page of mines unless it
        // is closed; a stronghold that is high enough but has not unlocked it is offered the way
        // there; a lower one only gets a message.
        if (Mines.IsUnlock)
        {
            if (!Mines.IsMineWarClose())
                Mines.RequestMineInfo(Mines.mineListCurPage, needToFirst: true, isWait: true, battleRequestData: false);
        }
        else if (Mines.CastleReachLevel)
            Dialogs.Ask(
                "UI_Windows_Minewar_entrance_title",
                TextOf("minewar_guide_no_furnace_002"),
                "insufficient_gems_panel_btn_001",
                HomeModel.Instance.SkipToConvertFoge,
                "UI_TwiceTokenConfirmForConstrust_04"
            );
        else
            Dialogs.Toast("UI_Windows_Minewar_entrance_building_msg");
    }
}
