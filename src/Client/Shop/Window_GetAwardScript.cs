/// <summary>Shows one thing that the player has got.</summary>
public class Window_GetAwardScript : DialogWindow
{
    /// <param name="Title">As it is shown, like the count.</param>
    /// <param name="Action_Confirm">What both buttons do instead of closing the window.</param>
    public readonly record struct Param(string? Title, IconType IconType, string IconName, string Count, Action? Action_Confirm = null);

    Text title = null!;
    Text amount = null!;
    Image icon = null!;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        title = Bind<Text>("Rect_Top/Text_Title");
        amount = Bind<Text>("Image_Bg/Text_Nums");
        icon = Bind<Image>("Image_Bg/Image_Icon");
        BindButton("Rect_Top/GameButton_Close", OnClickClamEvent);
        BindButton("GameButton_Claim", OnClickClamEvent);
    }

    protected override void initUI()
    {
        title.Content = param.Title ?? "";
        amount.Content = "x" + param.Count;
        icon.SetSprite(param.IconType, param.IconName);
    }

    void OnClickClamEvent() => RunOrClose(param.Action_Confirm);
}
