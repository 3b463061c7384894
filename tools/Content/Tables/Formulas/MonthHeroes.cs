using System.Globalization;

namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>The heroes of the month take turns for as long as the game's clock can count, which is until January 2038.</summary>
public sealed class MonthHeroes : IFormula
{
    const int Months = 134;

    static readonly DateTime first = new(2026, 12, 1);

    public void Fill(TableSet tables)
    {
        var months = tables["MonthHero"];
        Row[] heroes = [.. months.Rows];
        for (var month = 0; month < Months; month++)
        {
            var row = month < heroes.Length ? heroes[month] : months.AddCopy(month + 1, heroes[month % heroes.Length]);
            row["startTime"] = Text(first.AddMonths(month));
            row["endTime"] = Text(first.AddMonths(month + 1));
        }
    }

    static string Text(DateTime date) => date.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
}
