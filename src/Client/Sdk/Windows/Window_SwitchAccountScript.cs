/// <summary>
/// Offers Google beside the Facebook button of the base class.
/// </summary>
public class Window_SwitchAccountScript : SwitchAccountWindow
{
    protected override void bindingData()
    {
        base.bindingData();
        BindService("GameButton_Google", SDKConstants.TAG_GOOGLE);
    }
}
