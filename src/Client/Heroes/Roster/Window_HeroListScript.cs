public class Window_HeroListScript
{
    public readonly record struct Param(OnClickHeroType clickHeroType);

    public static void Open(OnClickHeroType mode = OnClickHeroType.ShowInfo) =>
        WindowManager.ShowWindow(WindowType.WINDOW_HEROLIST, new Param(mode));
}
