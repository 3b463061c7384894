/// <summary>Tells that there is room for more heroes now.</summary>
public class Window_ExtenHeroBagScript : DialogWindow
{
    public readonly record struct Param(int oldNum, int newNum);

    Text before = null!;
    Text now = null!;

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        before = Bind<Text>("Image/Text_BeFore");
        now = Bind<Text>("Image/Text_Now");
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_OK", closeUI);
    }

    protected override void initUI()
    {
        before.Content = $"{param.oldNum}";
        now.Content = $"{param.newNum}";
    }
}
