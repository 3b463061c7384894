/*
 * Gives orders as an operator does, through OperatorCommand on the servers' data folder, and
 * checks what players then receive. The servers notice an order on their own, so most tests skip a
 * second before they look. All tests of the class share the same servers and whatever was ordered
 * before, so each uses player names of its own.
 */
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>What whoever runs the servers tells the players, closes and opens.</summary>
public class OperatorTests(TestServers servers) : IClassFixture<TestServers>
{
    /// <summary>
    /// anna has an account but is away, bert is playing, and carl does not exist yet. anna later
    /// gets the announcement but not the toast, bert does not get it again, and carl, who came
    /// after it, gets nothing.
    /// </summary>
    [Fact]
    public async Task Everybody_reads_an_announcement_once_and_a_toast_only_while_they_play()
    {
        using (await servers.Enter("anna")) { }
        using var present = await servers.Enter("bert");
        // Braces and an apostrophe must arrive as typed, so the text may not pass through any
        // formatting.
        Operate("announce", "News", "{0} is no number; it's a joke");
        Operate("toast", "Tea is ready.");
        servers.Skip(TimeSpan.FromSeconds(1));
        Assert.True(await present.Next<SCInformMsg>() is { channel: 1, title: "News", content: "{0} is no number; it's a joke" });
        Assert.True(await present.Next<SCInformMsg>() is { channel: 2, content: "Tea is ready." });

        servers.Skip(TimeSpan.FromDays(2));
        using var late = await servers.Enter("anna");
        using var again = await servers.Enter("bert");
        using var newcomer = await servers.Enter("carl");
        servers.Skip(TimeSpan.FromSeconds(1));
        Assert.Equal("News", Assert.Single(await late.All<SCInformMsg>()).title);
        Assert.Empty(await again.All<SCInformMsg>());
        Assert.Empty(await newcomer.All<SCInformMsg>());
    }

    [Fact]
    public async Task A_closed_feature_refuses_what_would_begin_and_clients_know_it()
    {
        using var client = await servers.Enter("dora");
        Operate("close", "codes");
        servers.Skip(TimeSpan.FromSeconds(1));
        // The switch value is a list: one entry while the feature is closed, none when it is open.
        Assert.Equal("[{}]", Switch(await client.Next<SCGameSwitchList>()));
        await client.Ask<SCGameFunctionClosedMsg>(new CSUseGiftCode { giftcode = "x" });

        Operate("open", "codes");
        servers.Skip(TimeSpan.FromSeconds(1));
        Assert.Equal("[]", Switch(await client.Next<SCGameSwitchList>()));
        // The code does not exist, but now the gift code's own answer comes instead of the notice
        // that the function is closed.
        await client.Ask<SCUseGiftCode>(new CSUseGiftCode { giftcode = "x" });

        static string Switch(SCGameSwitchList list) =>
            list.switchs.Single(item => item.switchKey == "giftcode_func_special_control").switchValue;
    }

    [Fact]
    public async Task Devices_follow_topics_until_they_are_told_to_leave_them()
    {
        using var client = await servers.Enter("emil");
        Operate("follow", "titans");
        Operate("follow", "races");
        servers.Skip(TimeSpan.FromSeconds(1));
        // The topics come sorted and in one message, though titans was ordered first.
        Assert.True(await client.Next<SCPushTopics>() is { newTopics: "races,titans", cancelTopics: "" });
        Operate("unfollow", "titans");
        using var other = await servers.Enter("fred");
        // A device that was not there before is also told to cancel titans.
        Assert.True(other.Received.OfType<SCPushTopics>().Single() is { newTopics: "races", cancelTopics: "titans" });
    }

    [Fact]
    public void An_order_that_makes_no_sense_is_refused()
    {
        string[][] orders =
        [
            ["announce", "News"],
            ["announce", " ", "x"],
            ["announce", "News", new string('x', 401)],
            ["toast", ""],
            ["close", "heaven"],
            ["follow"],
            ["dance"],
        ];
        // Assert.Throws wants exactly ArgumentException, so a derived type would fail. The orders
        // lack a part, have a blank or empty text, are too long, or name an unknown feature or
        // command.
        Assert.All(orders, order => Assert.Throws<ArgumentException>(() => Operate(order)));
    }

    void Operate(params string[] order) => OperatorCommand.Run([.. order, "--data", servers.Settings.DataFolder], servers.Clock);
}
