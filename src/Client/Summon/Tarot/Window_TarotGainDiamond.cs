/// <summary>Tells how many gems have come since the player last looked, and lets them fly into the tarot's bar.</summary>
public class Window_TarotGainDiamond : DialogWindow
{
    /// <param name="action">Runs when the first gem lands.</param>
    public readonly record struct Param(int dayGainDiamond, int lastDiamond, Vector3 targetPos, Action<Param> action);

    const int Icons = 4;
    const int NoFlight = -1;

    int flayCount;

    public override bool IsAutoClose => false;

    Param param => DataAs<Param>();

    public override void OnBack() => OnClickOK();

    protected override void bindingData() => BindButton("Panel/GameButton_OK", OnClickOK);

    protected override void initUI()
    {
        flayCount = NoFlight;
        Bind<Text>("Panel/Diamond/Text").Content = $"x {param.dayGainDiamond - param.lastDiamond}";
    }

    void OnClickOK()
    {
        if (flayCount != NoFlight)
            return;
        flayCount = 0;
        var start = Bind<SceneObject>("Panel/Diamond").Transform.Position;
        ResourceHarvestManager.Instance.Play(start, param.targetPos, IconType.Token, "icon_resource_gem", Icons, FlyCallback, closeUI);
    }

    void FlyCallback()
    {
        if (IsOpen && flayCount++ == 0)
            param.action(param);
    }
}
