/// <summary>The clock and the harpoons of a titan hunt. When the time is up, the move under way is still played out.</summary>
public class TitanPanel : Follower
{
    const int HarpoonHitMaxCount = AllianceRules.MostHarpoons;

    public Text TitanTimerText = null!;
    public TenCdUI TitanCountDownTenCdUI = null!;
    public GameButton HarpoonHitButton = null!;
    public Text HarpoonHitText = null!;

    /// <summary>
    /// In seconds, on the same scale as CurrentTimestamp.
    /// </summary>
    long TitanEndTime;
    int m_TitanCountDownTime;
    int UsedHarpoonHitCount;
    /// <summary>
    /// Set once the final countdown has begun, so that later ticks don't start it again.
    /// </summary>
    bool isTenShown;

    static BattleManager Battle => BattleManager.Instance;

    public void Open()
    {
        var total = ConfConstants.Int("TITAN_BATTLE_TIME");
        TitanEndTime = PlayerInfoModel.Instance.CurrentTimestamp + total;
        // Must be read before UpdateTitanTime below, which compares the time left with it.
        m_TitanCountDownTime = ConfConstants.Int("TITAN_BATTLE_COUNT_DOWN");
        TitanCountDownTenCdUI.isBattleFinish = Battle.isBattleFinish;
        HarpoonHitButton.SceneObject.SetActive(AllianceModel.Instance.AllianceBossShowHarpoonHit);
        HarpoonHitButton.onEnableClick.Add(OnClickHarpoonHit);
        ShowHarpoons();
        UpdateTitanTime(total);
        SceneObject.SetActive(true);
    }

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Every(Countdown.Step / 2, Tick);
        whileShown.Add(ApplicationCMD.HarpoonUseRefresh, HarpoonUseRefresh);
        whileShown.Add(ApplicationCMD.STOP_TITAN_BATTLE_UPDATE, () => TitanCountDownTenCdUI.SceneObject.SetActive(false));
    }

    /// <summary>
    /// Redraws the time left and ends the battle once it has run out. It does nothing after the
    /// battle is finished, so a late tick can't end it a second time.
    /// </summary>
    void Tick()
    {
        if (Battle.isBattleFinish())
            return;
        // May fall below 0, and only then is the time up: with an end at 1000, the tick at 1000
        // shows 0 and plays on, while the one at 1001 gets -1 and goes further.
        var left = (int)(TitanEndTime - PlayerInfoModel.Instance.CurrentTimestamp);
        UpdateTitanTime(Math.Max(left, 0));
        if (left >= 0)
            return;
        // Marked before the lock is looked at, so the battle counts as timed out even while a move
        // is still being played.
        Battle.BattleTimeOut = true;
        // A locked board puts the end off; each following tick comes back here until the lock is
        // gone.
        if (Match3Manager.isLocked)
            return;
        LogHub.Info("泰坦倒计时结束:0");
        Battle.finishBattle(false);
    }

    void UpdateTitanTime(int left)
    {
        // The limit itself counts as late: with a limit of 10, 11 seconds are still pale and 10
        // are red.
        var isLate = left <= m_TitanCountDownTime;
        TitanTimerText.Content = $"<color={(isLate ? "#f65356" : "#f0f0f0")}>{TimeHelper.ToTimeText5(left)}</color>";
        if (!isLate || isTenShown)
            return;
        isTenShown = true;
        TitanCountDownTenCdUI.CountFrom(left);
    }

    void HarpoonUseRefresh()
    {
        // Counts the notifications, one harpoon for each.
        UsedHarpoonHitCount++;
        ShowHarpoons();
    }

    void ShowHarpoons() => HarpoonHitText.Content = $"{UsedHarpoonHitCount}/{HarpoonHitMaxCount}";

    void OnClickHarpoonHit()
    {
        TipManager.ShowCommonTip(
            TextOf("battle_harpoon_used_title"),
            TextOf("battle_harpoon_used_desc"),
            HarpoonHitButton.Beside(new(0, -0.7f)),
            0.5f
        );
    }
}
