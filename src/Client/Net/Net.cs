namespace Orvex.Net;

/// <summary>The way to the game server.</summary>
public static class Net
{
    /// <summary>To be called when the game server has shaken hands. The game connection binds it.</summary>
    public static Action? HandShakeSuccess { get; set; }

    /// <summary>Sends a request. With <paramref name="wait"/> the player sees that the game waits, until something arrives.</summary>
    public static void Send(msg_base message, bool wait)
    {
        if (message._msgid() != MsgDef.CSPushToken)
            WaitManager.Instance.Add(message._msgid(), wait);
        NetManager.Instance.Send(message);
        MsgHandler.Sent(message);
    }
}
