/// <summary>What follows a celebration. OK and the back key both lead on.</summary>
public abstract class GrowthResultWindow : BoundWindow
{
    protected GameButton GameButton_OK = null!;

    protected override bool IsFullScreen => true;

    public override void OnBack() => Leave();

    /// <summary>Opens what comes next; this window has closed.</summary>
    protected abstract void GoOn();

    protected override void bindingData() => GameButton_OK = BindButton("Card/GameButton_OK", Leave);

    protected override void OnLaterOpen() => DriftScreenBottomHelper.Fit(ViewRoot!);

    void Leave() => CloseAndRun(GoOn);
}
