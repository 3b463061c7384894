/*
 * Checks the chat server, which has its own port and its own login, and the reporting of players,
 * which goes through the game server. Enter joins the two: it enters the game to get a token, logs
 * in to the chat with it and returns the chat line alone. The tests then send to rooms and read
 * either what is pushed or the room's history. They share one set of servers, so messages from one
 * test can remain in a room that another one reads.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

public class ChatTests(TestServers servers) : IClassFixture<TestServers>
{
    [Fact]
    public async Task Players_in_a_room_read_each_other()
    {
        using var anna = await Enter("anna");
        using var bert = await Enter("bert");
        anna.Send(new CSZChatSendMessage { roomType = 1, content = "Hello <b>there</b>" });

        // The sender gets their own message back like everyone else in the room, with its markup
        // unchanged.
        foreach (var reader in new[] { anna, bert })
        {
            var heard = (await reader.Next<SCZChatSendMessage>()).chatMessage.Single();
            Assert.Equal(("Hello <b>there</b>", 0u), (heard.content, heard.contentType));
            Assert.True(heard.receivedTime > 0);
        }
        // who comes later reads it too, in order
        bert.Send(new CSZChatSendMessage { roomType = 1, content = "Hi" });
        // Waits until the message has gone round, so that it is in the history before the next
        // player asks for it.
        await bert.Next<SCZChatSendMessage>();
        using var carl = await Enter("carl");
        var earlier = await carl.Ask<SCZChatGainMessage>(new CSZChatGainMessage { roomType = 1 });
        Assert.Equal(
            ["Hello <b>there</b>", "Hi"],
            earlier.chatMessage.OrderBy(message => message.order).Select(message => message.content)
        );
        Assert.Contains('#', earlier.chatRoom!.roomId);

        servers.Change(bert, player => Bans.Set(player.World.Database, player.Id, BanKind.Chat, BanRules.Forever, "rude"));
        bert.Send(new CSZChatSendMessage { roomType = 1, content = "Grrr" });
        // A banned player's message brings no echo to wait for. The ping goes down the same line
        // after it, so the message has been dealt with before the history is read.
        await bert.Ask<SCPing>(new CSPing());
        Assert.DoesNotContain((await carl.Ask<SCZChatGainMessage>(new CSZChatGainMessage { roomType = 1 })).chatMessage, message =>
            message.content == "Grrr"
        );

        // no alliance, no channel
        Assert.Equal(1u, (await carl.Ask<SCZChatGainMessage>(new CSZChatGainMessage { roomType = 2 })).ret);
    }

    [Fact]
    public async Task Blocked_players_are_listed_until_they_are_unblocked()
    {
        using var dora = await Enter("dora");
        using var emil = await Enter("emil");
        // The block list carries ids as unsigned numbers, unlike the game.
        var uid = (ulong)emil.Human.id;
        // Reading and changing the list both answer with the whole list, so each step can be
        // checked from its own answer.
        Assert.Empty((await dora.Ask<SCZChatBlackList>(new CSZChatGainBlackList())).blackList);
        Assert.Equal(
            uid,
            (await dora.Ask<SCZChatBlackList>(new CSZChatModifyBlackList { modifyType = 0, uid = uid })).blackList.Single().uid
        );
        // No player has the id 4, so the list keeps its single entry.
        Assert.Single((await dora.Ask<SCZChatBlackList>(new CSZChatModifyBlackList { modifyType = 0, uid = 4 })).blackList);
        Assert.Empty((await dora.Ask<SCZChatBlackList>(new CSZChatModifyBlackList { modifyType = 1, uid = uid })).blackList);
    }

    [Fact]
    public async Task Nobody_speaks_for_another()
    {
        using var fritz = await servers.Enter("fritz");
        using var chat = await GameClient.Connect(servers.Host.ChatPort);
        // Sent before any login. The history read further down shows that it was dropped and not
        // held back until the login.
        chat.Send(new CSZChatSendMessage { roomType = 1, content = "nobody" });
        // The token is genuine but belongs to another id, so the login fails. The line stays open,
        // and the right id is accepted on it afterwards.
        Assert.Equal(
            0,
            (await chat.Ask<SCZChatLoginResult>(new CSZChatLogin { token = fritz.LoginToken, humanId = fritz.Human.id + 1 })).resultCode
        );
        Assert.Equal(
            1,
            (await chat.Ask<SCZChatLoginResult>(new CSZChatLogin { token = fritz.LoginToken, humanId = fritz.Human.id })).resultCode
        );
        var room = await chat.Ask<SCZChatGainMessage>(new CSZChatGainMessage { roomType = 1 });
        Assert.DoesNotContain(room.chatMessage, message => message.content == "nobody");
        // Being logged in does not open every room: 0 is a refusal here, as it is for the login.
        Assert.Equal(0, (await chat.Ask<SCZChatChangeChatRoom>(new CSZChatChangeChatRoom { roomId = "1000#5_1" })).resultCode);
    }

    [Fact]
    public async Task A_player_stays_in_their_room_and_a_busy_one_takes_nothing_from_the_others()
    {
        using var gerd = await Enter("gerd");
        Assert.Equal(0, await Move(gerd, "102#2_1"));
        Assert.Equal(1, await Move(gerd, "102#1_1"));
        // Waiting for the echo makes sure that the message is stored before the other player
        // starts.
        await gerd.Ask<SCZChatSendMessage>(new CSZChatSendMessage { roomType = 1, content = "quiet here" });

        using var hans = await Enter("hans");
        await Move(hans, "103#1_1");
        // Changing rooms brings the history of the new room unasked. It is taken here so that it
        // is not mistaken for the answer to a later request.
        await hans.Next<SCZChatGainMessage>();
        for (var i = 1; i <= 60; i++)
            await hans.Ask<SCZChatSendMessage>(new CSZChatSendMessage { roomType = 1, content = $"{i}" });
        // A room keeps its last 50 messages: of 1 to 60, the first ten are gone and 11 to 60
        // remain.
        Assert.Equal(Enumerable.Range(11, 50).Select(i => $"{i}"), await Said(hans));

        using var again = await Enter("gerd");
        // The player comes back on a new line without choosing a room and is still in the one they
        // moved to. The 60 messages next door have pushed nothing out of it.
        Assert.Equal(["quiet here"], await Said(again));

        static async Task<int> Move(GameClient chat, string room) =>
            (await chat.Ask<SCZChatChangeChatRoom>(new CSZChatChangeChatRoom { roomId = room })).resultCode;

        static async Task<IEnumerable<string>> Said(GameClient chat) =>
            (await chat.Ask<SCZChatGainMessage>(new CSZChatGainMessage { roomType = 1 }))
                .chatMessage.OrderBy(message => message.order)
                .Select(message => message.content);
    }

    [Fact]
    public async Task Only_a_report_about_somebody_else_with_a_reason_is_taken()
    {
        using var ida = await servers.Enter("ida");
        using var jan = await servers.Enter("jan");
        // Reasons 2 and 4 are taken and 5 is not. The last two cases fail because of the target:
        // the reporter themselves, and an id that no player has.
        foreach (
            var (target, reason, ret) in new[]
            {
                (jan.Human.id, 2, 0),
                (jan.Human.id, 4, 0),
                (jan.Human.id, 5, 1),
                (ida.Human.id, 1, 1),
                (4, 1, 1),
            }
        )
            Assert.Equal(
                ret,
                (
                    await ida.Ask<SCReportChat>(
                        new CSReportChat
                        {
                            targetId = target,
                            reportType = reason,
                            chatContent = "rude",
                        }
                    )
                ).ret
            );
    }

    /// <summary>A player in the game, with their line to the chat server.</summary>
    async Task<GameClient> Enter(string uid)
    {
        // The game line closes when this method returns. The chat login is done by then, and the
        // chat line goes on without it.
        using var game = await servers.Enter(uid);
        var chat = await GameClient.Connect(servers.Host.ChatPort);
        // The chat line never entered the game and has no player data of its own, so the id is
        // copied for tests that need to name the player.
        chat.Human.id = game.Human.id;
        var login = new CSZChatLogin { token = game.LoginToken, humanId = game.Human.id };
        Assert.Equal(1, (await chat.Ask<SCZChatLoginResult>(login)).resultCode);
        // The block list follows each login unasked. Left unread, it could pass for the answer to
        // a test's first question about the list.
        await chat.Next<SCZChatBlackList>();
        return chat;
    }
}
