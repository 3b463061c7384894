/*
 * Fills the configuration tables with small activities whose results can be worked out by hand.
 * Add writes three drops with fixed contents, then the rows for tarot, pass, calendar, packages
 * and the box task, which refer to those drops and to each other by key. AddOffer and AddConstant
 * are the shared helpers for things on sale and for constants. The public numbers are for tests to
 * name the same adverts and offers.
 */
namespace Kettlehelm.Servers.Tests.Support;

/// <summary>The activities of the tests' world. Their tasks count adverts, which are the quickest thing to do.</summary>
static class ActivityRows
{
    /// <summary>
    /// Each activity has an advert number of its own, so watching one advert counts for one kind of
    /// task only.
    /// </summary>
    public const int PassAdvert = 4;
    public const int TarotAdvert = 5;
    public const int BoxAdvert = 6;
    public const int Pass = 150101;
    public const int FreeGift = 110101;
    public const int GemGift = 110102;
    public const int ExtraGift = 110103;
    public const int SmallPackage = 170201;
    public const int LargePackage = 170202;

    const int Harvests = 8;
    const int Adverts = 13;
    const int Gems = 15;
    const int TenFood = 9001;
    const int OneCog = 9002;
    const int FiveIron = 9003;

    public static void Add()
    {
        // Least and most are equal, so the drop is exactly 10 food and no test depends on chance.
        // The iron below is fixed in the same way.
        Rows.Add<ConfDrops>(TenFood, row => (row.foodMin, row.foodMax) = (10, 10));
        Rows.Add<ConfDrops>(OneCog, row => row.sureItem = [3001]);
        Rows.Add<ConfDrops>(FiveIron, row => (row.ironMin, row.ironMax) = (5, 5));
        AddTarot();
        AddPass();
        AddCalendar();
        AddPackages();
        AddConstant("BOX_TASK_REFRESH_MAX", "1");
        // The single box task asks for two of its adverts. It gives two different drops, 10 food
        // and 5 iron, so that a lost one would show.
        Rows.Add<ConfBoxTask>(1, row =>
            (row.group, row.taskType, row.taskPara1, row.targetNum, row.time, row.skipCost, row.dropID) = (
                1,
                Adverts,
                BoxAdvert,
                2,
                3600,
                30,
                [TenFood, FiveIron]
            )
        );
    }

    static void AddTarot()
    {
        AddConstant("TAROT_SELECT_COUNTS", "1,2");
        AddConstant("TAROT_DIAMOND_TASKS", "250,100");
        AddConstant("TAROT_AD_COUNT", "2");
        AddConstant("TAROT_AD_CD", "300");
        // The first digit is the group and the whole key is the amount: 23 / 10 gives group 2, and
        // the reward is 23 pieces. A test can thus tell from the amount which card was drawn.
        // Equal weights favour none.
        foreach (var key in new[] { 11, 12, 21, 22, 23 })
            Rows.Add<ConfTarotReward>(key, row =>
                (row.group, row.bonusType, row.bonusSn, row.bonusAmount, row.weight) = (key / 10, 1, 2, key, 1)
            );
    }

