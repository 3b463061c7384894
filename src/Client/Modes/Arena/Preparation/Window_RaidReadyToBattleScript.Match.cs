/*
 * Gets an opponent in the way that fits how the window was reached, and keeps the loading state
 * until one can be shown. FollowMatch makes the first step; the PvpMatch event brings the answer
 * to PvpMatchResult, which reveals the opponent or tells of the failure. A reroll or the
 * PVP_RE_ROLL event enters the same path later. Repeated requests and the pause before the reveal
 * share one set of subscriptions, and later requests take their type and parameter from Raids.
 */
using Orvex.Net;
using static OpenRaidReadyToBattleType;

// Finding the opponent, or another one.
public partial class Window_RaidReadyToBattleScript
{
    const float RepeatSeconds = 11;
    const float RevealSeconds = 0.3f;

    /// <summary>What runs until the opponent is shown: the repeated request, then a short pause.</summary>
    readonly Subscriptions waiting = new();

    void FollowMatch()
    {
        // Without this a repeated request would go on after the window has closed.
        WhileOpen.AtEnd(waiting.Dispose);
        WhileOpen.Add(ApplicationCMD.PvpMatch, PvpMatchResult);
        WhileOpen.Add(ApplicationCMD.PVP_RE_ROLL, StartPvpMatch);
        // Comes before the switch, because FromEditTeam ends the loading state at once.
        SetLoadingState(true);
        switch (param.OpenRaidReadyToBattleType)
        {
            case FromRaids:
                // This search repeats until it is answered; a revenge or a rebattle is asked for
                // once. The parameter is the player's own id here, but the log's id for a revenge.
                AskUntilAnswered(static () => SendPvpMatch(PvpBattleType.Raids, PlayerModel.Instance.ID));
                break;
            case FromRaidEnemy or FromWatchTower:
                SendPvpMatch(PvpBattleType.BattleLog, param.logId);
                break;
            case FromPvpBattleResult:
                SendPvpReBattle();
                break;
            case FromPvpStageLevel:
                Reveal();
                break;
            case FromEditTeam:
                InitOtherPlayerInfo();
                SetLoadingState(false);
                break;
        }
    }

    void PvpMatchResult()
    {
        // Stops the repeats on any answer. It must come before Reveal, which puts its pause into
        // the same set.
        waiting.Dispose();
        if (Raids.result)
        {
            Reveal();
            return;
        }
        LogHub.Info($"match failed {Raids.errorCode}");
        // A failed revenge is tied to one opponent, so it passes no action; the other kinds pass a
        // new request.
        Dialogs.Tell(
            "raid_no_opponents_title_001",
            TextOf("raid_no_opponents_desc_001"),
            Kind == PvpBattleType.BattleLog ? null : SendPlayerProtectPvpMatch
        );
    }

    void Reveal()
    {
        InitOtherPlayerInfo();
        waiting.After(RevealSeconds, () => SetLoadingState(false));
    }

    /// <summary>The opponent can't be attacked any more.</summary>
    void StartPvpMatch()
    {
        // Clears the mark of the last attack, so the next opponent can be attacked without waiting
        // out the 15 seconds.
        ResetClickTime();
        SetLoadingState(true);
        SendPlayerProtectPvpMatch();
    }

    void onReRoll()
    {
        // Taken before the payment starts, so the callback that shows this window again has the
        // match to give it.
        var held = HoldMatch();
        Prices.Pay(GameResourceID.FOOD, RerollCost, StartPvpRematch, buyTokForFood, () => WindowManager.ShowWindow(Id, held));
    }

    void StartPvpRematch()
    {
        SetLoadingState(true);
        AskUntilAnswered(SendPvpRematch);
    }

    void AskUntilAnswered(Action ask)
    {
        // Ends an earlier round first, so two requests never repeat side by side. Then it asks at
        // once and again every 11 seconds.
        waiting.Dispose();
        waiting.Every(RepeatSeconds, ask);
        ask();
    }

    static void buyTokForFood() => HomeModel.Instance.CSExchangeFunc(ExchangeType.Reroll, [(int)Raids.pvpBattleType, Raids.pvpBattleParam]);

    /// <summary>
    /// Reads Raids when it is called, so it repeats the kind of match that is current then.
    /// </summary>
    static void SendPlayerProtectPvpMatch() => SendPvpMatch(Raids.pvpBattleType, Raids.pvpBattleParam);

    static void SendPvpMatch(PvpBattleType kind, long parameter) =>
        Net.Send(new CSPvpMatch { pvpBattleType = (int)kind, pvpBattleParam = parameter }, false);

    static void SendPvpRematch() =>
        Net.Send(new CSPvpRematch { pvpBattleType = (int)Raids.pvpBattleType, pvpBattleParam = Raids.pvpBattleParam }, false);

    /// <summary>
    /// Asks with the team of the last arena attack, not the one now chosen in the list.
    /// </summary>
    static void SendPvpReBattle() =>
        Net.Send(
            new CSPvpRebattle
            {
                teamId = EditTeamNewModel.Instance.LastPvpAttackTeamId,
                pvpBattleType = (int)Raids.pvpBattleType,
                pvpBattleParam = Raids.pvpBattleParam,
            },
            false
        );
}
