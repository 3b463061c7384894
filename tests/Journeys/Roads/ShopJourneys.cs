namespace Kettlehelm.Journeys;

public sealed class ShopJourneys : Journey
{
    [Journey]
    public void Gems_come_only_for_a_payment_that_went_through()
    {
        Start(Gm.Gems(0));
        Tap("Button_Buy");
        Tap("$0.99");
        Tap("Cancel");
        See("No payment");
        Back();
        Tap("$0.99");
        Tap("Pay with an empty purse");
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
        foreach (var shelf in new[] { "Featured", "Gifts", "Gems", "Stores", "Battle" })
        {
            Tap(shelf);
            Picture(shelf);
        }
        var buy = Named("Buy").Near("JUMP LEADS");
        var price = ReadNumber(buy);
        Tap(buy);
        Tap("GameButton_Buy");
        GoHome();
        Assert.Equal(500 - price, Gems);
    }
}
