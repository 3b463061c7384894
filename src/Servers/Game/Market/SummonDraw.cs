/*
 * Draws a single result in two stages. One roll settles whether it is a hero with a chance of
 * their own, the month's or a secret one. Otherwise weights choose the kind, then a type from that
 * kind's group, then a row of that type. An id of 0 means that no row was found, and the caller
 * has to drop such a result.
 */
using System.Globalization;

namespace Kettlehelm.Servers.Game;

/// <summary>One pull, with the very odds that the pool's window shows.</summary>
static class SummonDraw
{
    /// <param name="monthHero">0 in a month without one.</param>
    public static DBonus Draw(ConfSummonGroups pool, int monthHero)
    {
        // Without a month hero this share is 0 and falls to the ordinary draw.
        var monthChance = monthHero > 0 ? Chance(pool.monthRateValue) : 0;
        var secretChance = Chance(pool.secretRateValue);
        // The roll runs from 0 to just under 100. With chances of 2 and 3, a roll below 2 is the
        // month hero, from 2 to below 5 a secret one, and the rest go on.
        var roll = Dice.Source.NextDouble() * 100;
        if (roll < monthChance + secretChance)
            return new DBonus
            {
                type = SummonResult.Hero,
                amount = 1,
                amountType = roll < monthChance ? monthHero : Dice.Pick(pool.hideHeroId, []),
            };
        // They come with their own chance only, or that would be higher than the window says.
        var apart = monthChance > 0 ? [monthHero, .. pool.hideHeroId] : pool.hideHeroId;
        var sort = Dice.Pick([SummonResult.Hero, SummonResult.Troop, SummonResult.Artifact], kind => kind switch
            {
                SummonResult.Hero => WeightOf(pool.groupId, pool.groupWeight),
                SummonResult.Troop => WeightOf(pool.troopGroupId, pool.troopGroupWeight),
                _ => WeightOf(pool.artifactGroupId, pool.artifactGroupWeight),
            });
        return new DBonus
        {
            type = sort,
            amount = 1,
            amountType = sort switch
            {
                SummonResult.Hero => DrawHero(pool.groupId, apart),
                SummonResult.Troop => DrawTroop(pool.troopGroupId),
                _ => DrawArtifact(pool.artifactGroupId),
            },
        };
    }

    static double Chance(string[] shown) => shown is [var percent, ..] ? double.Parse(percent, CultureInfo.InvariantCulture) : 0;

    /// <summary>
    /// A kind without a group can't be drawn, while one with a group but weight 0 still counts as
    /// 1.
    /// </summary>
    static int WeightOf(int group, int weight) => group <= 0 ? 0 : Math.Max(1, weight);

    static int DrawHero(int group, int[] apart)
    {
        // If no type is found this is null, which matches no row below, and the result is 0.
        var type = Dice.Pick(ConfDropGroups.array.FindAll(row => row.groupId == group), row => row.weight)?.typeId;
        return Dice.Pick(ConfDropHeros.array.FindAll(row => row.typeId == type && !apart.Contains(row.heroId)), row => row.weight)?.heroId
            ?? 0;
    }

    static int DrawTroop(int group)
    {
        var type = Dice.Pick(ConfDropTroopGroups.array.FindAll(row => row.groupId == group), row => row.weight)?.typeId;
        return Dice.Pick(ConfDropTroops.array.FindAll(row => row.typeId == type), row => row.weight)?.troopId ?? 0;
    }

    static int DrawArtifact(int group)
    {
        var type = Dice.Pick(ConfDropArtifactGroups.array.FindAll(row => row.groupId == group), row => row.weight)?.typeId;
        return Dice.Pick(ConfDropArtifacts.array.FindAll(row => row.typeId == type), row => row.weight)?.artifactId ?? 0;
    }
}
