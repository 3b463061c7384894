/// <summary>Lets the player say where their other account is known. Choosing it is up to the publisher's services.</summary>
public abstract class SwitchAccountWindow : DialogWindow
{
    protected override int? BlockerOrder => 24;

    protected override void bindingData()
    {
        BindButton("GameButton_Close", closeUI);
        BindButton("bg", closeUI);
        BindService("GameButton_FB", SDKConstants.TAG_FACEBOOK);
    }

    protected void BindService(string path, int tag) => BindButton(path, () =>
        {
            // The list of accounts shall show the name and the level that the player has now.
            SDKManager.Instance?.SendSDKReportServer();
            SDKManager.Instance?.SwitchThirdUser(tag);
            closeUI();
        });
}
