using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>The machine's clock is wrong for a while. What a player has stays, nothing comes twice, and nothing takes longer.</summary>
public class ClockTests : OwnServersTest
{
    /// <summary>By how many days the clock is wrong, one after the other, and whether the servers start anew each time.</summary>
    public static TheoryData<int[], bool> WrongClocks =>
        new()
        {
            { [-30], true },
            { [-30], false },
            { [-365 * 20], true },
            { [-2], true },
            { [3], true },
            { [3], false },
            { [30], true },
            { [30], false },
            // Somebody sets the day, the month and the year, and the system applies each at once.
            { [-2553, -2526, -2191], true },
            { [-2553, -2526, -2191], false },
            { [2, 0, -28], false },
        };

    [Theory, MemberData(nameof(WrongClocks))]
    public async Task A_clock_that_is_wrong_for_a_while_takes_nothing_away(int[] days, bool startsAnew)
    {
        var client = await Enter("late");
        var now = Servers.Host.World.Now;
        Servers.Skip(TimeSpan.FromMilliseconds(PassState.Rounds.At(now).End - now));
        Servers.Change(client, player =>
        {
            PassState.Of(player).Pass.payFlag = 1;
            PassState.Of(player).Pass.level = 2;
            MailState.Deliver(player, "title", "text", new DDropInfo { diamond = 10 });
        });
        client = await Enter("late");
        var season = PassOf(client);

        var wrong = 0;
        foreach (var day in days)
        {
            await Set(day);
            client = await Enter("late");
        }
        Servers.Change(client, player => player.Human.pveEnergy = 0);
        await Set(0);
        client = await Enter("late");

        Assert.Equal(season, PassOf(client));
        Assert.Equal(2, client.Received.OfType<SCGainMailMessage>().Last().mailMessage.Count);
        Servers.Skip(TimeSpan.FromHours(4));
        Servers.Change(client, player => Assert.Equal(20, player.Human.pveEnergy));

        async Task Set(int day)
        {
            Servers.SetWrong(TimeSpan.FromDays(day - wrong));
            wrong = day;
            if (startsAnew)
                await Servers.Restart();
        }
    }

    static (long, int, int) PassOf(GameClient client)
    {
        var pass = client.Received.OfType<SCActivityBattlepassInit>().Last();
        return (pass.endTime, pass.battlepass!.payFlag, pass.battlepass.level);
    }
}
