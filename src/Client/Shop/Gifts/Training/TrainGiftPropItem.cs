/// <summary>An item of a gift pack with its count. A tap explains it.</summary>
public class TrainGiftPropItem : Component
{
    // The template sets these. The icon is the button.
    public Image Image_Icon = null!;
    public Text Text_Num = null!;
    public RarityFrame Frame = null!;

    ConfItem? confItem;
    int number;

    /// <summary>Shows a drop's items in the cells below a list.</summary>
    public static void Fill(Transform propList, DDropInfo drop) =>
        ShopRow.Fill<TrainGiftPropItem, DBonus>(
            propList,
            drop.bonus.FindAll(static bonus => bonus.type == BonusType.Item),
            static (cell, item) => cell.SetData(item.amountType, item.amount)
        );

    public void SetData(int id, int num)
    {
        confItem = ConfItem.Get(id);
        number = num;
        Image_Icon.ShowSprite(IconType.Item, confItem?.icon);
        Frame.Show(confItem?.star ?? 0);
        Text_Num.Content = $"<color=#A1CAEC>x</color> {num}";
    }

    protected override void OnCreate() => Image_Icon.GetComponent<GameButton>()!.onEnableClick.Add(OnClick);

    void OnClick()
    {
        if (confItem != null)
            RewardTips.ShowItem(confItem.sn, number, Transform.Position, PageTipType.Common);
    }
}
