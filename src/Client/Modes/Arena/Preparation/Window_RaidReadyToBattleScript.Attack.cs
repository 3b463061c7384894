/*
 * Guards the attack button and sends the battle request. onAttack checks the time since the last
 * request, then the energy, then the team, and SendAttack notes the time in sendFightTime. That
 * mark holds back further taps until it is 15 seconds old or an event followed in FollowAttack
 * clears it.
 */
using Orvex.Net;

// From the attack button to the battle's screen.
public partial class Window_RaidReadyToBattleScript
{
    /// <summary>So long a second tap is taken for the same attack.</summary>
    const float AttackSeconds = 15;

    double? sendFightTime;

    void FollowAttack()
    {
        ResetClickTime();
        WhileOpen.Add(ApplicationCMD.PvpMatchSameAlliance, ResetClickTime);
        WhileOpen.Add(ApplicationCMD.BATTLE_START_REFUSED, OnRefused);
        WhileOpen.Add(ApplicationCMD.BeforePvpBattleUt, blocker.Enter);
        WhileOpen.AtEnd(blocker.Hide);
    }

    void ResetClickTime() => sendFightTime = null;

    /// <summary>There will be no battle, or not even an opponent.</summary>
    void OnRefused()
    {
        ResetClickTime();
        // A hidden attack button means that no opponent is on show, so there is nothing to stay
        // for.
        if (!attack.SceneObject.ActiveSelf)
            GoBack();
    }

    void onAttack()
    {
        // With no request noted the difference is null and the comparison false, so the first tap
        // passes.
        if (Clock.RealTime - sendFightTime < AttackSeconds)
            return;
        if (PlayerModel.Instance.RaidEnergy < 1)
        {
            WindowManager.ShowWindow(
                WindowType.Window_OutOfPveEnergy,
                new Window_OutOfPveEnergyScript.Param
                {
                    energyType = EnergyType.PvpEnergy,
                    goBackWindow = Id,
                    Data = HoldMatch(),
                }
            );
        }
        else
        {
            TeamCheck.Before(Team, SendAttack, ShowEditTeam);
        }
    }

    void SendAttack()
    {
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        WindowManager.HideWindow(WindowType.Window_TokTwiceNotarize);
        Net.Send(new CSPvpBattleNew { teamId = scrollSet.TeamId, pvpBattleType = (int)Raids.pvpBattleType }, true);
        // Noted only once a request has gone out, so a tap stopped by energy or team starts no
        // wait.
        sendFightTime = Clock.RealTime;
    }
}
