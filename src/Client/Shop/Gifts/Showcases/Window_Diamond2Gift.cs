/// <summary>A gift pack of gems.</summary>
public class Window_Diamond2Gift : GemGiftWindow
{
    public sealed record Param(int giftId) : GiftParam(giftId);

    /// <summary>
    /// Here "diamond" is only the parent of the picture. The base's UpdateUIWidget sets the gem
    /// sprite through this property.
    /// </summary>
    protected override Image mDiamond => Bind<Image>("diamond/image");

    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Image>("bg2").SetSprite(IconType.Gift, row.bgImage);
    }
}
