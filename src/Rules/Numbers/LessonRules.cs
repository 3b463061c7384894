/// <summary>What the first lesson names in the tables.</summary>
public static class LessonRules
{
    /// <summary>Of the forge and of the training camp.</summary>
    public const int FirstFormula = 1;
    public const int AscensionMission = 21601;
}
