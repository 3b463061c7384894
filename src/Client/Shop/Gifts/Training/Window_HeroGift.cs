/// <summary>A gift pack of heroes to fight with.</summary>
public class Window_HeroGift : HeroPackWindow
{
    public sealed record Param(int giftId) : GiftParam(giftId);
}
