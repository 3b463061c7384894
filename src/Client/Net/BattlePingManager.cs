namespace Orvex.Net;

/// <summary>Tells the server from time to time that a battle is still being fought.</summary>
public sealed class BattlePingManager : PlainSingleton<BattlePingManager>
{
    float keepAliveSeconds = 60;
    double lastPing = double.NegativeInfinity;

    /// <summary>Takes the interval from the constants.</summary>
    public void InitBattleKeepAlive() => keepAliveSeconds = ConfConstants.Float("BATTLE_KEEP_ALIVE_SECONDS", keepAliveSeconds);

    /// <summary>Sends the sign of life if one is due.</summary>
    public void SendBattlePing()
    {
        if (Clock.UnscaledTime - lastPing <= keepAliveSeconds)
            return;
        lastPing = Clock.UnscaledTime;
        Net.Send(new CSBattlePing(), false);
    }
}
