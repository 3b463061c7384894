/*
 * Asks for the public room's messages when the chat login is answered, then keeps the newest from
 * that reply and from later sent messages. Register and UnRigester have to cover the same
 * messages.
 */
namespace Hot_Project;

/// <summary>Follows the public chat, so that the HUD can show what was said last.</summary>
sealed class PublicChat : IMessageHandler
{
    public static readonly PublicChat Instance = new();

    const uint PublicRoom = 1;

    public event Action? Changed;

    /// <summary>The newest message, or none so far.</summary>
    public DZChatMessageInfo? Last { get; private set; }

    public void Register()
    {
        MsgHandler.RegPatch(MsgDef.SCZChatLoginResult, _ => NewChatNet.Send(new CSZChatGainMessage { roomType = PublicRoom }, wait: false));
        MsgHandler.RegPatch(MsgDef.SCZChatGainMessage, message => Take(((SCZChatGainMessage)message).chatRoom, ((SCZChatGainMessage)message).chatMessage));
        MsgHandler.RegPatch(MsgDef.SCZChatSendMessage, message => Take(((SCZChatSendMessage)message).chatRoom, ((SCZChatSendMessage)message).chatMessage));
    }

    public void UnRigester()
    {
        MsgHandler.UnRegPatch(MsgDef.SCZChatLoginResult);
        MsgHandler.UnRegPatch(MsgDef.SCZChatGainMessage);
        MsgHandler.UnRegPatch(MsgDef.SCZChatSendMessage);
    }

    void Take(DZChatRoomInfo? room, List<DZChatMessageInfo> messages)
    {
        // A missing room passes, since only a room of another type is refused. Orders 7, 9, 8 give
        // 9; an empty list gives null and leaves Last alone.
        if (room is { roomType: not PublicRoom } || messages.MaxBy(message => message.order) is not { } newest)
            return;
        // Set before the event, so that listeners read the new message.
        Last = newest;
        Changed?.Invoke();
    }
}
