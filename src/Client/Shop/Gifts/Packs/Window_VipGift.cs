/// <summary>A gift pack under a strip of pictures of the road pass, which rolls by without end.</summary>
public class Window_VipGift() : RewardListGiftWindow(GiftType.VipGift)
{
    public sealed record Param(int giftId) : GiftParam(giftId);

    const int Pictures = 5;
    const float UnitsASecond = 60;

    ListView strip = null!;

    protected override void bindingData()
    {
        base.bindingData();
        Effect = null;
        strip = Bind<ListView>("Rect_VipPass/Scroll View");
        // Indexes wrap over the five templates: 0 takes Image1, 4 takes Image5, and 5 takes Image1
        // again.
        strip.Begin(-1, static (list, index) => list.Take($"Image{index % Pictures + 1}"));
    }

    protected override void OnOpen()
    {
        // Scaling by the frame's time keeps the speed even at any frame rate: 0.02 seconds move
        // the strip 1.2 units.
        WhileOpen.EachFrame(() => strip.Content!.AnchoredPosition -= new Vector2(UnitsASecond * Clock.Delta, 0));
        base.OnOpen();
    }

    /// <summary>
    /// The offer comes from the Param that the window was opened with, not from a lookup by
    /// GiftType.
    /// </summary>
    protected override GiftOffer? UpdateData() => DataAs<Param>()?.Offer();

    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        Bind<Text>("Title").SetI18N("vip_gift_name");
    }
}
