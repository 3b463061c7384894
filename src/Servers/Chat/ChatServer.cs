/*
 * Runs the chat connections: Serve registers a ChatLine for each one and passes its frames to
 * Answer until the connection ends. Answer decodes a frame and handles it inside world.Do; before
 * a login has set the player, only pings and logins have an effect. What a player writes is not
 * sent to readers directly: Say hands it to ChatLog or AllianceChat, and Spread delivers a saved
 * post to the matching lines. The set of lines is shared by all connections and touched only under
 * its own lock.
 */
using Kettlehelm.Servers.Accounts;
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Net;
using Kettlehelm.Servers.Storage;
using Microsoft.Extensions.Logging;

namespace Kettlehelm.Servers.Chat;

/// <summary>Passes on what players write to each other, in public rooms and in their alliance's channel.</summary>
sealed class ChatServer(World world, AccountBook accounts, ILogger log)
{
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(60);

    readonly HashSet<ChatLine> lines = [];

    public async Task Serve(Line connection)
    {
        var line = new ChatLine(connection);
        lock (lines)
            lines.Add(line);
        try
        {
            await line.Line.Run(frame => Answer(line, frame));
        }
        finally
        {
            // Runs even when the connection fails; otherwise Spread and Tick would go on using a
            // dead line.
            lock (lines)
                lines.Remove(line);
        }
    }

    /// <summary>Ends every connection.</summary>
    public void HangUp() => Lines(_ => true).ForEach(line => line.Line.Abort());

    /// <summary>Ends the player's connections that came with another login.</summary>
    public void EndOthers(long player, string token) =>
        Lines(line => line.Player == player && line.Token != token).ForEach(line => line.Line.Close());

    /// <summary>Hands a line that has been saved to those who read along.</summary>
    public void Spread(ChatPost post)
    {
        var push = new SCZChatSendMessage { chatRoom = post.Room, chatMessage = { post.Message } };
        // If the post has a member list, that alone decides, whatever room the reader sits in.
        // Without one, the reader's current room must match by id; a line that has not logged in
        // has no room and gets nothing.
        foreach (var reader in Lines(line => post.Members?.Contains(line.Player) ?? line.Room?.roomId == post.Room.roomId))
            reader.Line.Send(push);
    }

    public void Tick()
    {
        foreach (var line in Lines(line => line.Line.Silence > LongestSilence))
            line.Line.Abort();
    }

    void Answer(ChatLine line, Frame frame)
    {
        try
        {
            // Decoding happens outside world.Do but inside the try, so a malformed frame is logged
            // and the connection goes on.
            var message = MessageCodec.Decode(frame.Id, frame.Body.Span);
            world.Do(() => Answer(line, message));
            if (message is CSZChatModifyBlackList && line.Player != 0)
                world.Do(() => SendBlockList(line)); // the change is on disk now
        }
        catch (Exception e)
        {
            // Logs the message's name, its size and the type of the exception, but not the
            // content, which may be private talk.
            log.LogWarning(
                "{Name} of {Length} bytes has failed: {Reason}",
                MessageCodec.NameOf(frame.Id),
                frame.Body.Length,
                e.GetType().Name
            );
            if (Trouble.KeyOf(e) is { } trouble and not Trouble.Damaged)
                world.Do(() => world.Online(line.Player)?.TellTrouble(trouble));
        }
    }

    void Answer(ChatLine line, msg_base? message)
    {
        if (message is CSPing)
            line.Line.Send(new SCPing { date = world.Now });
        else if (message is CSZChatLogin login)
            LogIn(line, login);
        // A refused login also ends here. After a successful one the player is set, but the login
        // matches no case below.
        if (line.Player == 0)
            return;
        switch (message)
        {
            case CSZChatGainMessage gain:
                SendMessages(line, RoomOf(line, gain.roomType));
                break;
            // Empty, missing or overlong text matches no case and is dropped without an answer, as
            // is text from a player who may not chat.
            case CSZChatSendMessage { content.Length: > 0 and <= Limits.ChatLine } text:
                if (Bans.MayChat(world, line.Player))
                    Say(line, text.roomType, text.content);
                break;
            case CSZChatGainRoomListMessage:
                line.Line.Send(new SCZChatGainRoomListMessage { roomInfos = ChatRooms.All() });
                break;
            case CSZChatChangeChatRoom change:
                ChangeRoom(line, change.roomId);
                break;
            case CSZChatGainBlackList:
                SendBlockList(line);
                break;
            case CSZChatModifyBlackList change:
                var blocked = world.Player(line.Player).Get<BlockState>().Players;
                // Removing first serves both directions: an unblock is then done, and a repeated
                // block moves the player to the end instead of listing them twice.
                blocked.Remove((long)change.uid);
                // Players cannot block themselves or an id that does not exist.
                if (change.modifyType == ChatRules.Block && (long)change.uid != line.Player && world.Exists((long)change.uid))
                    blocked.Add((long)change.uid);
                // The list runs from the oldest block to the newest, so the oldest gives way. A
                // request adds at most one entry, so removing one is enough.
                if (blocked.Count > Limits.BlockedPlayers)
                    blocked.RemoveAt(0);
                break;
        }
    }

