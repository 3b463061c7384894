/*
 * Holds the shared frame of the item windows: a subclass names the item through ItemId, and the
 * name, picture, rarity and owned number are looked up from that key. bindingData finds the
 * controls, initUI fills them, and the use button leads to the subclass's OnClickButtonUse.
 * Subclasses extend both methods and call the base first, since they overwrite texts set here.
 */
using Orvex.Net;

/// <summary>What the windows that use an item of the bag have in common: its name and picture, a line about it, and the button.</summary>
public abstract class UseItemWindow : DialogWindow
{
    Image Image_Icon = null!;
    RarityFrame frame = null!;

    protected Text Text_Title { get; private set; } = null!;

    protected Text Text_Info { get; private set; } = null!;

    protected GameButton GameButton_Use { get; private set; } = null!;

    protected abstract int ItemId { get; }

    /// <summary>
    /// Null when the key has no configuration; initUI then shows a frame of rarity 1 and no
    /// picture.
    /// </summary>
    protected ConfItem? Item => ConfItem.Get(ItemId);

    protected int Owned => ItemModel.Instance.GetItemNumber(ItemId);

    protected static void Send(int item, int count = 1) => Net.Send(new CSItemUse { sn = item, count = count }, true);

    protected override void bindingData()
    {
        Text_Title = Bind<Text>("Rect_Top/Text_Title");
        Text_Info = Bind<Text>("Image_Bg/Text_Info");
        Image_Icon = Bind<Image>("Image_Bg/Image_Icon");
        frame = Bind<RarityFrame>("Image_Bg/Frame");
        GameButton_Use = BindButton("GameButton_Use", OnClickButtonUse);
        BindButton("Rect_Top/GameButton_Close", closeUI);
    }

    protected override void initUI()
    {
        var item = Item;
        Text_Title.Content = TextOf(item?.name);
        Text_Info.Content = "";
        frame.Show(item?.star ?? 1);
        Image_Icon.Enabled = item != null;
        if (item != null)
            Image_Icon.SetSprite(IconType.Item, item.icon);
        GameButton_Use.SetButtonEnable(item != null && Owned > 0);
    }

    protected abstract void OnClickButtonUse();
}
