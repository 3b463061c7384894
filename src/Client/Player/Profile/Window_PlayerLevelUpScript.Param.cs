public partial class Window_PlayerLevelUpScript
{
    /// <param name="DoNext">Runs when the window has closed.</param>
    public readonly record struct Param(Action? DoNext);
}
