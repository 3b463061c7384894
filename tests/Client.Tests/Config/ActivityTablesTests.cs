/// <summary>What the servers' activities need of the game's tables beyond the links that the build checks.</summary>
public class ActivityTablesTests : ClientTest
{
    /// <summary>
    /// Kinds of offer, as ConfSell rows carry them in their type column.
    /// </summary>
    const int CalendarOffer = 1101;
    const int PassOffer = 1501;

    static readonly string[] Tables = [.. ConfFact.totalList, "TarotReward"];

    public ActivityTablesTests()
    {
        // The path must be set before the tables are read.
        CPathManager.Instance.InitPath("");
        Array.ForEach(Tables, TableClasses.Init);
    }

    [Fact]
    public void The_tarot_can_be_laid_out_of_rewards_that_exist()
    {
        // The constant lists how many cards to draw from each group, the first entry belonging to
        // group 1. With "3,2", group 1 would need at least three rows and group 2 at least two.
        var cards = ConfConstants.Get("TAROT_SELECT_COUNTS")!.value.Split(',').Select(int.Parse).ToList();
        Assert.All(cards.Index(), group => Assert.InRange(group.Item, 1, ConfTarotReward.array.Count(row => row.group == group.Index + 1)));
        Assert.All(ConfTarotReward.array, row => Assert.True(row.weight > 0 && Exists(row.bonusType, row.bonusSn)));
    }

    [Fact]
    public void Every_pass_has_its_levels_without_a_gap_and_rewards_that_exist()
    {
        Assert.NotEmpty(ConfBattlepassTemplate.array);
        foreach (var template in ConfBattlepassTemplate.array)
        {
            // Rows with activityId 0 belong to every pass and are joined with the pass's own.
            var levels = ConfBattlepassLevel.array.FindAll(row => row.activityId == 0 || row.activityId == template.sn);
            // Comparing with 1 to the count catches gaps and duplicates alike: levels 1, 2, 2
            // fail, and so do 1, 2, 4.
            Assert.Equal(Enumerable.Range(1, levels.Count), levels.Select(row => row.level).Order());
            Assert.All(levels, row =>
                Assert.True(
                    Exists(row.freePassRewardType, row.freePassRewardId) && Exists(row.battlePassRewardType, row.battlePassRewardId)
                )
            );
        }
    }

    [Fact]
    public void Calendars_fill_their_week_and_every_offer_can_be_bought()
    {
        // Each group is one calendar and priority is the day in it, so a calendar starts on day 1
        // and ends by day 7.
        var calendars = ConfSell.array.Where(row => row.type == CalendarOffer).GroupBy(row => row.group).ToList();
        Assert.NotEmpty(calendars);
        Assert.All(calendars, days => Assert.True(days.Min(row => row.priority) == 1 && days.Max(row => row.priority) <= 7));
        // An offer shares its key with its recharge package, while its contents come from the drop
        // it names.
        Assert.All(ConfSell.array.Where(row => row.type is CalendarOffer or PassOffer), row =>
            Assert.True(row.limitNum > 0 && ConfRechargePackage.Get(row.sn) != null && ConfDrops.Get(row.dropId) != null)
        );
        Assert.All(ConfCustomPackageStage.array, stage => Assert.NotNull(ConfSell.Get(stage.sellSn)));
    }

    /// <summary>
    /// The kind decides which table the key is looked up in. A kind not listed here yields null and
    /// so counts as missing. The cast gives the arms, which return different row types, a common
    /// type.
    /// </summary>
    static bool Exists(int kind, int key) =>
        null
        != kind switch
        {
            BonusType.Resource => ConfGameResource.Get(key),
            BonusType.Item => ConfItem.Get(key),
            BonusType.Hero => ConfHero.Get(key),
            BonusType.Troop => ConfTroops.Get(key),
            BonusType.Avatar => ConfHeadPhoto.Get(key),
            _ => (object?)null,
        };
}
