/*
 * Queues chat lines, saves them and reads them back. Post only builds a message and puts it into
 * the world's outbox; Keep numbers a message and writes it to the chat table, and Read decodes the
 * saved bodies. Numbers run across all rooms, while Keep trims just the room it has written to.
 */
using System.Buffers;
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Storage;
using ProtoBuf.Meta;

namespace Kettlehelm.Servers.Chat;

/// <summary>The last lines of every room.</summary>
static class ChatLog
{
    const int Kept = 50;

    /// <summary>Puts a line into a room once the request is saved.</summary>
    public static void Post(
        World world,
        DZChatRoomInfo room,
        DZChatUserInfo sender,
        string text,
        uint type = ChatRules.PlayerLine,
        List<long>? members = null
    )
    {
        var message = new DZChatMessageInfo
        {
            roomId = room.roomId,
            uidInfo = sender,
            content = text,
            contentType = type,
            receivedTime = (ulong)world.Now,
        };
        // The message has no order yet; Keep assigns it.
        world.Outbox.Posts.Add(new ChatPost(room, message, members));
    }

    /// <summary>Gives the line its number and saves it.</summary>
    public static void Keep(Database database, DZChatMessageInfo message)
    {
        // Reading the highest number and inserting the next belong together: two calls that
        // overlapped would draw the same one.
        var order = 1 + database.Find<long>("SELECT max(number) FROM chat");
        // Must be set before encoding, since Read restores the message from its body alone and
        // does not select the number column.
        message.order = (ulong)order;
        var body = new ArrayBufferWriter<byte>();
        MessageCodec.Encode(message, body);
        database.Execute("INSERT INTO chat (number, room, body) VALUES ($0, $1, $2)", order, message.roomId, body.WrittenSpan.ToArray());
        // The offset skips the 50 newest lines of the room and finds the 51st, which goes along
        // with everything older. With 50 lines or fewer the inner query finds nothing, and nothing
        // is deleted.
        database.Execute(
            "DELETE FROM chat WHERE room = $0 AND number <= (SELECT number FROM chat WHERE room = $0 ORDER BY number DESC LIMIT 1 OFFSET $1)",
            message.roomId,
            Kept
        );
    }

    /// <summary>The newest first.</summary>
    public static List<DZChatMessageInfo> Read(Database database, DZChatRoomInfo room) =>
        database.Read(
            "SELECT body FROM chat WHERE room = $0 ORDER BY number DESC LIMIT $1",
            row => RuntimeTypeModel.Default.Deserialize<DZChatMessageInfo>((ReadOnlySpan<byte>)row.GetFieldValue<byte[]>(0)),
            room.roomId,
            Kept
        );

    /// <summary>A player as shown beside their lines.</summary>
    public static DZChatUserInfo UserOf(Player player) =>
        player.Portray(new DZChatUserInfo { uid = (ulong)player.Id, leagueRank = Alliances.Of(player)?.Member(player.Id)?.rank ?? 0 });
}
