/// <summary>What the two windows share that ask before one of the shop's goods is bought.</summary>
public abstract class BuyWithGemsWindow : DialogWindow
{
    Text title = null!;
    Text info = null!;
    Text price = null!;
    Image icon = null!;

    protected override void bindingData()
    {
        title = Bind<Text>("Rect_Top/Text_Title");
        info = Bind<Text>("Image_Bg/Text_Info");
        icon = Bind<Image>("Image_Bg/Image_Icon");
        price = Bind<Text>("GameButton_Buy/Price/Text");
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("GameButton_Buy", onHandleClickBuy);
    }

    protected abstract void onHandleClickBuy();

    /// <param name="titleKey">A text's key, while the description is shown as it is.</param>
    protected void ShowGoods(IconType iconType, string iconName, string titleKey, string description, int gems)
    {
        icon.SetSprite(iconType, iconName);
        title.Content = TextOf(titleKey);
        info.Content = description;
        Prices.Show(price, gems);
    }
}
