/// <summary>A gift pack of gems and as many things as its template has cells.</summary>
public abstract class GemsAndThingsWindow : GemGiftWindow
{
    protected override void SetAward(ConfSell row, DDropInfo drop)
    {
        base.SetAward(row, drop);
        Bind<Transform>("Rect_Reward").FillCells(DropAwards.Things(drop, 1));
    }
}
