/*
 * Shows the outcome of a finished titan hunt and hands out the view of its loot. The texts, the
 * portrait and the drops come from the HuntResult of the alliance model, which must be set before
 * the window opens. OnOpen tells the server that the reward can be cleared, while initUI fills the
 * window and starts the routine with which the box shows the drops. A tap on the background button
 * stops that routine and has the box show them at once. On closing, the message queue is checked
 * again with this window's id.
 */
using Orvex.Net;

/// <summary>How a hunt has ended, and the player's share of its loot.</summary>
public class Window_AllianceTitanHuntResultsScript : BoundWindow
{
    static readonly Vector2 lootTip = new(177, 72);
    static readonly string[] ones = ["", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX"];

    GameButton effectBg = null!;
    BoxRewardScript box = null!;

    protected override bool IsFullScreen => true;

    static SCLeagueBossResultMsg Result => AllianceModel.Instance.Hunt.HuntResult!;

    /// <summary>It has fallen, and the player had his part in that.</summary>
    static bool IsVictory => (TitanState)Result.status == TitanState.Defeated && Result.reason is 1 or 2;

    protected override void bindingData()
    {
        box = Bind<BoxRewardScript>("Panel/Rect_Rewards");
        effectBg = BindButton("GameButton_EffectBg", ShowAllLoot);
        BindButton("Panel/GameButton_Award", ExplainLoot);
        BindButton("Panel/GameButton_Confirm", closeUI).SetMusicIndex(1);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Sent on opening and not on confirming, so it doesn't matter by which way the player
        // leaves.
        Net.Send(new CSClearBossReward(), false);
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Win);
    }

    protected override void initUI()
    {
        // Built from the result and not taken from the current titan, so the portrait and the
        // harpoons show how this hunt ended.
        var titan = new AllianceTitanInfo(Result.bossId, Result.bossHp, (TitanState)Result.status)
        {
            HarpoonAttackNum = Result.harpoonAttackNum,
            HarpoonNumConfig = Result.harpoonNumConfig,
        };
        Bind<TitanPortrait>("Titan").Show(titan);
        Bind<AllianceHarpoonHit>("HarpoonHitGroup").Show(titan);
        Bind<Text>("Panel/Score/num").Content = Result.scoreRank;
        Bind<Text>("Panel/Damage/num").Content = $"{Result.damage}";
        var best = Bind<TopAttackers>("Panel/Best");
        // Cutting the players to the number of lines also keeps the button for more hidden: with 3
        // lines and 10 players, 3 are passed, and 3 is not more than 3. Their order stays as the
        // result has it.
        best.Show([.. Result.players.Take(best.lines.ChildCount).Select(static player => (PlayerText.Plain(player.name), player.damage))]);

        // Roman numerals: an X for each ten, then the ones from the table. Level 23 gives XX and
        // III, so XXIII; level 10 gives X, as the entry for 0 is empty.
        var grade = new string('X', Result.reducedLevel / 10) + ones[Result.reducedLevel % 10];
        Bind<Text>("Panel/Text_Award").Content =
            $"{TextOf(IsVictory ? "ui_tips_title_titan_results" : "titan_hunt_results_desc_004")} - {grade}";
        // Hidden when the titan was defeated but the reason isn't 1 or 2.
        Bind<SceneObject>("Panel/GameButton_Award").SetActive(IsVictory || titan.State == TitanState.Escaped);
        // A routine from an earlier call must end before the next one fills the same box.
        StopAllRoutine();
        effectBg.SceneObject.SetActive(true);
        StartRoutine(box.RefreshAllContent(Result.drops ?? new()));
    }

    protected override void OnClose()
    {
        base.OnClose();
        MessageQueueManager.Instance.CheckMessageQueue(Id);
    }

    void ShowAllLoot()
    {
        // The button has done its work after one tap; initUI brings it back with the next routine.
        effectBg.SceneObject.SetActive(false);
        // Stopped before the box shows all, or the routine would go on changing it afterwards.
        StopAllRoutine();
        box.OnClickButtonEffectBg(Result.drops ?? new());
    }

    static void ExplainLoot() =>
        TipManager.ShowBigCommonTip(
            "ui_tips_title_titan_results",
            IsVictory ? "ui_tips_content_titan_results_002" : "ui_tips_content_titan_results_001",
            lootTip
        );
}
