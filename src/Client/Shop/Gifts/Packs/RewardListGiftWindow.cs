/// <summary>A pack with a cell for everything in it, side by side.</summary>
public abstract class RewardListGiftWindow(GiftType type) : PlainPackWindow(type)
{
    protected const float RewardScale = 1.4f;

    protected Transform Rect_Content => Bind<Transform>("Rect_Reward/Scroll View/Viewport/Content");

    /// <summary>
    /// Read by SetAward at each call and passed on to DropAwards.Of, so an override decides whether
    /// ore gets a cell.
    /// </summary>
    protected virtual bool ShowsOre => false;

    protected override void UpdateUIWidget(ConfSell row) => Bind<Text>("Hot/Text").ShowDiscount(row);

    /// <summary>
    /// Clears the content before copying the template, so a second call replaces the cells.
    /// </summary>
    protected override void SetAward(ConfSell row, DDropInfo drop) =>
        Rect_Content.SetAwardItems(Bind<AwardItemScript1>("Rect_Reward/Scroll View/Item"), DropAwards.Of(drop, RewardScale, ShowsOre));
}
