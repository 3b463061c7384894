/// <summary>What the talents that a hero has learned do for him.</summary>
public static class TalentRules
{
    // two of the values that they raise
    public const int FlatHealth = 2;
    public const int HealthRate = 5;

    /// <summary>The learned talents by the cells of their tree. A cell without one counts for nothing.</summary>
    public static IEnumerable<ConfTalent> Learned(List<int> cells) =>
        cells.Select(cell => ConfTalent.Get(ConfTalentGrid.Get(cell)?.relatedTalentId ?? 0)).OfType<ConfTalent>();

    /// <summary>The level that a hero must still reach for a cell: none if he had it before an ascension made him begin anew.</summary>
    public static int LevelNeeded(ConfTalentGrid cell, ConfHero kind, int rank) =>
        rank > cell.reqAscention && HeroRules.LevelCap(kind, rank - 1) >= cell.reqLevel ? 0 : cell.reqLevel;

    /// <summary>Whether such a hero can ever come as far as a cell asks. Those with few stars end before their class's tree does.</summary>
    public static bool IsWithinReach(ConfTalentGrid cell, ConfHero kind) =>
        cell.reqAscention <= kind.maxTitle && cell.reqLevel <= HeroRules.LevelCap(kind, kind.maxTitle);

    public static int Power(List<int> cells) => Learned(cells).Sum(talent => talent.power);

    /// <summary>How much they raise something; those that give a skill don't count.</summary>
    public static int Sum(List<int> cells, int statType) =>
        Learned(cells).Sum(talent => talent.passiveSkillId < 1 && talent.statType == statType ? talent.statValue : 0);

    /// <param name="rate">In hundredths of a percent, of which only whole percents count.</param>
    public static int Raise(int value, int rate, int flat) => value * (100 + rate / 100) / 100 + flat;
}
