/*
 * Builds the requests to the chat server from the player's data and the callers' arguments and
 * hands them to NewChatNet.Send. Nothing here waits for an answer or keeps state about one. The
 * login also sets the heartbeat going, and RequestChatMsg fetches the history of the public room
 * and, for members, of the alliance. A line without text or a change to a room without an id is
 * dropped silently.
 */
using System.Text.Json;
using Orvex.Net;

/// <summary>Every request to the chat server.</summary>
public class ChatNetManager : Singleton<ChatNetManager>
{
    /// <summary>
    /// System.Text.Json leaves fields out unless told otherwise, so fields of ChatLoginData would
    /// be missing from extraInfo without this.
    /// </summary>
    static readonly JsonSerializerOptions Fields = new() { IncludeFields = true };

    public void RequestChatLogin()
    {
        var player = PlayerModel.Instance;
        var shown = new ChatLoginData
        {
            name = player.Name,
            imageId = player.ImageId,
            level = player.Level,
            medal = player.MedalNum,
            avatarInfo = PlayerAvatarModel.Instance.AvatarInfo,
        };
        NewChatNet.Send(
            new CSZChatLogin
            {
                token = player.loginToken ?? "",
                humanId = player.ID,
                locale = CommonUtil.GetLanguageFromSDK(),
                clientVersion = GlobalConstants.ClientVersion,
                extraInfo = JsonSerializer.Serialize(shown, Fields),
            },
            true
        );
        // Comes after the login has been handed over, so the heartbeat is not set up ahead of it.
        NewChatNetManager.Instance.SetHeartBeat();
    }

    /// <summary>Asks for what was said so far, wherever the player can talk.</summary>
    public void RequestChatMsg()
    {
        RequestGainChatMessage(ChatType.ROOMCHAT);
        // Without an alliance there is no such history to ask for.
        if (AllianceModel.Instance.HasLeague)
            RequestGainChatMessage(ChatType.ALLIANCECHAT);
    }

    public void RequestGainChatMessage(ChatType roomType) => NewChatNet.Send(new CSZChatGainMessage { roomType = (uint)roomType }, false);

    public void RequestSendChatMessage(ChatType roomType, string? content)
    {
        // Stops null and empty text, but not blanks; for the chat's input bar,
        // ChatSendScript.IsReady has already held those back.
        if (!string.IsNullOrEmpty(content))
            NewChatNet.Send(new CSZChatSendMessage { roomType = (uint)roomType, content = content }, true);
    }

    public void RequestGainChatRoomList() => NewChatNet.Send(new CSZChatGainRoomListMessage(), false);

    public void RequestChangeChatRoom(string? roomId)
    {
        if (!string.IsNullOrEmpty(roomId))
            NewChatNet.Send(new CSZChatChangeChatRoom { roomId = roomId }, false);
    }

    public void RequestGainBlackList() => NewChatNet.Send(new CSZChatGainBlackList(), false);

    /// <param name="modifyType"><see cref="ChatRules.Block"/> or <see cref="ChatRules.Unblock"/>.</param>
    public void RequestModifyBlackList(int modifyType, ulong playerId) =>
        NewChatNet.Send(new CSZChatModifyBlackList { modifyType = modifyType, uid = playerId }, false);
}
