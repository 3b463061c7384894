/// <summary>One of the things in a gift pack, as the pack's row describes it. A tap explains it.</summary>
public class ShopFeatureGiftBonusItemScript : Component
{
    // The template sets these.
    public Text numText = null!;
    public Image iconImg = null!;
    public GameButton gameButton = null!;

    string title = "";
    string desc = "";

    /// <summary>Shows a pack's things in the cells below a list.</summary>
    public static void Fill(Transform list, ConfSell row) =>
        ShopRow.Fill<ShopFeatureGiftBonusItemScript, int>(list, [.. Enumerable.Range(0, row.itemDesc.Length)], (cell, index) =>
            cell.SetData(index, row)
        );

    protected virtual void SetData(int index, ConfSell row)
    {
        numText.SetI18N("item_num_txt_x", row.itemDesc[index]);
        if (row.itemImage.ElementAtOrDefault(index)?.Split('/') is [var set, var sprite])
            iconImg.SetSprite(
                set switch
                {
                    "Token" => IconType.Token,
                    "Item" => IconType.Item,
                    _ => IconType.Shop,
                },
                sprite
            );
        title = row.itemDesc2.ElementAtOrDefault(index) ?? "";
        desc = row.itemDesc3.ElementAtOrDefault(index) ?? "";
    }

    protected override void OnCreate() => gameButton.onEnableClick.Add(OnClick);

    void OnClick()
    {
        TipManager.ShowCommonTip(TextOf(title), TextOf(desc, PlayerModel.Instance.Max_PveEnergy), this.Beside(new(0.2f, 0.8f)));
    }
}
