namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>The columns of an impact that follow from its others.</summary>
public sealed class ImpactDetails : IFormula
{
    /// <summary>What lasts so many turns is shown without their number.</summary>
    public const int WholeBattle = 99;

    const int WithoutTurns = 2;
    const int Helps = 1;
    const int Harms = 2;

    // An artifact and the captain's lesson lift a skill three levels beyond the eight that can be learnt.
    const int LearntLevels = 8;
    const int LentLevels = 3;

    // Keeps a weakening from replacing the strengthening of its type.
    const int HarmfulGroups = 200;

    public void Fill(TableSet tables)
    {
        foreach (var impact in tables["Impact"].Rows)
        {
            FillLevels(impact);
            impact.SetIfEmpty("waveNum", impact.Ints("bulletID").Length);
            impact.SetIfEmpty("buffGroup2", impact.Int("resistGroup"));
            if (impact.Int("buffType") is Helps or Harms)
                impact.SetIfEmpty("buffType2", impact.Int("buffType"));
            impact.SetIfEmpty("impactType", impact.Int("buffType2"));
            if (impact.Int("buffTime") >= WholeBattle)
                impact.SetIfEmpty("hide", WithoutTurns);
            if (impact.Int("buffTime") > 0)
                impact.SetIfEmpty("buffGroup", impact.Int("type") + (impact.Int("buffType2") == Harms ? HarmfulGroups : 0));
        }
    }

    /// <summary>The battle reads both values at every skill level; the one that isn't given is 0.</summary>
    static void FillLevels(Row impact)
    {
        var levels = Math.Max(impact.Ints("num").Length, impact.Ints("rate").Length);
        foreach (var column in new[] { "num", "rate" })
        {
            impact.SetIfEmpty(column, new int[levels]);
            if (impact.Ints(column) is { Length: LearntLevels } values)
            {
                var step = values[^1] - values[^2];
                impact.Refine(column, values.Concat(Enumerable.Range(1, LentLevels).Select(level => values[^1] + level * step)).ToArray());
            }
        }
    }
}
