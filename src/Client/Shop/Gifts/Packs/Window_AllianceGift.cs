/// <summary>A gift pack with two badges: what the buyer gets, and what a letter brings everybody else in their alliance.</summary>
public class Window_AllianceGift() : PlainPackWindow(GiftType.AllianceGift)
{
    static readonly Vector2 TipOffset = new(0.2f, -0.8f);

    protected override int? PayEntry => null;

    protected override void bindingData()
    {
        base.bindingData();
        // Each badge reads a different text list of the same row; BindTip takes the function so
        // that the choice is made at the press.
        BindTip("RewardBg/Diamond1/Tip", static row => row.itemDesc);
        BindTip("RewardBg/Diamond2/Tip", static row => row.itemDesc2);
    }

    protected override void UpdateUIWidget(ConfSell row)
    {
        Bind<Transform>("Title").ShowLayeredTitle(row);
        mStock!.Tint(row.stockColor);
    }

    protected override void SetAward(ConfSell row, DDropInfo drop)
    {
        // Only the first bonus counts. Without one the item is null and the amount falls back to
        // the gems: 500 diamonds and no bonus give the gem picture and 500.
        var thing = drop.bonus.FirstOrDefault();
        ShowBadge(Bind<Transform>("RewardBg/Diamond1"), thing?.amountType, thing?.amount ?? drop.diamond);
        var mail = ConfMail.Get(row.value1);
        // A missing mail row gives a null item and the amount 0, which hides the second badge.
        ShowBadge(
            Bind<Transform>("RewardBg/Diamond2"),
            mail?.dropID is [var item, ..] ? item : null,
            mail?.dropNumber.FirstOrDefault() ?? 0
        );
    }

    /// <param name="item">Null for gems.</param>
    static void ShowBadge(Transform badge, int? item, int amount)
    {
        badge.SceneObject.SetActive(amount > 0);
        badge.Bind<Text>("Text").Content = "<color=#A1CAEC>x</color> " + NumHelper.ToNumberString(amount);
        if (item is { } sn)
            badge.Bind<Image>("Image").ShowSprite(IconType.Item, ConfItem.Get(sn)?.icon);
        else
            badge.Bind<Image>("Image").ShowSprite(IconType.Token, "icon_resource_gem");
    }

    /// <param name="keysOf">The tip's title and its text.</param>
    void BindTip(string path, Func<ConfSell, string[]> keysOf) => BindButton(path, () =>
        {
            // The offer is read when the button is pressed, so the tip follows the row shown then.
            // Without an offer, or with fewer than two texts, the press does nothing.
            if (giftInfo != null && keysOf(giftInfo.confSell) is [var title, var text, ..])
                TipManager.ShowCommonTip(TextOf(title), TextOf(text), Bind<Transform>(path).Beside(TipOffset), 0.5f);
        });
}
