/// <summary>A gift pack from beyond the snow pass: gems, and as many things as its template has cells.</summary>
public abstract class NorthernGiftWindow(GiftType type, float cellScale) : PlainPackWindow(type)
{
    protected override int? PayEntry => null;

    protected override void UpdateUIWidget(ConfSell row)
    {
        Bind<Text>("Title").ShowTitle(row);
        Bind<Text>("Hot/Text").ShowDiscount(row);
    }

    protected override void SetAward(ConfSell row, DDropInfo drop)
    {
        Bind<Text>("Rect_Reward/Item1/Text").ShowGems(row, drop);
        Bind<Transform>("Rect_Reward").FillCells(DropAwards.Things(drop, cellScale));
    }
}

public class Window_NorthernGift1() : NorthernGiftWindow(GiftType.NorthernGift1, cellScale: 1);

public class Window_NorthernGift2() : NorthernGiftWindow(GiftType.NorthernGift2, cellScale: 0.9f)
{
    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        ShowHero(Bind<Transform>("HeroBodyMask/GPos/HeroBodyPos"), row);
    }
}
