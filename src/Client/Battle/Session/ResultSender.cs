using Orvex.Net;

/// <summary>Brings a battle's result to the server: waits for the connection, repeats it, and takes one answer for it.</summary>
public sealed class ResultSender
{
    const float ResendSeconds = 4;
    const int MostResends = 6;
    const float ConnectionCheckSeconds = 5 / 60f;
    const int MostConnectionChecks = 300;

    /// <summary>A result has been sent, and no answer has come.</summary>
    bool isSendResult;

    Routine? delayCallBattleResultRoutine;

    public void Send(DBattleResult record) => IsSocketconnect(record, 0);

    /// <summary>For a stored result, which the server will ask for again if it gets lost.</summary>
    public void SendOnce(DBattleResult record)
    {
        isSendResult = true;
        Net.Send(
            GameConfigManager.Instance.IsFightingMsg ? new CSBattleResultTest { result = record } : new CSBattleResult { result = record },
            true
        );
    }

    /// <summary>False when none was awaited: a slow answer has met a repetition, and this is the answer to that.</summary>
    public bool TakeAnswer()
    {
        var wasAwaited = isSendResult;
        Forget();
        return wasAwaited;
    }

    public void Forget()
    {
        isSendResult = false;
        delayCallBattleResultRoutine?.Stop();
    }

    /// <summary>The backup stays, and the server asks for it after the next login.</summary>
    static void GiveUp()
    {
        if (!BattleManager.Instance.IsInBattle)
            return;
        BattleManager.Instance.IsInBattle = false;
        JumpManager.Instance.EnterHomeScreen(false, true);
        NetConnectManager.Instance.UnConnectTip();
    }

    void IsSocketconnect(DBattleResult record, int checks)
    {
        if (NetManager.Instance.IsConnected)
            SendBattleResult(record, 1);
        else if (checks < MostConnectionChecks)
            delayCallBattleResultRoutine = EngineUtil.SetTimeOut(ConnectionCheckSeconds, () => IsSocketconnect(record, checks + 1));
        else
            GiveUp();
    }

    void SendBattleResult(DBattleResult record, int sendResultTime)
    {
        SendOnce(record);
        delayCallBattleResultRoutine = EngineUtil.SetTimeOut(ResendSeconds, () => DelayCallBattleResult(record, sendResultTime));
    }

    void DelayCallBattleResult(DBattleResult record, int sendResultTime)
    {
        if (!BattleManager.Instance.IsInBattle)
            return;
        LogHub.Error($"csBattleResult time out : {sendResultTime}");
        if (sendResultTime > MostResends)
            GiveUp();
        else
            SendBattleResult(record, sendResultTime + 1);
    }
}
