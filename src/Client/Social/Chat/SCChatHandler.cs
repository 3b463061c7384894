using Orvex.Net;

/// <summary>Hands what a game server says of its older chat to <see cref="ChatModel"/>.</summary>
public class SCChatHandler : MessageHandler
{
    public override void Register()
    {
        Bind(MsgDef.SCGainChatMessage, static m => ChatModel.Instance.OnSCGainChatMessage((SCGainChatMessage)m));
        Bind(MsgDef.SCSendChatMessage, static m => ChatModel.Instance.SCSendChatMessage((SCSendChatMessage)m));
        Bind(MsgDef.SCBlackList, static m => ChatModel.Instance.SCBlackList((SCBlackList)m));
        Bind(MsgDef.SCGainRoomListMessage, static m => ChatModel.Instance.SCGainRoomListMessage((SCGainRoomListMessage)m));
    }
}
