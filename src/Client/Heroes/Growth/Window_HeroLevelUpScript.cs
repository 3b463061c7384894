public class Window_HeroLevelUpScript
{
    public readonly record struct Param(HeroData HeroData, OpenHeroInfoType OpenHeroInfoType);

    public static List<HeroData> ReturnHeroDatas { get; } = [];

    public static bool IsMax { get; set; }
}
