/*
 * Plays a client against running servers and checks the timed activities by their answers, by
 * pushed updates and by what happens when the clock moves on. The tests share one set of servers,
 * whose clock only goes forward, so InitializeAsync first skips to the start of a new round and
 * each test enters with a player name of its own. Requests go through small helpers that reduce an
 * answer to a code, a bool or a drop. State is mostly read back with Last, which looks through
 * what the client has already received. Purchases go through Buy, which orders, pays and then
 * waits for the receipt.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;
using static Kettlehelm.Servers.Tests.Support.ActivityRows;

namespace Kettlehelm.Servers.Tests;

/// <summary>
/// Tarot, battle pass, calendar, custom packages and box missions. Each test begins early on the first day of all their rounds.
/// </summary>
public class ActivityTests(TestServers servers) : IClassFixture<TestServers>, IAsyncLifetime
{
    const int ThreeHundredGems = 101;
    /// <summary>
    /// Order returns this for a package that cannot be bought now, be it too early, between seasons
    /// or not fully chosen. SoldOut below means that it was bought already.
    /// </summary>
    const int NotOnOffer = 1;
    const int SoldOut = 2;

    /// <summary>
    /// xUnit makes a new instance for each test but keeps the fixture, so this runs before every
    /// test, on a clock that earlier tests have moved.
    /// </summary>
    public async Task InitializeAsync()
    {
        using var client = await servers.Enter("clock");
        // The server's own time in milliseconds. The machine's time would be wrong here once a
        // test has skipped ahead.
        var now = (await client.Ask<SCPing>(new CSPing())).date;
        // The pass ends a day before its next round.
        servers.Skip(TimeSpan.FromMilliseconds(Last<SCActivityBattlepassInit>(client).endTime - now) + TimeSpan.FromHours(25));
    }

    public Task DisposeAsync() => Task.CompletedTask;

    [Fact]
    public async Task The_tarot_turns_each_chosen_card_once_for_the_keys_earned()
    {
        using var client = await servers.Enter("tarot");
        // Without a choice of cards the game cannot start.
        Assert.NotEqual(0, (await client.Ask<SCActivityTarotStart>(new CSActivityTarotStart())).ret);
        // The choice taken below has three different cards, one from 11 and 12 and two from the
        // twenties. These are empty, too short, wrongly mixed, doubled, or contain the unknown
        // card 99, once as a fourth.
        foreach (var wrong in new List<int>[] { [], [11, 21], [11, 12, 21], [11, 21, 21], [11, 21, 99], [11, 21, 22, 99] })
            Assert.NotEqual(0, await Choose(wrong));
        Assert.Equal(0, await Choose([11, 21, 23]));
        Assert.Equal(3, Cards().selectSns.Count);
        await client.Ask<SCActivityTarotStart>(new CSActivityTarotStart());
        // This choice has the right form, so it is refused only because the game has started.
        Assert.NotEqual(0, await Choose([12, 21, 23]));
        Assert.NotEqual(0, (await Turn()).ret);

        // 300 gems finish the task of 100, and not that of 250 on top of it
        await Buy(client, ThreeHundredGems);
        // After the first task 200 gems are left over, which is less than 250, so there is one key
        // and not two.
        Assert.Equal(1, Cards().gainKeys);
        Assert.True(await Watch(client, TarotAdvert));
        // Refused because it follows the first one at once. Six minutes later the same advert
        // counts.
        Assert.False(await Watch(client, TarotAdvert));
        servers.Skip(TimeSpan.FromMinutes(6));
        Assert.True(await Watch(client, TarotAdvert));
        servers.Skip(TimeSpan.FromMinutes(6));
        // The wait is over here too, so this refusal shows the limit of two a day. Together with
        // the gem task that makes three keys, one for each chosen card.
        Assert.False(await Watch(client, TarotAdvert));

        for (var keys = 2; keys >= 0; keys--)
        {
            var card = await Turn();
            // The food in the drop equals the card's number, which ties the reward to the card
            // that was turned. The position counts from 1 and the list from 0, hence the
            // subtraction.
            Assert.Equal((card.openSn, card.openSn, keys), (card.dropInfo!.food, Cards().openSns[card.pos - 1], Cards().gainKeys));
        }
        // Sorted, because the cards may turn up in any order.
        Assert.Equal([11, 21, 23], Cards().openSns.Order());
        await Buy(client, ThreeHundredGems);
        // All three cards are open, so a further purchase does not lead to a fourth turn.
        Assert.NotEqual(0, (await Turn()).ret);

        servers.Skip(TimeSpan.FromDays(1));
        var morning = await client.Next<SCActivityTarotInit>();
        Assert.True(morning.tarot is { selectSns: [], gainKeys: 0, dayGainDiamond: 0, broadCount: 0 });
        // The day's game is empty again, but yesterday's choice is sent beside it.
        Assert.Equal([11, 21, 23], morning.selectSns);

        async Task<int> Choose(List<int> choice) =>
            (await client.Ask<SCActivityTarotSelectPool>(new CSActivityTarotSelectPool { selectSns = choice })).ret;
        Task<SCActivityTarotOpen> Turn() => client.Ask<SCActivityTarotOpen>(new CSActivityTarotOpen());
        DActivityTarot Cards() => Last<SCActivityTarotUpdate>(client).tarot!;
    }

    [Fact]
    public async Task Quests_and_gems_climb_the_pass_and_each_reward_is_given_once()
    {
        using var client = await servers.Enter("pass");
        // The pass must be among the gifts announced at entry, before anything is bought.
        Assert.Contains(client.Received.OfType<SCGiftUpdate>(), update => update.mods.Exists(gift => gift.sn == Pass));
        await Watch(client, BoxAdvert);
        // An advert of another kind does not count for quest 1, so there are no points and no
        // first level yet.
        Assert.False(await TakeQuest(client, 1));
        Assert.Null(await TakeLevel(client, 1));

        await Watch(client, PassAdvert);
        Assert.True(await TakeQuest(client, 1));
        Assert.False(await TakeQuest(client, 1));
        // Quest 1 is worth 130 points and a level takes 100, which leaves 30.
        Assert.True(PassOf(client) is { level: 1, exp: 30 });
        Assert.True(await TakeLevel(client, 1) is { food: 1, bonus: [] });
        Assert.Null(await TakeLevel(client, 1));

        // 70 points at three quarters of a gem
        Assert.Equal(0, await BuyLevel());
        // From 30 to 100 points are missing 70, and 70 times 0.75 is 52.5, charged as 53. The left
        // side is evaluated first, so it holds the gems from before the update.
        Assert.Equal(client.Human.diamond - 53, (await client.Next<SCHumanUpdate>()).human.diamond);

        await Buy(client, Pass);
        Assert.Equal(SoldOut, await Order(client, Pass));
        // The free part of level 1 was taken above, so paying opens the level again for the paid
        // part alone: no food, only the bonus.
        Assert.True(await TakeLevel(client, 1) is { food: 0, bonus: [{ amount: 1 }] });
        // Level 2 had not been touched, so both parts come in one answer.
        Assert.True(await TakeLevel(client, 2) is { iron: 2, bonus: [{ amount: 2 }] });
        // Both levels end with the same flag, whether their parts were taken in two steps or in
        // one.
        Assert.Equal([3, 3], PassOf(client).rewardInfo.Select(info => info.flag));

        await Buy(client, ThreeHundredGems);
        // Quest 12 follows 11 and cannot be taken before it, although the gems already suffice.
        Assert.False(await TakeQuest(client, 12));
        Assert.True(await TakeQuest(client, 11));
        // Taking 11 removes it and brings its successor in the same update.
        Assert.True(Last<SCActivityBattlepassUpdate>(client) is { del: [11], questConfs: [{ sn: 12 }] });
        Assert.True(await TakeQuest(client, 12), "The gems were enough for both.");

        Assert.Equal(0, await BuyLevel());
        Assert.NotEqual(0, await BuyLevel());

        async Task<int> BuyLevel() => (await client.Ask<SCActivityBattlepassBuyLevelExp>(new CSActivityBattlepassBuyLevelExp())).ret;
    }

    [Fact]
    public async Task What_was_earned_on_the_pass_outlasts_the_day_and_the_round()
    {
        using (var client = await servers.Enter("late"))
        {
            await Watch(client, PassAdvert);
            servers.Skip(TimeSpan.FromDays(1));
            var morning = (await client.Next<SCActivityBattlepassUpdate>()).battlepass!;
            // Quest 1 was finished but not collected. At the turn of the day its 130 points move
            // to the store and its progress starts again from 0.
            Assert.Equal((130, 0), (morning.storeExp, morning.questInfo.Single(quest => quest.questSn == 1).process));
            Assert.Equal(0, (await client.Ask<SCActivityBattlepassGainStoreExp>(new CSActivityBattlepassGainStoreExp())).ret);
            Assert.True(PassOf(client) is { level: 1, exp: 30, storeExp: 0 });
            await Buy(client, Pass);
            // Level 1 is now reached and paid for, and gem quests are finished. None of it is
            // collected before the client leaves, which is what the new round has to deal with.
            await Buy(client, ThreeHundredGems);
        }
        servers.Skip(TimeSpan.FromDays(100));
        using var back = await servers.Enter("late");
        // Level, points and payment start afresh. The 60 stored points come from what was finished
        // after the first store had been emptied.
        Assert.True(Last<SCActivityBattlepassInit>(back).battlepass is { level: 0, exp: 0, payFlag: 0, storeExp: 60, rewardInfo: [] });
        var parcel = Last<SCGainMailMessage>(back).mailMessage[0].content.reward;
        // The uncollected rewards of level 1 arrive by mail, one entry for the free part and one
        // for the paid part.
        Assert.Equal(["1,2,1", "2,3001,1"], parcel.Select(entry => string.Join(',', entry.value)));
    }

    [Fact]
    public async Task Between_two_seasons_the_pass_pays_its_rewards_but_counts_and_sells_nothing()
    {
        string order;
        using (var client = await servers.Enter("rest"))
        {
            await Watch(client, PassAdvert);
            Assert.True(await TakeQuest(client, 1));
            Assert.Equal(0, await Order(client, Pass));
            // The order is left unpaid and its number is kept beyond this client, to be paid
            // during the break.
            order = Last<SCRequestOrderId>(client).orderId;
        }
        // The round began an hour ago, so this lands in the free day between its end and the next
        // one.
        servers.Skip(TimeSpan.FromDays(27));
        using var back = await servers.Enter("rest");
        await Buy(back, ThreeHundredGems);
        // Gems bought during the break do not count for the quest.
        Assert.False(await TakeQuest(back, 11));
        Assert.Equal(NotOnOffer, await Order(back, Pass));
        Assert.NotEqual(0, (await back.Ask<SCActivityBattlepassBuyLevelExp>(new CSActivityBattlepassBuyLevelExp())).ret);
        // Level 1 was reached in the season and can still be collected.
        Assert.NotNull(await TakeLevel(back, 1));

        // Who has paid too late has the next one.
        Assert.True(await servers.Pay(order));
        Assert.Equal(0, PassOf(back).payFlag);
        servers.Skip(TimeSpan.FromDays(1));
        using var next = await servers.Enter("rest");
        Assert.Equal(1, Last<SCActivityBattlepassInit>(next).battlepass!.payFlag);
    }

    [Fact]
    public async Task A_calendar_gift_is_sold_on_its_days_only()
    {
        using var client = await servers.Enter("calendar");
        var week = Last<SCCalendarGiftInit>(client);
        // A grid has status 1 while its days are ahead, 2 on its days, 3 once its gift is taken
        // and 5 when they are over.
        Assert.Equal(["1: 2", "2,3,4,5,6,7: 1"], week.grids.Select(grid => $"{string.Join(',', grid.gridNum)}: {grid.status}"));
        Assert.False(await Take(GemGift));
        Assert.Equal(NotOnOffer, await Order(client, ExtraGift));
        Assert.True(await Take(FreeGift));
        Assert.False(await Take(FreeGift));
        Assert.True(Last<SCCalendarGiftUpdate>(client).grids[0] is { status: 3, buyedAmount: 1 });

        servers.Skip(TimeSpan.FromDays(2));
        // Day three: the first grid is over even though its gift was taken, and the second runs
        // until the week ends.
        Assert.True(
            (await client.Next<SCCalendarGiftInit>()).grids is [{ status: 5 }, { status: 2 } today] && today.dispearTime == week.endTime
        );
        Assert.True(await Take(GemGift));
        await Buy(client, ExtraGift);
        Assert.Equal(1, Last<SCCalendarGiftUpdate>(client).grids[1].giftList.Single().buyedAmount);
        // No close may have come within the week, so the one found below belongs to its end.
        Assert.DoesNotContain(client.Received, message => message is SCActivityClose);

        servers.Skip(TimeSpan.FromDays(5));
        Assert.NotEqual(week.sn, (await client.Next<SCCalendarGiftInit>()).sn);
        Assert.Equal(week.sn, Last<SCActivityClose>(client).sn);
        // The free gift was used up last week and can be had again in the new one.
        Assert.True(await Take(FreeGift));

        async Task<bool> Take(int gift) => (await client.Ask<SCBuyNoRechargeGift>(new CSBuyNoRechargeGift { sn = gift })).result;
    }

    [Fact]
    public async Task A_custom_package_holds_what_was_chosen_and_makes_way_for_the_next()
    {
        using var client = await servers.Enter("custom");
        var week = Last<SCCustomPackageInit>(client);
        Assert.Equal(1, week.infos.Single().sn);
        // The large package is offered only after the small one has been bought.
        Assert.Equal(NotOnOffer, await Order(client, LargePackage));

        // of another place's pool, for a greater stronghold, for later in the campaign
        foreach (var wrong in new[] { 3, 4, 5 })
            Assert.False(await Choose(wrong, 3));
        Assert.True(await Choose(2, 0));
        Assert.Equal(NotOnOffer, await Order(client, SmallPackage));
        // A 0 leaves a place as it was. The three calls fill one place each, and the package
        // cannot be ordered until all are filled.
        Assert.True(await Choose(0, 3));
        Assert.Equal(NotOnOffer, await Order(client, SmallPackage));
        Assert.True(await Choose(0, 0, 1));

        Assert.True(
            await Buy(client, SmallPackage)
                is SCRechargeSuccessVipAndGift { dropInfo: { food: 20, iron: 5, bonus: [{ amountType: 3001 }] } }
        );
        Assert.Equal(2, Last<SCCustomPackageUpdate>(client).mod.Single().sn);
        Assert.Equal(SoldOut, await Order(client, SmallPackage));
        await Buy(client, LargePackage);

        servers.Skip(TimeSpan.FromDays(7));
        // The new week starts again with the small package, unbought, but remembers the choice of
        // 2 for its first place.
        Assert.True((await client.Next<SCCustomPackageInit>()).infos is [{ sn: 1, buyAmount: 0, sellSn1: 2 }]);

        async Task<bool> Choose(int first, int second, int third = 0) =>
            (
                await client.Ask<SCChoosePackage>(
                    new CSChoosePackage
                    {
                        activitySn = week.sn,
                        packageSn = 1,
                        sellSn1 = first,
                        sellSn2 = second,
                        sellSn3 = third,
                    }
                )
            ).result;
    }

    [Fact]
    public async Task An_opened_box_comes_back_in_time_or_for_gems_and_a_refresh()
    {
        using var client = await servers.Enter("boxes");
        await Watch(client, BoxAdvert);
        // One advert is not enough; the box opens after the second.
        Assert.Null(await Open());
        // There is nothing to bring back while the box has not been opened.
        Assert.False(await Refresh());
        await Watch(client, BoxAdvert);
        Assert.True(await Open() is { food: 10, iron: 5 });
        Assert.Equal(client.Human.food + 10, (await client.Next<SCHumanUpdate>()).human.food);
        Assert.Null(await Open());

        Assert.True(await Refresh());
        Assert.Equal(client.Human.diamond - 30, (await client.Next<SCHumanUpdate>()).human.diamond);
        await Watch(client, BoxAdvert);
        await Watch(client, BoxAdvert);
        Assert.NotNull(await Open());
        // The only refresh is used up, so the box has to wait out its time.
        Assert.False(await Refresh());

        servers.Skip(TimeSpan.FromHours(2));
        // Two hours bring the box back, but not the refresh, which is still being counted down.
        Assert.True(await client.Next<SCBoxMissionUpdate>() is { mod: [{ progress: 0, CDTime: 0 }], refreshAmount: 0, nextAddTime: > 0 });
        servers.Skip(TimeSpan.FromHours(7));
        // Nine hours after its use the refresh is back. With one in stock it is full, so no
        // further time is set.
        Assert.True(await client.Next<SCBoxMissionUpdate>() is { refreshAmount: 1, nextAddTime: 0 });

        async Task<DDropInfo?> Open() => (await client.Ask<SCBoxMissionComplete>(new CSBoxMissionComplete { boxMissionType = 1 })).dropInfo;
        async Task<bool> Refresh() => (await client.Ask<SCBoxMissionRefreshNow>(new CSBoxMissionRefreshNow { boxMissionType = 1 })).result;
    }

    [Fact]
    public async Task Videos_are_counted_anew_each_day_also_for_who_plays_on()
    {
        using var client = await servers.Enter("videos");
        Assert.True(await Watch(client, PassAdvert));
        Assert.Equal(0, (await client.Ask<SCWatchVideoAdverStart>(new CSWatchVideoAdverStart())).errorCode);
        Assert.Equal(0, (await client.Ask<SCWatchVideoAdver>(new CSWatchVideoAdver())).errorCode);
        Assert.True((await client.Next<SCHumanRecordUpdate>()).humanRecord is { rewardVideoNumDay: 1, videoAdverBoxDay: 1 });

        servers.Skip(TimeSpan.FromDays(1));
        Assert.All((await client.Next<SCHumanAdinfoUpdate>()).adinfo, kind => Assert.Equal(0, kind.useNum));
        var morning = (await client.Next<SCHumanRecordUpdate>()).humanRecord;
        // The Specified flag tells a 0 that was sent from a field left out. A client that plays on
        // would otherwise keep yesterday's number.
        Assert.True(morning is { rewardVideoNumDaySpecified: true, rewardVideoNumDay: 0, videoAdverBoxDay: 0 });

        // A chest that was filled is still there.
        servers.Change(client, player => player.Get<HistoryState>().Record.videoAdverBoxDay = (int)AdvertRules.VideosToBox);
        servers.Skip(TimeSpan.FromDays(1));
        // Waits until the new day has been dealt with, so that the chest is asked for after the
        // reset and not before it.
        await client.Next<SCHumanAdinfoUpdate>();
        Assert.Equal(0, (await client.Ask<SCObtainVideoAdverBoxReward>(new CSObtainVideoAdverBoxReward())).errorCode);
    }

    /// <summary>
    /// Does not wait: it throws if no such message has come yet, so a request must have been
    /// answered first.
    /// </summary>
    static T Last<T>(GameClient client) => client.Received.OfType<T>().Last();

    /// <summary>
    /// Reads updates only, not the state sent at entry, so something must have changed the pass
    /// before.
    /// </summary>
    static DActivityBattlepass PassOf(GameClient client) => Last<SCActivityBattlepassUpdate>(client).battlepass!;

    static async Task<bool> TakeQuest(GameClient client, int quest) =>
        (await client.Ask<SCActivityBattlepassGainQuestReward>(new CSActivityBattlepassGainQuestReward { questSn = quest })).ret == 0;

    /// <summary>
    /// Null means that the level gave nothing, because it is not reached or already collected.
    /// </summary>
    static async Task<DDropInfo?> TakeLevel(GameClient client, int level) =>
        (await client.Ask<SCActivityBattlepassGainLevelReward>(new CSActivityBattlepassGainLevelReward { level = level })).dropInfo;

    /// <summary>
    /// The reward is asked for only if the start was accepted, so false can come from either step.
    /// </summary>
    static async Task<bool> Watch(GameClient client, int kind) =>
        (await client.Ask<SCWatchAdverRewardStart>(new CSWatchAdverRewardStart { adType = kind })).errorCode == 0
        && (await client.Ask<SCWatchAdverReward>(new CSWatchAdverReward { adType = kind })).errorCode == 0;

    static async Task<int> Order(GameClient client, int package) =>
        (await client.Ask<SCRequestOrderId>(new CSRequestOrderId { productSn = package })).ret;

    /// <summary>Answers the receipt.</summary>
    async Task<msg_base> Buy(GameClient client, int package)
    {
        Assert.Equal(0, await Order(client, package));
        Assert.True(await servers.Pay(Last<SCRequestOrderId>(client).orderId));
        // The receipt is pushed and answers no request. Once the ping is answered, it is among the
        // received messages.
        await client.Ask<SCPing>(new CSPing());
        return client.Received.Last(message => message is SCRechargeSuccess or SCRechargeSuccessVipAndGift);
    }
}
