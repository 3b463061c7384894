/*
 * Plays out bans, kicks and the question for a rating against running servers that all tests of
 * the class share. Each test therefore has players of its own, and none may count on a certain
 * date, as others move the clock too. Operate gives an operator's order on the servers' data
 * folder, and skipping a second lets the servers act on it towards players who are online. Enter
 * brings a player into the game, while LogIn stops at the login's answer, so that a refusal can be
 * read.
 */
using System.Globalization;
using System.Text.Json;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>Bans, kicks and the question for a rating.</summary>
public class AccountTests(TestServers servers) : IClassFixture<TestServers>
{
    [Fact]
    public async Task A_banned_player_is_sent_away_and_stays_out_until_they_are_forgiven()
    {
        using var client = await servers.Enter("anna");
        // The id is given in small letters and must still be found. The reason has a quote and
        // dashes, which must come back unchanged in the refusal below.
        Assert.Equal(
            $"{client.Human.name} is banned.",
            Operate("ban", client.Human.shrotId.ToLowerInvariant(), "account", "forever", "Rude'; --")
        );
        servers.Skip(TimeSpan.FromSeconds(1));
        Assert.Equal(-13, (await client.Next<SCKickPlayer>()).resultCode);

        var refusal = await LogIn("anna");
        // A ban without end has "-1" where a limited one has its end in milliseconds, and no token
        // comes with the refusal.
        Assert.Equal((-13, "Rude'; --", "-1", false), (refusal.resultCode, refusal.resultReason, refusal.param1, refusal.tokenSpecified));
        // What was given before opens no door either.
        using var again = await servers.Connect();
        Assert.Equal(0, (await again.Ask<SCCharacterLoginResult>(new CSCharacterLogin { token = client.LoginToken })).resultCode);
        // The reconnection is a second way in beside the login token; both were handed out before
        // the ban, and 0 refuses them.
        Assert.Equal(0, (await again.Ask<SCAccountReconnectResult>(client.Reconnection)).resultCode);

        // No time is skipped after this, so the login itself must see that the ban is lifted.
        Operate("unban", client.Human.shrotId);
        Assert.Equal(1, (await LogIn("anna")).resultCode);
    }

    [Fact]
    public async Task A_ban_ends_by_itself_and_a_lesser_one_is_only_told()
    {
        using var client = await servers.Enter("bert");
        Operate("ban", client.Human.shrotId, "chat", "forever", "Loud");
        // Two kinds of ban stand side by side here: the account's ends after two days, the chat's
        // never does.
        Operate("ban", client.Human.shrotId, "account", "2", "Louder");
        // The login came a moment before the ban, so the difference is slightly more than two days
        // and is rounded.
        var left = long.Parse((await LogIn("bert")).param1, CultureInfo.InvariantCulture) - client.Human.lastLoginDate;
        Assert.Equal(2, Math.Round(TimeSpan.FromMilliseconds(left).TotalDays));

        servers.Skip(TimeSpan.FromDays(3));
        using var again = await servers.Enter("bert");
        // Single also proves that the account's ban, over after two of the three days, is no
        // longer listed.
        var ban = Assert.Single(again.Received.OfType<SCHumanBaninfoUpdate>().Single().baninfos);
        Assert.Equal((2, "Loud"), (ban.banType, ban.banReason));
    }

    [Fact]
    public async Task A_player_hears_at_once_of_a_ban_that_is_set_or_lifted()
    {
        using var client = await servers.Enter("berta");
        Operate("ban", client.Human.shrotId, "chat", "forever", "Loud");
        servers.Skip(TimeSpan.FromSeconds(1));
        Assert.True(await client.Next<SCHumanBaninfoUpdate>() is { baninfos: [{ banType: 2, banTime: -1 }] });

        Operate("unban", client.Human.shrotId);
        servers.Skip(TimeSpan.FromSeconds(1));
        // A lifted ban is still sent with its type, with the time 0 in place of -1; an empty list
        // would not do.
        Assert.True(await client.Next<SCHumanBaninfoUpdate>() is { baninfos: [{ banType: 2, banTime: 0 }] });

        Assert.Equal(0, await Order());
        Operate("ban", client.Human.shrotId, "purchases", "forever", "Stolen card");
        // No second is skipped before this order, so a ban on purchases must count at the very
        // next request.
        Assert.NotEqual(0, await Order());

        async Task<int> Order() => (await client.Ask<SCRequestOrderId>(new CSRequestOrderId { productSn = 101 })).ret;
    }

