namespace Kettlehelm.Servers.Game;

/// <summary>How something is made. The three workshops keep theirs in tables of their own.</summary>
sealed record Formula(
    int Level,
    int Output,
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
            BuildingKind.Forge => ConfCraftFormula.Get(key) is { } row
                ? new(
                    row.craftLevel,
                    row.craftItem,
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
                    row.getHero,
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
                    row.getArtifact,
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
