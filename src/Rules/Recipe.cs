/// <summary>What it takes to make something, whichever of the three workshops' tables it stands in.</summary>
/// <param name="Level">Which the building needs.</param>
/// <param name="Resources">What one unit takes, as <paramref name="Items"/> too.</param>
public record Recipe(
    int Sn,
    int Level,
    Cost Research,
    int ResearchSeconds,
    int ResearchSkipCost,
    Cost[] Resources,
    Cost[] Items,
    int UnitSeconds,
    int UnitSkipCost
)
{
    /// <summary>
    /// The craft table keeps its level in craftLevel and names its two resource columns differently
    /// from the other tables. The order of the arguments is what maps columns to fields.
    /// </summary>
    public static Recipe Of(ConfCraftFormula row) =>
        new(
            row.sn,
            row.craftLevel,
            new(row.researchResource, row.researchCost),
            row.researchCostTime,
            row.researchSkipCost,
            Real(new(row.produceResource, row.produceResourceNum), new(row.produceResource2, row.produceResourceNum2)),
            Paired(row.produceCostItem, row.produceCostItemNum),
            row.produceCostTime,
            row.produceSkipCost
        );

    /// <summary>
    /// Here the level comes from trainLevel and the resources from the produce1 and produce2
    /// columns; the cleaning by Real and Paired is the same.
    /// </summary>
    public static Recipe Of(ConfTrainningFormula row) =>
        new(
            row.sn,
            row.trainLevel,
            new(row.researchResource, row.researchCost),
            row.researchCostTime,
            row.researchSkipCost,
            Real(new(row.produce1Resource, row.produce1ResourceNum), new(row.produce2Resource, row.produce2ResourceNum)),
            Paired(row.produceCostItem, row.produceCostItemNum),
            row.produceCostTime,
            row.produceSkipCost
        );

    /// <summary>
    /// Reads the same columns as the training table, but the row type differs, so a change to one
    /// mapping must be repeated in the other.
    /// </summary>
    public static Recipe Of(ConfArtifactFormula row) =>
        new(
            row.sn,
            row.trainLevel,
            new(row.researchResource, row.researchCost),
            row.researchCostTime,
            row.researchSkipCost,
            Real(new(row.produce1Resource, row.produce1ResourceNum), new(row.produce2Resource, row.produce2ResourceNum)),
            Paired(row.produceCostItem, row.produceCostItemNum),
            row.produceCostTime,
            row.produceSkipCost
        );

    /// <summary>
    /// An unused resource column must not become a cost: (3, 200) and (0, 0) leave only (3, 200),
    /// and two unused ones leave an empty array.
    /// </summary>
    static Cost[] Real(params Cost[] costs) => Array.FindAll(costs, static cost => cost is { Id: > 0, Amount: > 0 });

    /// <summary>
    /// Matches ids and amounts by position; lists of different length give no items. For a repeated
    /// id the first amount counts: ids 7, 7, 9 with amounts 2, 5, 1 give (7, 2) and (9, 1).
    /// </summary>
    static Cost[] Paired(int[] ids, int[] amounts) =>
        ids.Length == amounts.Length
            ? [.. ids.Zip(amounts, static (id, amount) => new Cost(id, amount)).DistinctBy(static cost => cost.Id)]
            : [];
}
