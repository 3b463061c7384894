/*
 * Prices the recipes of three tables whose rows already exist, and fills in how the first two are
 * shown. Lessons and artifact recipes lead to a hero or artifact, directly or through a pool; its
 * star sets the price through Ask, while Show and ShowPool set the icon and texts. Craft recipes
 * are priced by their own level instead. All cells are set through the row's indexer, which throws
 * if the source has filled them.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>What training yard, forge and artifact furnace ask for, by the worth of what they make.</summary>
public sealed class WorkshopRecipes : IFormula
{
    const int Food = 2;
    const int Iron = 3;
    const int Recruits = 4;
    const int Ore = 6;

    public void Fill(TableSet tables)
    {
        foreach (var lesson in tables["TrainningFormula"].Rows)
        {
            // Find gives null when relationId names no pool, and the hero then comes from getHero.
            // With a pool, its first hero sets the star for the whole recipe, so a pool's list
            // must not be empty.
            var pool = tables["HeroDrop"].Find(lesson.Int("relationId"));
            var hero = tables["Hero"].Find(pool?.Ints("heroID")[0] ?? lesson.Int("getHero")) ?? throw lesson.Wrong("there is no such hero");
            var star = hero.Int("star");
            Show(lesson, hero, $"train_{hero.Key}", $"hero_title_{hero.Key}");
            // Must come after Show, since it overwrites the same three cells: a pool is shown as a
            // pool and not as its first hero.
            if (pool != null)
                ShowPool(lesson, "train_whistle", "train_pool");
            // Prices grow with the cube of the star: a lesson of star 3 costs 150 * 27 = 4050 food
            // to research, then 60 * 27 = 1620 food and 10 recruits each time.
            Ask(lesson, star, Food, 150 * Cube(star), 60 * Cube(star), Recruits, star * star + 1);
        }
        foreach (var recipe in tables["ArtifactFormula"].Rows)
        {
            var pool = tables["ArtifactsDrop"].Find(recipe.Int("relationId"));
            var artifact = tables["Artifacts"].Find(pool?.Ints("artifactsID")[0] ?? recipe.Int("getArtifact"))
                ?? throw recipe.Wrong("there is no such artifact");
            var star = artifact.Int("star");
            Show(recipe, artifact, artifact.Text("itemIcon"), $"artifact_text_{artifact.Key}");
            if (pool != null)
                ShowPool(recipe, "train_medal", "furnace_pool");
            Ask(recipe, star, Iron, 400 * Cube(star), 150 * Cube(star), Ore, 25 * Cube(star));
        }
        foreach (var recipe in tables["CraftFormula"].Rows)
        {
            var level = recipe.Int("craftLevel");
            recipe["craftDesc"] = tables["Item"].Find(recipe["craftItem"])?.Text("des") ?? throw recipe.Wrong("there is no such item");
            // Level 3 takes 270 to research and 60 to produce.
            SetTimes(recipe, 30 * level * level, 20 * level);
            recipe["researchResource"] = Food;
            recipe["researchCost"] = 100 * level * level;
            recipe["produceResource"] = Food;
            recipe["produceResourceNum"] = 20 * level;
            recipe["produceResource2"] = Iron;
            recipe["produceResourceNum2"] = 15 * level;
        }
    }

    /// <summary>
    /// The name is taken over from the made row's own cell, while the description is a text key
    /// built by the caller.
    /// </summary>
    static void Show(Row recipe, Row made, string icon, string text)
    {
        recipe["trainningIcon"] = icon;
        recipe["trainningName"] = made["name"];
        recipe["trainningDesc"] = text;
    }

    static void ShowPool(Row recipe, string icon, string text)
    {
        recipe["trainningIcon"] = icon;
        recipe["trainningName"] = $"{text}_name";
        recipe["trainningDesc"] = $"{text}_text";
    }

    /// <summary>
    /// Research is paid in the first resource only, producing in both. The time depends on the star
    /// alone and not on the prices.
    /// </summary>
    static void Ask(Row recipe, int star, int resource, int research, int price, int resource2, int price2)
    {
        // A minute for the first star, twenty for the third.
        var seconds = 45 * Cube(star);
        SetTimes(recipe, 2 * seconds, seconds);
        recipe["researchResource"] = resource;
        recipe["researchCost"] = research;
        recipe["produce1Resource"] = resource;
        recipe["produce1ResourceNum"] = price;
        recipe["produce2Resource"] = resource2;
        recipe["produce2ResourceNum"] = price2;
    }

    static void SetTimes(Row recipe, int research, int produce)
    {
        recipe["researchCostTime"] = research;
        // Whole division, but at least 1: 45 / 90 would make skipping free. A time of 1215 costs
        // 13 to skip.
        recipe["researchSkipCost"] = Math.Max(1, research / 90);
        recipe["produceCostTime"] = produce;
        recipe["produceSkipCost"] = Math.Max(1, produce / 90);
    }

    static int Cube(int star) => star * star * star;
}
