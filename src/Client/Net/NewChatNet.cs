namespace Orvex.Net;

/// <summary>The way to the chat server.</summary>
public static class NewChatNet
{
    /// <summary>Sends a request. With <paramref name="wait"/> it must be answered in time.</summary>
    public static void Send(msg_base message, bool wait)
    {
        if (wait)
            ChatWaitManager.Instance.Add(message._msgid());
        NewChatNetManager.Instance.Send(message);
        MsgHandler.Sent(message);
    }
}
