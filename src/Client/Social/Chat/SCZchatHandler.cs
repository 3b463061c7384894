using Orvex.Net;

/// <summary>Hands what the chat server says to the chat's model.</summary>
public class SCZchatHandler : IMessageHandler
{
    static readonly (int Id, Action<object> Handler)[] handlers =
    [
        (MsgDef.SCZChatLoginResult, static m => OnSCZChatLoginResult((SCZChatLoginResult)m)),
        (MsgDef.SCZChatGainMessage, static m => NewChatModel.Instance.OnSCGainChatMessage((SCZChatGainMessage)m)),
        (MsgDef.SCZChatSendMessage, static m => NewChatModel.Instance.SCSendChatMessage((SCZChatSendMessage)m)),
        (MsgDef.SCZChatBlackList, static m => NewChatModel.Instance.SCBlackList((SCZChatBlackList)m)),
        (MsgDef.SCZChatGainRoomListMessage, static m => NewChatModel.Instance.SCGainRoomListMessage((SCZChatGainRoomListMessage)m)),
        (MsgDef.SCZChatChangeChatRoom, static m => NewChatModel.Instance.OnSCChatChangeChatRoom((SCZChatChangeChatRoom)m)),
    ];

    public void Register() => Array.ForEach(handlers, static entry => MsgHandler.Reg(entry.Id, entry.Handler));

    public void UnRigester() => Array.ForEach(handlers, static entry => MsgHandler.UnReg(entry.Id));

    static void OnSCZChatLoginResult(SCZChatLoginResult message)
    {
        if (message.resultCode < 1)
            LogHub.Error($"OnSCZChatLoginResult resultCode==={message.resultCode}");
    }
}
