using System.Globalization;

/// <summary>One of the things in the first-pay gift, which also shows its stars.</summary>
public class FirstPayGiftBonusItemScript : ShopFeatureGiftBonusItemScript
{
    public Transform[] Rect_Stars = [];

    protected override void SetData(int index, ConfSell row)
    {
        base.SetData(index, row);
        _ = int.TryParse(row.itemDesc4.ElementAtOrDefault(index), CultureInfo.InvariantCulture, out var stars);
        ShopPictures.ShowStars(Rect_Stars, stars);
    }
}
