// Giving up, and the sign at the end.
public partial class ScreenBattle
{
    const int VictorySound = 4;
    const int DefeatSound = 5;
    const float ResultFlagSeconds = 10;

    // What the end of a battle is announced with.
    const int Lost = 0;
    const int Won = 1;
    const int SignGone = 2;

    public void ShowEnding(BattleEnding ending)
    {
        CloseGiveUp();
        HideFighterTips();
        PlaySound(ending == BattleEnding.Defeat ? DefeatSound : VictorySound);
        endSign.Show(ending);
        NotificationManager.Instance.Notify(ApplicationCMD.SHOW_BATTLE_VorD, ending == BattleEnding.Defeat ? Lost : Won);
    }

    public void HideEnding()
    {
        endSign.Hide();
        NotificationManager.Instance.Notify(ApplicationCMD.SHOW_BATTLE_VorD, SignGone);
    }

    void onBattleEndText(object? state) => JumpEndSkeleton.SetActive(state is not SignGone);

    void JumpEndSkeletonFun(SceneObject _)
    {
        JumpEndSkeleton.SetActive(false);
        if (!GuideManager.Instance.IsLocalGuideBattle)
            Battle.SkipEnding();
    }

    void onShowBattleResult(object? isAccepted)
    {
        var panel = battleResultTxt.Transform.Parent!.SceneObject;
        battleResultTxt.Content = isAccepted is true ? "true" : "false";
        panel.SetActive(true);
        Later(ResultFlagSeconds, () => panel.SetActive(false));
    }

    void OnClickFreeBtn()
    {
        if (Battle.isBattleFinish() || !freeBtn.SceneObject.ActiveSelf)
            return;

        var isHunt = battleType is BattleType.ALLIANCE_TITAN or BattleType.ALLIANCE_BATTLE;
        WindowManager.ShowWindow(
            WindowType.Window_TwiceNotarizeNoModal,
            new Window_TwiceNotarizeScript.Param
            {
                OpenType = OpenTwiceNotarizeType.TwoButtonNormal_Blue,
                TitleID = TextOf(isHunt ? "flee_titan_battle_panel_title_001" : "battle_exit_title"),
                InfoID = battleType switch
                {
                    BattleType.ALLIANCE_TITAN => TextOf("flee_titan_battle_panel_desc_001"),
                    BattleType.ALLIANCE_BATTLE => TextOf("alliance_war_flee_desc"),
                    _ => TextOf("battle_exit_des"),
                },
                NotarizeID = isHunt ? "flee_titan_battle_panel_btn_002" : "battle_exit_button_quit",
                CancelID = isHunt ? "flee_titan_battle_panel_btn_001" : "battle_exit_button_continue",
                NotarizeAc = Flee,
                CancelAc = CloseGiveUp,
            }
        );
    }

    static void Flee()
    {
        CloseGiveUp();
        if (!Battle.isBattleFinish())
            Battle.Flee();
    }

    static void CloseGiveUp()
    {
        if (WindowManager.IsOpen(WindowType.Window_TwiceNotarizeNoModal))
            WindowManager.HideWindow(WindowType.Window_TwiceNotarizeNoModal);
    }
}