    static void AddPass()
    {
        Rows.Add<ConfBattlepassTemplate>(1);
        foreach (var level in new[] { 1, 2, 3 })
        {
            Rows.Add<ConfBattlepassLevel>(level, row =>
            {
                row.level = level;
                // Each level asks for 100 points. At 0.75 gems a point that is 75 gems, while 30
                // points come to 22.5, so rounding matters.
                row.reqExp = 100;
                row.reqGemsPerExp = 0.75f;
                row.freePassRewardType = 1;
                // Level 2 gives iron and the others food, in amounts equal to the level, so each
                // free reward can be told from its neighbours.
                row.freePassRewardId = level == 2 ? GameResourceID.IRON : GameResourceID.FOOD;
                row.freePassRewardCount = level;
                row.battlePassRewardType = 2;
                row.battlePassRewardId = 3001;
                row.battlePassRewardCount = level;
            });
        }
        // One advert brings 130 points, more than the 100 of a level, so points are left over for
        // the next one.
        Rows.Add<ConfBattlepassQuest>(1, row =>
            (row.type, row.objectiveType, row.objectiveParam1, row.objectiveValue, row.rewardExpCount) = (
                1,
                Adverts,
                $"{PassAdvert}",
                1,
                130
            )
        );
        // Quest 11 leads to 12 with the same goal of 100 but twice the points, 20 and then 40,
        // which shows which of the two was paid.
        Rows.Add<ConfBattlepassQuest>(11, row =>
            (row.objectiveType, row.objectiveValue, row.rewardExpCount, row.nextQuestId) = (Gems, 100, 20, 12)
        );
        Rows.Add<ConfBattlepassQuest>(12, row => (row.objectiveType, row.objectiveValue, row.rewardExpCount) = (Gems, 100, 40));
        Rows.Add<ConfBattlepassQuest>(21, row => (row.objectiveType, row.objectiveValue) = (Harvests, 5));
        // The schedule's only day names quest 1 as its daily quest.
        Rows.Add<ConfDailyQuestSchedule>(1, row => row.dailyQuestId1 = 1);
        AddOffer(Pass, type: 1501, day: 0, sellType: 1, "1");
    }

    static void AddCalendar()
    {
        // The three gifts differ in the way they are sold, and two share day 2, so a day with more
        // than one offer is covered too.
        AddOffer(FreeGift, type: 1101, day: 1, sellType: 3, "0");
        AddOffer(GemGift, type: 1101, day: 2, sellType: 2, "50");
        AddOffer(ExtraGift, type: 1101, day: 2, sellType: 1, "1");
    }

    static void AddPackages()
    {
        Rows.Add<ConfCustomPackage>(1, row => row.dropId = TenFood);
        Rows.Add<ConfCustomPackage>(2, row => row.dropId = OneCog);
        Rows.Add<ConfCustomPackage>(3, row => row.dropId = FiveIron);
        // Packages 4 and 5 have a castle level and a stage in place of a drop. They share the
        // first pool with the plain package 2.
        Rows.Add<ConfCustomPackage>(4, row => row.castleLevel = 2);
        Rows.Add<ConfCustomPackage>(5, row => row.normalActiveId = 10102);
        // selectNum 4 matches the first drop and one choice from each of three pools. The second
        // stage has no pools and selects 1.
        Rows.Add<ConfCustomPackageStage>(1, row =>
            (row.limitNum, row.selectNum, row.firstDrop, row.otherItemPool1, row.otherItemPool2, row.otherItemPool3, row.sellSn) = (
                1,
                4,
                1,
                [2, 4, 5],
                [3],
                [1],
                SmallPackage
            )
        );
        // preSn ties this stage to stage 1.
        Rows.Add<ConfCustomPackageStage>(2, row =>
            (row.limitNum, row.selectNum, row.firstDrop, row.preSn, row.sellSn) = (1, 1, 1, 1, LargePackage)
        );
        AddOffer(SmallPackage, type: 1702, day: 0, sellType: 1, "1");
        AddOffer(LargePackage, type: 1702, day: 0, sellType: 1, "1");
    }

    static void AddOffer(int key, int type, int day, int sellType, string price)
    {
        // An offer is two rows under one key: what is sold and how often, then how it is paid for.
        // The day goes into the priority column.
        Rows.Add<ConfSell>(key, row => (row.type, row.priority, row.limitNum, row.dropId) = (type, day, 1, TenFood));
        Rows.Add<ConfRechargePackage>(key, row => (row.type, row.sellType, row.priceId) = (3, sellType, price));
    }

    static void AddConstant(string key, string value) => Rows.Add<ConfConstants>(key, row => row.value = value);
}
