using Orvex.UI;

/// <summary>Shows while a building is being moved, and ends that.</summary>
public class Window_BuildingRelocate : UIWindow
{
    UTweenPosition topTween = null!;
    UTweenPosition bottomTween = null!;

    public override void OnBack()
    {
        base.OnBack();
        CancelOperate();
    }

    protected override void OnInit()
    {
        base.OnInit();
        topTween = Bind<UTweenPosition>("Rect_Top/Text_Title");
        bottomTween = Bind<UTweenPosition>("Rect_Bottom/Bg");
        BindButton("Rect_Bottom/Bg/Button_Cancel", CancelOperate);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        NotificationManager.Instance.Notify(ApplicationCMD.Relocate_MainUITween, false);
        WhileOpen.Add(ApplicationCMD.RELOCATE_SUCESS, RelocateSucess);
        topTween.onFinished = null;
        topTween.PlayForward();
        bottomTween.PlayForward();
    }

    protected override void OnClose()
    {
        base.OnClose();
        NotificationManager.Instance.Notify(ApplicationCMD.CANCLE_RELOCATE);
    }

    void RelocateSucess(object? _) => CancelOperate();

    void CancelOperate()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.Relocate_MainUITween, true);
        topTween.PlayBackward();
        bottomTween.PlayBackward();
        topTween.onFinished = () => WindowManager.HideWindow(Id);
    }
}
