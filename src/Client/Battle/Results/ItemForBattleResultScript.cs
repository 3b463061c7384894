/// <summary>An item, gems or a portrait among the loot.</summary>
public class ItemForBattleResultScript : ResultRow
{
    const int GlowingStars = 3;

    public RarityFrame Frame = null!;
    public SceneObject Rect_Effect = null!;
    public Image Image_ItemIcon = null!;
    public Text Text_Nums = null!;
    public StarRow Rect_Stars = null!;

    /// <summary>
    /// InitUI must run before a tap or any use of Kind, as both read this field.
    /// </summary>
    ReqBaseData reward = null!;

    public int Stars { get; private set; }

    /// <summary>
    /// Whatever is neither a token nor an item counts as a portrait, so a new icon type would land
    /// there too.
    /// </summary>
    int Kind =>
        reward.IconType switch
        {
            IconType.Token => BonusType.Resource,
            IconType.Item => BonusType.Item,
            _ => BonusType.Avatar,
        };

    public static ItemForBattleResultScript GetItemForBattleResult(Transform parent) =>
        Make<ItemForBattleResultScript>("ItemForBattleResult", parent);

    public void InitUI(ReqBaseData reward)
    {
        // Stored first because Kind, used in the next lines, is worked out from the field and not
        // from the parameter.
        this.reward = reward;
        var item = Kind == BonusType.Item ? ConfItem.Get(reward.ListID) : null;
        var name = Kind == BonusType.Resource ? ConfGameResource.Get(reward.ListID)?.name : item?.name;
        // Only items have stars. Resources, portraits and items without a row get 0, which also
        // sets the plainest input for the frame and keeps the effect off.
        Stars = item?.star ?? 0;
        Text_Name.Content = TextOf(Kind == BonusType.Avatar ? ConfHeadPhoto.Get(reward.ListID)?.KindText() : name);
        Text_Nums.Content = NumHelper.ToNumberString(reward.NeedNum);
        Frame.Show(Stars);
        Rect_Stars.Show(Stars);
        // An item of 3 stars glows, one of 2 doesn't.
        Rect_Effect.SetActive(Stars >= GlowingStars);
        Image_ItemIcon.SetSprite(reward.IconType, reward.IconName);
    }

    protected override void onHandleClick() => RewardTips.Show(Kind, reward.ListID, reward.NeedNum, Transform.Position);
}
