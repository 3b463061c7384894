/// <summary>A gift pack of resources for money, with a cell for everything in it.</summary>
/// <param name="pictures">The icon set of the pack's picture.</param>
public abstract class ResourceGiftWindow(GiftType type, IconType pictures) : GiftWindow
{
    const float RewardScale = 1.4f;

    /// <summary>
    /// Kept between updates, because RefreshItemList is handed the same list each time.
    /// </summary>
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
        // All four targets are of type Text, so a swapped pair would still compile. Keep the
        // order: title, discount, stock, price.
        ShowTerms(row, gift, Bind<Text>("Title"), Bind<Text>("Hot/Text"), Bind<Text>("StockText"), Bind<Text>("GameButton_Confirm/Text"));
        // The rewards are looked up by the row's number and not taken from the gift. The type test
        // is true for the ore pack alone, so food and iron packs ask for no ore cell.
        CanvasHelper.RefreshItemList(
            DropAwards.Of(GiftModel.Instance.GetGiftDrop(row.sn), RewardScale, withOre: type == GiftType.ResourcesOreGift),
            cells,
            Bind<AwardItemScript1>("Rect_Reward/Scroll View/Item"),
            Bind<Transform>("Rect_Reward/Scroll View/Viewport/Content"),
            AwardItemScript1.InitItem
        );
    }
}

/// <summary>
/// The type and the icon set are all that this pack adds; finding, painting and buying are left to
/// the base class.
/// </summary>
public class Window_ResourcesFoodGift() : ResourceGiftWindow(GiftType.ResourcesFoodGift, IconType.Token);

public class Window_ResourcesIronGift() : ResourceGiftWindow(GiftType.ResourcesIronGift, IconType.Token);

/// <summary>
/// Its type is what makes UpdateView ask for an ore cell, and its picture comes from another icon
/// set than those of food and iron.
/// </summary>
public class Window_ResourcesOreGift() : ResourceGiftWindow(GiftType.ResourcesOreGift, IconType.Gift);
