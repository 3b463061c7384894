/*
 * Connects a running battle to the server, the analytics and the disk backup. Entered reports the
 * start and spends the battle's energy under its token; inputs, beaten waves and backups follow,
 * and the result goes out through the sender.
 */
using Orvex.Net;

/// <summary>The line of a battle that the server has started.</summary>
public sealed class LiveBattleLine(BattleStart start, ResultSender sender) : IBattleLine
{
    public void Entered()
    {
        BattleAnalytics.EnterBattleCollection(start);
        var server = BattleServerModel.Instance;
        // Without a token there is no battle to charge for, so neither the energy message nor the
        // string swap happens.
        if (server.battleToken.Length == 0)
            return;

        Net.Send(new CSUseBattleEnergy { token = server.battleToken }, true);
        server.BattleDataSwapString();
    }

    public void Played(DBattleResultEvent input)
    {
        if (GameConfigManager.Instance.IsFightingMsg)
            Net.Send(new CSBattleResultEventTest { events = input }, true);

        BattlePingManager.Instance.SendBattlePing();
    }

    public void WaveBeaten(int wave) => BattleAnalytics.KillWaveCollection(start, wave);

    public void BackUp(DBattleResult record) => BattleBackup.Write(record);

    public void Ended(bool win) => BattleAnalytics.BattleEndDataCollection(start, win);

    /// <summary>
    /// For other battle types the offer isn't shown and the answer is false.
    /// </summary>
    public bool OfferRevival(Action declined) => start.Type == BattleType.QUEST_MONTH_RACE && RevivalOffer.Show(declined);

    public void Send(DBattleResult record) => sender.Send(record);

    public void Fled() => BattleExits.FreeBattle(start);
}
