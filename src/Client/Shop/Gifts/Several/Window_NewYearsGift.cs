/// <summary>Five offers like the steps of a stair: each shows one reward more than the one before.</summary>
public class Window_NewYearsGift : SeveralGiftsWindow
{
    const int Steps = 5;
    const float CellScale = 0.8f;

    readonly List<GiftSlot> slots = [];

    protected override GiftType Kind => GiftType.NewYearsGift;

    protected override void bindingData()
    {
        base.bindingData();
        // Binding again must not leave old slots in front of the new ones, since the index decides
        // which offer a slot shows.
        slots.Clear();
        for (var number = 1; number <= Steps; number++)
        {
            var place = Bind<Transform>($"GiftList/Gift{number}");
            slots.Add(
                new(place, place.Bind<Transform>("ItemContent"), Bind<AwardItemScript1>("GiftList/Item"), offer => BuyCollection(offer))
            );
        }
    }

    protected override void UpdateView(GiftOffer offer)
    {
        base.UpdateView(offer);
        foreach (var (index, slot) in slots.Index())
        {
            var step = m_DGiftInfos.ElementAtOrDefault(index);
            // Index 0 shows one reward and index 4 up to five. A missing offer hides its step.
            slot.Show(step, CellScale, mostCells: index + 1);
            // Show has just hidden the stock line of a sold-out offer. This step keeps it visible,
            // so it has to come afterwards.
            slot.Text_Stock.SceneObject.SetActive(true);
            slot.Place.Bind<Text>("DisCountText").SetI18N("shop_recharge_gems_more_001", step?.confSell.discount);
        }
    }
}
