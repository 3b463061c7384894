namespace Hot_Project;

/// <summary>A part of the HUD that follows the game on its own. Disposing it takes off what it had hooked up.</summary>
interface IHudPart : IDisposable
{
    /// <summary>Shows what is true now.</summary>
    void Refresh();
}
