// How an attack in an alliance war starts.
public partial class BattleServerModel
{
    /// <summary>The defender plays another version of the game.</summary>
    const int OtherVersion = 13;

    /// <summary>
    /// Handles the server's answer to CSLeagueWarBattle. A refusal is told to the player and
    /// announced; a granted battle becomes a BattleStart.
    /// </summary>
    public void SCLeagueWarBattle(SCLeagueWarBattle reply)
    {
        // A reply that comes during a fight is dropped, refusal or not, so it can't disturb the
        // running battle.
        if (IsFighting())
            return;
        if (!reply.result)
        {
            TellOfRefusedWar(reply.errorCode);
            AnnounceRefusal();
            return;
        }
        var start = new BattleStart
        {
            Type = BattleType.ALLIANCE_BATTLE,
            Seed = reply.seed,
            Team = reply.battleTeam,
            HasFamily = reply.hasFamily,
            Opponent = reply.opponentInfo,
            Opponents = reply.opponentInfo?.heros ?? [],
            WarSkillId = reply.skillId,
        };
        // BATTLE_READY goes out just when TryTake accepts the start.
        if (TryTake(start, new() { token = reply.battleToken, opponentInfo = reply.opponentInfo }))
            Announce(ApplicationCMD.BATTLE_READY, dBattleResult);
    }

    static void TellOfRefusedWar(int errorCode)
    {
        // The toast needs the defender's name, which the map stores before it asks for the battle.
        // Without it, even this error falls through to the log and the general toast.
        if (errorCode == OtherVersion && AllianceModel.Instance.CurAtkWarMemberInfo?.Name is { } defender)
        {
            Dialogs.Toast("alliance_war_diff_version_tips", PlayerText.Plain(defender));
            return;
        }
        LogHub.Info($"SCLeagueWarBattle errorCode: {errorCode}");
        Dialogs.Toast("alliance_war_attack_error_004");
    }
}
