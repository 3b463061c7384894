/// <summary>Shows a reward: cell after cell, or all at once when the player taps beside them.</summary>
public class Window_SummonBoxGetReward : DialogWindow
{
    const int LemuriaChest = 8;

    Text title = null!;
    Text subtitle = null!;
    GameButton effectBg = null!;
    BoxRewardScript box = null!;
    DDropInfo? dropInfo;
    /// <summary>
    /// Gathers the callbacks of each reward shown during one opening. The close buttons run them
    /// together, and the next opening starts from null.
    /// </summary>
    Action? ok;

    protected override void bindingData()
    {
        title = Bind<Text>("Rect_Top/Text_Title");
        subtitle = Bind<Text>("Rect_Top/Text");
        box = Bind<BoxRewardScript>("Rect_Rewards");
        effectBg = Bind<GameButton>("GameButton_EffectBg");
        effectBg.AddListener(OnClickButtonEffectBg);
        Bind<GameButton>("Rect_Top/GameButton_Close").AddListener(OnClickButtonClose);
        Bind<GameButton>("GameButton_Ok").AddListener(OnClickButtonClose);
    }

    protected override void OnOpen()
    {
        // Must come before the base call, which runs initUI and there adds the new reward's
        // callback. Cleared afterwards, that callback would be lost.
        ok = null;
        base.OnOpen();
    }

    protected override void OnClose()
    {
        base.OnClose();
        MessageQueueManager.Instance.CheckMessageQueue(Id);
        NotificationManager.Instance.Notify(ApplicationCMD.REFRESH_SUMMON_BUTTON);
        Dispose();
    }

    /// <summary>
    /// Runs at opening and again when new data comes while the window is open, so it has to undo
    /// what the previous reward left running or hidden.
    /// </summary>
    protected override void initUI()
    {
        // Null or data of another type closes the window before any sound or text.
        if (Data is not Window_ChapterBoxGetRewardScript.Param param)
        {
            closeUI();
            return;
        }
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Win);
        dropInfo = param.DDropInfo;
        // A second reward takes the first one's place, but both callers wait to hear.
        ok += param.Ok;
        title.Content = TitleOf(param);
        subtitle.Content = param.FromType switch
        {
            FromType.FROM_ALLIANCEWAR => param.SubTitleText ?? "",
            FromType.FROM_REWARD_VIDEO_WATCH_TOWER or FromType.FROM_USE_CODE_GIFT => TextOf("ad_key9"),
            _ => TextOf("get_reward_panel_desc_001"),
        };
        // Ends the reveal of an earlier reward, which would otherwise go on filling the same box
        // beside the new one.
        StopAllRoutine();
        var isAtOnce = param.FromType == FromType.FROM_DIAMOND_GIFT_BAG;
        effectBg.SceneObject.SetActive(!isAtOnce);
        if (!isAtOnce)
            StartRoutine(box.RefreshAllContent(dropInfo));
        else if (dropInfo != null)
            box.OnClickButtonEffectBg(dropInfo);
    }

    /// <summary>
    /// The arms are tried in order, so the source goes before the summon type: FROM_GIFT keeps the
    /// common title even while CurSummonType is 8.
    /// </summary>
    static string TitleOf(Window_ChapterBoxGetRewardScript.Param param) =>
        param.FromType switch
        {
            FromType.FROM_GIFT or FromType.FROM_TAROT => TextOf("common_rewards_title_txt"),
            FromType.FROM_DIAMOND_GIFT_BAG or FromType.FROM_ALLIANCEWAR => param.TitleText ?? "",
            FromType.FROM_REWARD_VIDEO or FromType.FROM_REWARD_VIDEO_WATCH_TOWER or FromType.FROM_USE_CODE_GIFT => TextOf(
                "video_panel_title_001"
            ),
            FromType.FROM_SevenDaily => TextOf("signIn7_14"),
            _ when SummonModel.Instance.CurSummonType == LemuriaChest => TextOf("bonus_ascension_material_chest_txt"),
            _ => TextOf("summon_reward_title_001"),
        };

    void OnClickButtonEffectBg(object _)
    {
        // Hidden first, so the tap area takes no second tap; initUI shows it again for the next
        // reward that comes cell by cell.
        effectBg.SceneObject.SetActive(false);
        StopAllRoutine();
        if (dropInfo != null)
            box.OnClickButtonEffectBg(dropInfo);
    }

    void OnClickButtonClose(object _)
    {
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Collect);
        // The callbacks run while the window is still open, and closing follows.
        EventHelper.Instance.Do(ok);
        closeUI();
    }
}
