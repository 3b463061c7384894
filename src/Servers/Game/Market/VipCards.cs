using Kettlehelm.Servers.Tables;

namespace Kettlehelm.Servers.Game;

/// <summary>The cards that make a player a VIP for so many days, and the gems that they bring day by day.</summary>
sealed class VipCards : Seller
{
    public VipCards() => On<CSObtainVipDailyReward>(TakeGems);

    /// <summary>How many more free pulls the player gets than others.</summary>
    public static int ExtraPulls(Player player) =>
        player.Human.vipExpireTime > player.World.Now ? Constants.Number("VIP_DAILY_SUMMON_NUMBER", 1) : 0;

    public override bool Sells(ConfRechargePackage package) => ConfVIP.Get(package.sn) != null;

    // Whole days are counted, so that no card is refused which the client lets pass.
    public override Stock StockOf(Player player, ConfRechargePackage package) =>
        Math.Max(0, player.Human.vipExpireTime - player.World.Now) / Time.Day + ConfVIP.Get(package.sn)!.days
        > Constants.Number("VIP_MAX_TIME", 365)
            ? Stock.SoldOut
            : Stock.Available;

    public override DDropInfo HandOver(Player player, ConfRechargePackage package)
    {
        var human = player.Human;
        var pullsBefore = ExtraPulls(player);
        human.vipExpireTime = Math.Max(player.World.Now, human.vipExpireTime) + ConfVIP.Get(package.sn)!.days * Time.Day;
        Buildings.AnnounceHiredBuilder(player);
        human.vipSn = package.sn;
        Summons.AddFreePulls(player, ExtraPulls(player) - pullsBefore);
        return Rewards.Roll(package.dropId);
    }

    static void TakeGems(Player player, CSObtainVipDailyReward request)
    {
        var human = player.Human;
        var now = player.World.Now;
        if (
            human.vipExpireTime <= now
            || human.lastVipRewardTime >= StartOfPeriod(human.vipExpireTime, now)
            || ConfVIP.Get(human.vipSn) is not { } card
        )
        {
            player.Send(new SCObtainVipDailyReward { result = false });
            return;
        }
        var reward = new DDropInfo { diamond = card.totalDiamond / Math.Max(1, card.days) };
        human.lastVipRewardTime = now;
        Rewards.Grant(player, reward, RewardSource.Unlisted);
        player.Send(new SCObtainVipDailyReward { result = true, dropInfo = reward });
    }

    /// <summary>Periods are counted back from the card's end, as the client counts them.</summary>
    static long StartOfPeriod(long end, long now)
    {
        var period = Constants.Number("VIP_GET_REWARD_TIME", 86_400) * Time.Second;
        return end - (end - now + period - 1) / period * period;
    }
}
