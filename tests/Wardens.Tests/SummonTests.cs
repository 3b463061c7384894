/*
 * Compares the summoning pools with what they promise: their odds, their calendar, their chests
 * and their refusal when closed. The first two tests call SummonDraw and SummonCalendar directly
 * and need no messages, while the others play through Ada's connection and set her diamonds on the
 * server beforehand.
 */
using System.Globalization;

namespace Kettlehelm.Wardens.Tests;

public class SummonTests : LonePlayerTest
{
    /// <summary>
    /// The allowed deviation grows only with the root of the expected count, so more pulls make the
    /// check stricter in proportion.
    /// </summary>
    const int Pulls = 100_000;
    const int HeroGate = 30001;

    [Fact]
    public void Every_pool_draws_with_the_odds_that_it_shows()
    {
        var monthHero = ConfMonthHero.array[0].heroId;
        foreach (var pool in ConfSummonGroups.array)
        {
            var drawn = Enumerable.Range(0, Pulls).Select(_ => SummonDraw.Draw(pool, monthHero)).ToList();

            // The shown rates are ordered by stars, starting at one: index 0 is compared with the
            // results of one star, index 4 with those of five.
            foreach (var (index, shown) in pool.rateTipsValue.Index())
                Agrees(shown, drawn.Count(result => StarsOf(result) == index + 1));
            foreach (var shown in pool.monthRateValue)
                Agrees(shown, drawn.Count(result => result.amountType == monthHero));
            foreach (var shown in pool.secretRateValue)
                Agrees(shown, drawn.Count(result => pool.hideHeroId.Contains(result.amountType)));

            void Agrees(string percent, int count)
            {
                // Six standard deviations leave room for chance. A shown 1% expects 1000 of the
                // 100,000 pulls and allows about 190 either way; a shown 0 allows no hit at all.
                var expected = double.Parse(percent, CultureInfo.InvariantCulture) / 100 * Pulls;
                Assert.True(Math.Abs(count - expected) <= 6 * Math.Sqrt(expected), $"Pool {pool.sn} shows {percent}% and gave {count}.");
            }
        }
    }

    [Fact]
    public void A_week_brings_every_pool_and_never_two_great_gates_at_once()
    {
        // Takes one moment from each of seven days in a row, counted from the start of a week far
        // from the first one.
        var days = Enumerable
            .Range(0, 7)
            .Select(day => SummonCalendar.OpenPools(Time.FirstMonday + 3000 * Time.Week + day * Time.Day))
            .ToList();

        // Pools may overlap or return during the week, but none may be missing from all seven
        // days. Of those with priority 700 exactly one is open on each day.
        Assert.Empty(ConfSummonGroups.array.Except(days.SelectMany(pools => pools)));
        Assert.All(days, pools => Assert.Single(pools, pool => pool.priority == 700));
    }

    [Fact]
    public async Task A_day_fills_so_many_chests_and_they_can_be_opened_afterwards()
    {
        Servers.Change(Ada, player => player.Human.diamond = 100_000);
        for (var tens = 0; tens < 7; tens++)
            await Ada.Ask<SCSummonHero>(new CSSummonHero { summonSn = HeroGate, summonWay = 4 });
        var gate = await Gate();
        // Seven rounds bring the counter to 50. Opening a chest, a day's absence and one more
        // summon then leave it at 41, with the wait run down to 0.
        Assert.Equal(50, gate.signBoxTimes);
        Assert.InRange(gate.epicBoxCdTime, 1, Time.Day);

        await Ada.Ask<SCSummonOpenSignBox>(new CSSummonOpenSignBox { sign = ConfSummonGroups.Get(HeroGate)!.sign });
        await StayAway(TimeSpan.FromDays(1));
        await Ada.Ask<SCSummonHero>(new CSSummonHero { summonSn = HeroGate, summonWay = 3 });
        gate = await Gate();
        Assert.Equal((41, 0L), (gate.signBoxTimes, gate.epicBoxCdTime));

        // Asks the server anew on each call, because an answer received earlier doesn't follow
        // later summons.
        async Task<DSummonInfo> Gate() =>
            (await Ada.Ask<SCSummonInfo>(new CSSummonInfo())).summons.Single(pool => pool.summonSn == HeroGate);
    }

    [Fact]
    public async Task A_closed_pool_takes_no_gems()
    {
        Servers.Change(Ada, player => player.Human.diamond = 5000);
        var closed = ConfSummonGroups.array.Except(SummonCalendar.OpenPools(Now)).First();

        // A summon for a closed pool is answered with the summon info instead of a result, so that
        // is the type awaited here.
        var answer = await Ada.Ask<SCSummonInfo>(new CSSummonHero { summonSn = closed.sn, summonWay = 3 });

        Assert.DoesNotContain(answer.summons, pool => pool.summonSn == closed.sn);
        Servers.Change(Ada, player => Assert.Equal(5000, player.Human.diamond));
    }

    /// <summary>
    /// The type decides which table the id belongs to; whatever is neither hero nor troop is looked
    /// up among the artifacts. An id that its table lacks throws here.
    /// </summary>
    static int StarsOf(DBonus result) =>
        result.type switch
        {
            SummonResult.Hero => ConfHero.Get(result.amountType)!.star,
            SummonResult.Troop => ConfTroops.Get(result.amountType)!.star,
            _ => ConfArtifacts.Get(result.amountType)!.star,
        };
}
