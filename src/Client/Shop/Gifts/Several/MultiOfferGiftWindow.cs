/// <summary>Two or three offers, each in a slot of its own.</summary>
/// <param name="scales">Of each slot's cells.</param>
public abstract class MultiOfferGiftWindow(params float[] scales) : SeveralGiftsWindow
{
    /// <summary>
    /// One slot for each entry of scales, in the same order; UpdateView indexes both alike.
    /// </summary>
    protected readonly List<GiftSlot> slots = [];

    protected override void bindingData()
    {
        base.bindingData();
        // Without this, binding again would add a second set of slots and run past the end of
        // scales.
        slots.Clear();
        for (var number = 1; number <= scales.Length; number++)
        {
            var place = Bind<Transform>($"Items/Item{number}");
            slots.Add(new(place, place.Bind<Transform>("Scroll View/Viewport/Content"), Bind<AwardItemScript1>("Items/Item"), Buy));
        }
    }

    protected override void UpdateView(GiftOffer offer)
    {
        base.UpdateView(offer);
        // A slot without an offer gets null and hides: two offers in three slots leave Item3 dark.
        foreach (var (index, slot) in slots.Index())
            slot.Show(m_DGiftInfos.ElementAtOrDefault(index), scales[index]);
    }

    protected virtual void Buy(GiftOffer? offer) => BuyCollection(offer);
}
