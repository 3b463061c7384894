namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>
/// Makes the deeper levels of the mine war from the mines of the first: kind 2 on level 3 is mine 302. Each mine gets
/// its guards and what beating them brings.
/// </summary>
public sealed class MineLevels : IFormula
{
    const int FirstRow = 700_000;
    const int Elements = 5;
    const int GuardsPortrait = 208;

    /// <summary>From this richness on, every other win brings a miner's lamp.</summary>
    const int LampRichness = 3;
    const int LampPool = 402;

    /// <summary>The guards of each level.</summary>
    static readonly (int Stars, int Rank)[] Guards = [(2, 1), (2, 2), (3, 2), (4, 2), (4, 4)];

    public void Fill(TableSet tables)
    {
        var mines = tables["MineTemplate"];
        var kinds = mines.Rows.ToList();
        for (var level = 2; level <= Guards.Length; level++)
            kinds.ForEach(kind => AddLevel(mines, kind, level));
        foreach (var mine in mines.Rows)
        {
            // A mine is as hard and as rewarding as its kind is rich: 1 to 4.
            var richness = kinds.Single(kind => kind.Int("type") == mine.Int("type")).Int("producePerMin");
            mine["npcStageId"] = AddGuards(tables, mine, richness);
            mine["attackWinDropId1"] = AddDrop(tables["Drops"], mine, richness);
        }
    }

    static void AddLevel(Table mines, Row kind, int level)
    {
        var mine = mines.AddCopy(100 * level + kind.Int("type"), kind);
        mine["level"] = level;
        mine["producePerMin"] = kind.Int("producePerMin") * (level + 1) / 2 + level / 2;
    }

    static int AddGuards(TableSet tables, Row mine, int richness)
    {
        var level = mine.Int("level");
        var (stars, rank) = Guards[level - 1];
        var heroes = tables["Hero"]
            .Rows.Where(hero => hero.Int("star") == stars && hero.Int("exp") == 0)
            .OrderBy(hero => (hero.Int("relation") + mine.Key + level) % Elements)
            .Take(Math.Min(Elements, 2 + richness))
            .ToArray();
        var guards = tables["RaidRobot"].Add(FirstRow + mine.Key, mine);
        guards["name"] = "UI_Windows_Minewar_defender_npc";
        guards["image"] = GuardsPortrait;
        guards["level"] = 6 * level + richness;
        guards["heroGroup"] = Each(hero => hero.Key);
        guards["heroRank"] = Each(_ => rank);
        guards["heroLevel"] = Each(hero => hero.Ints("titleLv")[rank - 1] * richness / 4);
        guards["heroSkillLevel"] = Each(_ => level + richness - 1);
        return guards.Key;

        int[] Each(Func<Row, int> value) => heroes.Select(value).ToArray();
    }

    static int AddDrop(Table drops, Row mine, int richness)
    {
        var worth = mine.Int("level") * (1 + richness);
        var drop = drops.Add(FirstRow + mine.Key, mine);
        drop["aetherOreMin"] = 2 * worth;
        drop["aetherOreMax"] = 3 * worth;
        drop["ironMin"] = 60 * worth;
        drop["ironMax"] = 80 * worth;
        if (richness >= LampRichness)
        {
            drop["item1DropID"] = LampPool;
            drop["item1Num"] = new[] { 0, 1 };
        }
        return drop.Key;
    }
}
