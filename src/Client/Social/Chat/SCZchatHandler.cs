/*
 * Routes what the chat server sends to NewChatModel, which updates its lists or notifies the
 * windows; the login result alone is handled here, as it changes no chat state.
 */
using Orvex.Net;

/// <summary>Hands what the chat server says to the chat's model.</summary>
public class SCZchatHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCZChatLoginResult>(OnSCZChatLoginResult);
        Bind<SCZChatGainMessage>(static m => NewChatModel.Instance.OnSCGainChatMessage(m));
        Bind<SCZChatSendMessage>(static m => NewChatModel.Instance.SCSendChatMessage(m));
        Bind<SCZChatBlackList>(static m => NewChatModel.Instance.SCBlackList(m));
        Bind<SCZChatGainRoomListMessage>(static m => NewChatModel.Instance.SCGainRoomListMessage(m));
        Bind<SCZChatChangeChatRoom>(static m => NewChatModel.Instance.OnSCChatChangeChatRoom(m));
    }

    static void OnSCZChatLoginResult(SCZChatLoginResult message)
    {
        // Codes from 1 up mean success, so 0 and negatives are logged; the player is shown nothing
        // here.
        if (message.resultCode < 1)
            LogHub.Error($"OnSCZChatLoginResult resultCode==={message.resultCode}");
    }
}
