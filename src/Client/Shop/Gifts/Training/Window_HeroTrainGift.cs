/// <summary>A gift pack of heroes to learn from.</summary>
public class Window_HeroTrainGift : HeroPackWindow
{
    public sealed record Param(int giftId) : GiftParam(giftId);
}
