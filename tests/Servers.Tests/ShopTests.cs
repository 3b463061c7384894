/*
 * Plays one player, ada, against running servers and moves the servers' clock to see packs, gift
 * bags, cards and avatars come, sell out and go. The clock stands an hour into Monday when a test
 * starts, so hours given to ComeBackAfter count from there. That helper replaces the client, and
 * Got and Packs read only what the present client has received. Next and Ask wait for a message
 * instead. A test must therefore log in again before it reads a login list that should have
 * changed.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;
using static Kettlehelm.Servers.Tests.Support.ShopRows;

namespace Kettlehelm.Servers.Tests;

/// <summary>Each test has servers of its own and begins on a Monday at one in the morning.</summary>
public sealed class ShopTests : IAsyncLifetime
{
    /// <summary>
    /// Order answers with this when the pack is not to be had at the moment, before its condition
    /// is met as well as after its time has run out.
    /// </summary>
    const int Over = 1;
    const int SoldOut = 2;

    readonly TestServers servers = new();
    GameClient ada = null!;
    /// <summary>
    /// The end of the week in which the world's clock stood at first, in milliseconds. Expected
    /// times are counted from here, not from the login an hour later.
    /// </summary>
    long monday;

    public async Task InitializeAsync()
    {
        await servers.InitializeAsync();
        var now = servers.Host.World.Now;
        monday = Season.At(now, Time.Week).End;
        // The jump has to come before the first login, so that ada's first lists already belong to
        // the new week.
        servers.Skip(TimeSpan.FromMilliseconds(monday + Time.Hour - now));
        ada = await servers.Enter("ada");
    }

    public Task DisposeAsync()
    {
        // This is the latest client, since ComeBackAfter has disposed of those before it.
        ada.Dispose();
        return servers.DisposeAsync();
    }

    [Fact]
    public async Task A_level_brings_its_pack_once_and_what_was_paid_too_late_still_comes()
    {
        Assert.Equal(Over, (await Order(LevelPack)).ret);
        servers.Change(ada, player => player.Human.level = Level);
        var offer = (await ada.Next<SCGiftUpdate>()).adds.Single(gift => gift.sn == LevelPack);
        // The level is reached an hour after Monday begins and the pack stays 48 hours, so it goes
        // 49 hours after Monday plus the moments the test has taken. The range leaves room for
        // those.
        Assert.InRange(offer.dispearTime - monday, 49 * Time.Hour, 50 * Time.Hour);
        // The pack is sold by order only, so asking for it without one must fail even while it is
        // on offer.
        Assert.False((await ada.Ask<SCBuyNoRechargeGift>(new CSBuyNoRechargeGift { sn = LevelPack })).result);

        var order = await Order(LevelPack);
        // The order is placed within the 48 hours and paid an hour after them. A new order is
        // refused by then, but the old one still has to deliver.
        await ComeBackAfter(hours: 49);
        Assert.Equal(Over, (await Order(LevelPack)).ret);
        Assert.True(await servers.Pay(order.orderId));
        Assert.Equal(4, (await ada.Next<SCRechargeSuccessVipAndGift>()).dropInfo!.bonus.Single().amount);
        await ComeBackAfter(hours: 24 * 30);
        Assert.DoesNotContain(LevelPack, Packs());
    }

    [Fact]
    public async Task A_shortage_brings_its_pack_again_after_a_rest_even_if_it_was_bought_up()
    {
        await Grow(food: 299);
        Assert.True(await servers.Pay((await Order(FoodPack)).orderId));
        Assert.Equal([FoodPack], (await ada.Next<SCGiftUpdate>()).dels);
        // The pack is still away after 168 hours and back after 181, so the rest has to end
        // between the two. Food is not changed in between, which leaves the shortage in place.
        await ComeBackAfter(hours: 24 * 7);
        Assert.DoesNotContain(FoodPack, Packs());
        await ComeBackAfter(hours: 13);
        Assert.Contains(FoodPack, Packs());
    }

    [Fact]
    public async Task Orders_placed_side_by_side_do_not_get_round_a_pack_s_limit()
    {
        await Grow(food: 299);
        var first = await Order(FoodPack);
        var second = await Order(FoodPack);

        // Both orders were accepted while nothing had been bought, so the limit has to be checked
        // again on payment. The later order is paid first to show that payment uses up the stock,
        // not the order of asking.
        Assert.True(await servers.Pay(second.orderId));

        Assert.False(await servers.Pay(first.orderId));
    }

    [Fact]
    public async Task A_pack_of_the_timetable_is_announced_and_has_new_stock_in_each_round()
    {
        await Grow();
        Assert.Equal(monday + 5 * Time.Day, Got<SCGiftWillOpenInit>().giftInfos.Single(gift => gift.sn == WeekendPack).openTime);
        Assert.False(await BuyWeekendPack());

        // One hour plus 120 is 121 hours after Monday began, an hour into the sixth day, on which
        // the pack opens.
        await ComeBackAfter(hours: 120);
        // This pack goes for gems, so an order for money is refused although the pack is open.
        Assert.Equal(Over, (await Order(WeekendPack)).ret);
        Assert.True(await BuyWeekendPack());
        var sold = (await ada.Next<SCGiftUpdate>()).mods.Single();
        Assert.Equal((1, monday + Time.Week), (sold.buyedAmount, sold.dispearTime));
        servers.Change(ada, player => player.Human.diamond += 99);
        Assert.False(await BuyWeekendPack());

        await ComeBackAfter(hours: 24 * 7);
        // 50 gems were left after the first purchase and 99 were added. The pack costs 150, so 149
        // are refused and one more gem is enough, which also shows that the stock is new.
        Assert.Equal(149, ada.Human.diamond);
        Assert.False(await BuyWeekendPack());
        servers.Change(ada, player => player.Human.diamond++);
        Assert.True(await BuyWeekendPack());

        async Task<bool> BuyWeekendPack() => (await ada.Ask<SCBuyNoRechargeGift>(new CSBuyNoRechargeGift { sn = WeekendPack })).result;
    }

    [Fact]
    public async Task A_chain_s_openings_are_told_anew_as_they_pass_and_a_sold_out_tab_stays_to_the_end()
    {
        await Grow();
        // Ada stays logged in here, because the new announcement has to reach a connected client
        // when an opening passes.
        servers.Skip(TimeSpan.FromDays(1));
        var announced = (await ada.Next<SCGiftWillOpenInit>()).giftInfos.ToDictionary(gift => gift.sn, gift => gift.openTime);
        Assert.Equal((false, monday + 2 * Time.Day), (announced.ContainsKey(FirstTab), announced[SecondTab]));

        Assert.True((await ada.Ask<SCBuyNoRechargeGift>(new CSBuyNoRechargeGift { sn = FirstTab })).result);
        // 25 hours and 70 make 95 hours after Monday began, when the sold out tab must still be
        // listed with its contents. Two hours later, at 97, it must be gone.
        await ComeBackAfter(hours: 70);
        var tab = Got<SCGiftInit>().giftInfos.Single(gift => gift.sn == FirstTab);
        Assert.Equal((1, 4), (tab.buyedAmount, tab.dropInfo!.bonus.Single().amount));
        await ComeBackAfter(hours: 2);
        Assert.DoesNotContain(FirstTab, Packs());
    }

    [Fact]
    public async Task The_first_pay_gift_is_quiet_on_its_first_day_and_waits_for_whoever_has_paid()
    {
        await Grow();
        // Received belongs to the login that Grow has just made, so nothing about the gift may
        // have come with it.
        Assert.Empty(ada.Received.OfType<SCFirstPayGiftUpdate>());
        Assert.False(await Take(FirstPay));
        Assert.Equal(Over, (await Order(FirstPay)).ret);
        await ComeBackAfter(hours: 25);
        Assert.False(Got<SCFirstPayGiftUpdate>().firstPay);
        // The client is new and its list of messages is empty, so this login must not bring the
        // reminder a second time.
        await ComeBackAfter(hours: 1);
        Assert.Empty(ada.Received.OfType<SCFirstPayGiftUpdate>());

        await servers.Pay((await Order(Gems)).orderId);
        await ComeBackAfter(hours: 72);
        Assert.True(Got<SCFirstPayGiftUpdate>().firstPay);
        // The three requests run from left to right: a pack that is no first pay gift is refused,
        // the gift is given, and asking again is refused.
        Assert.Equal((false, true, false), (await Take(LevelPack), await Take(FirstPay), await Take(FirstPay)));
        await ComeBackAfter(hours: 24 * 30);
        Assert.DoesNotContain(FirstPay, Packs());

        async Task<bool> Take(int sn) => (await ada.Ask<SCObtainFirstPayGift>(new CSObtainFirstPayGift { sn = sn })).result;
    }

    [Fact]
    public async Task Gift_bags_are_news_once_hold_what_their_lists_say_and_come_again()
    {
        Assert.Equal([SureBag, LuckyBag], Got<SCUserShopDiamondGiftbagUpdate>().adds.Select(bag => bag.sn));
        Assert.Equal("601x5 3001x2", Things(await Buy(SureBag)));
        Assert.Equal("3001x6", Things(await Buy(LuckyBag)));
        // 4 refuses a bag that was already bought, 3 one that is not on offer. The lucky bag gets
        // 3 as well once its time is over.
        Assert.Equal((4, 3), ((await Buy(SureBag)).ret, (await Buy(-1)).ret));

        await ComeBackAfter(hours: 12);
        // The var pattern matches whatever it is given and only names the single bag, so that both
        // of its numbers can be compared at once.
        Assert.Equal((SureBag, 1), Got<SCUserShopInfo>().diamondGiftbagList.Single() is var known ? (known.sn, known.buyNum) : default);
        Assert.Empty(ada.Received.OfType<SCUserShopDiamondGiftbagUpdate>());
        Assert.Equal(3, (await Buy(LuckyBag)).ret);

        // A bag that ends and begins in one moment must not be taken away.
        servers.Skip(TimeSpan.FromHours(12));
        var news = await ada.Next<SCUserShopDiamondGiftbagUpdate>();
        Assert.Equal((2, 0), (news.adds.Count(bag => bag.buyNum == 0), news.dels.Count));
        // With 20 gems left the renewed bag is refused for its price, with 2, and no longer for
        // having been bought, with 4.
        Assert.Equal((20, 2), (ada.Human.diamond, (await Buy(SureBag)).ret));

        Task<SCBuyDiamondGiftbag> Buy(int sn) => ada.Ask<SCBuyDiamondGiftbag>(new CSBuyDiamondGiftbag { sn = sn });

        static string Things(SCBuyDiamondGiftbag bought) =>
            string.Join(' ', bought.dropInfo!.bonus.Select(thing => $"{thing.amountType}x{thing.amount}"));
    }

    [Fact]
    public async Task Each_provision_fills_what_it_is_for()
    {
        foreach (
            var (store, goods, effect) in new[]
            {
                ("food", ShopGoodsType.Food, 0),
                ("iron", ShopGoodsType.Iron, 0),
                ("world", ShopGoodsType.PveEnergy, ItemEffect.WorldEnergy),
                ("raid", ShopGoodsType.RaidEnergy, ItemEffect.RaidEnergy),
                ("titan", 0, ItemEffect.TitanEnergy),
                ("tower", 0, ItemEffect.TowerEnergy),
            }
        )
        {
            if (goods > 0)
            {
                Rows.Add<ConfShop>(goods, row => (row.typeId, row.price, row.sell) = (goods, 1, 1));
                Assert.Equal(store, await FilledBy(new CSBuyShopItem { sn = goods, count = 1 }));
            }
            if (effect > 0)
            {
                var item = 4100 + effect;
                Rows.Add<ConfItem>(item, row => row.useType = effect);
                servers.Change(ada, player => player.Get<ItemState>().Add(item, 1));
                Assert.Equal(store, await FilledBy(new CSItemUse { sn = item, count = 1 }));
            }
        }

        async Task<string> FilledBy(msg_base request)
        {
            // Starting from zero, any rise must come from the request. The gems are there to pay
            // for shop goods.
            servers.Change(ada, player =>
            {
                var human = player.Human;
                (human.food, human.iron, human.diamond) = (0, 0, 1000);
                (human.pveEnergy, human.raidEnergy, human.bossEnergy, human.babelEnergy) = (0, 0, 0, 0);
            });
            ada.Send(request);
            // The request's own answer is not looked at. The ping goes out after it on the same
            // connection, so its answer shows that the request has been dealt with.
            await ada.Ask<SCPing>(new CSPing());
            // Names are strung together, so a request that filled two provisions would give a text
            // such as "foodiron" and fail the comparison.
            var filled = "";
            servers.Change(ada, player =>
            {
                var human = player.Human;
                filled += human.food > 0 ? "food" : "";
                filled += human.iron > 0 ? "iron" : "";
                filled += human.pveEnergy > 0 ? "world" : "";
                filled += human.raidEnergy > 0 ? "raid" : "";
                filled += human.bossEnergy > 0 ? "titan" : "";
                filled += human.babelEnergy > 0 ? "tower" : "";
            });
            return filled;
        }
    }

    [Fact]
    public async Task An_avatar_is_sold_in_its_week_and_only_once()
    {
        var offer = Got<SCAvatarGiftUpdate>().gifts.Single();
        // The two offers have the numbers 1 and 2, so taking one from 3 leaves the other.
        var other = 3 - offer.sn;
        Assert.Equal((false, true), (await Buy(other), await Buy(offer.sn)));
        Assert.Contains((await ada.Next<SCHumanRecordUpdate>()).humanRecord.buyAvatar, owned => owned.avatarSn == offer.goodsSn);
        Assert.False(await Buy(offer.sn));

        var second = Rewards.Of(BonusType.Avatar, offer.goodsSn, 1);
        servers.Change(ada, player => Rewards.Grant(player, second, RewardSource.Other));
        // An avatar that is already owned turns into gems worth its price. The reward is looked at
        // after Grant, when nothing may be left in its bonus.
        Assert.True(second is { bonus: [], diamond: var gems } && gems == offer.price);

        servers.Skip(TimeSpan.FromDays(7));
        Assert.Equal(other, (await ada.Next<SCAvatarGiftUpdate>()).gifts.Single().sn);

        async Task<bool> Buy(int sn) => (await ada.Ask<SCBuyAvatarGift>(new CSBuyAvatarGift { sn = sn })).ret == 0;
    }

    [Fact]
    public async Task A_VIP_gets_gems_once_in_each_period_of_the_card_and_a_second_free_pull()
    {
        Assert.Equal(0, await TakeGems());
        await servers.Pay((await Order(Card)).orderId);
        Assert.Equal(2, await FreePulls());
        await ComeBackAfter(hours: 23);
        Assert.Equal((30, 0), (await TakeGems(), await TakeGems()));
        // Periods follow the card, not the last taking.
        await ComeBackAfter(hours: 2);
        Assert.Equal(30, await TakeGems());
        Assert.Equal(2, await FreePulls());

        // Eleven more cards make twelve with the one from above, and the thirteenth is refused.
        for (var cards = 1; cards < 12; cards++)
            await servers.Pay((await Order(Card)).orderId);
        Assert.Equal(SoldOut, (await Order(Card)).ret);

        async Task<int> FreePulls() =>
            (await ada.Ask<SCSummonInfo>(new CSSummonInfo())).summons.Single(pool => pool.summonSn == 10001).leftFreeTimes;
    }

    [Theory]
    [InlineData(Card, ShortCard)]
    [InlineData(ShortCard, Card)]
    public async Task Two_cards_pay_all_that_they_promise_also_for_days_on_which_nobody_came(int first, int second)
    {
        await servers.Pay((await Order(first)).orderId);
        // Gems are taken between the two payments, so the second card joins when the first has
        // already paid for the day.
        var gems = await TakeGems();
        await servers.Pay((await Order(second)).orderId);
        // The steps add up to 34 days. Takings after 5 or 20 days must include the days between,
        // else the sum falls short.
        foreach (var days in new[] { 1, 1, 5, 20, 5, 1, 1 })
        {
            await ComeBackAfter(hours: 24 * days);
            gems += await TakeGems();
        }
        // 900 is thirty times the 30 gems of one period, and 201 is the rest of what both cards
        // pay. The order of buying must not change the sum.
        Assert.Equal(900 + 201, gems);
    }

    Task<SCRequestOrderId> Order(int package) => ada.Ask<SCRequestOrderId>(new CSRequestOrderId { platform = 1, productSn = package });

    /// <summary>
    /// An answer without a drop counts as zero gems, so a refusal can be compared and added like
    /// any other taking.
    /// </summary>
    async Task<int> TakeGems() => (await ada.Ask<SCObtainVipDailyReward>(new CSObtainVipDailyReward())).dropInfo?.diamond ?? 0;

    /// <summary>
    /// Doesn't wait: it fails if no such message has arrived yet. It takes the earliest one since
    /// the login, not the latest.
    /// </summary>
    T Got<T>() => ada.Received.OfType<T>().First();

    IEnumerable<int> Packs() => Got<SCGiftInit>().giftInfos.Select(gift => gift.sn);

    /// <summary>Logs in with the level that the packs wait for.</summary>
    Task Grow(int food = 2000)
    {
        // The change comes before the new login, so that the login's lists already reflect the
        // level and the food.
        servers.Change(ada, player => (player.Human.level, player.Human.food) = (Level, food));
        return ComeBackAfter(hours: 0);
    }

    async Task ComeBackAfter(int hours)
    {
        // Leaving first lets the time pass without ada, so what falls due shows up in her next
        // login and not on the old connection.
        ada.Dispose();
        servers.Skip(TimeSpan.FromHours(hours));
        ada = await servers.Enter("ada");
    }
}
