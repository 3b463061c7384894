/// <summary>The emblems of one class: how many the player has, and how many the chosen heroes would add.</summary>
public class HeroBreakUpItem : Component
{
    public Image icon = null!;
    public GameButton button = null!;
    public Text numText = null!;

    ConfItem confItem = null!;

    public static HeroBreakUpItem GetItem(Transform parent) => UITemplate.Add<HeroBreakUpItem>("Window_Talent/HeroBreakUpItem", parent);

    public void SetData(ConfItem item, int added)
    {
        confItem = item;
        icon.SetSprite(IconType.Item, item.icon);
        numText.Content = $"{ItemModel.Instance.GetItemNumber(item.sn)}" + (added > 0 ? $"  + <color=#ADFF31>{added}</color>" : "");
    }

    protected override void OnCreate() =>
        button.onEnableClick.Add(() => TipManager.ShowItemTip(null, this.Beside(Vector2.Zero), confItem.sn, false, PageTipType.Common));
}
