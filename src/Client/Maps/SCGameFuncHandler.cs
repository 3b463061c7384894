using Orvex.Net;

/// <summary>Hands on the messages of a new player's first days.</summary>
public class SCGameFuncHandler : IMessageHandler
{
    public void Register()
    {
        MsgHandler.Reg(MsgDef.SCBeginnerQuestInit, OnSCBeginnerQuestInit);
        MsgHandler.Reg(MsgDef.SCBeginnerQuestUpdate, OnSCBeginnerQuestUpdate);
    }

    public void UnRigester()
    {
        MsgHandler.UnReg(MsgDef.SCBeginnerQuestInit);
        MsgHandler.UnReg(MsgDef.SCBeginnerQuestUpdate);
    }

    public void OnSCBeginnerQuestInit(object message) => QuestMapModel.Instance.OnSCBeginnerQuestInit((SCBeginnerQuestInit)message);

    public void OnSCBeginnerQuestUpdate(object message) => QuestMapModel.Instance.OnSCBeginnerQuestUpdate((SCBeginnerQuestUpdate)message);
}
