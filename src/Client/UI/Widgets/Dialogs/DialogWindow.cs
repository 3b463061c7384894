/// <summary>
/// What the question windows have in common: they grow when they open, fill their view from a record, and fill it anew when another
/// question comes while they are open. What a button does to its window differs from one to the next.
/// </summary>
public abstract class DialogWindow : BoundWindow
{
    /// <summary>The order to lift the shared blocker to; null leaves it where it is.</summary>
    protected virtual int? BlockerOrder => null;

    protected override void OnInit()
    {
        base.OnInit();
        Effect = new ScaleBackEffect();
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
        initUI();
        if (BlockerOrder is { } order)
            WindowNavigator.AddCanvas(order);
    }

    protected override void OnClose()
    {
        base.OnClose();
        if (BlockerOrder != null)
            WindowNavigator.RemoveCanvas();
    }

    /// <summary>Finds the children and wires the buttons.</summary>
    protected abstract void bindingData();

    /// <summary>Keeps the record; anything else leaves an empty one.</summary>
    protected virtual void TakeData(object? data) { }

    protected virtual void initUI() { }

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