    void LogIn(ChatLine line, CSZChatLogin login)
    {
        var player = accounts.Redeem(PassKind.Login, login.token ?? "");
        // The pass must belong to the very player that the client claims to be. After a refusal
        // the line stays open and may try again.
        if (player == 0 || player != login.humanId)
        {
            line.Line.Send(new SCZChatLoginResult { resultCode = 0 });
            return;
        }
        line.Player = player;
        // Kept so that EndOthers can spare the connection of the login that remains.
        line.Token = login.token!;
        line.Room = ChatRooms.SeatOf(world.Player(player));
        line.Line.Send(new SCZChatLoginResult { resultCode = 1 });
        SendBlockList(line);
    }

    void ChangeRoom(ChatLine line, string? id)
    {
        var player = world.Player(line.Player);
        // An unknown room and one that asks for a higher level are refused alike; the player then
        // stays in the old room.
        var room = ChatRooms.Find(id) is { } found && ChatRooms.Admits(found, player.Human.level) ? found : null;
        line.Line.Send(new SCZChatChangeChatRoom { resultCode = room == null ? 0 : 1 });
        if (room == null)
            return;
        line.Room = room;
        // Saved with the player, so that the next login finds this seat again through SeatOf.
        player.Get<ChatState>().RoomId = room.roomId;
        SendMessages(line, room);
    }

    /// <summary>The room that the client means; null when the player has no alliance.</summary>
    DZChatRoomInfo? RoomOf(ChatLine line, uint type)
    {
        // Any type but ROOMCHAT is taken to mean the alliance's channel.
        if (type == (uint)ChatType.ROOMCHAT)
            return line.Room;
        var alliance = world.AllianceOf(line.Player);
        return alliance == 0 ? null : ChatRooms.OfAlliance(alliance);
    }

    void SendMessages(ChatLine line, DZChatRoomInfo? room) =>
        line.Line.Send(
            room == null
                ? new SCZChatGainMessage { ret = ChatRules.NotOpen }
                : new SCZChatGainMessage { chatRoom = room, chatMessage = ChatLog.Read(world.Database, room) }
        );

    void SendBlockList(ChatLine line) =>
        line.Line.Send(
            new SCZChatBlackList
            {
                blackList = world.Player(line.Player).Get<BlockState>().Players.ConvertAll(id => ChatLog.UserOf(world.Player(id))),
            }
        );

    void Say(ChatLine line, uint roomType, string text)
    {
        var player = world.Player(line.Player);
        if (roomType == (uint)ChatType.ROOMCHAT)
        {
            // The room is set here: Answer lets nobody speak before LogIn has given the line its
            // player and its seat.
            ChatLog.Post(world, line.Room!, ChatLog.UserOf(player), text);
            WardenGuests.Hear(player);
        }
        else if (Alliances.Of(player) is { } alliance)
            AllianceChat.Say(alliance, player, text);
    }

    List<ChatLine> Lines(Func<ChatLine, bool> which)
    {
        // The copy is made under the lock, so callers can send, close or abort outside it while
        // other connections come and go. The filter itself runs under the lock and should stay
        // short.
        lock (lines)
            return lines.Where(which).ToList();
    }

    sealed class ChatLine(Line line)
    {
        public Line Line => line;

        /// <summary>0 until the login.</summary>
        public long Player { get; set; }

        /// <summary>That of the login with which the player came.</summary>
        public string Token { get; set; } = "";

        /// <summary>
        /// Null until LogIn has found the seat; ChangeRoom replaces it only with a room that admits
        /// the player.
        /// </summary>
        public DZChatRoomInfo? Room { get; set; }
    }
}
