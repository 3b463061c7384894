public class Window_HeroLevelUpScript
{
    public readonly record struct Param(HeroData HeroData, OpenHeroInfoType OpenHeroInfoType);

    public static List<HeroData> ReturnHeroDatas { get; } = [];

    public static bool IsMax { get; set; }

    public static void Open(HeroData hero, OpenHeroInfoType from) =>
        WindowManager.ShowWindow(WindowType.WINDOW_HEROLEVELUP, new Param(hero, from));
}
