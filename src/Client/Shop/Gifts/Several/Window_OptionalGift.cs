/// <summary>A menu of up to seven offers, of which one shows at a time. The second thing in each is what tells them apart.</summary>
public class Window_OptionalGift : SeveralGiftsWindow
{
    const int Entries = 7;
    const int IconOnly = 4;
    const float EntryScale = 0.7f;
    const float RewardScale = 1.3f;

    readonly List<Transform> Rect_MenuItems = [];
    GiftSlot slot = null!;
    GameButton GameButton_GuideBright = null!;

    /// <summary>Counted from 1. It stays when an offer comes or changes while the player reads.</summary>
    int chosen;

    protected override GiftType Kind => GiftType.OptionalGift;

    protected override void bindingData()
    {
        base.bindingData();
        Rect_MenuItems.Clear();
        // Each pass of foreach has an entry of its own for the lambda to capture. With a for loop
        // the buttons would share one variable, and each press would ask for entry 8.
        foreach (var entry in Enumerable.Range(1, Entries))
            Rect_MenuItems.Add(BindButton($"Rect_Reward/MenuItems/Item{entry}", () => SetMenuState(entry)).Transform);
        slot = new(
            Bind<Transform>("Rect_Reward/RewardItems"),
            Bind<Transform>("Rect_Reward/RewardItems/Scroll View/Viewport/Content"),
            Bind<AwardItemScript1>("Rect_Reward/RewardItems/Item"),
            OnOneButtonClick
        );
        GameButton_GuideBright = BindButton("Rect_Reward/GuideBrightButton", static () => GuideManager.Instance.Next());
        Bind<GameButton>("Rect_Reward/RewardItems/GameButton_Help")
            .Explains("ascension_meterials_offer_tips_title", "ascension_meterials_offer_tips_desc", new(-0.5f, -0.8f));
    }

    protected override void OnOpen()
    {
        chosen = 1;
        WhileOpen.GuideTarget(GuideId.Guide_1080001, GameButton_GuideBright);
        base.OnOpen();
        // The order of the tests matters: CheckGuide starts the guide and records it as had, so it
        // may run only for an open window with an offer.
        GameButton_GuideBright.SceneObject.SetActive(IsOpen && giftInfo != null && CheckGuide(GuideId.Guide_1080001));
    }

    protected override void UpdateView(GiftOffer offer)
    {
        base.UpdateView(offer);
        foreach (var (index, entry) in Rect_MenuItems.Index())
        {
            // A missing offer counts as an empty drop, which hides its entry. An entry needs two
            // things to show, because the first is skipped: of A, B and C it shows B and C, as far
            // as its cells reach.
            var things = DropAwards.Things(m_DGiftInfos.ElementAtOrDefault(index)?.dropInfo ?? new(), EntryScale, IconOnly);
            entry.SceneObject.SetActive(things.Count > 1);
            entry.FillCells([.. things.Skip(1)]);
        }
        // Repeats the current choice, so that the mark and the slot follow the new list of offers.
        SetMenuState(chosen);
    }

    /// <summary>
    /// Entries count from 1 and lists from 0: entry 3 marks index 2 and shows the third offer. If
    /// there is no such offer, the slot hides.
    /// </summary>
    void SetMenuState(int entry)
    {
        chosen = entry;
        foreach (var (index, item) in Rect_MenuItems.Index())
            item.Bind<SceneObject>("Rect_Select").SetActive(index + 1 == chosen);
        slot.Show(m_DGiftInfos.ElementAtOrDefault(chosen - 1), RewardScale);
    }

    /// <summary>
    /// A press that starts the guide buys nothing. The next one finds the guide recorded and goes
    /// on to buy.
    /// </summary>
    void OnOneButtonClick(GiftOffer? offer)
    {
        if (!CheckGuide(GuideId.Guide_1080002))
            BuyCollection(offer, reported: giftInfo?.confSell);
    }

    /// <summary>Starts a guide that this player has not had on this device. False when none starts.</summary>
    bool CheckGuide(int guideId)
    {
        var key = $"OptionalGiftGuide_{PlayerModel.Instance.ID}_{guideId}";
        // The record is tested first, so a guide already had is not set again. If SetAccwiz
        // refuses, nothing is stored and a later call can try once more.
        if (SettingsStore.GetInt(key) == 1 || !GuideManager.Instance.SetAccwiz(guideId, AccwizCallback))
            return false;
        SettingsStore.SetInt(key, 1);
        return true;
    }

    /// <summary>
    /// Passed along with both guides, so either can switch the bright button off.
    /// </summary>
    void AccwizCallback()
    {
        if (GameButton_GuideBright != null)
            GameButton_GuideBright.SceneObject.SetActive(false);
    }
}
