/// <summary>The reward of a chapter's, a mission's or the arena's box, and what a broken-up hero or a reset gives back.</summary>
public class Window_ChapterBoxGetRewardScript : RewardWindow
{
    /// <summary>A reward to show. Other reward windows take it too.</summary>
    public sealed class Param
    {
        public FromType FromType;

        /// <summary>As they are shown, for the sources that have none of their own.</summary>
        public string? TitleText;
        public string? SubTitleText;
        public DDropInfo? DDropInfo;

        /// <summary>Runs when the player has seen it.</summary>
        public Action? Ok;
    }

    protected override string Title =>
        param!.FromType switch
        {
            FromType.FROM_PVP_BOX => TextOf("raid_get_reward_title_001"),
            FromType.FROM_RESOLVE_HERO => TextOf("titan_hunt_panel_btn_001"),
            FromType.FROM_TAROT => TextOf("common_rewards_title_txt"),
            _ => TextOf("get_reward_panel_title_001"),
        };

    public static void Open(FromType from, DDropInfo? drop) =>
        WindowManager.ShowWindow(WindowType.Window_ChapterBoxGetReward, new Param { FromType = from, DDropInfo = drop });

    protected override void initUI()
    {
        if (param?.DDropInfo == null)
            closeUI();
        else
            base.initUI();
    }
}
