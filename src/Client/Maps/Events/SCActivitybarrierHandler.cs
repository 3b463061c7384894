/*
 * Routes the server's messages about events, teams and the tower to the models that keep the data.
 * Register ties each message type to a handler of its own, and the handler casts the plain object
 * it receives and passes it on at once, so nothing is stored here. Messages of the quest map go to
 * QuestMapModel, those of teams to EditTeamNewModel and those of the tower to BabylonTowerModel. A
 * new message needs both a Bind line and a handler, and its reaction belongs in the model.
 */
using Orvex.Net;

/// <summary>Hands the messages of events and teams to the models that own their data.</summary>
public class SCActivitybarrierHandler : MessageHandler
{
    /// <summary>
    /// The type given to Bind must be the one its handler casts to. The handlers all take object,
    /// so the compiler accepts a wrong pair, and the direct casts would throw only once such a
    /// message arrives.
    /// </summary>
    public override void Register()
    {
        Bind<SCActivityBarrierInit>(OnSCActivityBarrierInit);
        Bind<SCActivityBarrierAdd>(OnSCActivityBarrierAdd);
        Bind<SCActivityBarrierDel>(OnSCActivityBarrierDel);
        Bind<SCActivityBarrierUpdate>(OnSCActivityBarrierUpdate);
        Bind<SCClearAllActivityNewStatus>(OnSCClearAllActivityNewStatus);
        Bind<SCStageLevelActivityBattle>(OnSCStageLevelActivityBattle);
        Bind<SCMonthBattle>(OnSCMonthBattle);
        Bind<SCAllPassReward>(OnSCAllPassReward);
        Bind<SCMonthRanking>(OnSCMonthRanking);
        Bind<SCMyMonthRanking>(OnSCMyMonthRanking);
        Bind<SCMonthReward>(OnSCMonthReward);
        Bind<SCHeroRecordUpdate>(OnSCHeroRecordUpdate);
        Bind<SCBeginnerQuestBattle>(OnSCBeginnerQuestBattle);
        Bind<SCTeamUpdate>(OnSCTeamUpdate);
        Bind<SCSaveTeam>(OnSCSaveTeam);
        Bind<SCBabelTowerMainInfo>(OnSCBabelTowerMainInfo);
        Bind<SCBabelSelectBuff>(OnSCBabelSelectBuff);
        Bind<SCBabelRankInfo>(OnSCBabelRankInfo);
        Bind<SCSendSettlementUI>(OnSCSendSettlementUI);
        Bind<SCRankReward>(OnSCRankReward);
        Bind<SCBabelBattleStart>(OnSCBabelBattleStart);
        Bind<SCTowerBuff>(OnSCTowerBuff);
    }

    public void OnSCActivityBarrierInit(object message) => QuestMapModel.Instance.SCActivityBarrierInit((SCActivityBarrierInit)message);

    public void OnSCActivityBarrierAdd(object message) => QuestMapModel.Instance.SCActivityBarrierAdd((SCActivityBarrierAdd)message);

    public void OnSCActivityBarrierDel(object message) => QuestMapModel.Instance.SCActivityBarrierDel((SCActivityBarrierDel)message);

    public void OnSCActivityBarrierUpdate(object message) =>
        QuestMapModel.Instance.SCActivityBarrierUpdate((SCActivityBarrierUpdate)message);

    public void OnSCClearAllActivityNewStatus(object message) =>
        QuestMapModel.Instance.SCClearAllActivityNewStatus((SCClearAllActivityNewStatus)message);

    public void OnSCStageLevelActivityBattle(object message) =>
        QuestMapModel.Instance.SCStageLevelActivityBattle((SCStageLevelActivityBattle)message);

    public void OnSCMonthBattle(object message) => QuestMapModel.Instance.SCMonthBattle((SCMonthBattle)message);

    public void OnSCAllPassReward(object message) => QuestMapModel.Instance.SCAllPassReward((SCAllPassReward)message);

    public void OnSCMonthRanking(object message) => QuestMapModel.Instance.SCMonthRanking((SCMonthRanking)message);

    public void OnSCMyMonthRanking(object message) => QuestMapModel.Instance.SCMyMonthRanking((SCMyMonthRanking)message);

    public void OnSCMonthReward(object message) => QuestMapModel.Instance.SCMonthReward((SCMonthReward)message);

    /// <summary>
    /// The record belongs to a single event, so it goes straight to that QuestInfo instead of
    /// through a method of the model. If activitySN names an event that the model doesn't hold, the
    /// lookup gives null and the message is dropped silently.
    /// </summary>
    public void OnSCHeroRecordUpdate(object message)
    {
        var update = (SCHeroRecordUpdate)message;
        QuestMapModel.Instance.GetQuestInfo(update.activitySN)?.SetQuestEventHeroRecord(update.heroRecord);
    }

    public void OnSCBeginnerQuestBattle(object message) => QuestMapModel.Instance.SCBeginnerQuestBattle((SCBeginnerQuestBattle)message);

    /// <summary>
    /// The cast uses "as", unlike those of the other handlers: a message of another type would
    /// reach the model as null instead of throwing here.
    /// </summary>
    public void OnSCTeamUpdate(object message) => EditTeamNewModel.Instance.SCTeamUpdate(message as SCTeamUpdate);

    public void OnSCSaveTeam(object message) => EditTeamNewModel.Instance.SCSaveTeam((SCSaveTeam)message);

    public void OnSCBabelTowerMainInfo(object message) => BabylonTowerModel.Instance.SCBabelTowerMainInfo((SCBabelTowerMainInfo)message);

    public void OnSCBabelSelectBuff(object message) => BabylonTowerModel.Instance.SCBabelSelectBuff((SCBabelSelectBuff)message);

    /// <summary>
    /// The tower's model calls its ranking and rank reward methods SCBTRanking and SCBTRankReward,
    /// so searching it for the message's name won't find them.
    /// </summary>
    public void OnSCBabelRankInfo(object message) => BabylonTowerModel.Instance.SCBTRanking((SCBabelRankInfo)message);

    public void OnSCSendSettlementUI(object message) => BabylonTowerModel.Instance.SCSendSettlementUI((SCSendSettlementUI)message);

    /// <summary>
    /// Despite its general name this message concerns the tower; the reward of the monthly race
    /// comes as SCMonthReward and goes to QuestMapModel.
    /// </summary>
    public void OnSCRankReward(object message) => BabylonTowerModel.Instance.SCBTRankReward((SCRankReward)message);

    public void OnSCTowerBuff(object message) => BabylonTowerModel.Instance.SCTowerBuff((SCTowerBuff)message);

    public void OnSCBabelBattleStart(object message) => BabylonTowerModel.Instance.SCBabylonTowerBattle((SCBabelBattleStart)message);
}
