using System.Buffers;
using Kettlehelm.Servers.Accounts;
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Net;
using Microsoft.Extensions.Logging;
using ProtoBuf.Meta;

namespace Kettlehelm.Servers.Chat;

/// <summary>Passes on what players write to each other, in public rooms and in their alliance's channel.</summary>
sealed class ChatServer(World world, AccountBook accounts, ILogger log)
{
    const int LongestText = 1000;
    const int KeptMessages = 50;
    const uint PublicRoom = 1;
    const uint NotOpen = 1;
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
            lock (lines)
                lines.Remove(line);
        }
    }

    /// <summary>Ends every connection.</summary>
    public void HangUp() => Lines(_ => true).ForEach(line => line.Line.Abort());

    public void Tick()
    {
        foreach (var line in Lines(line => line.Line.Silence > LongestSilence))
            line.Line.Abort();
    }

    void Answer(ChatLine line, Frame frame)
    {
        try
        {
            var message = MessageCodec.Decode(frame.Id, frame.Body.Span);
            world.Do(() => Answer(line, message));
            if (message is CSZChatModifyBlackList && line.Player != 0)
                world.Do(() => SendBlockList(line)); // the change is on disk now
        }
        catch (Exception e)
        {
            log.LogWarning(
                "{Name} of {Length} bytes has failed: {Reason}",
                MessageCodec.NameOf(frame.Id),
                frame.Body.Length,
                e.GetType().Name
            );
        }
    }

    void Answer(ChatLine line, msg_base? message)
    {
        if (message is CSPing)
            line.Line.Send(new SCPing { date = world.Now });
        else if (message is CSZChatLogin login)
            LogIn(line, login);
        if (line.Player == 0)
            return;

        switch (message)
        {
            case CSZChatGainMessage gain:
                SendMessages(line, RoomOf(line, gain.roomType));
                break;
            case CSZChatSendMessage { content.Length: > 0 and <= LongestText } text:
                if (RoomOf(line, text.roomType) is { } room && Bans.MayChat(world, line.Player))
                    Say(room, line.Player, text.content);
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
                var blocked = world.Player(line.Player).Get<BlockList>().Players;
                blocked.Remove((long)change.uid);
                if (change.modifyType == 0 && (long)change.uid != line.Player && world.Exists((long)change.uid))
                    blocked.Add((long)change.uid);
                break;
        }
    }

    void LogIn(ChatLine line, CSZChatLogin login)
    {
        var player = accounts.Redeem(PassKind.Login, login.token ?? "");
        if (player == 0 || player != login.humanId)
        {
            line.Line.Send(new SCZChatLoginResult { resultCode = 0 });
            return;
        }
        line.Player = player;
        line.Room = ChatRooms.Find(world.Player(player).Get<ChatSeat>().RoomId) ?? ChatRooms.First;
        line.Line.Send(new SCZChatLoginResult { resultCode = 1 });
        SendBlockList(line);
    }

    void ChangeRoom(ChatLine line, string? id)
    {
        var player = world.Player(line.Player);
        var room = ChatRooms.Find(id) is { } found && ChatRooms.Admits(found, player.Human.level) ? found : null;
        line.Line.Send(new SCZChatChangeChatRoom { resultCode = room == null ? 0 : 1 });
        if (room == null)
            return;
        line.Room = room;
        player.Get<ChatSeat>().RoomId = room.roomId;
        SendMessages(line, room);
    }

    /// <summary>The room that the client means; null when the player has no alliance.</summary>
    DZChatRoomInfo? RoomOf(ChatLine line, uint type)
    {
        if (type == PublicRoom)
            return line.Room;
        var alliance = world.AllianceOf(line.Player);
        return alliance == 0 ? null : ChatRooms.OfAlliance(alliance);
    }

    void SendMessages(ChatLine line, DZChatRoomInfo? room) =>
        line.Line.Send(
            room == null ? new SCZChatGainMessage { ret = NotOpen } : new SCZChatGainMessage { chatRoom = room, chatMessage = Read(room) }
        );

    void SendBlockList(ChatLine line) =>
        line.Line.Send(new SCZChatBlackList { blackList = world.Player(line.Player).Get<BlockList>().Players.ConvertAll(UserOf) });

    void Say(DZChatRoomInfo room, long player, string text)
    {
        var order = 1 + world.Database.Find<long>("SELECT max(number) FROM chat");
        var message = new DZChatMessageInfo
        {
            roomId = room.roomId,
            order = (ulong)order,
            uidInfo = UserOf(player),
            content = text,
            receivedTime = (ulong)world.Now,
        };
        var body = new ArrayBufferWriter<byte>();
        MessageCodec.Encode(message, body);
        world.Database.Execute("INSERT INTO chat VALUES ($0, $1, $2)", order, room.roomId, body.WrittenSpan.ToArray());
        world.Database.Execute(
            "DELETE FROM chat WHERE room = $0 AND number <= (SELECT number FROM chat WHERE room = $0 ORDER BY number DESC LIMIT 1 OFFSET $1)",
            room.roomId,
            KeptMessages
        );

        var push = new SCZChatSendMessage { chatRoom = room, chatMessage = { message } };
        foreach (var reader in Lines(line => line.Player != 0 && IsIn(line, room)))
            reader.Line.Send(push);
    }

    bool IsIn(ChatLine line, DZChatRoomInfo room) =>
        room.roomType == ChatRooms.Alliance
            ? ChatRooms.OfAlliance(world.AllianceOf(line.Player)).roomId == room.roomId
            : line.Room?.roomId == room.roomId;

    List<DZChatMessageInfo> Read(DZChatRoomInfo room) =>
        world.Database.Read(
            "SELECT body FROM chat WHERE room = $0 ORDER BY number DESC LIMIT $1",
            row => RuntimeTypeModel.Default.Deserialize<DZChatMessageInfo>((ReadOnlySpan<byte>)row.GetFieldValue<byte[]>(0)),
            room.roomId,
            KeptMessages
        );

    DZChatUserInfo UserOf(long id)
    {
        var human = world.Player(id).Human;
        var alliance = world.Alliance(world.AllianceOf(id));
        return new DZChatUserInfo
        {
            uid = (ulong)id,
            name = human.name,
            level = human.level,
            medal = human.medal,
            imageId = human.imageId,
            avatarInfo = human.avatarInfo,
            leagueId = alliance?.Id ?? 0,
            leagueName = alliance?.Record.Settings.name ?? "",
            leagueRank = alliance?.Member(id)?.rank ?? 0,
        };
    }

    List<ChatLine> Lines(Func<ChatLine, bool> which)
    {
        lock (lines)
            return lines.Where(which).ToList();
    }

    sealed class ChatLine(Line line)
    {
        public Line Line => line;

        /// <summary>0 until the login.</summary>
        public long Player { get; set; }

        public DZChatRoomInfo? Room { get; set; }
    }
}
