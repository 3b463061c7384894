public class Window_HeroInfoScript
{
    /// <param name="OK">Runs before the window closes.</param>
    /// <param name="OK_All">The same for a second button, which only the training camp has.</param>
    public readonly record struct Param(HeroData HeroData, OpenHeroInfoType OpenHeroInfoType, Action? OK = null, Action? OK_All = null);

    public static void Open(HeroData hero, OpenHeroInfoType type, Action? ok = null, Action? okAll = null) =>
        WindowManager.ShowWindow(WindowType.WINDOW_HEROINFO, new Param(hero, type, ok, okAll));
}
