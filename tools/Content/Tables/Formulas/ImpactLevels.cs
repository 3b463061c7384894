namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>The battle reads both values of an impact at every skill level; the one that isn't given is 0.</summary>
public sealed class ImpactLevels : IFormula
{
    public void Fill(TableSet tables)
    {
        foreach (Row impact in tables["Impact"].Rows)
        {
            int levels = Math.Max(impact.Ints("num").Length, impact.Ints("rate").Length);
            impact.SetIfEmpty("num", new int[levels]);
            impact.SetIfEmpty("rate", new int[levels]);
        }
    }
}
