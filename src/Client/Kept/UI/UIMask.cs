/// <summary>Cuts off what lies below it, effects as well. It can be opened for something that is shown enlarged.</summary>
public class UIMask : RectMask
{
    static readonly Vector2 open = new(100_000);

    /// <summary>Cuts off again.</summary>
    public void RefreshRange() => Margin = Vector2.Zero;

    /// <summary>Lets everything show in full.</summary>
    public void ClearRange() => Margin = open;
}
