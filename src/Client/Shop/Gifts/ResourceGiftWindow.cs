/// <summary>A gift pack of resources for money, with a cell for everything in it.</summary>
/// <param name="pictures">The icon set of the pack's picture.</param>
public abstract class ResourceGiftWindow(GiftType type, IconType pictures) : GiftWindow
{
    const int RewardLayout = 1;
    const float RewardScale = 1.4f;

    readonly List<AwardItemScript1> cells = [];

    protected override void bindingData()
    {
        Text_Time = Bind<Text>("Time/Item/Text");
        BindButton("GameButton_Close", HideWindow);
        BindButton("GameButton_Confirm", BuyCollection);
    }

    protected override DGiftInfo? FindGift() => GiftModel.Instance.GetGift(type);

    protected override void UpdateView(ConfSell row, DGiftInfo gift)
    {
        Bind<Image>("Image_Title").SetSprite(pictures, row.bgImage);
        Bind<Image>("Image1").Tint(row.bgImageColor);
        Bind<Image>("Frame").SetSprite(IconType.Summon, row.bgImageFrame);
        ShowTerms(row, gift, Bind<Text>("Title"), Bind<Text>("Hot/Text"), Bind<Text>("StockText"), Bind<Text>("GameButton_Confirm/Text"));
        CanvasHelper.RefreshItemList(
            Awards(GiftModel.Instance.GetGiftDrop(row.sn) ?? new()),
            cells,
            Bind<AwardItemScript1>("Rect_Reward/Scroll View/Item"),
            Bind<Transform>("Rect_Reward/Scroll View/Viewport/Content"),
            AwardItemScript1.InitItem
        );
    }

    List<AwardItemInfo> Awards(DDropInfo drop)
    {
        (int Type, int Id, int Amount)[] awards =
        [
            (BonusType.Resource, GameResourceID.GEM, drop.diamond),
            (BonusType.Resource, GameResourceID.FOOD, drop.food),
            (BonusType.Resource, GameResourceID.IRON, drop.iron),
            (BonusType.Resource, GameResourceID.HUMAN, drop.farmer),
            (BonusType.Resource, GameResourceID.EXP, drop.exp),
            (BonusType.Resource, GameResourceID.ORE, type == GiftType.ResourcesOreGift ? drop.mine : 0),
            .. drop.bonus.Select(static bonus => (bonus.type, bonus.amountType, bonus.amount)),
        ];
        return
        [
            .. awards
                .Where(static award => award.Amount > 0)
                .Select(static award => new AwardItemInfo(award.Type, award.Id, award.Amount, 0, RewardScale, RewardLayout)),
        ];
    }
}

public class Window_ResourcesFoodGift() : ResourceGiftWindow(GiftType.ResourcesFoodGift, IconType.Token);

public class Window_ResourcesIronGift() : ResourceGiftWindow(GiftType.ResourcesIronGift, IconType.Token);

public class Window_ResourcesOreGift() : ResourceGiftWindow(GiftType.ResourcesOreGift, IconType.Gift);
