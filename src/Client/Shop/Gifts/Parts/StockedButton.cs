/// <summary>The price of an offer that stays in its window when it is sold out, with the line that tells how many are left.</summary>
public sealed class StockedButton(GameButton button, Text label, Text stock)
{
    public void SetItemButtons(GiftOffer offer)
    {
        button.SetButtonEnable(!offer.IsSoldOut);
        label.Content = offer.IsSoldOut ? TextOf("hero_summon_sold_out_txt") : offer.uiPrice;
        stock.ShowStock(offer);
        stock.SceneObject.SetActive(!offer.IsSoldOut);
    }
}
