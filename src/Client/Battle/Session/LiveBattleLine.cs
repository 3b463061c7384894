/*
 * Carries what happens in a live battle to the server, the disk and the battle's kind. Entering
 * announces the battle, each input sends a ping, and the result goes to the shared ResultSender,
 * which repeats it until an answer comes or it gives up.
 */
using Orvex.Net;

/// <summary>The line of a battle that the server has started.</summary>
public sealed class LiveBattleLine(BattleStart start, ResultSender sender) : IBattleLine
{
    readonly BattleKind kind = BattleKinds.Of(start.Type)!;

    public void Entered()
    {
        kind.EnterBattleCollection(start.LevelId);
        // Sends nothing while the battle's token is empty.
        BattleServerModel.Instance.UseBattleEnergy();
    }

    public void Played(DBattleResultEvent input)
    {
        if (GameConfigManager.Instance.IsFightingMsg)
            Net.Send(new CSBattleResultEventTest { events = input }, true);
        BattlePingManager.Instance.SendBattlePing();
    }

    public void WaveBeaten(int wave) => kind.KillWaveCollection(start.LevelId, wave);

    public void BackUp(DBattleResult record) => BattleBackup.SaveBattleDataLocal(record);

    public void Ended(bool win) => kind.BattleEndDataCollection(start.LevelId, win);

    public bool OfferRevival(Action declined) => kind.OfferRevival(declined);

    public void Send(DBattleResult record) => sender.Send(record);

    public void Fled() => kind.FreeBattle(start);
}
