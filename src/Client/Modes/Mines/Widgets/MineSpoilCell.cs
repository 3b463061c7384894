/// <summary>A resource or an item that a fight for a mine brings, with its amount. Its style is "mine-spoil".</summary>
public abstract class MineSpoilCell : Component
{
    public Image iconImg = null!;
    public Text numText = null!;

    /// <summary>What is neither, or has no row, is left out.</summary>
    protected void Show(int kind, int key, string amount)
    {
        var (set, icon) = kind switch
        {
            BonusType.Resource => (IconType.Token, ConfGameResource.Get(key)?.resIcon),
            BonusType.Item => (IconType.Item, ConfItem.Get(key)?.icon),
            _ => default,
        };
        SceneObject.SetActive(icon != null);
        if (icon == null)
            return;
        iconImg.SetSprite(set, icon);
        numText.Content = amount;
    }
}
