/// <summary>The three offers of a birthday, the first of them a present.</summary>
public class Window_OneYearGiftScript() : MultiOfferGiftWindow(0.6f, 0.6f, 0.6f)
{
    protected override GiftType Kind => GiftType.OneYearGift;

    protected override void UpdateView(GiftOffer offer)
    {
        base.UpdateView(offer);
        var row = offer.confSell;
        var desc = Bind<Text>("desc");
        desc.SetI18N(row.desc);
        desc.Tint(row.descColor);
        ShowEffect(row.bgEffect);
        // The first slot shows this same offer, and the base call has already put its price on the
        // button. This text replaces it, so the order counts. An offer neither sold out nor free
        // leaves the button blank.
        slots[0].Text_Button.Content =
            offer.IsSoldOut ? TextOf("rewards_Claimed")
            : offer.Package?.sellType == SellType.Free ? TextOf("summon_free_txt_001")
            : "";
    }

    protected override void Buy(GiftOffer? offer)
    {
        // A press without an offer, or with another sell type, does nothing.
        if (offer?.Package?.sellType is SellType.Free or SellType.Money)
            PayEvent(offer);
    }

    void ShowEffect(string name)
    {
        // A name that no child bears turns them all off.
        foreach (var effect in Bind<Transform>("Rect_Effect_Parent").Children)
            effect.SceneObject.SetActive(effect.Name == name);
    }
}
