/// <summary>Tells that there is room for more heroes now.</summary>
public class Window_ExtenHeroBagScript : DialogWindow
{
    public readonly record struct Param(int oldNum, int newNum);

    Text before = null!;
    Text now = null!;

    Param param => DataAs<Param>();

    /// <summary>For the answer to a purchase: the player's update, which brings the new beds, follows it.</summary>
    public static void Open()
    {
        var player = PlayerModel.Instance;
        WindowManager.ShowWindow(
            WindowType.Window_ExtenHeroBag,
            new Param(player.MaxHeroBagNum, player.MaxHeroBagNum + HeroRules.NewBeds(player.BuyHeroBagAmount))
        );
    }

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
