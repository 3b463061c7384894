/*
 * Starts a server process with the shipped content and looks at what a single new player receives.
 * Every test runs its own process on its own temporary folder, enters as ada and checks that the
 * tables fill the modes with usable entries. The checks use ranges and conditions more than exact
 * values, so the tables can be tuned without breaking them.
 */
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>
/// What a player alone finds with the game's own tables. They need a process of their own, as the other tests fill the same classes.
/// </summary>
public sealed class ShippedModesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("kettlehelm-").FullName;

    /// <summary>
    /// Runs after the test method has returned, when its using has already disposed of the server
    /// that worked in this folder.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// German is offered and used. Korean is not, so the letter comes in English.
    /// </summary>
    [Theory]
    [InlineData("de", "Willkommen in Kettlehelm")]
    [InlineData("ko", "Welcome to Kettlehelm")]
    public async Task Letters_are_written_in_the_players_language_if_it_is_offered(string language, string title)
    {
        using var server = ServerProcess.Start(folder, new ServerSettings().ContentFolder);
        using var ada = await server.Enter("ada", language);
        Assert.Equal(title, ada.Received.OfType<SCGainMailMessage>().Single().mailMessage.Single().content.title);
    }

    [Fact]
    public async Task The_shop_has_gift_packs_with_prices_gift_bags_and_avatars()
    {
        using var server = ServerProcess.Start(folder, new ServerSettings().ContentFolder);
        using var ada = await server.Enter("ada");
        var packs = ada.Received.OfType<SCGiftInit>().Single().giftInfos;
        // Counts the packs for which an order is accepted, which is when ret is 0.
        var ordered = 0;
        foreach (var pack in packs)
            ordered += (await ada.Ask<SCRequestOrderId>(new CSRequestOrderId { platform = 1, productSn = pack.sn })).ret == 0 ? 1 : 0;
        // The first-pay gift has no price.
        Assert.Equal((true, packs.Count - 1), (ordered > 0, ordered));
        Assert.NotEmpty(ada.Received.OfType<SCAvatarGiftUpdate>().First().gifts);
        // Takes the last bag of the list and expects that a new player can pay for it at once.
        var cheapest = ada.Received.OfType<SCUserShopDiamondGiftbagUpdate>().First().adds[^1];
        Assert.NotEmpty((await ada.Ask<SCBuyDiamondGiftbag>(new CSBuyDiamondGiftbag { sn = cheapest.sn })).dropInfo!.bonus);
    }

    [Fact]
    public async Task There_is_a_tower_with_blessings_and_prizes_and_every_mine_has_guards()
    {
        using var server = ServerProcess.Start(folder, new ServerSettings().ContentFolder);
        using var ada = await server.Enter("ada");
        Assert.Single(ada.Received.OfType<SCActivityBarrierInit>().Single().infos, info => info.activeRefresh.activeMainType == 4);
        Assert.All(ada.Received.OfType<SCTowerBuff>().First().towerBuff, blessing => Assert.True(blessing.times > 1));
        Assert.All(ada.Received.OfType<SCRankReward>().First().rankInfo, band => Assert.True(band.reward.diamond > 0));

        var page = (await ada.Ask<SCMineInfos>(new CSMineInfos { level = 1, page = 1 })).pages[0];
        // The first page must be nearly full or full, and below each of its mines needs three to
        // five guards whose level, rank and skill level are all above zero.
        Assert.InRange(page.mines.Count, 8, 9);
        foreach (var mine in page.mines)
        {
            var guards = (await ada.Ask<SCMineView>(new CSMineView { mineId = mine.mineId })).opponentInfo!.heros;
            Assert.InRange(guards.Count(guard => guard.hero is { level: > 0, rank: > 0, skillLevel: > 0 }), 3, 5);
        }
        // ada is the only player here, yet the ranking must not be empty, and everyone in it needs
        // a name.
        var rivals = (await ada.Ask<SCMineRanking>(new CSMineRanking())).rankings;
        Assert.NotEmpty(rivals);
        Assert.All(rivals, rival => Assert.NotEmpty(rival.name));
    }
}
