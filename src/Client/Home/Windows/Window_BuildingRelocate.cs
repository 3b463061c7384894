/// <summary>Shows while a building is being moved, and ends that.</summary>
public class Window_BuildingRelocate : BoundWindow
{
    /// <summary>
    /// CancelOperate hangs closeUI on this tween alone, so its backward slide decides when the
    /// window goes away.
    /// </summary>
    UTweenPosition topTween = null!;
    UTweenPosition bottomTween = null!;

    public override void OnBack()
    {
        base.OnBack();
        CancelOperate();
    }

    protected override void bindingData()
    {
        topTween = Bind<UTweenPosition>("Rect_Top/Text_Title");
        bottomTween = Bind<UTweenPosition>("Rect_Bottom/Bg");
        BindButton("Rect_Bottom/Bg/Button_Cancel", CancelOperate);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        NotificationManager.Instance.Notify(ApplicationCMD.Relocate_MainUITween, false);
        // A finished move leaves by the same path as the cancel button, so OnClose sends
        // CANCLE_RELOCATE after a success, too.
        WhileOpen.Add(ApplicationCMD.RELOCATE_SUCESS, CancelOperate);
        // CancelOperate leaves closeUI on the tween. If it were still there, the end of the
        // opening slide would close the window again.
        topTween.onFinished = null;
        topTween.PlayForward();
        bottomTween.PlayForward();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Also when another window has taken its place.
        NotificationManager.Instance.Notify(ApplicationCMD.Relocate_MainUITween, true);
        NotificationManager.Instance.Notify(ApplicationCMD.CANCLE_RELOCATE);
    }

    void CancelOperate()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.Relocate_MainUITween, true);
        topTween.PlayBackward();
        bottomTween.PlayBackward();
        topTween.onFinished = closeUI;
    }
}
