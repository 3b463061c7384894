/// <summary>No payment came about. Help is near.</summary>
public class Window_RechargeError : DialogWindow
{
    protected override void bindingData()
    {
        BindButton("Image_Bg/GameButton_Close", closeUI);
        BindButton("Image_Bg/GameButton_Claim", closeUIAndShowFaq);
    }

    /// <summary>
    /// The window closes before the help is asked for; with no SDKManager instance the tap just
    /// closes it.
    /// </summary>
    void closeUIAndShowFaq()
    {
        closeUI();
        SDKManager.Instance?.ShowSingleFaq();
    }
}
