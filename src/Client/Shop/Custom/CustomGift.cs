/// <summary>A package with one fixed reward and up to three places that the player fills.</summary>
public class CustomGift
{
    public ShopGemsItem? shopGemsItem;
    public DCustomPackageInfo? dCustomGift;

    /// <summary>What the player has chosen for each place: a row of CustomPackage, or 0.</summary>
    public int sell1;
    public int sell2;
    public int sell3;

    List<ConfCustomPackage> dropList1 = [];
    List<ConfCustomPackage> dropList2 = [];
    List<ConfCustomPackage> dropList3 = [];

    public CustomGift(int sn) => SetValue(sn);

    public int Sn { get; private set; }

    /// <summary>How often it can still be bought.</summary>
    public int LimitBuyCount { get; set; }

    public int FixedDropId { get; private set; }

    public ConfCustomPackageStage conf { get; private set; } = null!;

    public bool CanBuy => LimitBuyCount != 0;

    /// <summary>How many places the player fills.</summary>
    public int Places => conf.selectNum - 1;

    public int[] Choices => [sell1, sell2, sell3];

    public string Price =>
        shopGemsItem switch
        {
            null => " ",
            { showPrice: "0" } => TextOf("custom_gift_free"),
            _ => shopGemsItem.uiPrice,
        };

    /// <summary>What may be chosen with the player's stronghold and place in the campaign.</summary>
    public static List<ConfCustomPackage> GetAvailableItemPool(int[] fullPool)
    {
        List<ConfCustomPackage> pool = [];
        foreach (var sn in fullPool)
        {
            if (ConfCustomPackage.Get(sn) is not { } row)
                LogHub.Error($"conf custom package is null , sn = {sn}");
            else if (HomeModel.Instance.StrongholdLevel >= row.castleLevel && WorldMapModel.Instance.CurLevelId >= row.normalActiveId)
                pool.Add(row);
        }
        return pool;
    }

    /// <param name="sn">A row of CustomPackageStage.</param>
    public void SetValue(int sn)
    {
        Sn = sn;
        conf = ConfCustomPackageStage.Get(sn)!;
        FixedDropId = ConfCustomPackage.Get(conf.firstDrop)?.dropId ?? 0;
        dropList1 = GetAvailableItemPool(conf.otherItemPool1);
        dropList2 = GetAvailableItemPool(conf.otherItemPool2);
        dropList3 = GetAvailableItemPool(conf.otherItemPool3);
    }

    public void RefreshData() => SetValue(Sn);

    public void SetShopGemsItem(ShopGemsItem item) => shopGemsItem = item;

    public bool AllFilled() => Places is >= 0 and <= 3 && !Choices.Take(Places).Contains(0);

    public List<ConfCustomPackage> GetDropList(int index) =>
        index switch
        {
            0 => dropList1,
            1 => dropList2,
            2 => dropList3,
            _ => [],
        };
}
