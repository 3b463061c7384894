/*
 * Fills the tables behind the shop: cards, gift packs, selling times, gift bags and avatars. Rows
 * calls Add while it builds the shared world. AddPack and AddBag each write one article into
 * several tables under the same key, and these rows have to stay in step for the article to work.
 */
namespace Kettlehelm.Servers.Tests.Support;

/// <summary>What the shop sells in the tests. Its gift packs wait for a level that only the shop's own tests reach.</summary>
static class ShopRows
{
    public const int Level = 77;
    public const int Gems = 101;
    public const int Card = 2401;
    public const int ShortCard = 2408;
    public const int FirstPay = 2402;
    public const int LevelPack = 2403;
    public const int WeekendPack = 2404;
    public const int FoodPack = 2405;
    public const int FirstTab = 2406;
    public const int SecondTab = 2407;
    public const int SureBag = 2411;
    public const int LuckyBag = 2412;
    public const int Portrait = 2421;

    const int Tonic = 601;
    const int Cog = 3001;
    const int PackDrop = 2400;

    public static void Add()
    {
        // The first card comes to 30 gems a day, 900 over 30 days. The short one does not divide
        // evenly: 201 over 4 days is 50 a day with 1 left.
        foreach (var (card, days, gems) in new[] { (Card, 30, 900), (ShortCard, 4, 201) })
        {
            Rows.Add<ConfRechargePackage>(card, row => (row.type, row.sellType) = (2, 1));
            Rows.Add<ConfVIP>(card, row => (row.days, row.totalDiamond) = (days, gems));
        }
        // Shared by all packs, so each of them brings 4 of Cog.
        Rows.Add<ConfDrops>(PackDrop, row => (row.sureItem, row.itemNum) = ([Cog], [4]));
        AddPack(FirstPay, type: 5, trigger: 5, hours: 72, sellType: 1);
        AddPack(LevelPack, type: 311, trigger: 1, hours: 48, sellType: 1);
        AddPack(WeekendPack, type: 104, trigger: 2, hours: 0, sellType: 2);
        AddPack(FoodPack, type: 1402, trigger: 3, hours: 12, sellType: 1);
        // Packs with trigger 2 have 0 hours and get their time from a row in ConfSellTime instead,
        // tied to them by sellSn.
        Rows.Add<ConfSellTime>(2400, row => (row.sellSn, row.timeTypeId, row.startTime, row.endTime) = (WeekendPack, 7, "120", "168"));
        // The tabs open at 24 and 48 and both close at 96, so from 48 on they are on sale
        // together.
        foreach (var (tab, opens) in new[] { (FirstTab, "24"), (SecondTab, "48") })
        {
            AddPack(tab, type: 1202, trigger: 2, hours: 0, sellType: 2);
            Rows.Add<ConfSellTime>(tab, row => (row.sellSn, row.timeTypeId, row.startTime, row.endTime) = (tab, 7, opens, "96"));
        }
        AddBag(SureBag, hours: 24, list => (list.outputType, list.dropWeight) = (1, []));
        // The entries of dropWeight stand beside those of dropID: 0 for Tonic and 1000 for Cog.
        AddBag(LuckyBag, hours: 12, list => (list.outputType, list.weight, list.dropWeight) = (2, [0, 0, 100], [0, 1000]));

        for (var group = 1; group <= 2; group++)
        {
            var own = group;
            // Group 1 sells 2422 and group 2 sells 2423, each one stall for 80.
            Rows.Add<ConfAvatarShop>(group, row => (row.group, row.goodsSn, row.stall, row.price) = (own, Portrait + own, 1, 80));
        }
    }

    static void AddPack(int sn, int type, int trigger, int hours, int sellType)
    {
        // The three values are text columns, so numbers are written as strings. The second is
        // Level, which holds the packs back from players in other tests.
        Rows.Add<ConfSell>(sn, row =>
            (row.type, row.limitType, row.value1, row.value2, row.value3, row.limitNum, row.dropId) = (
                type,
                trigger,
                "300",
                $"{Level}",
                $"{hours}",
                1,
                PackDrop
            )
        );
        Rows.Add<ConfRechargePackage>(sn, row => (row.type, row.sellType, row.priceId) = (3, sellType, "150"));
    }

    static void AddBag(int sn, int hours, Action<ConfGiftDrop> chances)
    {
        // The bag's dropId leads to the row in ConfDrops, and its specialDropID to the one in
        // ConfGiftDrop, all under the same key.
        Rows.Add<ConfGiftBag>(sn, row =>
            (row.number, row.limitNumber, row.countDown, row.refreshInterval, row.timeBegin, row.dropId) = (90, 1, hours, 24, "0", sn)
        );
        Rows.Add<ConfDrops>(sn, row => row.specialDropID = sn);
        // The arrays belong together by position: 5 of Tonic and 2 of Cog. Add returns the row
        // that is already in the table, so chances completes it there.
        chances(Rows.Add<ConfGiftDrop>(sn, row => (row.dropType, row.dropID, row.dropNumber) = ([2, 2], [Tonic, Cog], [5, 2])));
    }
}
