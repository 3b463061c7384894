namespace Hot_Project;

/// <summary>A part of the HUD that follows the game on its own. Disposing it takes off what it had hooked up.</summary>
abstract class HudPart : IDisposable
{
    /// <summary>What it follows until the HUD goes.</summary>
    protected readonly Subscriptions events = new();

    /// <summary>Shows what is true now.</summary>
    public abstract void Refresh();

    public virtual void Dispose() => events.Dispose();
}
