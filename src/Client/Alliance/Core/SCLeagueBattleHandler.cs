using Orvex.Net;

/// <summary>Hands the messages of the alliance war to the models that own their data.</summary>
public class SCLeagueBattleHandler : MessageHandler
{
    static AllianceWarData War => AllianceModel.Instance.War;

    public override void Register()
    {
        Bind<SCLeagueWarInit>(MsgDef.SCLeagueWarInit, static push => War.Init(push));
        Bind<SCLeagueWarUpdate>(MsgDef.SCLeagueWarUpdate, static push => War.Update(push));
        Bind<SCAddWarLog>(MsgDef.SCAddWarLog, static push => War.AddLogs(push));
        Bind<SCUpdateWarGrid>(MsgDef.SCUpdateWarGrid, static push => War.UpdateMembers(push));
        Bind<SCDeleteWarGrid>(MsgDef.SCDeleteWarGrid, static push => War.RemoveMembers(push));
        Bind<SCLeagueWarBattle>(MsgDef.SCLeagueWarBattle, static reply => BattleServerModel.Instance.SCLeagueWarBattle(reply));
        Bind<SCLeagueWarReward>(MsgDef.SCLeagueWarReward, OnResult);
        Bind<SCObtainChestReward>(MsgDef.SCObtainChestReward, OnChestOpened);
        PassOn(MsgDef.SCLockTarget, ApplicationCMD.AllianceWarLockTarget);
        PassOn(MsgDef.SCAttackTargetMovie, ApplicationCMD.AllianceWarAttackTargetMovie);
        PassOn(MsgDef.SCCanAttackTarget, ApplicationCMD.AllianceWarCanAttackTarget);

        // What these have changed comes with the next update.
        foreach (var id in new[] { MsgDef.SCSetJoinWar, MsgDef.SCAttackTarget, MsgDef.SCReleaseLock, MsgDef.SCObtainCountReward })
            Bind(id, static _ => { });
    }

    void PassOn(int id, string name) => Bind(id, message => NotificationManager.Instance.Notify(name, message));

    static void OnResult(SCLeagueWarReward result)
    {
        War.Result = result;
        MessageQueueManager.Instance.AddMessage(MessageQueueType.AllianceWarResults, true);
    }

    static void OnChestOpened(SCObtainChestReward reply)
    {
        if (reply.result)
            WindowManager.ShowWindow(
                WindowType.Window_SummonBoxGetReward,
                new Window_ChapterBoxGetRewardScript.Param
                {
                    FromType = FromType.FROM_ALLIANCEWAR,
                    TitleText = TextOf("alliance_war_chest_title"),
                    SubTitleText = TextOf("alliance_war_chest_level_txt", reply.joinPercent),
                    DDropInfo = reply.dropInfo,
                }
            );
    }
}
