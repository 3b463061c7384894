/*
 * Takes an attack or a revenge from the tap to the battle. onAttack checks for an attack under
 * way, a ban by the activity and the team's energy, then hands SendAttack to TeamCheck as the step
 * to go on with. SendAttack raises the blocker, whose active state is what IsAttacking reads, and
 * starts the clock in sendFightTime. BeforeMineBattleUt stops that clock and moves the blocker on,
 * while a refusal, a long silence or the end of the window goes through ResetClickTime. BindAttack
 * has to run before FollowAttack, whose callbacks use the bound blocker.
 */
using Orvex.Net;

// From the attack button to the battle's screen.
public partial class Window_MineReadyToBattleScript
{
    /// <summary>So long the window waits for the answer to an attack.</summary>
    const float AttackSeconds = 15;
    const int MineEnergyItemId = ItemKey.MineEnergy;

    GameButton GameButton_Attack = null!;
    GameButton GameButton_AttackLog = null!;
    BattleBlocker GameButton_BeforBattleBG = null!;

    /// <summary>When the attack was sent that has not been answered yet.</summary>
    double? sendFightTime;

    static int GetMineEnergyItemNum => ItemModel.Instance.GetItemNumber(MineEnergyItemId);

    /// <summary>From the tap until the battle's screen opens.</summary>
    bool IsAttacking => GameButton_BeforBattleBG.SceneObject.ActiveSelf;

    /// <summary>
    /// A revenge passes without a look at the team's energy, so the price stays cream and the
    /// warning stays off for it.
    /// </summary>
    bool HasEnergy => IsRevenge || Mines.GetEnergyByTeamId(currentSelectTeamId) > 0;

    void BindAttack()
    {
        GameButton_Attack = BindButton("Rect_Bottom/gameButton_Attack", onAttack);
        GameButton_AttackLog = BindButton("Rect_Bottom/gameButton_AttackLog", onAttack);
        GameButton_BeforBattleBG = Bind<BattleBlocker>("GameButton_BeforBattleBG");
    }

    void FollowAttack()
    {
        WhileOpen.Add(ApplicationCMD.BeforeMineBattleUt, loadjAssetBeforeBattle);
        WhileOpen.Add(ApplicationCMD.BATTLE_START_REFUSED, ResetClickTime);
        WhileOpen.Add(ApplicationCMD.REFRESH_MINE_ENERGY, OnUpdateMineEnergy);
        WhileOpen.CountDown(GiveUpWaiting);
        WhileOpen.AtEnd(ResetClickTime);
    }

    void OnUpdateMineEnergy()
    {
        Bind<Text>("Rect_Top/Rect_RaidEnergy/Text").Content = MineTexts.EnergyOf(currentSelectTeamId);
        Bind<Text>("Rect_Bottom/gameButton_Attack/Price/Text").Color = HasEnergy ? Prices.Cream : Prices.Red;
        // The warning means that the team is tired but the player owns an item that can help. With
        // no energy and no item it stays hidden.
        Bind<SceneObject>("Rect_Bottom/gameButton_Attack/warn").SetActive(!HasEnergy && GetMineEnergyItemNum > 0);
    }

    void onAttack()
    {
        // The && binds first, so the activity's ban is asked only for an attack on a mine, and a
        // revenge skips it.
        if (IsAttacking || !IsRevenge && MineActivity.ForbidsAttack())
            return;
        if (!HasEnergy)
            TellTired(currentSelectTeamId);
        else
            TeamCheck.Before(Team, SendAttack, ShowEditTeam);
    }

    static void TellTired(int teamId) =>
        Window_MineOutOfEnergyScript.Open(
            new()
            {
                Type = MineTwiceNotarizeType.One,
                energyType = EnergyType.MineEnergy,
                TitleText = TextOf("energy_out_panel_title_mine_war_energy"),
                DescText = TextOf("energy_out_panel_desc_mine_war_energy_001"),
                MiddleText = TextOf(GetMineEnergyItemNum > 0 ? "energy_out_panel_btn_use" : "UI_Window_HeroLevelUpResult_04"),
                OnMiddleClick = () =>
                {
                    // Counted again at the tap, because the number may have changed since the
                    // label was chosen.
                    if (GetMineEnergyItemNum > 0)
                        Window_AddVitScript.Open(MineEnergyItemId, teamId);
                },
            }
        );

    void SendAttack()
    {
        // Raised before the request goes out, since this is what makes IsAttacking true and holds
        // off a second tap and OnBack.
        GameButton_BeforBattleBG.SceneObject.SetActive(true);
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        WindowManager.HideWindow(WindowType.Window_TokTwiceNotarize);
        // battleParam is the mine's id or the log entry's id. The target comes from the clicked
        // mine or the clicked log entry, so the one that fits the mode must be set by now.
        var request = new CSMineBattle
        {
            teamId = currentSelectTeamId,
            pvpBattleType = (int)Mines.mineBattleType,
            battleParam = param.logId,
            isNpc = !IsRevenge && Mines.mCurClickMine!.isNpc,
            targetId = IsRevenge ? Mines.curClickMineBattleLog!.targetId : Mines.mCurClickMine!.targetId,
        };
        Net.Send(request, true);
        sendFightTime = Clock.RealTime;
        Mines.currentJoinBattleTeamId = currentSelectTeamId;
    }

    void loadjAssetBeforeBattle()
    {
        // Ends the wait, so that GiveUpWaiting can't hide the blocker while the battle is being
        // loaded.
        sendFightTime = null;
        GameButton_BeforBattleBG.Enter();
    }

    void GiveUpWaiting()
    {
        // With sendFightTime null the difference is null and the comparison false, so nothing
        // happens unless an attack is waiting. Sent at 100, it is given up at the first tick from
        // 115 on.
        if (Clock.RealTime - sendFightTime >= AttackSeconds)
            ResetClickTime();
    }

    /// <summary>A refusal that has a dialog closes the window with it; any other leaves none that waits for ever.</summary>
    void OnRefused()
    {
        ResetClickTime();
        // An active loading sign means that there is no opponent to show. An attack refused later,
        // with the opponent in view, only frees the button and leaves the window open.
        if (loading.ActiveSelf && !WindowManager.IsActive(WindowType.Window_TwiceNotarize))
            GoBack();
    }

    /// <summary>
    /// Can run at any time, also with no attack waiting, as it only clears the clock and hides the
    /// blocker.
    /// </summary>
    void ResetClickTime()
    {
        sendFightTime = null;
        GameButton_BeforBattleBG.Hide();
    }
}
