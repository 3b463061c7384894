using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The cards that make a player a VIP for so many days, and the gems that they bring day by day.</summary>
sealed class VipCards : Seller
{
    public VipCards() => On<CSObtainVipDailyReward>(TakeGems);

    /// <summary>How many more free pulls the player gets than others.</summary>
    public static int ExtraPulls(Player player) =>
        player.Human.vipExpireTime > player.World.Now ? ConfConstants.Int("VIP_DAILY_SUMMON_NUMBER") : 0;

    public override bool Sells(ConfRechargePackage package) => ConfVIP.Get(package.sn) != null;

    // Whole days are counted, so that no card is refused which the client lets pass.
    public override Stock StockOf(Player player, ConfRechargePackage package) =>
        Math.Max(0, player.Human.vipExpireTime - player.World.Now) / Time.Day + ConfVIP.Get(package.sn)!.days
        > ConfConstants.Int("VIP_MAX_TIME")
            ? Stock.SoldOut
            : Stock.Available;

    public override DDropInfo HandOver(Player player, ConfRechargePackage package)
    {
        var human = player.Human;
        var card = ConfVIP.Get(package.sn)!;
        var pullsBefore = ExtraPulls(player);
        player.Get<VipState>().Owed = Owed(player) + card.totalDiamond;
        human.vipExpireTime = Math.Max(player.World.Now, human.vipExpireTime) + card.days * Time.Day;
        Buildings.AnnounceHiredBuilder(player);
        human.vipSn = package.sn;
        Summons.AddFreePulls(player, ExtraPulls(player) - pullsBefore);
        return Rewards.Roll(package.dropId);
    }

    /// <summary>Spreads what is owed over the days that are left, so that every card pays all that it has promised.</summary>
    static void TakeGems(Player player, CSObtainVipDailyReward request)
    {
        var owed = Owed(player);
        var gems = IsDue(player) ? owed / Math.Max(1, DaysLeft(player)) : 0;
        if (gems == 0)
        {
            player.Send(new SCObtainVipDailyReward { result = false });
            return;
        }
        var reward = new DDropInfo { diamond = (int)gems };
        player.Get<VipState>().Owed = owed - gems;
        player.Human.lastVipRewardTime = player.World.Now;
        Rewards.Grant(player, reward, RewardSource.Unlisted);
        player.Send(new SCObtainVipDailyReward { result = true, dropInfo = reward });
    }

    /// <summary>The gems of the player's cards that they have not had yet.</summary>
    static long Owed(Player player)
    {
        if (player.Get<VipState>().Owed is { } owed)
            return owed;
        // The card was bought when only its kind was kept.
        var days = DaysLeft(player) - (IsDue(player) ? 0 : 1);
        return ConfVIP.Get(player.Human.vipSn) is { } card ? Math.Max(0, days) * (card.totalDiamond / card.days) : 0;
    }

    static long DaysLeft(Player player) => VipRules.DaysLeft(player.Human.vipExpireTime / Time.Second, player.World.Now / Time.Second);

    static bool IsDue(Player player) =>
        VipRules.IsDue(
            player.Human.vipExpireTime / Time.Second,
            player.World.Now / Time.Second,
            player.Human.lastVipRewardTime / Time.Second
        );
}

/// <summary>What the road passes still owe a player.</summary>
[ProtoContract]
[SavedAs("Vip")]
sealed class VipState
{
    /// <summary>Null until the player has bought a pass or taken gems since it is kept.</summary>
    [ProtoMember(1)]
    public long? Owed { get; set; }
}
