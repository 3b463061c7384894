/// <summary>A resource that a lost level would have paid.</summary>
public class ItemForDefeatBattleResultScript : ResultRow
{
    public Image Image_ItemIcon = null!;
    public Text Text_Nums = null!;

    ResultResource? kind;

    public static ItemForDefeatBattleResultScript GetItemForDefeatBattleResult(Transform parent) =>
        Make<ItemForDefeatBattleResultScript>("ItemForDefeatBattleResult", parent);

    public void InitUI(ReqBaseData reward)
    {
        // The resource is found by its icon's name, while the text below it comes from the table
        // by ListID; both must point to the same resource.
        kind = ResultResource.Of(reward.IconName);
        Text_Name.SetI18N(ConfGameResource.Get(reward.ListID)?.name);
        Image_ItemIcon.SetSprite(reward.IconType, reward.IconName);
        Text_Nums.Content = $"x{reward.NeedNum}";
    }

    /// <summary>
    /// Without a known kind, or before InitUI, a tap shows nothing.
    /// </summary>
    protected override void onHandleClick() => kind?.ShowTip(Transform);
}
