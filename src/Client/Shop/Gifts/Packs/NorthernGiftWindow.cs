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
