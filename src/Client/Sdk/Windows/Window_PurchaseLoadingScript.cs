/// <summary>Covers the game while the server takes an order. It goes by itself when no answer comes.</summary>
public class Window_PurchaseLoadingScript : UIWindow
{
    const float LongestWait = 3;

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.After(LongestWait, static () => WindowManager.HideWindow(WindowType.Window_PurchaseLoading));
    }
}
