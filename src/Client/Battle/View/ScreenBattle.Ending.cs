// Giving up, and the sign at the end.
public partial class ScreenBattle
{
    /// <summary>
    /// How long the panel with the answer stays up before onShowBattleResult's timer hides it.
    /// </summary>
    const float ResultFlagSeconds = 10;

    /// <summary>
    /// Held from ShowEnding until HideEnding gives it back. EndDusk takes null to mean that no sign
    /// is showing any more.
    /// </summary>
    SceneObject? endSign;

    /// <summary>
    /// What is neither a defeat nor a victory gets the titan's sign, and for the music it counts as
    /// not lost. The tune for afterwards is chosen here but waits in musicAfter until HideEnding
    /// enters it.
    /// </summary>
    public void ShowEnding(BattleEnding ending)
    {
        CloseGiveUp();
        HideFighterTips();
        Soundtrack.Enter(Soundtrack.Silence, EndingFade);
        musicAfter = Tune.AfterBattle(ending != BattleEnding.Defeat);
        endSign = ending switch
        {
            BattleEnding.Defeat => MatchEffectManager.ShowDefailAnim(signPoint),
            BattleEnding.Victory => MatchEffectManager.ShowVictoryAnim(signPoint),
            _ => MatchEffectManager.ShowTitanAnim(signPoint),
        };
    }

    public void HideEnding()
    {
        MatchEffectManager.Release(endSign);
        endSign = null;
        // The tutorial's fights follow each other without a result.
        if (!GuideManager.Instance.IsLocalGuideBattle)
            Soundtrack.Enter(musicAfter);
        // The notice comes back to onBattleEndText, which hides the words and leaves
        // JumpEndSkeleton as it is. With endSign already null, the next window that opens lets
        // EndDusk clear it.
        NotificationManager.Instance.NotifyImmediate(ApplicationCMD.SHOW_BATTLE_VorD, BattleSign.Gone);
    }

    void onBattleEndText(object? state)
    {
        foreach (var word in new[] { VictoryAnim, DefeatAnim, TitansVictoryAnim })
            word.SceneObject.SetActive(false);
        // The board stays dim until the result covers it.
        if (state is BattleSign.Gone)
            return;
        JumpEndSkeleton.SetActive(true);
        // Tested before the win, so a titan hunt shows its own word whatever sign arrives.
        if (Kind.IsTitanHunt)
            Drop(TitansVictoryAnim, "titan_battle_result_desc_001");
        else if (state is BattleSign.Won)
            Drop(VictoryAnim, "UI_battle_report_effect_001");
        else
            Drop(DefeatAnim, "UI_battle_report_effect_002");

        static void Drop(BattleEndTextUI word, [TextKey] string key)
        {
            word.SetText(key);
            word.PlayAnim();
        }
    }

    void JumpEndSkeletonFun(SceneObject _)
    {
        if (!GuideManager.Instance.IsLocalGuideBattle)
            Battle.SkipEnding();
    }

    /// <summary>
    /// Runs when a window opens. While a sign is held, a window leaves the dusk in place.
    /// </summary>
    void EndDusk()
    {
        if (endSign == null)
            JumpEndSkeleton.SetActive(false);
    }

    void onShowBattleResult(object? isAccepted)
    {
        var panel = battleResultTxt.Transform.Parent!.SceneObject;
        // Anything but a boxed true, null included, is shown as "false".
        battleResultTxt.Content = isAccepted is true ? "true" : "false";
        panel.SetActive(true);
        Later(ResultFlagSeconds, () => panel.SetActive(false));
    }

    void OnClickFreeBtn()
    {
        // OnBack comes here too, so the hidden button that SetUpHud leaves in the tutorial also
        // stops the back key from offering flight.
        if (Battle.isBattleFinish() || !freeBtn.SceneObject.ActiveSelf)
            return;
        var isOnlyTry = Kind.KeepsWounds;
        // The confirming button stays in the battle and merely closes the window; the cancelling
        // one flees. Swapping the two actions would turn the meaning of the texts round.
        WindowManager.ShowWindow(
            WindowType.Window_TwiceNotarizeNoModal,
            new Window_TwiceNotarizeScript.Param
            {
                OpenType = OpenTwiceNotarizeType.TwoButtonNormal_Blue,
                TitleID = TextOf(isOnlyTry ? "flee_titan_battle_panel_title_001" : "battle_exit_title"),
                InfoID = $"{TextOf(Kind.CanWait ? "battle_exit_waits" : "battle_exit_goes_on")}\n{Kind.PriceOfFlight}",
                NotarizeID = isOnlyTry ? "flee_titan_battle_panel_btn_001" : "battle_exit_button_continue",
                CancelID = isOnlyTry ? "flee_titan_battle_panel_btn_002" : "battle_exit_button_quit",
                NotarizeAc = CloseGiveUp,
                CancelAc = Flee,
                HasSoundSwitches = true,
            }
        );
    }

    static void Flee()
    {
        CloseGiveUp();
        // Asked again because a battle that cannot wait goes on behind the window and may have
        // ended since it was opened.
        if (!Battle.isBattleFinish())
            Battle.Flee();
    }

    static void CloseGiveUp()
    {
        if (WindowManager.IsOpen(WindowType.Window_TwiceNotarizeNoModal))
            WindowManager.HideWindow(WindowType.Window_TwiceNotarizeNoModal);
    }
}
