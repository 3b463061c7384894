/// <summary>How to behave in the chat. The words stand in the template.</summary>
public class Window_ChatRuleScript : DialogWindow
{
    protected override void bindingData() => BindButton("content/gameButton_OK", closeUI);
}
