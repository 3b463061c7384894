/// <summary>How a special skill chooses among its three sets of impacts: the values of <see cref="ConfSkill.skillType"/>.</summary>
public static class SkillType
{
    public const int Plain = 0;

    /// <summary>The first cast takes the first set, the second the second, all later ones the third.</summary>
    public const int Growing = 1;

    public const int ByChance = 2;

    /// <summary>By the number of full power bars.</summary>
    public const int ByBars = 3;
}
