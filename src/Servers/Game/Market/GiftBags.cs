/*
 * Keeps a shelf of bags for each player, in the saved GiftBagState, in step with sale times worked
 * out from the table and the clock. Enter sends what is still on the shelf and then calls Tick,
 * which drops ended bags, adds those whose sale runs and sends the difference. Buy sells only from
 * the shelf, counts the purchase on the offer there and draws the contents with Open.
 */
using System.Globalization;

namespace Kettlehelm.Servers.Game;

/// <summary>Bags of goods for gems. They come and go by the clock, the same for everybody, and each time a player may buy a few.</summary>
sealed class GiftBags : Domain
{
    public GiftBags()
    {
        On<CSUserShopInfo>((player, _) => Enter(player));
        On<CSBuyDiamondGiftbag>(Buy);
    }

    /// <summary>The bags that the player knows come as the list, the others as news: those are advertised.</summary>
    public override void Enter(Player player)
    {
        var shelf = player.Get<GiftBagState>();
        var now = player.World.Now;
        // Bags that have ended go without news, since the full list that follows leaves them out.
        // It has to be sent before Tick, or new bags would already be in it.
        shelf.Offers.RemoveAll(offer => offer.End <= now);
        player.Send(new SCUserShopInfo { diamondGiftbagList = shelf.Offers.ConvertAll(offer => offer.Describe(now)) });
        Tick(player);
    }

    public override void Tick(Player player)
    {
        var shelf = player.Get<GiftBagState>();
        var now = player.World.Now;
        // The ended bags are listed before they leave the shelf; afterwards there would be nothing
        // to tell the client.
        var news = new SCUserShopDiamondGiftbagUpdate
        {
            dels = shelf.Offers.Where(offer => offer.End <= now).Select(offer => offer.Bag).ToList(),
        };
        shelf.Offers.RemoveAll(offer => offer.End <= now);
        // A bag that is sold out stays on the shelf until its end, so it isn't offered again with
        // a fresh count during the same sale.
        foreach (var row in ConfGiftBag.array.FindAll(row => shelf.Find(row.sn) == null && EndOfSale(row, now) > now))
        {
            var offer = new GiftBagOffer { Bag = row.sn, End = EndOfSale(row, now) };
            shelf.Offers.Add(offer);
            news.adds.Add(offer.Describe(now));
            // The client takes away after it has added.
            news.dels.Remove(row.sn);
        }
        if (news.adds.Count + news.dels.Count > 0)
            player.Send(news);
    }

    /// <summary>The end of the bag's last sale that has begun.</summary>
    static long EndOfSale(ConfGiftBag row, long now)
    {
        // With timeBegin 10, refreshInterval 72 and countDown 24, sales begin at hours 10, 82 and
        // 154 after the first Monday. At hour 90 the last one ends at 106, so the bag is on sale;
        // at hour 110 that end has passed and it isn't.
        var first = Time.FirstMonday + int.Parse(row.timeBegin, CultureInfo.InvariantCulture) * Time.Hour;
        return Season.At(now, row.refreshInterval * Time.Hour, first).Start + row.countDown * Time.Hour;
    }

    static void Buy(Player player, CSBuyDiamondGiftbag request)
    {
        var now = player.World.Now;
        // The end is checked here too, as an offer may run out before the next Tick clears it.
        // Payment comes last, so a refusal costs no gems.
        if (ConfGiftBag.Get(request.sn) is not { } row || player.Get<GiftBagState>().Find(row.sn) is not { } offer || offer.End <= now)
            Refuse(GiftBagRefusal.Over);
        else if (offer.Bought >= row.limitNumber)
            Refuse(GiftBagRefusal.SoldOut);
        else if (!new Bill().Add(GameResourceID.GEM, row.number).Pay(player))
            Refuse(GiftBagRefusal.TooFewGems);
        else
        {
            offer.Bought++;
            var reward = Open(row);
            Rewards.Grant(player, reward, RewardSource.Other);
            player.Send(
                new SCBuyDiamondGiftbag
                {
                    sn = row.sn,
                    ret = 0,
                    dropInfo = reward,
                }
            );
            player.Send(new SCUserShopDiamondGiftbagUpdate { mods = { offer.Describe(now) } });
        }

        void Refuse(int reason) => player.Send(new SCBuyDiamondGiftbag { sn = request.sn, ret = reason });
    }

    /// <summary>Draws with the very chances that the player is shown.</summary>
    static DDropInfo Open(ConfGiftBag row)
    {
        var reward = Rewards.Roll(row.dropId);
        if (ConfGiftDrop.Get(ConfDrops.Get(row.dropId)?.specialDropID ?? 0) is not { } list)
            return reward;
        var places = Enumerable.Range(0, list.dropID.Length).ToList();
        // By chance, weight first decides how many draws there are: [70, 30] means one draw in 70
        // of 100 cases and two in the others. Each draw picks from all places, so one place can
        // come up twice. Otherwise each place is given once.
        var taken =
            list.outputType != GiftBagRules.ByChance
                ? places
                : Enumerable
                    .Range(0, Dice.Pick([.. Enumerable.Range(1, list.weight.Length)], list.weight))
                    .Select(_ =>
                        Dice.Pick(places, place => place < list.dropWeight.Length ? list.dropWeight[place] : GiftBagRules.Certain)
                    );
        // The three arrays belong together by index, so dropType and dropNumber must be at least
        // as long as dropID.
        foreach (var place in taken)
            reward.Add(list.dropType[place], list.dropID[place], list.dropNumber[place]);
        return reward;
    }
}