    [Fact]
    public async Task An_order_that_makes_no_sense_bans_nobody()
    {
        using var client = await servers.Enter("carl");
        var id = client.Human.shrotId;
        // Each order has one mistake: an unknown player, an unknown kind, a negative time, no time
        // and reason, and a port above 65535. The last is complete but for the port, so nothing
        // may be written before all of it is checked.
        string[][] orders =
        [
            ["ban", "NOBODY", "account", "1", "x"],
            ["ban", id, "9", "1", "x"],
            ["ban", id, "account", "-1", "x"],
            ["ban", id, "account"],
            ["ban", id, "account", "1", "x", "--game-port", "70000"],
        ];
        Assert.All(orders, order => Assert.Throws<ArgumentException>(() => Operate(order)));
        Assert.Equal(1, (await LogIn("carl")).resultCode);
    }

    [Fact]
    public async Task A_replaced_client_is_told_why_and_cannot_take_the_game_back()
    {
        using var first = await servers.Enter("dora");
        // The chat has a port and a connection of its own, which must fall together with the
        // game's when the player is replaced.
        using var chat = await GameClient.Connect(servers.Host.ChatPort);
        var chatLogin = new CSZChatLogin { token = first.LoginToken, humanId = first.Human.id };
        Assert.Equal(1, (await chat.Ask<SCZChatLoginResult>(chatLogin)).resultCode);
        using var second = await servers.Enter("dora");
        Assert.Equal(-11, (await first.Next<SCKickPlayer>()).resultCode);
        // The closed connection shows as a failed read; any kind of IOException will do.
        await Assert.ThrowsAnyAsync<IOException>(chat.Next<SCZChatLoginResult>);

        using var again = await servers.Connect();
        Assert.Equal(0, (await again.Ask<SCAccountReconnectResult>(first.Reconnection)).resultCode);
        Assert.Equal(0, (await again.Ask<SCCharacterLoginResult>(new CSCharacterLogin { token = first.LoginToken })).resultCode);
        // The replaced client's attempts must not have thrown out the new one, which still gets
        // its answer.
        await second.Ask<SCPing>(new CSPing());
    }

    [Fact]
    public async Task A_player_who_comes_back_is_asked_for_a_rating_until_they_have_answered()
    {
        using var first = await servers.Enter("emil");
        servers.Skip(TimeSpan.FromDays(3));
        using var second = await servers.Enter("emil");
        using var third = await servers.Enter("emil");
        // The third login follows the second without a skip: the question comes again because it
        // is unanswered, not because more days have passed.
        Assert.Equal([false, true, true], [IsAsked(first), IsAsked(second), IsAsked(third)]);

        // An answer that says nothing must not ask again.
        Assert.Equal(3, (await third.Ask<SCGameRate>(new CSGameRate { rateRecord = 0 })).rateRecord);
        using var fourth = await servers.Enter("emil");
        Assert.False(IsAsked(fourth));

        // A rateRecord of 0 from the servers is the question; the 3 that answers the player is a
        // message of the same type and must not count.
        static bool IsAsked(GameClient client) => client.Received.Exists(message => message is SCGameRate { rateRecord: 0 });
    }

    /// <summary>
    /// Hands over the servers' own clock, so that a ban's end is reckoned in the time that the
    /// tests skip through.
    /// </summary>
    string Operate(params string[] order) => OperatorCommand.Run([.. order, "--data", servers.Settings.DataFolder], servers.Clock);

    async Task<SCLoginResult> LogIn(string uid)
    {
        var token = (await servers.AskLobby(uid, "secret of " + uid)).GetProperty("token").GetString();
        // Closed on return, so a login that succeeds leaves no open connection behind.
        using var client = await servers.Connect();
        return await client.Ask<SCLoginResult>(new CSLogin { loginStr = JsonSerializer.Serialize(new { uid, token }) });
    }
}
