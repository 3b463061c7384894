/// <summary>A recipe as the windows show it.</summary>
public sealed record WorkshopFormula : Recipe
{
    /// <summary>
    /// Copies the shared recipe values through the base record, then adds what is shown. Being
    /// private, it leaves the Of methods as the way in.
    /// </summary>
    WorkshopFormula(Recipe recipe, (IconType Set, string Name) icon, string nameKey, string descKey)
        : base(recipe) => (Icon, NameKey, DescKey) = (icon, nameKey, descKey);

    public (IconType Set, string Name) Icon { get; }

    public string NameKey { get; }

    public string DescKey { get; }

    /// <summary>The forge's row, which has more to say; null for the other buildings.</summary>
    public ConfCraftFormula? Craft { get; private init; }

    /// <summary>
    /// False without the forge's row, since null equals no building class.
    /// </summary>
    public bool IsHunters => Craft?.buildingClass == (int)eBuildingType.HunterLodge;

    /// <summary>How many of what it makes lie in the bag.</summary>
    public int Owned => Craft == null ? 0 : ItemModel.Instance.GetItemNumber(Craft.craftItem);

    public bool HasTip => !string.IsNullOrEmpty(Craft?.tipsTitle);

    /// <summary>
    /// An item missing from the table gives an empty icon and name instead of an exception.
    /// </summary>
    public static new WorkshopFormula Of(ConfCraftFormula row)
    {
        var item = ConfItem.Get(row.craftItem);
        return new(Recipe.Of(row), (IconType.Item, item?.icon ?? ""), item?.name ?? "", row.craftDesc) { Craft = row };
    }

    /// <summary>
    /// Leaves Craft null, so Owned is 0 and HasTip is false.
    /// </summary>
    public static new WorkshopFormula Of(ConfTrainningFormula row) =>
        new(Recipe.Of(row), (IconType.TrainIcon, row.trainningIcon), row.trainningName, row.trainningDesc);

    public static new WorkshopFormula Of(ConfArtifactFormula row) =>
        new(Recipe.Of(row), (IconType.TrainIcon, row.trainningIcon), row.trainningName, row.trainningDesc);

    public string Name => TextOf(NameKey);

    public void ShowIcon(Image image) => image.SetSprite(Icon.Set, Icon.Name);

    /// <summary>
    /// Call it only if HasTip is true: without the forge's row, Craft is null and this throws.
    /// </summary>
    public void ShowTip(Transform button) =>
        TipManager.ShowCommonTip(TextOf(Craft!.tipsTitle), TextOf(Craft.tipsDesc), button.Beside(new(0, -1.6f)));
}
