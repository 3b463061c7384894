namespace Kettlehelm.Servers.Game;

/// <summary>Which titan comes: a stronger one after a victory, a weaker one after an escape, and now and then a rare one.</summary>
static class TitanLadder
{
    const int Rare = 0;

    static List<ConfAllianceBoss> Steps =>
        [.. ConfAllianceBoss.array.Where(row => row.challengeOrder != Rare).OrderBy(row => row.challengeOrder)];

    /// <summary>Null while the table has no titans.</summary>
    public static ConfAllianceBoss? Draw(int step)
    {
        if (Steps.Take(step + 1).LastOrDefault() is not { } ordinary)
            return null;
        var rare = ConfAllianceBoss.array.Find(row => row.challengeOrder == Rare && row.star == ordinary.star);
        return rare != null && Dice.Percent(ConfAllianceRareBossRate.Get(rare.star)?.rate ?? 0) ? rare : ordinary;
    }

    /// <summary>The quicker the titan fell, the more steps the alliance climbs.</summary>
    public static int AfterVictory(int step, long duration)
    {
        var quick = ConfAllianceBossTime.array.Where(row => duration <= row.time * Time.Second).MinBy(row => row.time);
        return Math.Min(Steps.Count - 1, step + (quick == null ? 1 : Dice.OutOf(quick.jumpNumber)));
    }

    /// <summary>The highest step whose titan has no more than that health, or the lowest.</summary>
    public static int StepFor(double health) => Math.Max(0, Steps.FindLastIndex(titan => HealthOf(titan) <= health));

    public static int AfterEscape(int step) => Math.Max(0, step - 1);

    public static int HealthOf(ConfAllianceBoss titan) =>
        Math.Max(1, ConfMonster.Get(ConfLevelData.Get(titan.LevelDataId)?.boss1 ?? 0)?.hp ?? 0);
}
