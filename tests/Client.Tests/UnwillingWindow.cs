using Orvex.UI;

/// <summary>Takes its data and stays closed.</summary>
public sealed class UnwillingWindow : UIWindow
{
    public UnwillingWindow() => PrepareAction = static (answer, _) => answer(false);
}
