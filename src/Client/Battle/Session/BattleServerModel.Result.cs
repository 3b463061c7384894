using Orvex.Net;

// Sending the result, also from the backup.
public partial class BattleServerModel
{
    /// <summary>The server asks for whatever battle is stored.</summary>
    public const string AnyToken = "-1";

    readonly ResultSender sender = new();

    /// <summary>Tells the server that the battle has begun, and saves it from now on.</summary>
    public void UseBattleEnergy()
    {
        if (battleToken.Length == 0)
            return;
        Net.Send(new CSUseBattleEnergy { token = battleToken }, true);
        BattleDataSwapString();
    }

    /// <summary>An answer has come, and nothing is sent again. False for a second answer to the same record.</summary>
    public bool SetBattleResultBool() => sender.TakeAnswer();

    public void SendBattleDetailLogReport()
    {
        if (dBattleResult is { } record)
            Net.Send(
                new CSBattleDetailLogReport
                {
                    battleType = record.battleType,
                    token = record.token,
                    battleLog = battleResultLogList,
                },
                true
            );
    }

    /// <summary>The server has never heard how the battle of this token ended: it gets what was saved of it.</summary>
    public void SendBattleDataLocal(string token)
    {
        if (BattleBackup.Read() is not { } stored)
            return;
        if (token != AnyToken && token != stored.token)
        {
            LogHub.Info("SendBattleDataLocal ：the stored battle is another one");
            return;
        }
        if (stored.token.Length > 0 && stored.waves.Exists(static wave => wave.events.Count > 0))
            Net.Send(new CSUseBattleEnergy { token = stored.token }, true);
        sender.SendOnce(stored);
    }
}
