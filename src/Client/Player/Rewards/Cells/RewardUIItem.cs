/// <summary>A plain cell that shows what a reward holds, without its amount.</summary>
public class RewardUIItem
{
    SceneObject cell = null!;
    int kind;
    int id;

    /// <summary>Makes the cell under a parent.</summary>
    public void Init(Transform parent, SceneObject template)
    {
        cell = template.Copy(parent);
        cell.GetComponent<GameButton>()!.onEnableClick.Add(() => RewardTips.Show(kind, id, 1, cell.Transform.Position));
    }

    /// <param name="kind">A resource, an item, a hero or a troop, as <see cref="BonusType"/> numbers them.</param>
    public void FillData(int kind, int id)
    {
        this.kind = kind;
        this.id = id;
        var (set, sprite) = kind switch
        {
            BonusType.Resource => (IconType.Token, ConfGameResource.Get(id)?.resIcon),
            BonusType.Item => (IconType.Item, ConfItem.Get(id)?.icon),
            BonusType.Hero => (IconType.HeroIcon, ConfHero.Get(id)?.icon),
            BonusType.Troop => (IconType.TroopsIcon, ConfTroops.Get(id)?.card),
            _ => (default, null),
        };
        cell.SetActive(sprite != null);
        if (sprite != null)
            cell.Transform.Bind<Image>("Image_Icon").SetSprite(set, sprite);
    }
}
