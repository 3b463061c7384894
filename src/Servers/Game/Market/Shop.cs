using System.Globalization;
using Kettlehelm.Servers.Accounts;
using Kettlehelm.Servers.Tables;

namespace Kettlehelm.Servers.Game;

/// <summary>What can be bought, for gems and for money.</summary>
internal sealed class Shop : Domain
{
    private const int Gems = 1;
    private const int Vip = 2;
    private const int FirstPayGift = 5;
    private const int PaidWithMoney = 1;
    private const int PaidWithGems = 2;
    private const int MostAtOnce = 999;

    private readonly Func<string> paymentAddress;

    /// <param name="paymentAddress">Where a payment is to be confirmed.</param>
    public Shop(Func<string> paymentAddress)
    {
        this.paymentAddress = paymentAddress;
        On<CSBuyShopItem>(Buy);
        On<CSRequestOrderId>(Order);
        On<CSBuyNoRechargeGift>(BuyOffer);
        On<CSObtainFirstPayGift>(TakeFirstPayGift);
        On<CSObtainVipDailyReward>(TakeVipGems);
    }

    public override void Enter(Player player)
    {
        player.Send(new SCRechargePackageList { payCallbackUrl = paymentAddress(), packageList = ConfRechargePackage.array.ConvertAll(PackageOf) });
        player.Send(new SCUserShopInfo());
        player.Send(new SCGiftInit { giftInfos = Gifts(player) });
        player.Send(new SCAvatarGiftUpdate());
        player.Send(new SCGiftWillOpenInit());
    }

    /// <summary>Gives what the order was for, once however often it is asked for. False when there is no such order.</summary>
    public static bool Deliver(Player player, string id)
    {
        var orders = player.Get<Orders>();
        if (orders.Placed.Find(placed => placed.Id == id) is not { } order || ConfRechargePackage.Get(order.Package) is not { } package)
            return false;
        if (order.IsDelivered)
            return true;
        order.IsDelivered = true;
        orders.Note(package.sn);
        player.Human.totalPay++;

        var reward = Contents(player, package);
        Rewards.Grant(player, reward, RewardSource.Other);
        player.Send(package.type == Gems
            ? new SCRechargeSuccess { productSn = package.sn, transId = id, diamond = reward.diamond, dropId = package.dropId }
            : new SCRechargeSuccessVipAndGift { productSn = package.sn, transId = id, dropInfo = reward });
        if (!orders.HasPaid)
        {
            orders.HasPaid = true;
            player.Send(new SCFirstPayGiftUpdate { firstPay = true });
        }
        return true;
    }

    private static DDropInfo Contents(Player player, ConfRechargePackage package)
    {
        var reward = Rewards.Roll(package.dropId);
        if (package.type == Gems)
            reward.diamond += package.coinNumber;
        if (package.type == Vip && ConfVIP.Get(package.sn) is { } vip)
        {
            var human = player.Human;
            human.vipExpireTime = Math.Max(player.World.Now, human.vipExpireTime) + vip.days * Time.Day;
            human.vipSn = vip.sn;
        }
        return reward;
    }

    private static DRechargePackage PackageOf(ConfRechargePackage row) => new()
    {
        sn = row.sn,
        type = row.type,
        name = row.name,
        desc = row.desc,
        rechargeImage = row.rechargeImage,
        bgImage = row.bgImage,
        layout = row.layout,
        priority = row.priority,
        priceId = row.priceId,
        showPrice = row.showPrice,
        coinNumber = row.coinNumber,
        labelDesc = row.labelDesc,
        labelColor = row.labelColor,
        discount = row.discount,
        limitType = row.limitType,
        limitNum = row.limitNum,
        dropId = row.dropId,
        sellType = Math.Max(PaidWithMoney, row.sellType),
    };

    private static List<DGiftInfo> Gifts(Player player) => player.Get<Orders>().HasFirstPayGift
        ? []
        : ConfSell.array.FindAll(offer => offer.type == FirstPayGift).Take(1).Select(offer => new DGiftInfo
        {
            sn = offer.sn,
            buyedAmount = 0,
            dispearTime = player.World.Now + 365 * Time.Day,
        }).ToList();

    private static void Order(Player player, CSRequestOrderId request)
    {
        if (Bans.Find(player, BanKind.Purchases) != null)
        {
            player.Send(new SCRequestOrderId { ret = 3 });
            return;
        }
        var orders = player.Get<Orders>();
        var package = ConfRechargePackage.Get(request.productSn);
        var isSoldOut = package != null && package.limitNum > 0 && orders.CountOf(package.sn) >= package.limitNum;
        if (package == null || isSoldOut)
        {
            player.Send(new SCRequestOrderId { ret = package == null ? 1 : 4 });
            return;
        }
        var order = orders.Place($"{player.Id}-{Secrets.NewToken()}", package.sn);
        player.Send(new SCRequestOrderId { ret = 0, orderId = order.Id, productSn = package.sn });
    }

