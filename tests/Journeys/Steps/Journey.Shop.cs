namespace Kettlehelm.Journeys;

// The shop and the desktop's checkout.
public abstract partial class Journey
{
    /// <summary>Says yes in the checkout that a price in money has opened.</summary>
    protected void PayAtCheckout() => Tap("PaySheet/Pay");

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
