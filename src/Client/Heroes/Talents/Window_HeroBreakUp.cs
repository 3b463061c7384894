public class Window_HeroBreakUp
{
    public static List<int> SelectHeroDatas { get; } = [];
}
