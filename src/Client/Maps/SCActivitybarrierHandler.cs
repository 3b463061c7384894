/*
 * Routes the server's messages about events, the month race, teams and the Babel tower to the
 * models that keep their data. Routes pairs each message id with a method, Register and UnRigester
 * walk through that table, and the methods cast the message and call the model. Nothing is stored
 * here. Most answers end in QuestMapModel, while teams go to EditTeamNewModel, the tower's state
 * to BabylonTowerModel, and two of the battle starts to BattleServerModel.
 */
using Orvex.Net;

/// <summary>Hands the messages of events and teams to the models that own their data.</summary>
public class SCActivitybarrierHandler : IMessageHandler
{
    /// <summary>
    /// The single table for both registering and unregistering, so a message added here is also
    /// released again. The id and the method's cast must belong together, since the compiler can't
    /// check that pair: a wrong one fails only when the message arrives. The list is built anew on
    /// each read.
    /// </summary>
    List<(int Id, Action<object> Handle)> Routes =>
    [
        (MsgDef.SCActivityBarrierInit, OnSCActivityBarrierInit),
        (MsgDef.SCActivityBarrierAdd, OnSCActivityBarrierAdd),
        (MsgDef.SCActivityBarrierDel, OnSCActivityBarrierDel),
        (MsgDef.SCActivityBarrierUpdate, OnSCActivityBarrierUpdate),
        (MsgDef.SCClearAllActivityNewStatus, OnSCClearAllActivityNewStatus),
        (MsgDef.SCStageLevelActivityBattle, OnSCStageLevelActivityBattle),
        (MsgDef.SCMonthBattle, OnSCMonthBattle),
        (MsgDef.SCAllPassReward, OnSCAllPassReward),
        (MsgDef.SCMonthRanking, OnSCMonthRanking),
        (MsgDef.SCMyMonthRanking, OnSCMyMonthRanking),
        (MsgDef.SCMonthReward, OnSCMonthReward),
        (MsgDef.SCHeroRecordUpdate, OnSCHeroRecordUpdate),
        (MsgDef.SCBeginnerQuestBattle, OnSCBeginnerQuestBattle),
        (MsgDef.SCTeamUpdate, OnSCTeamUpdate),
        (MsgDef.SCSaveTeam, OnSCSaveTeam),
        (MsgDef.SCBabelTowerMainInfo, OnSCBabelTowerMainInfo),
        (MsgDef.SCBabelSelectBuff, OnSCBabelSelectBuff),
        (MsgDef.SCBabelBattleStart, OnSCBabelBattleStart),
    ];

    public void Register() => Routes.ForEach(static route => MsgHandler.Reg(route.Id, route.Handle));

    /// <summary>
    /// Releases by id alone, so it doesn't matter that Routes creates new delegates on this read.
    /// </summary>
    public void UnRigester() => Routes.ForEach(static route => MsgHandler.UnReg(route.Id));

    public void OnSCActivityBarrierInit(object message) => QuestMapModel.Instance.SCActivityBarrierInit((SCActivityBarrierInit)message);

    public void OnSCActivityBarrierAdd(object message) => QuestMapModel.Instance.SCActivityBarrierAdd((SCActivityBarrierAdd)message);

    public void OnSCActivityBarrierDel(object message) => QuestMapModel.Instance.SCActivityBarrierDel((SCActivityBarrierDel)message);

    public void OnSCActivityBarrierUpdate(object message) => QuestMapModel.Instance.SCActivityBarrierUpdate((SCActivityBarrierUpdate)message);

    public void OnSCClearAllActivityNewStatus(object message) => QuestMapModel.Instance.SCClearAllActivityNewStatus((SCClearAllActivityNewStatus)message);

    public void OnSCStageLevelActivityBattle(object message) => QuestMapModel.Instance.SCStageLevelActivityBattle((SCStageLevelActivityBattle)message);

    public void OnSCMonthBattle(object message) => QuestMapModel.Instance.SCMonthBattle((SCMonthBattle)message);

    public void OnSCAllPassReward(object message) => QuestMapModel.Instance.SCAllPassReward((SCAllPassReward)message);

    public void OnSCMonthRanking(object message) => QuestMapModel.Instance.SCMonthRanking((SCMonthRanking)message);

    public void OnSCMyMonthRanking(object message) => QuestMapModel.Instance.SCMyMonthRanking((SCMyMonthRanking)message);

    public void OnSCMonthReward(object message) => QuestMapModel.Instance.SCMonthReward((SCMonthReward)message);

    public void OnSCHeroRecordUpdate(object message)
    {
        var update = (SCHeroRecordUpdate)message;
        // The record belongs to one event, found by activitySN. If that event isn't known, the
        // update is dropped without a word.
        QuestMapModel.Instance.GetQuestInfo(update.activitySN)?.SetQuestEventHeroRecord(update.heroRecord);
    }

    /// <summary>
    /// Starts a fight, so it goes to the battle model and not to the quest map, as the tower's
    /// battle start below does.
    /// </summary>
    public void OnSCBeginnerQuestBattle(object message) => BattleServerModel.Instance.SCNewBieActivityBattle((SCBeginnerQuestBattle)message);

    /// <summary>
    /// Unlike the casts around it, this one gives null for a message of another type instead of
    /// throwing, so the model's method can be called with null.
    /// </summary>
    public void OnSCTeamUpdate(object message) => EditTeamNewModel.Instance.SCTeamUpdate(message as SCTeamUpdate);

    public void OnSCSaveTeam(object message) => EditTeamNewModel.Instance.SCSaveTeam((SCSaveTeam)message);

    public void OnSCBabelTowerMainInfo(object message) => BabylonTowerModel.Instance.SCBabelTowerMainInfo((SCBabelTowerMainInfo)message);

    public void OnSCBabelSelectBuff(object message) => BabylonTowerModel.Instance.SCBabelSelectBuff((SCBabelSelectBuff)message);

    public void OnSCBabelBattleStart(object message) => BattleServerModel.Instance.SCBabylonTowerBattle((SCBabelBattleStart)message);
}
