/// <summary>Shows the hero who has what the player chose for another, and asks whether the two should swap.</summary>
public abstract class SwapQuestion : DialogWindow
{
    public readonly record struct Param(int heroId, Action? confirmCallback);

    HeroItem_New card = null!;

    protected abstract OpenHeroInfoType CardType { get; }

    Param param => DataAs<Param>();

    protected override void bindingData()
    {
        card = HeroItem_New.GetHeroItem(Bind<Transform>("Rect_HeroItem"));
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_Cancel", closeUI);
        BindButton("GameButton_Switch", changeTroop);
    }

    protected override void initUI() => card.IniUI(HeroModel.Instance.GetDataByKey(param.heroId), CardType, showteam: false);

    void changeTroop() => CloseAndRun(param.confirmCallback);
}
