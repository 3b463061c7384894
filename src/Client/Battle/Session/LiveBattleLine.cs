using Orvex.Net;

/// <summary>The line of a battle that the server has started.</summary>
public sealed class LiveBattleLine(BattleStart start, ResultSender sender) : IBattleLine
{
    public void Entered()
    {
        BattleAnalytics.EnterBattleCollection(start);
        BattleServerModel.Instance.UseBattleEnergy();
    }

    public void Played(DBattleResultEvent input)
    {
        if (GameConfigManager.Instance.IsFightingMsg)
            Net.Send(new CSBattleResultEventTest { events = input }, true);

        BattlePingManager.Instance.SendBattlePing();
    }

    public void WaveBeaten(int wave) => BattleAnalytics.KillWaveCollection(start, wave);

    public void BackUp(DBattleResult record) => BattleBackup.SaveBattleDataLocal(record);

    public void Ended(bool win) => BattleAnalytics.BattleEndDataCollection(start, win);

    public bool OfferRevival(Action declined) => start.Type == BattleType.QUEST_MONTH_RACE && RevivalOffer.Show(declined);

    public void Send(DBattleResult record) => sender.Send(record);

    public void Fled() => BattleExits.FreeBattle(start);
}
