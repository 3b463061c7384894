using Orvex.Net;

/// <summary>Server messages that a step holds back, to be delivered later in their order.</summary>
public static class GuideMsgIntercept
{
    public readonly record struct InterceptMsg(int msgId, msg_base msg);

    public static readonly List<InterceptMsg> msgList = [];

    /// <summary>Delivers what is held now; what is held meanwhile stays. False when there was nothing.</summary>
    public static bool CheckReleaseMsg()
    {
        InterceptMsg[] due = [.. msgList];
        msgList.Clear();
        foreach (var held in due)
            MsgHandler.RealCall(held.msgId, held.msg);
        return due.Length > 0;
    }

    public static void Clear() => msgList.Clear();
}
