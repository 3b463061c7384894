/// <summary>A window that grows when it opens.</summary>
public abstract class DialogWindow : BoundWindow
{
    /// <summary>The order to lift the shared blocker to; null leaves it where it is.</summary>
    protected virtual int? BlockerOrder => null;

    protected override void OnInit()
    {
        Effect = new ScaleBackEffect();
        base.OnInit();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        if (BlockerOrder is { } order)
            WindowNavigator.AddCanvas(order);
    }

    protected override void OnClose()
    {
        base.OnClose();
        if (BlockerOrder != null)
            WindowNavigator.RemoveCanvas();
    }
}
