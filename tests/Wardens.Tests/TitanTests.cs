/*
 * Follows an alliance's fight against its titan to each outcome the tests know: status 1 while it
 * stands, 2 when felled and 3 when it has escaped. Strike plays the player's part and Titan reads
 * the newest state, while Watch, Skip and StayAway give the wardens time to act.
 */
namespace Kettlehelm.Wardens.Tests;

public class TitanTests : LonePlayerTest
{
    [Theory]
    [InlineData("Quiet Hearth")]
    [InlineData("The Long Convoy")]
    public async Task Wardens_strike_early_wait_for_the_player_and_fell_the_titan_together(string alliance)
    {
        GrowTo(10);
        await Join(alliance);
        Watch(TimeSpan.FromMinutes(5));
        Assert.InRange((await Titan()).events.DistinctBy(blow => blow.humanId).Count(), 4, 6);

        Servers.Skip(TimeSpan.FromHours(20));
        var waiting = await Titan();
        Assert.Equal(1, waiting.status);
        Assert.Equal(waiting.events.OrderBy(blow => blow.logTime), waiting.events);
        for (var flag = 0; flag < 3; flag++)
            await Strike(damage: waiting.hp / 4);
        Watch(TimeSpan.FromMinutes(10));

        var result = (await Ada.All<SCLeagueBossResultMsg>()).Single();
        Assert.Equal((2, TitanLadder.HealthOf(ConfAllianceBoss.Get(waiting.sn)!)), (result.status, result.damage));
        Assert.Single(await ReadChat(), line => line.content.Contains("TitanAttacker"));
    }

    [Fact]
    public async Task A_titan_whom_the_player_strikes_only_once_escapes()
    {
        await Join("Kettle On");
        await Strike(damage: 10);

        await StayAway(TimeSpan.FromDays(30));

        Assert.True(Ada.Received.OfType<SCLeagueBossResultMsg>().Single() is { status: 3, players.Count: 5 });
        Assert.DoesNotContain(await ReadChat(), line => line.content.Contains("TitanAttacker"));
    }

    [Fact]
    public async Task Those_who_join_a_new_alliance_all_get_a_blow_at_its_first_titan()
    {
        GrowTo(10);
        await Found();

        Watch(TimeSpan.FromMinutes(15));

        Assert.True(await Titan() is { status: 1, events.Count: 5 });
    }

    /// <summary>
    /// Updates without a titan carry null, which OfType drops, so this is the last state that was
    /// sent. It throws if none has come.
    /// </summary>
    async Task<DLeagueBoss> Titan() =>
        (await Ada.All<SCLeagueUpdate>()).Select(news => news.updateInfo.bossInfo).OfType<DLeagueBoss>().Last();

    /// <summary>
    /// The battle must be opened first, since its token is what the report refers to. It is
    /// reported as lost, yet its damage counts.
    /// </summary>
    async Task Strike(int damage) =>
        await End((await Ada.Ask<SCLeagueBossBattle>(new CSLeagueBossBattleNew { teamId = 1 })).battleToken, isWin: false, damage);
}
