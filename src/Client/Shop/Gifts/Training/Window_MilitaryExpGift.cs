/// <summary>A gift pack of troops, and two items for them.</summary>
public class Window_MilitaryExpGift : TrainGiftWindow
{
    public sealed record Param(int giftId) : GiftParam(giftId);

    const string TitleFace = "#4a100e";
    const float CellScale = 0.75f;
    const int CountAndStars = 5;

    protected override void UpdateUIWidget(ConfSell row)
    {
        base.UpdateUIWidget(row);
        // Both texts must carry the same name, as they are two layers of one title.
        mTitle.Content = mTitle2.Content = TextOf(row.name);
        mTitle2.Shade(TitleFace, TitleFace);
    }

    /// <summary>
    /// Everything but items is kept, not heroes alone, so other kinds of bonus show here too. The
    /// items are already in the row below.
    /// </summary>
    protected override void ShowFighters(Transform heroList, DDropInfo drop) =>
        heroList.FillCells(DropAwards.Things(drop, CellScale, CountAndStars).FindAll(static award => award.Type != BonusType.Item));
}
