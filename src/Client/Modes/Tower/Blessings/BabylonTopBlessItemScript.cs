/// <summary>The icon of a blessing in the tower's bar.</summary>
public class BabylonTopBlessItemScript : Component
{
    public Image blessImage = null!;
    public GameButton blessBtn = null!;

    Action? clickAction;

    public void SetItemData(int blessId, Action click)
    {
        clickAction = click;
        var tower = BabylonTowerModel.Instance;
        tower.GetSkillBuffTip(blessId, tower.GetZhufuSkillCountForTip(blessId), out var icon);
        blessImage.Sprite = BabylonTowerModel.OrCommonIcon(icon);
    }

    protected override void OnCreate() => blessBtn.onEnableClick.Add(() => clickAction?.Invoke());
}
