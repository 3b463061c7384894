/// <summary>The icon of a blessing in the tower's bar.</summary>
public class BabylonTopBlessItemScript : Component
{
    public Image blessImage = null!;
    public GameButton blessBtn = null!;

    Action? clickAction;

    public void SetItemData(int blessId, Action click)
    {
        clickAction = click;
        SetSkillImg(blessId);
    }

    protected override void OnCreate() => blessBtn.onEnableClick.Add(() => clickAction?.Invoke());

    void SetSkillImg(int skillId)
    {
        BabylonTowerModel.Instance.GetSkillBuffTip(skillId, 1, out var icon);
        blessImage.Sprite = BabylonTowerModel.OrCommonIcon(icon);
    }
}
