/*
 * Works out where each talent cell stands, what opens it and what it costs, then adds a
 * TalentClassRelation row for each class and star. The second loop reads the tree numbers,
 * requirements and skill levels that the first one wrote, so the cells must be finished before it
 * starts. The level caps come from HeroGrowth.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>Every class has the tree of its number. What a cell takes follows from its row.</summary>
public sealed class TalentTrees : IFormula
{
    const int Food = 2;
    const int Iron = 3;

    public void Fill(TableSet tables)
    {
        var cells = tables["TalentGrid"];
        foreach (var cell in cells.Rows)
        {
            // Cell 3042 is tree 3, row 4, column 2.
            var tree = cell.Key / 1000;
            var row = cell.Key / 10 % 100;
            var place = cell.Key % 10;
            cell["talentGridId"] = tree;
            cell["row"] = row;
            cell["column"] = place;
            // Columns 1 and 2 are each other's opposites, as 3041 and 3042 are; column 0 has none.
            cell["oppositeId"] = place == 0 ? 0 : cell.Key + (place == 1 ? 1 : -1);

            // Either cell of the row above opens the next one.
            var above = (tree * 100 + row - 1) * 10;
            // For cell 3042 the candidates are 3030 to 3032, and those that exist are kept. Row 1
            // needs nothing, which leaves both cells at 0.
            var needed = Enumerable.Range(above, 3).Where(key => row > 1 && cells.Find(key) != null).ToArray();
            cell["requirePosId1"] = needed.ElementAtOrDefault(0);
            cell["requirePosId2"] = needed.ElementAtOrDefault(1);

            // Five rows to an ascension: row 5 asks for ascension 2 and level 40, row 6 for
            // ascension 3 and level 0.
            cell["reqAscention"] = 2 + (row - 1) / 5;
            cell["reqLevel"] = (row - 1) % 5 * 10;
            cell["reqSpeicalSkillLevel"] = tables["Talent"].Find(cell["relatedTalentId"])?.Int("passiveSkillLevel") ?? 0;
            cell["reqItemId"] = tables["Class"].Find(tree)?["classItemId"] ?? throw cell.Wrong("there is no such class");
            cell["reqItemCount"] = 1 + row / 3;
            cell["reqResId1"] = Food;
            cell["reqResCount1"] = 200 * row * row;
            cell["reqResId2"] = Iron;
            cell["reqResCount2"] = 150 * row * row;
        }
        foreach (var heroClass in tables["Class"].Rows)
        {
            for (var star = 1; star <= 5; star++)
            {
                var relation = tables["TalentClassRelation"].Add(heroClass.Key * 100 + star);
                relation["heroClass"] = heroClass.Key;
                relation["star"] = star;
                relation["talentGridId"] = heroClass.Key;
                // Those with few stars end before the tree does.
                var caps = HeroGrowth.LevelCaps[star];
                // A cell counts if its ascension is within the number of caps and its level within
                // the last cap. DefaultIfEmpty gives 0 where no cell does, since Max fails on an
                // empty list.
                relation["maxPassiveSkillLevel"] = cells
                    .Rows.Where(cell => cell.Int("talentGridId") == heroClass.Key)
                    .Where(cell => cell.Int("reqAscention") <= caps.Length && cell.Int("reqLevel") <= caps[^1])
                    .Select(static cell => cell.Int("reqSpeicalSkillLevel"))
                    .DefaultIfEmpty()
                    .Max();
                relation["powerRate"] = 0.2f + 0.2f * star;
            }
        }
    }
}
