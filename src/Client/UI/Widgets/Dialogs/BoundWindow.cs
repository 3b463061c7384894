/// <summary>
/// The base of the game's windows. <see cref="bindingData"/> finds the children once, <see cref="initUI"/> fills them at each opening
/// and whenever other data comes while it is open. What it adds to <see cref="UIWindow.WhileOpen"/> in OnOpen ends when it closes.
/// </summary>
public abstract class BoundWindow : UIWindow
{
    /// <summary>What was said before it opened would drift over it, and goes.</summary>
    protected virtual bool CoversToasts => true;

    protected override void OnInit()
    {
        base.OnInit();
        bindingData();
    }

    protected override void OnData()
    {
        base.OnData();
        TakeData(Data);
        if (IsOpen)
            initUI();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        if (CoversToasts)
            TipManager.HideOldErrorTip();
        initUI();
    }

    /// <summary>Finds the children and wires the buttons.</summary>
    protected virtual void bindingData() { }

    /// <summary>For a window that changes its record or works something out from it; others read <see cref="UIView.DataAs"/>.</summary>
    protected virtual void TakeData(object? data) { }

    protected virtual void initUI() { }

    protected void closeUI() => WindowManager.HideWindow(Id);

    /// <summary>Runs the action, which then also closes the window; without one the window closes itself.</summary>
    protected void RunOrClose(Action? action)
    {
        if (action == null)
            closeUI();
        else
            EventHelper.Instance.Do(action);
    }

    protected void CloseAndRun(Action? action)
    {
        closeUI();
        EventHelper.Instance.Do(action);
    }
}
