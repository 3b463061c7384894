public class Window_Talent
{
    public readonly record struct Param(HeroData heroData);
}
