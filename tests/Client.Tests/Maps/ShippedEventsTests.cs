/*
 * Walks the servers' event schedule day by day and checks that what it shows can be played and
 * won. Noons supplies the moments, EventSchedule.Shown turns each into its rounds, and the tests
 * hold those rounds against the levels, tower floors, pacemakers and prizes. The extern alias
 * keeps the servers' tables apart from types of the same name elsewhere, and the TestServers field
 * lives for one test, as xUnit builds the class anew for each.
 */
extern alias servers;
using servers::Kettlehelm.Servers.Game;
using Drops = servers::ConfDrops;
using Levels = servers::ConfActiveInfo;

/// <summary>The servers' schedule with the game's own tables, which only the servers of these tests read.</summary>
public sealed class ShippedEventsTests : IDisposable
{
    const int DaysUntilAllRepeats = 56;

    readonly TestServers servers = new();

    /// <summary>
    /// Days 20,000 to 20,055 since the epoch of Time, taken at noon, so results don't depend on the
    /// day the tests run.
    /// </summary>
    static IEnumerable<long> Noons => Enumerable.Range(20_000, DaysUntilAllRepeats).Select(day => day * Time.Day + 12 * Time.Hour);

    public void Dispose() => servers.Dispose();

    [Fact]
    public void Every_day_has_levels_to_fight_and_no_two_events_share_a_place() => Assert.All(Noons, now =>
        {
            // The tower is filtered out first, so it may share a place and needs no entry in
            // Levels.
            var shown = EventSchedule.Shown(now).FindAll(round => round.Kind != servers::QuestMainType.BabylonTower);
            Assert.Contains(shown, round => round.Kind == servers::QuestMainType.ActiveLevel && round.IsRunning(now));
            Assert.Distinct(shown.Select(round => round.Row.coordinateID));
            // One entry must belong to the round, need no earlier level and hold at least one
            // wave. A null from round.Level fails the pattern, which skips the levels of other
            // rounds.
            Assert.All(shown, round =>
                Assert.Contains(Levels.array, level =>
                    round.Level(level.sn) is { unlock: 0 } && Battles.WavesOf(level.battleData).Count > 0
                )
            );
        });

    /// <summary>
    /// A level's unlock is the sn of the one before it, and 0 means none. Equal power passes,
    /// because the range includes its lower end.
    /// </summary>
    [Fact]
    public void No_level_promises_weaker_enemies_than_the_one_before_it() =>
        Assert.All(Levels.array.Where(level => level.unlock > 0), level =>
            Assert.InRange(level.enemyPower, Levels.Get(level.unlock)!.enemyPower, int.MaxValue)
        );

    /// <summary>
    /// The lamps are ten at the start and one more for every three hours: 9 hours give 10 + 3 = 13,
    /// and 30 give 20.
    /// </summary>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(9, 13)]
    [InlineData(30, 20)]
    public void Nobody_is_further_up_the_tower_than_their_lamps_have_lasted(int hours, int lamps)
    {
        var tower = Noons.SelectMany(EventSchedule.Shown).First(round => round.Kind == servers::QuestMainType.BabylonTower);
        var worth = Tower.Floors(tower).Where(floor => floor.stage <= lamps).Sum(floor => floor.levelScore);
        Assert.All(Pacemakers.Of(tower, 1, tower.Start + hours * Time.Hour), runner => Assert.InRange(runner.Score, 0, worth * 3 / 2));
    }

    [Fact]
    public void Every_race_has_its_prizes_and_pacemakers_whom_one_can_look_at_and_beat()
    {
        // A round shown on several days is checked once.
        var races = Noons
            .SelectMany(EventSchedule.Shown)
            .Where(round => round.Kind == servers::QuestMainType.MonthRace)
            .Distinct()
            .ToList();
        Assert.NotEmpty(races);
        foreach (var race in races)
        {
            Assert.All(RacePrizes.Table(race), prize => Assert.NotNull(Drops.Get(prize.dropId)));
            foreach (var difficulty in RacePrizes.Difficulties)
            {
                // A flawless run earns twice the score of each level of this difficulty. With 300
                // points of levels that is 600, so the leader must end between 300 and 599 and can
                // still be overtaken.
                var flawless = Levels
                    .array.Where(level => race.Level(level.sn)?.difficult == difficulty)
                    .Sum(level => 2 * level.levelScore);
                var ranking = new RaceRankingState().Ranking(race, difficulty, race.End);
                Assert.InRange(ranking[0].Score, flawless / 2, flawless - 1);
                Assert.All(ranking, entry => Assert.Equal(5, WardenTeams.Of(Population.All.First(warden => warden.Id == entry.Id)).Count));
            }
        }
    }
}
