using Orvex.Net;

/// <summary>Hands the messages of the alliance war to the models that own their data.</summary>
public class SCLeagueBattleHandler : MessageHandler
{
    public override void Register() => Bind(MsgDef.SCLeagueWarBattle, OnSCLeagueWarBattle);

    public void OnSCLeagueWarBattle(object message) => BattleServerModel.Instance.SCLeagueWarBattle((SCLeagueWarBattle)message);
}
