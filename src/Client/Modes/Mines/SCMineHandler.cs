using Orvex.Net;

/// <summary>Hands the messages of the mine war to the models that own their data.</summary>
public class SCMineHandler : MessageHandler
{
    public override void Register() => Bind(MsgDef.SCMineBattle, OnSCMineBattle);

    public void OnSCMineBattle(object message) => BattleServerModel.Instance.SCMineBattle((SCMineBattle)message);
}
