/// <summary>Tells that a new season of the pass has begun, and leads to it.</summary>
public class Window_BattlePassOpenScript : BoundWindow
{
    public struct Param
    {
        /// <summary>As they are shown.</summary>
        public string? TitleText;
        public string? DescText;
    }

    protected override bool MakesWayForPopUps => true;

    protected override void bindingData()
    {
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_Go", () => CloseAndRun(static () => Window_BattlePassScript.Open(default)));
    }

    protected override void initUI()
    {
        var param = DataAs<Param>();
        Bind<Text>("Title/Text").Content = param.TitleText ?? "";
        Bind<Text>("Desc/Text").Content = param.DescText ?? "";
    }
}
