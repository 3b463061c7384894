/*
 * Checks that the shop gives goods only for what was paid, and tells the player when a pass ends
 * or a purchase is refused. Gems are compared on both sides: Gems for what the client shows,
 * Booked for what the servers hold. Several journeys change the servers' state while a window is
 * open, to see how the client copes with what it did not know.
 */
namespace Kettlehelm.Journeys;

public sealed class ShopJourneys : Journey
{
    /// <summary>
    /// Must be the item sold on the card named "Jump Leads", because the card is found by name and
    /// the goods are counted by this number.
    /// </summary>
    const int JumpLeads = 604;

    [Journey]
    public void Gems_come_only_for_a_payment_that_went_through()
    {
        Start(Gm.Gems(0));
        Tap("Button_Buy");
        Tap("$0.99");
        Tap("Cancel");
        See("No payment");
        Assert.Equal(0, Booked(player => player.Human.diamond));
        GoHome();

        BuyGems("$0.99");
        Assert.Equal(100, Gems);
    }

    [Journey]
    public void Every_shelf_shows_and_the_price_on_a_card_is_what_is_paid()
    {
        Start(Gm.Gems(500));
        Tap("Shop");
        foreach (var shelf in new[] { "Featured", "Parcels", "Gems", "Supplies", "Battle" })
        {
            Tap(shelf);
            Picture(shelf);
        }
        var buy = Named("Buy").Near("Jump Leads");
        var price = ReadNumber(buy);
        Tap(buy);
        Tap("GameButton_AddNum");
        // Read after the amount was raised, so it is the number bought. At a price of 50 and a
        // count of 2, 400 gems and 2 pieces must remain; a second purchase from the double tap
        // would leave 300 and 4.
        var count = ReadNumber("Text_PitchOnNum");
        // The receipt is still loading when the second tap comes down.
        DoubleTap("GameButton_Buy", pause: 0.03f);
        GoHome();
        Assert.Equal((500 - count * price, count), (Gems, ItemModel.Instance.GetItemNumber(JumpLeads)));
    }

    [Journey]
    public void The_shop_counts_bought_gems_as_they_land_and_never_too_many()
    {
        Start(Gm.Gems(40));
        Tap("Button_Buy");
        Tap("$0.99");
        PayAtCheckout();
        See("x100");
        var counter = Target.Of<ShopTopBar>().Find().Single().GetComponent<ShopTopBar>()!.Text_GemNum;
        List<int> counts = [];
        using var watch = new Orvex.UI.Subscriptions();
        // Watching starts before the gems are collected, so the first count is the old 40 and the
        // last the settled 140.
        watch.EachFrame(() => counts.Add(int.Parse(counter.Content)));
        Tap("Collect");
        WaitUntil(() => !WindowManager.IsOpen(WindowType.Window_GetDiamond), "the receipt has closed");
        Wait(1);
        Assert.Equal((40, 140), (counts[0], counts[^1]));
        // Equal to its own sorted copy means the counter never fell. As it also ends at 140, it
        // cannot have gone above that on the way.
        Assert.Equal(counts.Order(), counts);
    }

    [Journey]
    public void A_road_pass_tells_of_its_end_before_and_after()
    {
        Start(Gm.Level(10));
        Tap("Button_Buy");
        Tap(Target.Of<ShopVipItemScript>().Find().Single().GetComponent<ShopVipItemScript>()!.GameButton_Get);
        Tap("Window_BuyVipScript/Get");
        PayAtCheckout();
        Tap("OK");
        GoHome();

        // A plane brings the gems of the next day. They are booked, and the answer is lost with the line.
        LetPass(hours: 25);
        var plane = Named("Pos2003/Model");
        See(plane);
        OnServers("the day's gems are booked", static player => player.Human.lastVipRewardTime = player.World.Now);
        BringAbout(Interruption.Login, seed: 0);
        SeeNo(plane);

        Leave();
        // With the 25 hours before, this makes 29 days and one hour, when renewal is offered. Two
        // more days make 31 days and one hour, when the pass must be over.
        LetPass(hours: 28 * 24);
        ArriveAt("Window_VipRenew");
        Tap("GameButton_Ok");
        See("Window_BuyVipScript");
        Leave();
        LetPass(hours: 2 * 24);
        ArriveAt("Window_VipPast");
    }

    [Journey]
    public void Food_for_a_store_that_has_filled_meanwhile_is_refused_with_a_word()
    {
        Start(Gm.Gems(500), Gm.Food(0));
        Tap("Shop");
        Tap("Supplies");
        Tap("Buy");
        // The store fills after the purchase window has opened on an empty one, so the refusal
        // comes at the last tap and must cost no gems.
        Command(Gm.Food(99_999));
        Tap("GameButton_Buy");
        See("sell_error_003");
        Assert.Equal(500, Booked(player => player.Human.diamond));
    }
}
