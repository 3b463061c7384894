/// <summary>The shop's page of what money buys at any time: the VIP card, and gems.</summary>
public class ShopGemPage
{
    readonly ListView list;
    readonly int perRow;
    List<ShopGemsItem[]> rows = [];
    int firstGemRow;
    bool isVipEnabled;

    public ShopGemPage(ListView list, int perRow)
    {
        this.list = list;
        this.perRow = perRow;
        list.Begin(0, OnGetItemByIndex);
    }

    /// <param name="isVipEnabled">Off in a battle, which the card's window must not cover.</param>
    public void Show(bool isVipEnabled)
    {
        this.isVipEnabled = isVipEnabled;
        firstGemRow = ApplicationModel.Instance.GetSwitch(SwitchConstants.VIP_SWITCH) == "0" ? 1 : 0;
        rows = [.. ShopModel.Instance.GetShopGemsItems().Chunk(perRow)];
        list.SetCount(firstGemRow + rows.Count);
    }

    ListItem OnGetItemByIndex(ListView view, int index)
    {
        var row = view.Take(index < firstGemRow ? "Item2" : "RowPrefab");
        if (index < firstGemRow)
            row.GetComponent<ShopVipItemScript>()!.SetData(isVipEnabled);
        else
            ShopRow.Fill<ShopGemsItemScript, ShopGemsItem>(row, rows[index - firstGemRow], static (cell, package) => cell.SetData(package));
        return row;
    }
}
