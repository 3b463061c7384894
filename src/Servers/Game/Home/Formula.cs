/*
 * Joins a recipe with a function that yields what one unit of it becomes, whichever workshop it
 * belongs to. Find picks the table by the kind of building and wraps the row; the two bills turn
 * the recipe's costs into something to pay.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>A recipe of a workshop, and what becomes of it.</summary>
sealed record Formula : Recipe
{
    Formula(Recipe recipe, Func<int> output)
        : base(recipe) => Output = output;

    /// <summary>What a unit becomes; some formulas draw each from a pool.</summary>
    public Func<int> Output { get; }

    public Bill ResearchBill => new Bill().Add(Research.Id, Research.Amount);

    /// <summary>
    /// Builds a new Bill on every read, so a caller may add to it or pay it without touching the
    /// recipe.
    /// </summary>
    public Bill UnitBill
    {
        get
        {
            var bill = new Bill();
            foreach (var cost in Resources)
                bill.Add(cost.Id, cost.Amount);
            foreach (var cost in Items)
                bill.AddItem(cost.Id, cost.Amount);
            return bill;
        }
    }

    /// <summary>
    /// The forge and the hunter lodge share a table, so the row must also name the building asked
    /// for; otherwise one could use the other's recipes. For the camp and the furnace the pool is
    /// drawn from each time Output is called, so two units can differ; without a pool the row's
    /// fixed result is used. Other kinds and unknown keys give null.
    /// </summary>
    public static Formula? Find(eBuildingType kind, int key) =>
        kind switch
        {
            eBuildingType.Forge or eBuildingType.HunterLodge => ConfCraftFormula.Get(key) is { } row && row.buildingClass == (int)kind
                ? new(Of(row), () => row.craftItem)
                : null,
            eBuildingType.TrainingCamp => ConfTrainningFormula.Get(key) is { } row
                ? new(Of(row), () => ConfHeroDrop.Get(row.relationId) is { } pool ? Dice.Pick(pool.heroID, pool.rate) : row.getHero)
                : null,
            eBuildingType.ArtifactFurnace => ConfArtifactFormula.Get(key) is { } row
                ? new(Of(row), () =>
                    ConfArtifactsDrop.Get(row.relationId) is { } pool ? Dice.Pick(pool.artifactsID, pool.rate) : row.getArtifact
                )
                : null,
            _ => null,
        };
}
