/*
 * Sells avatar parts for gems, one group of the table in each week. Enter sends the week's offers
 * with their start and end and notes the week's number in the saved state; Tick compares that
 * number with the present one and calls Enter again once they differ. Buy works the offers out
 * afresh from the world's clock, so a list that was sent last week buys nothing by itself.
 */
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Portraits, frames and pins for gems. The groups of the table take turns, a week each.</summary>
sealed class AvatarShop : Domain
{
    const int Refused = 1;
    const int PriceOfOthers = 300;

    public AvatarShop() => On<CSBuyAvatarGift>(Buy);

    public override void Enter(Player player)
    {
        var week = WeekOf(player);
        player.Get<AvatarShopState>().Week = week.Number;
        player.Send(
            new SCAvatarGiftUpdate
            {
                gifts = OffersOf(week)
                    .ConvertAll(row => new DAvatarGiftInfo
                    {
                        sn = row.sn,
                        group = row.group,
                        goodsSn = row.goodsSn,
                        stall = row.stall,
                        location = row.location,
                        price = row.price,
                        timeStart = week.Start,
                        timeEnd = week.End,
                    }),
            }
        );
    }

    public override void Tick(Player player)
    {
        if (player.Get<AvatarShopState>().Week != WeekOf(player).Number)
            Enter(player);
    }

    /// <summary>What a part is worth in gems, also if the shop never sells it.</summary>
    public static int PriceOf(int part) => ConfAvatarShop.array.Find(offer => offer.goodsSn == part)?.price ?? PriceOfOthers;

    static Season WeekOf(Player player) => Season.At(player.World.Now, Time.Week);

    static List<ConfAvatarShop> OffersOf(Season week)
    {
        // Distinct keeps the order in which the groups first stand in the table, and the week's
        // number modulo their count picks one: with groups 4, 9 and 2, week 7 gives index 1, so
        // group 9. Adding or reordering groups shifts the turns. An empty table gives no offers
        // instead of a division by zero.
        var groups = ConfAvatarShop.array.ConvertAll(row => row.group).Distinct().ToList();
        return groups.Count == 0 ? [] : ConfAvatarShop.array.FindAll(row => row.group == groups[week.Number % groups.Count]);
    }

    static void Buy(Player player, CSBuyAvatarGift request)
    {
        // Payment stands last because it takes the gems: an offer of another week or a part
        // already owned is refused before anything is charged.
        if (
            OffersOf(WeekOf(player)).Find(row => row.sn == request.sn) is not { } offer
            || player.Get<HistoryState>().Owns(offer.goodsSn)
            || !new Bill().Add(GameResourceID.GEM, offer.price).Pay(player)
        )
        {
            player.Send(new SCBuyAvatarGift { sn = request.sn, ret = Refused });
            return;
        }
        var reward = new DDropInfo();
        reward.Add(BonusType.Avatar, offer.goodsSn, 1);
        Rewards.Grant(player, reward, RewardSource.Unlisted);
        player.Send(new SCBuyAvatarGift { sn = offer.sn, ret = 0 });
    }
}

/// <summary>The week whose offers the player's client knows.</summary>
[ProtoContract]
[SavedAs("AvatarShopVisit")]
sealed class AvatarShopState
{
    [ProtoMember(1)]
    public int Week { get; set; }
}
