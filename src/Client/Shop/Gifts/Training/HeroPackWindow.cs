/// <summary>A gift pack of heroes in front of a place.</summary>
public abstract class HeroPackWindow : TrainGiftWindow
{
    protected override void UpdateUIWidget(ConfSell row)
    {
        // The base sets the frame. The two titles used below were bound in
        // TrainGiftWindow.bindingData.
        base.UpdateUIWidget(row);
        Bind<Image>("Bg").SetSprite(IconType.Gift, row.bgImage);
        mTitle.ShowRaisedTitle(mTitle2, TextOf(row.name), row);
    }

    /// <summary>
    /// Only heroes are kept: the items already stand in the list that TrainGiftWindow.SetAward
    /// fills. A bonus of another type appears in neither.
    /// </summary>
    protected override void ShowFighters(Transform heroList, DDropInfo drop) =>
        ShopRow.Fill<TrainGiftHeroItem, DBonus>(
            heroList,
            drop.bonus.FindAll(static bonus => bonus.type == BonusType.Hero),
            static (cell, hero) => cell.SetData(hero.amountType, hero.amount)
        );
}
