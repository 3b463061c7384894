/// <summary>
/// Offers Game Center beside the Facebook button of the base class.
/// </summary>
public class Window_SwitchAccount1Script : SwitchAccountWindow
{
    protected override void bindingData()
    {
        base.bindingData();
        BindService("GameButton_Gamecenter", SDKConstants.TAG_GAMECENTER);
    }
}
