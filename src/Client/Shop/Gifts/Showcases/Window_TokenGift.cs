/// <summary>A gift pack of gems with a row of items below them.</summary>
public class Window_TokenGift : Window_Diamond2Gift
{
    readonly List<TrainGiftPropItem> cells = [];

    protected override void SetAward(ConfSell row, DDropInfo drop)
    {
        base.SetAward(row, drop);
        CanvasHelper.RefreshItemList(
            drop.bonus,
            cells,
            Bind<TrainGiftPropItem>("reward/CommonItem"),
            Bind<Transform>("reward/RewardParent"),
            static (cell, bonus) => cell.SetData(bonus.amountType, bonus.amount)
        );
    }
}
