using Orvex.Net;

/// <summary>Hands on the messages of a new player's first days.</summary>
public class SCGameFuncHandler : MessageHandler
{
    public override void Register()
    {
        Bind(MsgDef.SCBeginnerQuestInit, OnSCBeginnerQuestInit);
        Bind(MsgDef.SCBeginnerQuestUpdate, OnSCBeginnerQuestUpdate);
    }

    public void OnSCBeginnerQuestInit(object message) => QuestMapModel.Instance.OnSCBeginnerQuestInit((SCBeginnerQuestInit)message);

    public void OnSCBeginnerQuestUpdate(object message) => QuestMapModel.Instance.OnSCBeginnerQuestUpdate((SCBeginnerQuestUpdate)message);
}
