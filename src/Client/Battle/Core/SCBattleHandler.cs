/*
 * Registers two callbacks with MsgHandler and passes on what they get: a stage battle's start goes
 * whole to BattleServerModel, and the last used team ids are copied into EditTeamNewModel.
 * UnRigester removes by id, so it must name the same ids as Register.
 */
using msg;
using Orvex.Net;

/// <summary>Hands the messages of battles to the models that own their data.</summary>
public class SCBattleHandler : IMessageHandler
{
    public void Register()
    {
        MsgHandler.Reg(MsgDef.SCStageLevelBattle, OnSCStageLevelBattle);
        MsgHandler.Reg(MsgDef.SCLastbattleTeam, OnSCLastbattleTeam);
    }

    public void UnRigester()
    {
        MsgHandler.UnReg(MsgDef.SCStageLevelBattle);
        MsgHandler.UnReg(MsgDef.SCLastbattleTeam);
    }

    public void OnSCStageLevelBattle(object message) => BattleServerModel.Instance.SCStageLevelBattle((SCStageLevelBattle)message);

    public void OnSCLastbattleTeam(object message)
    {
        var (last, teams) = ((SCLastbattleTeam)message, EditTeamNewModel.Instance);
        teams.LastPveAttackTeamId = last.lastStageBattleTeam;
        teams.LastPvpAttackTeamId = last.lastPvpBattleTeam;
        teams.LastTitanAttackTeamId = last.lastBossBattleTeam;
    }
}