    private static void BuyOffer(Player player, CSBuyNoRechargeGift request)
    {
        var package = ConfRechargePackage.Get(request.sn);
        var orders = player.Get<Orders>();
        var isAllowed = package is { sellType: > PaidWithMoney } && (package.limitNum == 0 || orders.CountOf(package.sn) < package.limitNum)
            && new Bill().Add(Resource.Gems, package.sellType == PaidWithGems ? int.Parse(package.priceId, CultureInfo.InvariantCulture) : 0).Pay(player);
        var reward = isAllowed ? Contents(player, package!) : null;
        if (reward != null)
        {
            orders.Note(package!.sn);
            Rewards.Grant(player, reward, RewardSource.Other);
        }
        player.Send(new SCBuyNoRechargeGift { sn = request.sn, result = isAllowed, dropInfo = reward });
    }

    private static void Buy(Player player, CSBuyShopItem request)
    {
        var done = ConfShop.Get(request.sn) is { } row && request.count is > 0 and <= MostAtOnce && Buy(player, row, request.count);
        player.Send(new SCBuyShopItemResult { sn = request.sn, result = done });
    }

    private static bool Buy(Player player, ConfShop row, int count)
    {
        switch (row.typeId)
        {
            case 1:
                return FillUp(player, Resource.Food, row);
            case 2:
                return FillUp(player, Resource.Iron, row);
            case 3:
                return Energise(player, row, "PveEnergy");
            case 4:
                return Energise(player, row, "RaidEnergy");
            case 5:
                return ConfHeroBag.Get(player.Human.buyHeroBagAmount + 1) is { } bag
                    && new Bill().Add(Resource.Gems, bag.costGem).Pay(player) && ++player.Human.buyHeroBagAmount > 0;
            case 6:
                return Teams.BuyTeam(player);
            default:
                if (row.price <= 0 || ConfItem.Get(row.value) == null || !new Bill().Add(Resource.Gems, (long)row.price * count).Pay(player))
                    return false;
                player.Get<ItemBag>().Add(row.value, count);
                return true;
        }
    }

    /// <summary>Sells what is missing until the store is full, or half of it.</summary>
    private static bool FillUp(Player player, Resource resource, ConfShop row)
    {
        var missing = player.Get<HomeState>().Capacity(resource) - player.Human.Get(resource);
        var amount = row.value == 100 ? missing : missing / 2;
        if (amount <= 0 || !new Bill().Add(Resource.Gems, GemPrice.Of(resource, amount)).Pay(player))
            return false;
        player.Human.Change(resource, amount);
        return true;
    }

    private static bool Energise(Player player, ConfShop row, string energy)
    {
        if (Energies.IsFull(player, energy) || !new Bill().Add(Resource.Gems, row.price).Pay(player))
            return false;
        Energies.Fill(player, energy);
        return true;
    }

    private static void TakeFirstPayGift(Player player, CSObtainFirstPayGift request)
    {
        var orders = player.Get<Orders>();
        var isAllowed = orders is { HasPaid: true, HasFirstPayGift: false } && ConfSell.Get(request.sn)?.type == FirstPayGift;
        if (isAllowed)
            orders.HasFirstPayGift = true;
        player.Send(new SCObtainFirstPayGift
        {
            sn = request.sn,
            result = isAllowed,
            dropInfo = isAllowed ? Rewards.RollAndGrant(player, ConfSell.Get(request.sn)!.dropId, RewardSource.Other) : null,
        });
        if (isAllowed)
            player.Send(new SCGiftUpdate { dels = { request.sn } });
    }

    private static void TakeVipGems(Player player, CSObtainVipDailyReward request)
    {
        var human = player.Human;
        var period = Constants.Number("VIP_GET_REWARD_TIME", 86_400) * 1000L;
        var isAllowed = human.vipExpireTime > player.World.Now && player.World.Now - human.lastVipRewardTime >= period && ConfVIP.Get(human.vipSn) != null;
        var reward = new DDropInfo();
        if (isAllowed)
        {
            var vip = ConfVIP.Get(human.vipSn)!;
            reward.diamond = vip.totalDiamond / Math.Max(1, vip.days);
            human.lastVipRewardTime = player.World.Now;
            Rewards.Grant(player, reward, RewardSource.Unlisted);
        }
        player.Send(new SCObtainVipDailyReward { result = isAllowed, dropInfo = isAllowed ? reward : null });
    }
}
