/*
 * Brings a player's hero bag or mailbox to its limit on a running server and checks where rewards
 * then go. A test enters as a named player, shapes that player's state with servers.Change, sends
 * requests and compares answers, letters and amounts. A refused request must leave the amounts as
 * they were, while things granted or bought must turn up in a letter. The tests of the class share
 * one server fixture, so each enters under a name of its own, and servers.Skip moves the clock
 * where time has to pass.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>Nothing that was paid or promised is lost because a bag, a mailbox or a list is full.</summary>
public class FullBagTests(TestServers servers) : IClassFixture<TestServers>
{
    [Fact]
    public async Task What_a_tap_would_bring_is_refused_with_a_reason_while_there_is_no_room()
    {
        using var client = await servers.Enter("collector");
        servers.Change(client, player =>
        {
            var gift = new DDropInfo();
            gift.Add(BonusType.Hero, 1001, 2);
            MailState.Deliver(player, "title", "text", gift);
            // The gift holds two heroes and one place is left, so it is refused whole instead of
            // being handed over in part.
            Fill(player, left: 1);
        });
        // The welcome letter is number 1, so the one delivered above is number 2. The same request
        // is sent again at the end.
        var gift = new CSReceivingAwardsMessage { mailId = "2" };
        Assert.Equal("room_heroes", (await client.Ask<SCInformMsg>(gift)).content);

        servers.Change(client, player => Fill(player, left: 0));
        // Taken before the refused summon and compared after it: neither gems nor heroes may have
        // moved.
        var before = Amounts(client);
        Assert.Equal("room_heroes", (await client.Ask<SCInformMsg>(new CSSummonHero { summonSn = 10001, summonWay = 3 })).content);
        Assert.Equal(before, Amounts(client));

        // By now it would have come by itself.
        servers.Skip(TimeSpan.FromDays(40));
        using var back = await servers.Enter("collector");
        // Two records go, just the room the gift needs. Limits.Heroes - 2 + 2 ends exactly at the
        // limit, which shows that both heroes came and that the letter outlived the forty days.
        servers.Change(back, player => player.Get<HeroState>().Records.RemoveRange(10, 2));
        Assert.Equal(1, (await back.Ask<SCReceivingAwardsMessage>(gift)).resultCode);
        Assert.Equal(Limits.Heroes, Amounts(back).Heroes);
    }

    [Fact]
    public async Task What_comes_without_a_tap_waits_in_a_letter()
    {
        using var client = await servers.Enter("victor");
        servers.Change(client, player =>
        {
            Fill(player, left: 0);
            var loot = new DDropInfo { food = 7 };
            loot.Add(BonusType.Hero, 1002, 1);
            // Food needs no place and is credited at once, 2000 + 7 = 2007. Only the hero goes
            // into the letter, which therefore holds a single reward.
            Rewards.GrantOrSend(player, loot, RewardSource.Campaign);
        });
        Assert.Equal([3, 1002, 1, 1, 1], (await client.Next<SCNewMailNotifyMessage>()).mailMessage.Single().content.reward.Single().value);
        Assert.Equal((Limits.Heroes, 2007L), (Amounts(client).Heroes, Amounts(client).Food));

        const int HeroPack = 109;
        // One number is the key of both rows: the package points at the drop, and the drop brings
        // hero 1003. The payment still succeeds with a full bag, and the hero follows by letter.
        Rows.Add<ConfDrops>(HeroPack, row => row.sureHero = [1003]);
        Rows.Add<ConfRechargePackage>(HeroPack, row => (row.type, row.sellType, row.dropId) = (1, 1, HeroPack));
        Assert.True(await servers.Pay((await client.Ask<SCRequestOrderId>(new CSRequestOrderId { productSn = HeroPack })).orderId));
        Assert.Equal([3, 1003, 1, 1, 1], (await client.Next<SCNewMailNotifyMessage>()).mailMessage.Single().content.reward.Single().value);
    }

    [Fact]
    public async Task What_nobody_can_own_keeps_nothing_else_in_an_old_letter()
    {
        const int worldEnergy = 5;
        using var client = await servers.Enter("pen friend");
        servers.Change(client, player =>
        {
            var gift = new DDropInfo { food = 7 };
            // This resource can't be credited to a player. Taking the letter must succeed all the
            // same and bring the food, or the rest of the gift would be stuck behind it.
            gift.Add(BonusType.Resource, worldEnergy, 10);
            MailState.Deliver(player, "title", "text", gift);
        });
        Assert.Equal(1, (await client.Ask<SCReceivingAwardsMessage>(new CSReceivingAwardsMessage { mailId = "2" })).resultCode);
        Assert.Equal(2007, Amounts(client).Food);
    }

    [Fact]
    public async Task Every_gift_of_a_full_mailbox_is_still_to_be_had_and_an_old_one_comes_by_itself()
    {
        using (var client = await servers.Enter("popular"))
        {
            servers.Change(client, player =>
            {
                // With the welcome letter that makes Limits.Mails + 7, so seven have to wait
                // outside the list. The two taken below let two of them in, and five go on
                // waiting.
                for (var i = 0; i < Limits.Mails + 6; i++)
                    MailState.Deliver(player, "title", "text", new DDropInfo { diamond = 1 });
            });
            var box = await client.Ask<SCGainMailMessage>(new CSGainMailMessage());
            Assert.Equal(Limits.Mails, box.mailMessage.Count);
            foreach (var mail in box.mailMessage.Take(2))
                Assert.Equal(
                    1,
                    (await client.Ask<SCReceivingAwardsMessage>(new CSReceivingAwardsMessage { mailId = mail.mailId })).resultCode
                );
            Assert.Equal(
                Limits.Mails,
                (await client.Ask<SCGainMailMessage>(new CSGainMailMessage())).mailMessage.Count(MailState.HoldsGift)
            );
            // They have made way for those that waited, the older one first, and the game was told.
            Assert.Equal(
                [box.mailMessage[1].mailId, box.mailMessage[0].mailId],
                client.Received.OfType<SCModifyMailStateMessage>().Select(news => news.mailId)
            );
        }
        servers.Skip(TimeSpan.FromDays(40));
        // Limits.Mails + 6 gems were sent by letter. Five of them are still in letters, so
        // Limits.Mails + 1 have been credited, two by hand and the others by themselves, next to a
        // new player's 200.
        using var back = await servers.Enter("popular");
        // Those that had to wait for a place are young. The welcome letter has brought a hundred.
        Assert.Equal(
            (5, 200 + 100 + Limits.Mails + 1),
            (back.Received.OfType<SCGainMailMessage>().Last().mailMessage.Count, Amounts(back).Gems)
        );
        var history = (await back.Ask<SCRewardRecord>(new CSRewardRecord())).DRewardRecord;
        Assert.All(history, gift => Assert.True(gift.rewardTime >= back.Human.lastLoginDate, "The old ones have made way for these."));
    }

    [Fact]
    public async Task An_order_can_be_paid_for_a_day_however_many_follow()
    {
        using var client = await servers.Enter("patient");
        // The oldest of sixty-one open orders is the one that a shortened list would lose first,
        // so it is the one to be paid.
        var first = await Order();
        for (var i = 0; i < 60; i++)
            await Order();
        Assert.True(await servers.Pay(first));

        async Task<string> Order() => (await client.Ask<SCRequestOrderId>(new CSRequestOrderId { productSn = 101 })).orderId;
    }

    [Fact]
    public async Task A_hero_who_is_out_on_an_errand_is_not_used_up_before_he_has_brought_all_that_was_promised()
    {
        using var client = await servers.Enter("sender");
        servers.Change(client, player =>
        {
            // A new player has heroes 1 to 3, so this one gets id 4, which the errand and the meal
            // below refer to.
            player.Get<HeroState>().Add(1001);
            player
                .Get<DispatchState>()
                .Running.Add(
                    new DDispatchTaskInfo
                    {
                        taskId = 1,
                        heroId = [4],
                        finishTime = player.World.Now + Time.Hour,
                        giftType = BonusType.Resource,
                        itemSn = [GameResourceID.FOOD],
                        itemCnt = [30],
                    }
                );
        });
        // The same request is refused while hero 4 is out and accepted once the reward has been
        // taken. The skip of one hour reaches finishTime, and the errand's 30 food make 2000 + 30.
        var meal = new CSHeroUpgrade { targetId = 1, useIds = { 4 } };
        Assert.False((await client.Ask<SCHeroUpgrade>(meal)).result);
        servers.Skip(TimeSpan.FromHours(1));
        Assert.True((await client.Ask<SCTakeDispatchReward>(new CSTakeDispatchReward { taskId = 1 })).result);
        Assert.Equal(2030, Amounts(client).Food);
        Assert.True((await client.Ask<SCHeroUpgrade>(meal)).result);
    }

    /// <summary>
    /// Adds heroes until the given number of places is free. It removes none, so a fuller bag stays
    /// as it is. Keep left at zero or above, or the target lies beyond Limits.Heroes.
    /// </summary>
    static void Fill(Player player, int left)
    {
        while (player.Get<HeroState>().Records.Count < Limits.Heroes - left)
            player.Get<HeroState>().Add(1001);
    }

    (int Heroes, long Gems, long Food) Amounts(GameClient client)
    {
        (int, long, long) amounts = default;
        // The state is read inside Change and carried out through the captured variable. This
        // counts on Change having run the delegate before it returns; otherwise zeros would come
        // back.
        servers.Change(client, player => amounts = (player.Get<HeroState>().Records.Count, player.Human.diamond, player.Human.food));
        return amounts;
    }
}
