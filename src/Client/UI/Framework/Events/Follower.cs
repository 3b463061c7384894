namespace Orvex.UI;

/// <summary>A row, button or bar that keeps itself up to date while it is switched on.</summary>
public abstract class Follower : Component
{
    readonly Subscriptions whileShown = new();

    /// <summary>Runs each time it is switched on.</summary>
    protected abstract void Follow(Subscriptions whileShown);

    protected override void OnEnable() => Follow(whileShown);

    protected override void OnDisable() => whileShown.Dispose();
}
