/// <summary>Makes reward cells from a template for each kind; a kind without one gets no cell.</summary>
public class CommonItemScript : Component
{
    public SceneObject? TokenItem;
    public SceneObject? MatetialItem;
    public SceneObject? HeroItem;
    public SceneObject? TroopItem;
    public SceneObject? AvatarItem;
    public SceneObject? ArtifactItem;

    /// <summary>Holds the cells; without it they lie under this object.</summary>
    public SceneObject? Rect_RewardsContent;

    protected Transform Content => Rect_RewardsContent == null ? Transform : Rect_RewardsContent.Transform;

    /// <summary>Adds the cells of a whole drop.</summary>
    public void SetData(DDropInfo? dropInfo)
    {
        if (dropInfo == null)
            LogHub.Error("dropInfo is null");
        else
            RewardsOf(dropInfo).ForEach(reward => Add(reward, isRevealed: true));
    }

    /// <summary>Adds a cell for something that no table knows.</summary>
    public void SetData(Sprite sprite, [TextKey] string name, int num)
    {
        var cell = new TokenUIItem();
        cell.Init(Content.SceneObject, TokenItem!);
        cell.FillData(sprite, num, name);
    }

    /// <summary>The resources that a drop has fields for, in the order in which they are shown.</summary>
    protected static List<DBonus> ResourcesOf(DDropInfo drop) =>
        new List<DBonus>
        {
            Reward(BonusType.Resource, GameResourceID.GEM, drop.diamond),
            Reward(BonusType.Resource, GameResourceID.FOOD, drop.food),
            Reward(BonusType.Resource, GameResourceID.IRON, drop.iron),
            Reward(BonusType.Resource, GameResourceID.HUMAN, drop.farmer),
            Reward(BonusType.Resource, GameResourceID.ORE, drop.mine),
            Reward(BonusType.Resource, GameResourceID.EXP, drop.exp),
        }.FindAll(static resource => resource.amount > 0);

    protected static List<DBonus> RewardsOf(DDropInfo drop) => [.. ResourcesOf(drop), .. drop.bonus];

    protected static DBonus Reward(int kind, int key, int amount) =>
        new()
        {
            type = kind,
            amountType = key,
            amount = amount,
        };

    /// <summary>Null for a kind that has no cell.</summary>
    protected UIItem? Add(DBonus reward, bool isRevealed)
    {
        var cell = reward.type switch
        {
            BonusType.Resource => Make(new TokenUIItem(), TokenItem),
            BonusType.Item => Make(new MatetialUIItem(), MatetialItem),
            BonusType.Hero => Make(new HeroUIItem(), HeroItem),
            BonusType.Troop => Make(new TroopUIItem(), TroopItem),
            BonusType.Avatar => Make(new AvatarUIItem(), AvatarItem),
            BonusType.Artifact => Make(new ArtifactUIItem(), ArtifactItem),
            _ => null,
        };
        cell?.FillData(reward.amountType, reward.amount, isRevealed);
        return cell;
    }

    UIItem? Make(UIItem cell, SceneObject? template)
    {
        if (template == null)
            return null;
        cell.Init(Content.SceneObject, template);
        return cell;
    }
}
