namespace Kettlehelm.Servers.Game;

/// <summary>
/// What a race pays. Its drops are numbered from its reward group: ten more for each difficulty, then 0 for passing all
/// levels and 1, 2 and so on for the bands of ranks.
/// </summary>
static class RacePrizes
{
    public static readonly int[] Difficulties = [RaceDifficulty.Rare, RaceDifficulty.Epic, RaceDifficulty.Legendary];

    /// <summary>The best rank of each band.</summary>
    static int[] Bands => ConfConstants.Ints("MONTH_QUEST_RANK_BANDS");

    public static int ForAllLevels(EventRound race, int difficulty) => race.Row.monthRewardGroupId + 10 * difficulty;

    public static int ForRank(EventRound race, int difficulty, int rank) =>
        ForAllLevels(race, difficulty) + Bands.Count(best => best <= rank);

    public static IEnumerable<DMonthReward> Table(EventRound race)
    {
        var bands = Bands;
        foreach (var difficulty in Difficulties)
        {
            yield return Line(difficulty, RacePrize.ForAllLevels, ForAllLevels(race, difficulty), 0, 0);
            for (var i = 0; i < bands.Length; i++)
                yield return Line(
                    difficulty,
                    RacePrize.ForRank,
                    ForRank(race, difficulty, bands[i]),
                    bands[i],
                    i + 1 < bands.Length ? bands[i + 1] - 1 : 0
                );
        }

        DMonthReward Line(int difficulty, int kind, int drop, int best, int worst) =>
            new()
            {
                sn = drop,
                rewardGroup = race.Row.monthRewardGroupId,
                difficultyType = difficulty,
                rewardType = kind,
                rankMax = best,
                rankMin = worst,
                dropId = drop,
            };
    }
}
