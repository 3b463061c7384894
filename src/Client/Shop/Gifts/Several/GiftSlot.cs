/// <summary>The place of one offer among several: its rewards, its stock and its price.</summary>
public sealed class GiftSlot
{
    readonly Transform Rect_Content;
    readonly AwardItemScript1 Rect_Item;
    readonly StockedButton price;
    GiftOffer? shown;

    /// <param name="content">Where the cells go.</param>
    /// <param name="cell">Their template.</param>
    public GiftSlot(Transform place, Transform content, AwardItemScript1 cell, Action<GiftOffer?> buy)
    {
        Place = place;
        Rect_Content = content;
        Rect_Item = cell;
        Text_Stock = place.Bind<Text>("StockText");
        Text_Button = place.Bind<Text>("GameButton/Text");
        price = new(place.BindButton("GameButton", () => buy(shown)), Text_Button, Text_Stock);
    }

    public Transform Place { get; }

    public Text Text_Stock { get; }

    public Text Text_Button { get; }

    /// <param name="offer">Null hides the slot.</param>
    public void Show(GiftOffer? offer, float scale, int mostCells = int.MaxValue)
    {
        shown = offer;
        Place.SceneObject.SetActive(offer != null);
        if (offer == null)
            return;
        Rect_Content.SetAwardItems(Rect_Item, DropAwards.Of(offer.dropInfo, scale).Take(mostCells));
        price.SetItemButtons(offer);
    }
}
