/// <summary>What a duel adds: who meets whom, the rising damage, and a clock that loses the battle when it runs out.</summary>
public class DuelPanel : Follower
{
    const int LastSeconds = 10;

    public ClipPlayer pvpVsPanel = null!;
    public Text playerNameText = null!;
    public Text enemyNameText = null!;
    public Text LimitText = null!;
    public PvpPlayerInfoAutoSize pvpPlayerInfoAutoSize = null!;
    public GameButton Clock = null!;
    public GaugeTip SkillTip = null!;
    public Text pvpCdText = null!;
    public Text pvpIncreaseText = null!;
    public TenCdUI tenCdPanel = null!;

    BattleRound? banner;
    long endTime;
    /// <summary>
    /// Seconds left at which the clock appears: a total of 180 with 60 hidden gives 120.
    /// </summary>
    int showCDTime;
    string clockTip = "";
    /// <summary>
    /// Lets CountFrom run a single time, although Tick goes on through the last seconds.
    /// </summary>
    bool isTenShown;

    static BattleManager Battle => BattleManager.Instance;

    /// <param name="clock">Its seconds, and those that pass before it shows.</param>
    /// <param name="tip">What the clock tells of its end.</param>
    /// <param name="banner">Announces the clock.</param>
    public void Open((int Total, int Hidden) clock, string tip, DMatchInfo? opponent, BattleRound? banner)
    {
        // An absolute end, so a late or skipped tick can't stretch the duel; Tick subtracts the
        // current time from it.
        endTime = PlayerInfoModel.Instance.CurrentTimestamp + clock.Total;
        showCDTime = clock.Total - clock.Hidden;
        clockTip = tip;
        this.banner = banner;
        tenCdPanel.isBattleFinish = Battle.isBattleFinish;
        playerNameText.ShowName(PlayerModel.Instance.Name ?? "");
        enemyNameText.ShowName(opponent?.name ?? "");
        // Told in minutes, with a fraction: 90 seconds give 1.5.
        LimitText.SetI18N("battle_clock_limit", clock.Total / 60f);
        pvpPlayerInfoAutoSize.SceneObject.SetActive(opponent != null);
        if (opponent != null)
            pvpPlayerInfoAutoSize.SetContent(
                opponent.imageId,
                opponent.avatarInfo,
                CommonUtil.CalculateMedalLv(opponent.medal),
                enemyNameText.Content,
                null
            );
        SceneObject.SetActive(true);
        pvpVsPanel.Play("versus");
    }

    protected override void OnCreate() => Clock.onEnableClick.Add(() => SkillTip.Show(clockTip));

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Every(Countdown.Step / 2, Tick);
        whileShown.Add(ApplicationCMD.PVP_BATTLE_ROUND_TIME, UpdatePvpRoundText);
        whileShown.Add(ApplicationCMD.STOP_PVP_BATTLE_UPDATE, StopPvpUpdate);
    }

    /// <summary>
    /// Switches the parent, so that the plate goes with its text.
    /// </summary>
    static void ShowPlate(Text text, bool isShown) => text.Transform.Parent!.SceneObject.SetActive(isShown);

    void Tick()
    {
        var left = (int)(endTime - PlayerInfoModel.Instance.CurrentTimestamp);
        // The clock stays hidden while more than showCDTime is left. A finished battle stops here
        // too, which keeps finishBattle from being called again.
        if (Battle.isBattleFinish() || left > showCDTime)
            return;
        pvpCdText.Content = TimeHelper.ToTimeText4(Math.Max(left, 0));
        // Covers zero and below, since a tick may come late; the text above is held at 0 for the
        // same reason.
        if (left < 1)
        {
            LogHub.Info("times------------------------------------");
            Battle.finishBattle(false);
            return;
        }
        // Announced on the first tick that shows the clock. Clearing the field keeps later ticks
        // from repeating it, and a banner destroyed meanwhile is passed over.
        banner.IfAlive()?.ShowPvpBattleCd(TextOf("raids_wave_desc_002"));
        banner = null;
        ShowPlate(pvpCdText, true);
        if (left > LastSeconds || isTenShown)
            return;
        isTenShown = true;
        // Starts from what is really left, since the first tick at or below ten may already find
        // 9.
        tenCdPanel.CountFrom(left);
    }

    void UpdatePvpRoundText()
    {
        // Without battle info, or with a value of 100 or less, nothing is shown; 101 is the first
        // that is.
        if (Battle.battleInfo is not { pvpIncreaseDmg: > 100 } model)
            return;
        pvpIncreaseText.SetI18N(
            "battle_increasec_damage_desc_002",
            model.roundTimes,
            TextOf("shop_recharge_gems_more_001", model.pvpIncreaseDmg)
        );
        ShowPlate(pvpIncreaseText, true);
        pvpIncreaseText.Transform.Pop(1.3f);
    }

    void StopPvpUpdate()
    {
        tenCdPanel.SceneObject.SetActive(false);
        ShowPlate(pvpCdText, false);
        ShowPlate(pvpIncreaseText, false);
    }
}
