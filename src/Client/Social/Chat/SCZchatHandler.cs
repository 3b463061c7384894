using Orvex.Net;

/// <summary>Hands what the chat server says to the chat's model.</summary>
public class SCZchatHandler : MessageHandler
{
    public override void Register()
    {
        Bind(MsgDef.SCZChatLoginResult, static m => OnSCZChatLoginResult((SCZChatLoginResult)m));
        Bind(MsgDef.SCZChatGainMessage, static m => NewChatModel.Instance.OnSCGainChatMessage((SCZChatGainMessage)m));
        Bind(MsgDef.SCZChatSendMessage, static m => NewChatModel.Instance.SCSendChatMessage((SCZChatSendMessage)m));
        Bind(MsgDef.SCZChatBlackList, static m => NewChatModel.Instance.SCBlackList((SCZChatBlackList)m));
        Bind(MsgDef.SCZChatGainRoomListMessage, static m => NewChatModel.Instance.SCGainRoomListMessage((SCZChatGainRoomListMessage)m));
        Bind(MsgDef.SCZChatChangeChatRoom, static m => NewChatModel.Instance.OnSCChatChangeChatRoom((SCZChatChangeChatRoom)m));
    }

    static void OnSCZChatLoginResult(SCZChatLoginResult message)
    {
        if (message.resultCode < 1)
            LogHub.Error($"OnSCZChatLoginResult resultCode==={message.resultCode}");
    }
}
