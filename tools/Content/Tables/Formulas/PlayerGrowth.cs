namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>What a player level asks for and what it gives, and how many beds the player has bought after each purchase.</summary>
public sealed class PlayerGrowth : IFormula
{
    const int Levels = 100;

    public void Fill(TableSet tables)
    {
        for (var level = 1; level <= Levels; level++)
        {
            var row = tables["Human"].Add(level);
            row["exp"] = 20 + 12 * level + 3 * level * level;
            row["pveEnergy"] = 24 + level / 2;
            row["teamCost"] = 28 + level * 2;
            row["Maxherocap"] = 40 + level / 2;

            // Gems always, and every fifth level something to open.
            row["sendGem"] = level % 5 == 4 ? 25 : 10;
            row["sendTokenId"] = level % 5 == 4 ? 8001 : 601;
            row["sendTokenNum"] = 1;
        }

        var beds = 0;
        foreach (var purchase in tables["HeroBag"].Rows)
            purchase["expandingTotal"] = beds += purchase.Int("heroExpanding");
    }
}
