/// <summary>The items and resources that something takes, red where the player has too little.</summary>
public class CostLines : Component
{
    public Transform Items = null!;
    public Transform Resources = null!;
    public SceneObject ItemLine = null!;
    public SceneObject ResourceLine = null!;

    /// <summary>Shows where no items are asked for.</summary>
    public Text Placeholder = null!;

    /// <summary>An item's line names what it takes before what there is.</summary>
    public bool NeedsFirst;

    /// <param name="plan">Counts what its planned units leave; without one the player's stock counts.</param>
    public void Show(Cost[] items, Cost[] resources, WorkshopData? plan = null)
    {
        EngineUtil.ClearChildrenImmediate(Items);
        EngineUtil.ClearChildrenImmediate(Resources);
        Placeholder.SceneObject.SetActive(items.Length == 0);
        foreach (var (id, needed) in items)
        {
            var left = plan?.GetRemainItemNum(id) ?? ItemModel.Instance.GetItemNumber(id);
            var (first, second) = NeedsFirst ? (needed, left) : (left, needed);
            var line = Add(ItemLine, Items, $"{first}<color=#f0f0f0>/{second}</color>", left >= needed);
            line.Bind<Image>("Icon").SetSprite(IconType.Item, ConfItem.Get(id)!.icon);
            line.GetComponent<GameButton>()!.onEnableClick.Add(() => RewardTips.ShowItem(id, left, line.Position, PageTipType.Common));
        }
        foreach (var (id, needed) in resources)
        {
            var left = plan?.GetRemainTokenNum(id) ?? PlayerModel.Instance.GetTokForInt(id);
            Add(ResourceLine, Resources, $"{needed}", left >= needed)
                .Bind<Image>("Icon")
                .SetSprite(IconType.Token, ConfGameResource.Get(id)!.resIcon);
        }
    }

    static Transform Add(SceneObject template, Transform list, string amount, bool isEnough)
    {
        var line = template.Copy(list).Transform;
        line.SceneObject.SetActive(true);
        line.Bind<Text>("Text").Content = amount;
        line.Bind<Text>("Text").Color = isEnough ? Prices.Green : Prices.Red;
        return line;
    }
}
