/*
 * Binds two message ids to callbacks through its base class. A stage battle's start is passed
 * whole to BattleServerModel, while the last used team ids are copied field by field into
 * EditTeamNewModel.
 */
using msg;
using Orvex.Net;

/// <summary>Hands the messages of battles to the models that own their data.</summary>
public class SCBattleHandler : MessageHandler
{
    public override void Register()
    {
        Bind(MsgDef.SCStageLevelBattle, OnSCStageLevelBattle);
        Bind(MsgDef.SCLastbattleTeam, OnSCLastbattleTeam);
    }

    public void OnSCStageLevelBattle(object message) => BattleServerModel.Instance.SCStageLevelBattle((SCStageLevelBattle)message);

    public void OnSCLastbattleTeam(object message)
    {
        // The cast throws on another type, so the bound id and this type must change together.
        var last = (SCLastbattleTeam)message;
        var teams = EditTeamNewModel.Instance;
        teams.LastPveAttackTeamId = last.lastStageBattleTeam;
        teams.LastPvpAttackTeamId = last.lastPvpBattleTeam;
        teams.LastTitanAttackTeamId = last.lastBossBattleTeam;
    }
}
