public class Window_HeroAscendedScript
{
    public readonly record struct Param(HeroData HeroData);

    public static void Open(HeroData hero) => WindowManager.ShowWindow(WindowType.Window_HeroAscended, new Param(hero));
}
