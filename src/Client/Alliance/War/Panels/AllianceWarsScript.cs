/// <summary>The war's page in the alliance's camp: the wait for an enemy, then the way to the battlefield.</summary>
public class AllianceWarsScript : Follower
{
    public SceneObject waiting = null!;
    public Text waitingWords = null!;
    public GameButton defenceButton = null!;
    public SceneObject declared = null!;
    public WarTug tug = null!;
    public Text warning = null!;
    public GameButton battlefieldButton = null!;
    public GameButton joinButton = null!;
    public SceneObject joinMark = null!;

    static AllianceModel Model => AllianceModel.Instance;

    static AllianceWarData War => Model.War;

    protected override void OnCreate()
    {
        OnTap(joinButton, SwitchJoining);
        OnTap(battlefieldButton, static () =>
            ScreenManager.ShowScreen(ScreenType.SCREEN_ALLIANCE_WAR, new WarMapData(ScreenManager.CurrentScreen, IsBattle: false))
        );
        OnTap(defenceButton, static () =>
            WindowMemoryManager.ShowWindow(
                WindowType.Window_Alliance,
                new Window_AllianceScript.Param(Window_AllianceScript.MenuType.War),
                WindowType.Window_EditTeamAllianceWar,
                Window_EditTeamAllianceWar.Param.Defence
            )
        );
    }

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.AllianceWarUpdate, Refresh);
        whileShown.CountDown(ShowWait);
        Refresh();
    }

    static void OnTap(GameButton button, Action action) =>
        button.onEnableClick.Add(() =>
        {
            if (!Model.WarCloseTip())
                action();
        });

    void Refresh()
    {
        var isDeclared = War.IsDeclared && !Model.IsWarClose;
        waiting.SetActive(!isDeclared);
        declared.SetActive(isDeclared);
        joinMark.SetActive(War.JoinWar);
        if (!isDeclared)
            return;
        tug.Show(War);
        warning.Content = WarWarning.Words;
    }

    void ShowWait() =>
        waitingWords.Content = War.WarStage switch
        {
            _ when Model.IsWarClose => TextOf("alliance_war_next"),
            AllianceWarStage.MatchBefore => TextOf(
                "alliance_war_matching_in",
                TimeHelper.ToTimeText4(AllianceWarData.SecondsUntil(War.EndTime))
            ),
            AllianceWarStage.Matching => TextOf("alliance_war_matching"),
            _ => TextOf("alliance_war_next"),
        };

    /// <summary>The switch follows the server's update.</summary>
    static void SwitchJoining()
    {
        if (!War.JoinWar)
        {
            Model.CSSetJoinWar(true);
            return;
        }
        WindowManager.ShowWindow(
            WindowType.Window_RedTwiceNotarize,
            new Window_RedTwiceNotarizeScript.Param
            {
                TitleID = TextOf("alliance_war_out_tips_title"),
                InfoID = TextOf("alliance_war_out_tips_desc_001"),
                YesID = TextOf("alliance_war_out_tips_btn"),
                NoID = TextOf("UI_Window_TwiceNotarize_04"),
                YesAc = static () => Model.CSSetJoinWar(false),
            }
        );
    }
}
