namespace Kettlehelm.Journeys;

// The shop and the desktop's checkout.
public abstract partial class Journey
{
    /// <summary>Says yes in the checkout that a price in money has opened.</summary>
    protected void PayAtCheckout() => Tap("PaySheet/Pay");

    /// <summary>Takes the offer to pay for missing food or iron in gems; it must cost what it says.</summary>
    protected void PayInGems()
    {
        var left = Booked(player => player.Human.diamond) - ReadNumber("GameButton_GetWith/Price/Text");
        Tap("GameButton_GetWith");
        WaitUntil(() => Booked(player => player.Human.diamond) == left, "the gems are paid");
    }

    /// <summary>From the home base to the gems of that price, and home again.</summary>
    protected void BuyGems(string price)
    {
        Tap("Button_Buy");
        Tap(price);
        PayAtCheckout();
        Tap("Collect");
        GoHome();
    }
}
