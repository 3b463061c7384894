namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>How heroes grow: with levels, ranks and stars, and what that costs.</summary>
public sealed class HeroGrowth : IFormula
{
    const int SkillLevels = 8;
    const int SteepLevels = 40;
    const int CollegeLevels = 20;

    /// <summary>
    /// The share of the first value that a level and a rank add. Damage follows from attack over defence, not from their size, so
    /// health grows slowest: otherwise battles between grown heroes would never end.
    /// </summary>
    static readonly (string Value, string ByLevel, float LevelGain, string ByRank, float RankGain)[] Gains =
    [
        ("atk", "atkUpLv", 0.011f, "atkUpgrade", 0.12f),
        ("defence", "defUpLv", 0.011f, "defUpgrade", 0.12f),
        ("hp", "hpUpLv", 0.004f, "hpUpgrade", 0.06f),
        ("power", "powerUpLv", 0.03f, "powerUpgrade", 0.12f),
    ];

    /// <summary>The minion that a captain calls for a hero, by class: drone, firecracker, tea urn, bee.</summary>
    static readonly int[] MinionOfClass = [0, 1, 5, 4, 2];

    /// <summary>The highest level at each rank, by stars.</summary>
    internal static readonly int[][] LevelCaps =
    [
        [],
        [20, 30],
        [20, 40],
        [30, 40, 50],
        [40, 50, 60, 70],
        [50, 60, 70, 80],
    ];

    static readonly int[] TeamCost = [0, 3, 4, 6, 9, 13];
    static readonly int[] TeamCostOfRank = [0, 1, 1, 2, 2, 3];

    // What a hero is worth to others that learn from it, and what a sparring partner is.
    static readonly int[] Lesson = [0, 60, 120, 300, 800, 2000];
    static readonly int[] PartnerLesson = [0, 300, 800, 2000, 5000];

    /// <summary>One number for how strong a fighter is.</summary>
    public static int Power(Row fighter) => fighter.Int("atk") * 2 + fighter.Int("defence") * 2 + fighter.Int("hp") / 2;

    /// <summary>Of a hero or an artifact.</summary>
    public static int Stars(Row card) => card.Int("star") is >= 1 and <= 5 and var star ? star : throw card.Wrong("star must be 1 to 5");

    public void Fill(TableSet tables)
    {
        foreach (var hero in tables["Hero"].Rows)
            FillHero(hero);
        for (var star = 1; star < LevelCaps.Length; star++)
        {
            AddLevels(tables["HeroUpLevel"], star);
            AddRanks(tables["HeroUpgrade"], star);
            AddBreakUp(tables["DisenchantLoot"], star);
        }
        for (var star = 1; star < PartnerLesson.Length; star++)
        {
            var partner = tables["HeroUpLevel"].Add(star);
            partner["star"] = star;
            partner["supplyExp"] = PartnerLesson[star];
            partner["colorAdd"] = 20;
        }
    }

    static void FillHero(Row hero)
    {
        var star = Stars(hero);
        var power = Power(hero);
        hero.SetIfEmpty("titleLv", LevelCaps[star]);
        hero.SetIfEmpty("maxTitle", hero.Ints("titleLv").Length);
        hero.SetIfEmpty("title", 1);
        hero.SetIfEmpty("teamCost", TeamCost[star]);
        hero.SetIfEmpty(
            "manaType",
            hero.Int("manaPool") switch
            {
                _ when hero.Int("manaStack") > 1 => "mana_bars",
                <= 800 => "mana_fast",
                <= 1000 => "mana_average",
                _ => "mana_slow",
            }
        );
        hero.SetIfEmpty("manaStack", 1);
        hero.SetIfEmpty("power", power);
        hero.SetIfEmpty("atkSkill", hero.Int("relation"));
        hero.SetIfEmpty("skillMaxLv", SkillLevels);
        if (hero.Int("exp") == 0)
            hero.SetIfEmpty("specialSkill", hero.Key);

        foreach (var (value, byLevel, levelGain, byRank, rankGain) in Gains)
        {
            hero.SetIfEmpty(byLevel, hero.Int(value) * levelGain);
            hero.SetIfEmpty(byRank, MathF.Round(hero.Int(value) * rankGain));
        }
        hero.SetIfEmpty("casterMinion", MinionOfClass.ElementAtOrDefault(hero.Int("heroClass")));
        if (hero.Int("realm") > 0)
            hero.SetIfEmpty("atlantisSummonImage", $"hero_picture_{hero.Key}");
        hero.SetIfEmpty("powerUpSkill", MathF.Round(power * 0.05f));
        hero.SetIfEmpty("size", 100);
        foreach (var scale in new[] { "cardSize", "summonListCardSize", "summonCardSize" })
            hero.SetIfEmpty(scale, 1f);
    }

    static void AddLevels(Table levels, int star)
    {
        var passed = 0;
        for (var rank = 1; rank <= LevelCaps[star].Length; rank++)
        {
            var cap = LevelCaps[star][rank - 1];
            for (var level = 1; level <= cap; level++)
            {
                // Every level costs more than the one before, over all ranks: at first ever more, then evenly.
                var total = passed + level;
                var row = levels.Add(int.Parse($"{star}{rank}0{level:00}"));
                row["star"] = star;
                row["title"] = rank;
                row["level"] = level;
                row["upgradeExp"] = level == cap ? 0 : 40 + 20 * star + total * Math.Min(total, SteepLevels) * (star + 3) / 10;
                row["cardFood"] = 10 * star + total * star;
                row["supplyExp"] = Lesson[star] + total * Lesson[star] / 20;
                row["colorAdd"] = 20;
            }
            passed += cap;
        }
    }

    static void AddRanks(Table ranks, int star)
    {
        for (var rank = 1; rank < LevelCaps[star].Length; rank++)
        {
            var cap = LevelCaps[star][rank - 1];
            for (var element = 1; element <= 5; element++)
            {
                var row = ranks.Add(int.Parse($"{element}{star}{rank}0{cap}"));
                row["relation"] = element;
                row["star"] = star;
                row["title"] = rank;
                row["upgradeLevel"] = cap;
                row["teamCostAdd"] = TeamCost[star] + rank * TeamCostOfRank[star];
                row["upgradeFood"] = 500 * star * rank * rank;

                // The element's cogs first, silver rivets from rank 2, star rivets from rank 3.
                int[] materials = [3000 + element, 3011, 3012];
                row["material"] = materials[..rank];
                row["costNum"] = Enumerable.Range(0, rank).Select(index => star + 2 * (rank - index) - 1).ToArray();
            }
        }
    }

    static void AddBreakUp(Table loot, int star)
    {
        for (var college = 1; college <= CollegeLevels; college++)
        {
            var row = loot.Add(int.Parse($"{college}{star}"));
            row["buildingLevel"] = college;
            row["heroStar"] = star;
            row["disenchantCount"] = star * star + star * (college - 1) / 5;
            row["requireFoodCount"] = 100 * star * star;
            row["requireIronCount"] = 80 * star * star;
        }
    }
}
