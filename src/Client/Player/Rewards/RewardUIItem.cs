/// <summary>A plain cell that shows what a reward holds, without its amount.</summary>
public class RewardUIItem
{
    public const int Resource = 1;
    public const int Item = 2;
    public const int Hero = 3;
    public const int Troop = 4;

    SceneObject cell = null!;

    /// <summary>Makes the cell under a parent.</summary>
    public void Init(Transform parent, SceneObject template)
    {
        cell = template.Copy(parent);
        cell.SetActive(true);
    }

    /// <summary>Shows the row of a table: which one, the kind says.</summary>
    public void FillData(int kind, int id)
    {
        var (set, sprite) = kind switch
        {
            Resource => (IconType.Token, ConfGameResource.Get(id)?.resIcon),
            Item => (IconType.Item, ConfItem.Get(id)?.icon),
            Hero => (IconType.HeroIcon, ConfHero.Get(id)?.icon),
            Troop => (IconType.TroopsIcon, ConfTroops.Get(id)?.card),
            _ => (default, null),
        };
        cell.SetActive(sprite != null);
        if (sprite != null)
            SceneObjectUtil.FindChildComponent<Image>(cell, "Image_Icon")!.Sprite = AssetManager.Instance.LoadSpriteItem(set, sprite);
    }
}
