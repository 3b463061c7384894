using Orvex.Net;

/// <summary>Hands the messages of the alliance war to the models that own their data.</summary>
public class SCLeagueBattleHandler : MessageHandler
{
    static AllianceModel Model => AllianceModel.Instance;

    static AllianceWarData Wars => Model.MyAllianceData.AllinaceWarData;

    public override void Register()
    {
        Bind<SCLeagueWarInit>(MsgDef.SCLeagueWarInit, OnSCLeagueWarInit);
        Bind<SCLeagueWarUpdate>(MsgDef.SCLeagueWarUpdate, OnSCLeagueWarUpdate);
        Bind<SCAddWarLog>(MsgDef.SCAddWarLog, static push => Model.SCAddWarLog(push));
        Bind<SCUpdateWarGrid>(MsgDef.SCUpdateWarGrid, static push => Model.War.SCUpdateWarGrid(push));
        Bind<SCDeleteWarGrid>(MsgDef.SCDeleteWarGrid, static push => Model.War.SCDeleteWarGrid(push));
        Bind<SCLeagueWarBattle>(MsgDef.SCLeagueWarBattle, static reply => BattleServerModel.Instance.SCLeagueWarBattle(reply));
        Bind<SCLeagueWarReward>(MsgDef.SCLeagueWarReward, static push => Model.SCLeagueWarReward(push));
        Bind<SCObtainChestReward>(MsgDef.SCObtainChestReward, static reply => Model.SCObtainChestReward(reply));
        PassOn(MsgDef.SCLockTarget, ApplicationCMD.AllianceWarLockTarget);
        PassOn(MsgDef.SCAttackTargetMovie, ApplicationCMD.AllianceWarAttackTargetMovie);
        PassOn(MsgDef.SCCanAttackTarget, ApplicationCMD.AllianceWarCanAttackTarget);

        // What these have changed comes with the next update.
        foreach (var id in new[] { MsgDef.SCSetJoinWar, MsgDef.SCAttackTarget, MsgDef.SCReleaseLock, MsgDef.SCObtainCountReward })
            Bind(id, static _ => { });
    }

    void PassOn(int id, string name) => Bind(id, message => NotificationManager.Instance.Notify(name, message));

    static void OnSCLeagueWarInit(SCLeagueWarInit push)
    {
        Wars.SCLeagueWarInit(push);
        EditTeamNewModel.Instance.SetAllianceWarAtkTeamUsedHero(push.heroRecord);
    }

    static void OnSCLeagueWarUpdate(SCLeagueWarUpdate push)
    {
        Wars.SCLeagueWarUpdate(push);
        if (push.heroRecordChange)
            EditTeamNewModel.Instance.SetAllianceWarAtkTeamUsedHero(push.heroRecord);
    }
}
