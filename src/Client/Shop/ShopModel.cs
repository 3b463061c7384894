using System.Globalization;

/// <summary>What the shop offers, and what becomes of a purchase. Nothing is granted here: goods come from the server.</summary>
public partial class ShopModel : Singleton<ShopModel>
{
    /// <summary>The gems of each confirmed purchase that the player hasn't seen yet.</summary>
    public readonly Queue<int> gemQueue = new();

    /// <summary>What the server sells, in the order in which it is shown.</summary>
    public List<ShopGemsItem> shopGemsItems { get; private set; } = [];

    /// <summary>Where payments are to be confirmed to the server.</summary>
    public string payCallbackUrl { get; private set; } = "";

    public ShopGemsItem? GetShopGemsItem(int sn) => shopGemsItems.Find(item => item.sn == sn);

    /// <summary>The packages of gems.</summary>
    public List<ShopGemsItem> GetShopGemsItems() => shopGemsItems.FindAll(static item => item.type == PackageType.Gems);

    /// <summary>Takes over what the store asks for a product.</summary>
    public void SetStorePrice(string productId, string price, string priceMicros, string currencyCode)
    {
        foreach (var item in shopGemsItems)
            if (item.productId == productId)
            {
                item.uiPrice = price;
                item.showPrice = priceMicros;
                item.currenctCode = currencyCode;
            }
    }

    public void SCRechargePackageList(SCRechargePackageList message)
    {
        payCallbackUrl = message.payCallbackUrl;
        shopGemsItems = message.packageList.Select(Read).OrderBy(static item => item.priority).ToList();
        SDKManager.Instance?.GetGoodsPriceList();
    }

    static ShopGemsItem Read(DRechargePackage package)
    {
        var item = new ShopGemsItem
        {
            sn = package.sn,
            type = package.type,
            name = package.name,
            desc = package.desc,
            rechargeImage = package.rechargeImage,
            bgImage = package.bgImage,
            layout = package.layout,
            priority = package.priority,
            sellType = package.sellType,
            priceId = package.priceId,
            showPrice = package.showPrice,
            coinNumber = package.coinNumber,
            labelDesc = package.labelDesc,
            labelColor = package.labelColor,
            discount = package.discount,
            limitType = package.limitType,
            limitNum = package.limitNum,
            dropId = package.dropId,
            allianceGift = package.allianceGift,
        };
        item.uiPrice = item.currency + item.showPrice;
        if (int.TryParse(item.priceId, CultureInfo.InvariantCulture, out var price) && ConfRechargePrice.Get(price) is { } row)
        {
            item.iapName = row.iapName;
            item.productId = row.googleProductId;
            item.googleProductId = row.googleProductId;
        }
        return item;
    }
}
