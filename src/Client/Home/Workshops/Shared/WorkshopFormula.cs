/// <summary>How something is made, whichever of the three tables it stands in.</summary>
public sealed record WorkshopFormula
{
    public required int Sn { get; init; }

    /// <summary>The level that the building needs.</summary>
    public required int Level { get; init; }

    public required (IconType Set, string Name) Icon { get; init; }

    public required string NameKey { get; init; }

    public required string DescKey { get; init; }

    public required Cost Research { get; init; }

    public required int ResearchSeconds { get; init; }

    public required int ResearchSkipCost { get; init; }

    /// <summary>What one unit takes, as <see cref="Items"/> too.</summary>
    public required Cost[] Resources { get; init; }

    public required Cost[] Items { get; init; }

    public required int UnitSeconds { get; init; }

    public required int UnitSkipCost { get; init; }

    /// <summary>The forge's row, which has more to say; null for the other buildings.</summary>
    public ConfCraftFormula? Craft { get; init; }

    public bool IsHunters => Craft?.buildingClass == (int)eBuildingType.HunterLodge;

    /// <summary>How many of what it makes lie in the bag.</summary>
    public int Owned => Craft == null ? 0 : ItemModel.Instance.GetItemNumber(Craft.craftItem);

    public bool HasTip => !string.IsNullOrEmpty(Craft?.tipsTitle);

    public static WorkshopFormula Of(ConfCraftFormula row) =>
        new()
        {
            Sn = row.sn,
            Level = row.craftLevel,
            Icon = (IconType.Item, ConfItem.Get(row.craftItem)?.icon ?? ""),
            NameKey = ConfItem.Get(row.craftItem)?.name ?? "",
            DescKey = row.craftDesc,
            Research = new(row.researchResource, row.researchCost),
            ResearchSeconds = row.researchCostTime,
            ResearchSkipCost = row.researchSkipCost,
            Resources = Real(new(row.produceResource, row.produceResourceNum), new(row.produceResource2, row.produceResourceNum2)),
            Items = Paired(row.produceCostItem, row.produceCostItemNum),
            UnitSeconds = row.produceCostTime,
            UnitSkipCost = row.produceSkipCost,
            Craft = row,
        };

    public static WorkshopFormula Of(ConfTrainningFormula row) =>
        new()
        {
            Sn = row.sn,
            Level = row.trainLevel,
            Icon = (IconType.TrainIcon, row.trainningIcon),
            NameKey = row.trainningName,
            DescKey = row.trainningDesc,
            Research = new(row.researchResource, row.researchCost),
            ResearchSeconds = row.researchCostTime,
            ResearchSkipCost = row.researchSkipCost,
            Resources = Real(new(row.produce1Resource, row.produce1ResourceNum), new(row.produce2Resource, row.produce2ResourceNum)),
            Items = Paired(row.produceCostItem, row.produceCostItemNum),
            UnitSeconds = row.produceCostTime,
            UnitSkipCost = row.produceSkipCost,
        };

    public static WorkshopFormula Of(ConfArtifactFormula row) =>
        new()
        {
            Sn = row.sn,
            Level = row.trainLevel,
            Icon = (IconType.TrainIcon, row.trainningIcon),
            NameKey = row.trainningName,
            DescKey = row.trainningDesc,
            Research = new(row.researchResource, row.researchCost),
            ResearchSeconds = row.researchCostTime,
            ResearchSkipCost = row.researchSkipCost,
            Resources = Real(new(row.produce1Resource, row.produce1ResourceNum), new(row.produce2Resource, row.produce2ResourceNum)),
            Items = Paired(row.produceCostItem, row.produceCostItemNum),
            UnitSeconds = row.produceCostTime,
            UnitSkipCost = row.produceSkipCost,
        };

    public string Name => TextOf(NameKey);

    public void ShowIcon(Image image) => image.SetSprite(Icon.Set, Icon.Name);

    public void ShowTip(Transform button) =>
        TipManager.ShowCommonTip(TextOf(Craft!.tipsTitle), TextOf(Craft.tipsDesc), button.Beside(new(0, -1.6f)));

    static Cost[] Real(params Cost[] costs) => Array.FindAll(costs, static cost => cost is { Id: > 0, Amount: > 0 });

    static Cost[] Paired(int[] ids, int[] amounts) =>
        ids.Length == amounts.Length
            ? [.. ids.Zip(amounts, static (id, amount) => new Cost(id, amount)).DistinctBy(static cost => cost.Id)]
            : [];
}
