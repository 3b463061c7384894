/// <summary>One thing that a price asks for, with a number that is red while the player has too little.</summary>
public class ItemBoxScript : Component
{
    const string greenColor = "#45E34E";
    const string redColor = "#F65356";

    public Image Image_Icon = null!;
    public Text Text_Nums = null!;
    public GameButton GameButton_Tips = null!;
    public RarityFrame Frame = null!;

    /// <summary>
    /// Filled by Init, which must have run before a click is handled.
    /// </summary>
    ReqBaseData reqBaseData = null!;

    public static ItemBoxScript GetItem(SceneObject parent) => UITemplate.Add<ItemBoxScript>("ItemBox/ItemBox", parent.Transform);

    public void Init(ReqBaseData data, ShowTextType type)
    {
        reqBaseData = data;
        Image_Icon.SetSprite(data.IconType, data.IconName);
        // The key is looked up as an item only for item icons; other icons, and keys without a
        // row, give the frame 0 stars.
        Frame.Show(data.IconType == IconType.Item ? ConfItem.Get(data.ListID)?.star ?? 0 : 0);
        // Having just enough counts as enough: 5 of 5 is green, 4 of 5 is red.
        var color = data.HaveNum < data.NeedNum ? redColor : greenColor;
        Text_Nums.SceneObject.SetActive(type != ShowTextType.Hide);
        // Only the first number is coloured, so 3 of 5 reads as a red 3 and a plain /5. The last
        // case shows the need alone, yet its colour still tells whether the player has it.
        Text_Nums.Content = type switch
        {
            ShowTextType.ShowHave => $"<color={color}>{data.HaveNum}</color>",
            ShowTextType.ShowHaveAndNeed => $"<color={color}>{data.HaveNum}</color>/{data.NeedNum}",
            _ => $"<color={color}>{NumHelper.ToNumberString(data.NeedNum)}</color>",
        };
    }

    /// <summary>
    /// Bound here and not in Init, so filling the box again adds no second handler.
    /// </summary>
    protected override void OnCreate() => GameButton_Tips.onEnableClick.Add(onHandleTips);

    void onHandleTips()
    {
        var key = reqBaseData.ListID;
        // The item's key goes along because the lookup may find no data. Icons of other types open
        // nothing.
        if (reqBaseData.IconType == IconType.Item)
            TipManager.ShowItemTip(ItemModel.Instance.GetDataByKey(key), this.Beside(Vector2.Zero), key, false, PageTipType.Common);
        else if (reqBaseData.IconType == IconType.Token)
            RewardTips.Show(BonusType.Resource, key, 0, Transform.Position + new Vector3(0, 0.3f, 0));
    }
}
