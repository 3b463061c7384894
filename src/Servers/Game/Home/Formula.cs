namespace Kettlehelm.Servers.Game;

/// <summary>How something is made. The three workshops keep theirs in tables of their own.</summary>
/// <param name="Output">What a unit becomes; some formulas draw each from a pool.</param>
sealed record Formula(
    int Level,
    Func<int> Output,
    Bill Research,
    int ResearchSeconds,
    int ResearchSkip,
    Func<Bill> Unit,
    int UnitSeconds,
    int UnitSkip
)
{
    public static Formula? Find(BuildingKind kind, int key) =>
        kind switch
        {
            BuildingKind.Forge or BuildingKind.HunterLodge => ConfCraftFormula.Get(key) is { } row && row.buildingClass == (int)kind
                ? new(
                    row.craftLevel,
                    () => row.craftItem,
                    new Bill().Add((Resource)row.researchResource, row.researchCost),
                    row.researchCostTime,
                    row.researchSkipCost,
                    () =>
                        Cost(
                            row.produceResource,
                            row.produceResourceNum,
                            row.produceResource2,
                            row.produceResourceNum2,
                            row.produceCostItem,
                            row.produceCostItemNum
                        ),
                    row.produceCostTime,
                    row.produceSkipCost
                )
                : null,
            BuildingKind.TrainingCamp => ConfTrainningFormula.Get(key) is { } row
                ? new(
                    row.trainLevel,
                    () => ConfHeroDrop.Get(row.relationId) is { } pool ? Dice.Pick(pool.heroID, pool.rate) : row.getHero,
                    new Bill().Add((Resource)row.researchResource, row.researchCost),
                    row.researchCostTime,
                    row.researchSkipCost,
                    () =>
                        Cost(
                            row.produce1Resource,
                            row.produce1ResourceNum,
                            row.produce2Resource,
                            row.produce2ResourceNum,
                            row.produceCostItem,
                            row.produceCostItemNum
                        ),
                    row.produceCostTime,
                    row.produceSkipCost
                )
                : null,
            BuildingKind.ArtifactFurnace => ConfArtifactFormula.Get(key) is { } row
                ? new(
                    row.trainLevel,
                    () => ConfArtifactsDrop.Get(row.relationId) is { } pool ? Dice.Pick(pool.artifactsID, pool.rate) : row.getArtifact,
                    new Bill().Add((Resource)row.researchResource, row.researchCost),
                    row.researchCostTime,
                    row.researchSkipCost,
                    () =>
                        Cost(
                            row.produce1Resource,
                            row.produce1ResourceNum,
                            row.produce2Resource,
                            row.produce2ResourceNum,
                            row.produceCostItem,
                            row.produceCostItemNum
                        ),
                    row.produceCostTime,
                    row.produceSkipCost
                )
                : null,
            _ => null,
        };

    static Bill Cost(int resource1, int amount1, int resource2, int amount2, int[] items, int[] counts)
    {
        var bill = new Bill().Add((Resource)resource1, amount1).Add((Resource)resource2, amount2);
        for (var i = 0; i < items.Length; i++)
            bill.AddItem(items[i], counts[i]);
        return bill;
    }
}
