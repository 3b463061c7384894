/*
 * Checks the content that a server holds for one lone player by asking for it through the same
 * messages that a client sends. Each test looks either at what arrived in Received on entry or at
 * the answer to a fresh request, so the tests follow the shipped configuration rather than fixed
 * numbers of items.
 */
namespace Kettlehelm.Wardens.Tests;

/// <summary>What a player alone finds in the shop, the tower and the mines.</summary>
public sealed class ShippedModesTests : LonePlayerTest
{
    [Theory]
    [InlineData("de", "Willkommen in Kettlehelm")]
    [InlineData("ko", "Welcome to Kettlehelm")]
    public async Task Letters_are_written_in_the_players_language_if_it_is_offered(string language, string title)
    {
        var newcomer = await Enter("newcomer", language);
        // Both calls of Single matter: exactly one mail message with exactly one letter may
        // arrive. The second case shows the fallback, as a player with "ko" gets the English
        // title.
        Assert.Equal(title, newcomer.Received.OfType<SCGainMailMessage>().Single().mailMessage.Single().content.title);
    }

    [Fact]
    public async Task The_shop_has_gift_packs_with_prices_gift_bags_and_avatars()
    {
        var packs = Ada.Received.OfType<SCGiftInit>().Single().giftInfos;
        var ordered = 0;
        // Every pack is tried, and only an answer with ret 0 counts. With 10 packs exactly 9 must
        // succeed; the check for more than zero keeps a list of one unpriced pack from passing as
        // 0 of 0.
        foreach (var pack in packs)
            ordered += (await Ada.Ask<SCRequestOrderId>(new CSRequestOrderId { platform = 1, productSn = pack.sn })).ret == 0 ? 1 : 0;
        // The first-pay gift has no price.
        Assert.Equal((true, packs.Count - 1), (ordered > 0, ordered));
        Assert.NotEmpty(Ada.Received.OfType<SCAvatarGiftUpdate>().First().gifts);
        // Takes the last entry of the list as the cheapest, so this relies on the order in which
        // the bags are sent.
        var cheapest = Ada.Received.OfType<SCUserShopDiamondGiftbagUpdate>().First().adds[^1];
        Assert.NotEmpty((await Ada.Ask<SCBuyDiamondGiftbag>(new CSBuyDiamondGiftbag { sn = cheapest.sn })).dropInfo!.bonus);
    }

    [Fact]
    public async Task There_is_a_tower_with_blessings_and_prizes_and_every_mine_has_guards()
    {
        Assert.Single(Ada.Received.OfType<SCActivityBarrierInit>().Single().infos, info => info.activeRefresh.activeMainType == 4);
        Assert.All(Ada.Received.OfType<SCTowerBuff>().First().towerBuff, blessing => Assert.True(blessing.times > 1));
        Assert.All(Ada.Received.OfType<SCRankReward>().First().rankInfo, band => Assert.True(band.reward.diamond > 0));

        var page = (await Ada.Ask<SCMineInfos>(new CSMineInfos { level = 1, page = 1 })).pages[0];
        Assert.InRange(page.mines.Count, 8, 9);
        foreach (var mine in page.mines)
        {
            var guards = (await Ada.Ask<SCMineView>(new CSMineView { mineId = mine.mineId })).opponentInfo!.heros;
            // A guard without a hero fails the pattern and isn't counted, nor is one with a zero
            // in level, rank or skill level.
            Assert.InRange(guards.Count(guard => guard.hero is { level: > 0, rank: > 0, skillLevel: > 0 }), 3, 5);
        }
        var rivals = (await Ada.Ask<SCMineRanking>(new CSMineRanking())).rankings;
        Assert.NotEmpty(rivals);
        Assert.All(rivals, rival => Assert.NotEmpty(rival.name));
    }
}
