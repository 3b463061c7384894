namespace Kettlehelm.Servers.Game;

/// <summary>What the tables say of the tarot: the rewards to choose from, and how keys are earned.</summary>
static class TarotDeck
{
    public static bool IsEmpty => ConfTarotReward.array.Count == 0;

    /// <summary>How many adverts a day bring a key.</summary>
    public static int Adverts => ConfConstants.Int("TAROT_AD_COUNT");

    public static long AdvertPause => ConfConstants.Int("TAROT_AD_CD") * Time.Second;

    /// <summary>The gems that each key takes on top of those before it, the cheapest first.</summary>
    static List<int> GemTasks => [.. ConfConstants.Ints("TAROT_DIAMOND_TASKS").Order()];

    static IEnumerable<IGrouping<int, ConfTarotReward>> Groups => ConfTarotReward.array.GroupBy(reward => reward.group);

    /// <summary>Whether these are different rewards, and of each group as many as it puts on the cards.</summary>
    public static bool Allows(List<int> choice) =>
        choice.Count == Groups.Sum(group => CardsOf(group.Key))
        && Groups.All(group => group.Count(reward => choice.Contains(reward.sn)) == CardsOf(group.Key));

    public static int KeysFor(long gems) => GemTasks.TakeWhile(task => (gems -= task) >= 0).Count();

    public static DActivityTarotConf Describe(int key, Season round) =>
        new()
        {
            sn = key,
            startTime = round.Start,
            endTime = round.End,
            flopCount = Adverts + GemTasks.Count,
            poolConfs =
            [
                .. Groups.Select(group => new DActivityTarotRewardPoolConf
                {
                    group = group.Key,
                    selectCount = CardsOf(group.Key),
                    items = [.. group.Select(Describe)],
                }),
            ],
            flopConf = [.. WaysToKeys()],
            diamondTaskConf = [.. GemTasks.Select((gems, i) => new DActiveDiamondTaskConf { taskSn = i + 1, count = gems })],
        };

    /// <summary>Where adverts stand alone, the client shows no gem tasks.</summary>
    static IEnumerable<DActiveFlopConf> WaysToKeys()
    {
        yield return new() { flopType = TarotKeys.ForAdverts, flopCount = Adverts };
        if (GemTasks.Count > 0)
            yield return new() { flopType = TarotKeys.ForGems, flopCount = GemTasks.Count };
    }

    static int CardsOf(int group) => ConfConstants.Ints("TAROT_SELECT_COUNTS").ElementAtOrDefault(group - 1);

    static DActivityTarotRewardPoolItemConf Describe(ConfTarotReward row) =>
        new()
        {
            sn = row.sn,
            bonusType = row.bonusType,
            bonusSn = row.bonusSn,
            bonusAmount = row.bonusAmount,
            blink = row.blink,
            weight = row.weight,
        };
}
