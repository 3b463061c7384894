/// <summary>A row of the blessing tip: what one blessing does at the level the player holds.</summary>
public class BabylonTipBlessItemScript : Component
{
    public Image blessImage = null!;
    public Text desc = null!;

    public void SetItemData(int blessId)
    {
        var tower = BabylonTowerModel.Instance;
        desc.Content = tower.GetSkillBuffTip(blessId, tower.GetZhufuSkillCountForTip(blessId), out var icon);
        blessImage.Sprite = BabylonTowerModel.OrCommonIcon(icon);
    }
}
