using Orvex.Net;

/// <summary>Hands what a game server says of its older chat to <see cref="ChatModel"/>.</summary>
public class SCChatHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCGainChatMessage>(static m => ChatModel.Instance.OnSCGainChatMessage(m));
        Bind<SCSendChatMessage>(static m => ChatModel.Instance.SCSendChatMessage(m));
        Bind<SCBlackList>(static m => ChatModel.Instance.SCBlackList(m));
        Bind<SCGainRoomListMessage>(static m => ChatModel.Instance.SCGainRoomListMessage(m));
    }
}
