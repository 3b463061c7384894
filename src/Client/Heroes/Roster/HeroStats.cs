/// <summary>
/// Holds a hero's three battle values; subtraction gives the gain in each.
/// </summary>
public readonly record struct HeroStats(int Attack, int Defence, int Hp)
{
    public static HeroStats operator -(HeroStats after, HeroStats before) =>
        new(after.Attack - before.Attack, after.Defence - before.Defence, after.Hp - before.Hp);
}
