/// <summary>A bag of goods that the shop sells for gems, for a while and only so often.</summary>
public class DiamondGiftBagInfo
{
    static readonly IconType[] iconSets = [IconType.Token, IconType.TroopsIcon, IconType.HeroTypeIcon, IconType.Item];

    public DiamondGiftBagInfo(DShopGiftBag bag)
    {
        Id = bag.sn;
        BuyNum = bag.buyNum;
        ConfGiftBag = ConfGiftBag.Get(bag.sn);
        EndTime = (int)(bag.leftTime / 1000) + PlayerInfoModel.Instance.CurrentTimestamp;
    }

    public int Id { get; }

    public int BuyNum { get; }

    /// <summary>In seconds on the server's clock.</summary>
    public int EndTime { get; }

    public ConfGiftBag? ConfGiftBag { get; }

    /// <summary>The list of what it may hold.</summary>
    public ConfGiftDrop? ConfGiftDrop =>
        ConfDrops.Get(ConfGiftBag?.dropId ?? 0) is { specialDropID: > 0 } drop ? ConfGiftDrop.Get(drop.specialDropID) : null;

    /// <summary>Small numbers come first; bags of 1 and 2 are advertised on the main screen.</summary>
    public int Priority => ConfGiftBag?.type ?? 0;

    public int BuyMaxNum => ConfGiftBag?.limitNumber ?? 0;

    public bool IsSoldOut => BuyNum >= BuyMaxNum;

    public bool IsByChance => ConfGiftDrop?.outputType == GiftBagRules.ByChance;

    public int SecondsLeft => EndTime - PlayerInfoModel.Instance.CurrentTimestamp;

    public Sprite? IconSprite => ConfGiftBag is { } row ? ShopPictures.Find(row.icon, iconSets) : null;

    /// <summary>How likely each number of pieces is, a line for each.</summary>
    public string? DropDesc1 =>
        ConfGiftDrop is not { } list
            ? null
            : string.Concat(
                list.weight.Select(
                    static (chance, i) =>
                        chance > 0
                            ? TextOf("giftbag_descriptionIn_24", i + 1, chance.ToString("N1", LanguageManager.Instance.Numbers)) + "\n"
                            : ""
                )
            );

    /// <summary>What it may hold, as reward cells of that size and layout take it.</summary>
    public List<AwardItemInfo> Awards(float scale, int showType) =>
        ConfGiftDrop is not { } list
            ? []
            :
            [
                .. list.dropID.Select(
                    (id, i) =>
                        new AwardItemInfo(
                            list.dropType.ElementAtOrDefault(i),
                            id,
                            list.dropNumber.ElementAtOrDefault(i),
                            i < list.dropWeight.Length ? list.dropWeight[i] : GiftBagRules.Certain,
                            scale,
                            showType
                        )
                ),
            ];
}
