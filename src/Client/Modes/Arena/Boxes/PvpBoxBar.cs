/*
 * Shows how far the arena box has come and turns a tap into a request or a window. PvpBox redraws
 * text, slider and light from PvpBoxModel on the PvpBox event and again on the countdown. The tap
 * reads the same status but changes nothing here.
 */
using Orvex.Net;

/// <summary>The arena's box: how full it is or when the next comes. A tap opens it, or tells what the boxes hold.</summary>
public class PvpBoxBar : Follower
{
    public Image box = null!;
    public Text tip = null!;
    public Slider progress = null!;
    public Text progressText = null!;
    public SceneObject raid_effect_winer_light = null!;

    static PvpBoxModel Model => PvpBoxModel.Instance;

    protected override void OnCreate() => box.GetComponent<GameButton>()!.onEnableClick.Add(onPvpBoxShow);

    protected override void Follow(Subscriptions whileShown)
    {
        if (ConfRaidRank.Get(PlayerModel.Instance.MedalLevel) is { } league)
            box.SetSprite(IconType.MainUI, league.boxImage);
        whileShown.Add(ApplicationCMD.PvpBox, PvpBox);
        whileShown.CountDown(PvpBox);
    }

    static void onPvpBoxShow()
    {
        if (Model.status == PvpBoxState.Full)
            Net.Send(new CSOpenPvpBattleBox(), true);
        else
            WindowManager.ShowWindow(WindowType.Window_RaidBoxReward);
    }

    void PvpBox()
    {
        var goal = ConfConstants.Int("INIT_PVP_NUM_REWARD");
        // The trigger is in milliseconds and the clock in seconds: 90000 against 60 leaves 30.
        var secondsLeft = (int)(Model.trigger / 1000 - PlayerInfoModel.Instance.CurrentTimestamp);
        tip.SetI18N(Model.status == PvpBoxState.Waiting ? "raid_box_waits" : "raids_rank_panel_desc_001", goal);
        raid_effect_winer_light.SetActive(Model.status == PvpBoxState.Full);
        // The cast comes before the division, so 3 of 10 gives 0.3 and not 0.
        progress.Value = Model.status == PvpBoxState.Waiting ? 0 : (float)Model.progress / goal;
        // While the box still waits, a trigger already passed shows as 1 second, not as zero or
        // less.
        progressText.Content = Model.status switch
        {
            PvpBoxState.Full => TextOf("raids_rank_panel_desc_003"),
            PvpBoxState.Waiting => TimeHelper.ToTimeText4(Math.Max(1, secondsLeft)),
            _ => TextOf("raids_rank_panel_desc_002", Model.progress, goal),
        };
    }
}
