/// <summary>Tells that there is room for more heroes now.</summary>
public class Window_ExtenHeroBagScript : DialogWindow
{
    public readonly record struct Param(int oldNum, int newNum);

    Param param;
    Text before = null!;
    Text now = null!;

    protected override void bindingData()
    {
        before = Bind<Text>("Image/Text_BeFore");
        now = Bind<Text>("Image/Text_Now");
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_OK", closeUI);
    }

    protected override void TakeData(object? data) => param = data is Param given ? given : default;

    protected override void initUI()
    {
        before.Content = $"{param.oldNum}";
        now.Content = $"{param.newNum}";
    }
}
