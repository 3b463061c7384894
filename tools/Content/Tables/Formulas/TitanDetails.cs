namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>A titan's battle and loot: titan 70003 fights as monster 70003, and its drops are 7000301 and on.</summary>
public sealed class TitanDetails : IFormula
{
    const int TitanFormation = 1011;
    const int WinGrades = 5;
    const int LoseGrades = 4;
    const int CogPool = 11;
    const int CogAndRivetPool = 12;
    const int FirstStarWithRivets = 4;

    public void Fill(TableSet tables)
    {
        foreach (var titan in tables["AllianceBoss"].Rows)
        {
            var battle = tables["LevelData"].Add(titan.Key, titan);
            battle["battleNum"] = 1;
            battle["boss1"] = titan.Key;
            battle["enemyListEnd"] = new[] { titan.Key };
            battle["endArray"] = TitanFormation;
            titan.SetIfEmpty("LevelDataId", battle.Key);

            // An escape brings half of what a victory of the same grade would.
            for (var grade = 1; grade <= WinGrades; grade++)
                FillLoot(AddDrop(tables, titan, $"winDrop{grade}", grade), titan.Int("star"), 2 * grade);
            for (var grade = 1; grade <= LoseGrades; grade++)
                FillLoot(AddDrop(tables, titan, $"loseDrop{grade}", 10 + grade), titan.Int("star"), grade);
            if (titan.Int("specialDropShow") is > 0 and int item)
            {
                var special = AddDrop(tables, titan, "specialDrop", 20);
                special["sureItem"] = new[] { item };
                special["itemNum"] = new[] { 1 };
            }
        }
    }

    static Row AddDrop(TableSet tables, Row titan, string column, int number)
    {
        var drop = tables["Drops"].Add(titan.Key * 100 + number, titan);
        titan[column] = drop.Key;
        return drop;
    }

    /// <summary>Food and iron grow faster than the stars, or the first titans would fill a beginner's stores.</summary>
    /// <param name="shares">From 1 to 10.</param>
    static void FillLoot(Row drop, int star, int shares)
    {
        foreach (
            var (resource, amount) in new[]
            {
                ("food", 20 * star * star * shares),
                ("iron", 14 * star * star * shares),
                ("gem", (star + 2) * shares / 5),
            }
        )
        {
            drop[$"{resource}Min"] = amount;
            drop[$"{resource}Max"] = amount * 5 / 4;
        }
        var finds = (star + shares) / 5;
        drop["exp"] = (star + 2) * shares;
        drop["item1DropID"] = star < FirstStarWithRivets ? CogPool : CogAndRivetPool;
        drop["item1Num"] = new[] { finds, finds + 1 };
    }
}
