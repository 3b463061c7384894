// How a duel of the arena starts.
public partial class BattleServerModel
{
    /// <summary>
    /// A reply that arrives while a fight is running is dropped. A refusal is explained, an
    /// opponent from the player's own alliance needs a confirmation first, and any other duel
    /// starts at once.
    /// </summary>
    public void SCPvpBattle(SCPvpBattle reply)
    {
        if (IsFighting())
            return;
        if (!reply.result)
            TellOfRefusedDuel(reply.errorCode);
        else if (
            AllianceModel.Instance is { HasLeague: true, MyAllianceInfo: { } own }
            && own.Id == RaidsModel.Instance.dMatchInfo?.leagueId
        )
            AskAboutAlly(fight: () => StartPvpFight(reply));
        else
            StartPvpFight(reply);
    }

    /// <summary>
    /// The notification goes out for each refusal, whatever its code. For the two codes below, both
    /// callbacks of the dialog look for another opponent, so either way out of it leads to a new
    /// search.
    /// </summary>
    static void TellOfRefusedDuel(int errorCode)
    {
        NotificationManager.Instance.Notify(ApplicationCMD.PvpMatchSameAlliance);
        // The opponent is being raided by somebody else, or has put up a shield.
        if (errorCode is ArenaRefusal.NobodyFound or ArenaRefusal.OpponentGone)
            Dialogs.Tell("raid_pleyer_error_title_001", TextOf("raid_pleyer_error_desc_002"), FindAnother, FindAnother);
        else
            Dialogs.Refused();

        static void FindAnother() => NotificationManager.Instance.Notify(ApplicationCMD.PVP_RE_ROLL);
    }

    /// <summary>The opponent belongs to the player's own alliance.</summary>
    static void AskAboutAlly(Action fight) =>
        WindowManager.ShowWindow(
            WindowType.Window_RedTwiceNotarize,
            new Window_RedTwiceNotarizeScript.Param
            {
                TitleID = TextOf("outpost_unlock_title_002"),
                InfoID = TextOf("raid_same_alliance_txt"),
                YesID = TextOf("block_player_panel_btn_002"),
                NoID = TextOf("block_player_panel_btn_001"),
                YesAc = fight,
                NoAc = static () => NotificationManager.Instance.Notify(ApplicationCMD.PvpMatchSameAlliance),
            }
        );

    /// <summary>
    /// The reply brings the seed, the teams and the token, but the opponent and the kind of duel
    /// come from RaidsModel. Its dMatchInfo must therefore still hold the match that this reply
    /// belongs to.
    /// </summary>
    void StartPvpFight(SCPvpBattle reply)
    {
        var raid = RaidsModel.Instance;
        var isOutpost = raid.pvpBattleType == PvpBattleType.PvpStage;
        // Only an outpost has a level; other duels pass 0. The opponent's heroes are taken from
        // the reply if it lists some, else from the match info, else the list is empty.
        var start = new BattleStart
        {
            Type = BattleType.PVP,
            LevelId = isOutpost ? (int)raid.pvpBattleParam : 0,
            Seed = reply.seed,
            TeamId = reply.teamId,
            Team = reply.battleTeam,
            HasFamily = reply.hasFamily,
            Opponent = raid.dMatchInfo,
            Opponents = reply.enermyHeros.Count > 0 ? reply.enermyHeros : raid.dMatchInfo?.heros ?? [],
        };
        var record = new DBattleResult
        {
            token = reply.battleToken,
            opponentInfo = raid.dMatchInfo,
            pvpBattleType = (int)raid.pvpBattleType,
            pvpBattleParam = (int)raid.pvpBattleParam,
        };
        // If the fight isn't taken, nothing below may happen: the rebattle amount stays as it was,
        // and no start is reported or announced.
        if (!TryTake(start, record))
            return;
        raid.rebattleAmount = reply.rebattleAmount;
        MissionAnalytics.Started(start.LevelId);
        Announce(ApplicationCMD.BeforePvpBattleUt);
        WinUnfought();
    }
}
