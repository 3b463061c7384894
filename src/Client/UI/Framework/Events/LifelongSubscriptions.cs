namespace Orvex.UI;

/// <summary>What a view follows for as long as its object exists, shown or not, and however the object ends.</summary>
public sealed class LifelongSubscriptions : Component
{
    public Subscriptions Events { get; } = new();

    protected override void OnDestroy() => Events.Dispose();
}
