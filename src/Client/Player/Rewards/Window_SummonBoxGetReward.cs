/// <summary>The reward of a summoning chest, a gift, a video and the like.</summary>
public class Window_SummonBoxGetReward : RewardWindow
{
    Action? ok;

    protected override string Title =>
        param!.FromType switch
        {
            FromType.FROM_GIFT or FromType.FROM_TAROT => TextOf("common_rewards_title_txt"),
            FromType.FROM_DIAMOND_GIFT_BAG or FromType.FROM_ALLIANCEWAR => param.TitleText ?? "",
            FromType.FROM_REWARD_VIDEO or FromType.FROM_REWARD_VIDEO_WATCH_TOWER or FromType.FROM_USE_CODE_GIFT => TextOf(
                "video_panel_title_001"
            ),
            FromType.FROM_SevenDaily => TextOf("signIn7_14"),
            // The gates' own chest.
            FromType.FROM_STAGE_LEVEL when SummonModel.Instance.CurSummonType == SummonTypeEnum.Lemuria_S3 => TextOf(
                "bonus_ascension_material_chest_txt"
            ),
            _ => TextOf("summon_reward_title_001"),
        };

    protected override string Subtitle =>
        param!.FromType switch
        {
            FromType.FROM_ALLIANCEWAR => param.SubTitleText ?? "",
            FromType.FROM_REWARD_VIDEO_WATCH_TOWER or FromType.FROM_USE_CODE_GIFT => TextOf("ad_key9"),
            _ => base.Subtitle,
        };

    protected override bool MakesWayForPopUps => true;

    protected override bool IsAtOnce => param!.FromType == FromType.FROM_DIAMOND_GIFT_BAG;

    public static void Open(Window_ChapterBoxGetRewardScript.Param param) =>
        WindowManager.ShowWindow(WindowType.Window_SummonBoxGetReward, param);

    protected override void initUI()
    {
        // A second reward takes the first one's place, but both callers wait to hear.
        ok += param?.Ok;
        base.initUI();
    }

    protected override void OnClose()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.REFRESH_SUMMON_BUTTON);
        base.OnClose();
        // Whatever has closed it: the player has the reward, and the callers go on.
        var seen = ok;
        ok = null;
        EventHelper.Instance.Do(seen);
    }
}
