/// <summary>The shop's page of what money buys at any time: the pass, the VIP card, and gems.</summary>
public class ShopGemPage
{
    readonly ListView list;
    readonly int perRow;
    List<ShopGemsItem[]> rows = [];
    int passRows;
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
        // Stored because the rows are filled later through the callback, and a plain Refresh must
        // keep the same setting.
        this.isVipEnabled = isVipEnabled;
        Refresh(keepPlace: false);
    }

    public void Refresh(bool keepPlace)
    {
        // The two numbers are running bounds: with both pass and card they are 1 and 2, with the
        // card alone 0 and 1, and with neither 0 and 0. Note that the VIP row appears when its
        // switch is "0".
        passRows = ApplicationModel.Instance.OpenZephAd && BattlePassModel.Instance.IsOnSale ? 1 : 0;
        firstGemRow = passRows + (ApplicationModel.Instance.GetSwitch(SwitchConstants.VIP_SWITCH) == "0" ? 1 : 0);
        // The last row may be shorter: 7 gem packs at 3 per row make rows of 3, 3 and 1.
        rows = [.. ShopModel.Instance.GetShopGemsItems().Chunk(perRow)];
        list.SetCount(firstGemRow + rows.Count, keepPlace);
    }

    ListItem OnGetItemByIndex(ListView view, int index)
    {
        var row = view.Take(
            index < passRows ? "Item1"
            : index < firstGemRow ? "Item2"
            : "RowPrefab"
        );
        // The tests must match those that chose the template above, or the component would be
        // missing from the row. With both pass and card, index 2 is rows[0].
        if (index < passRows)
            row.GetComponent<BattlePassShopItem>()!.SetData();
        else if (index < firstGemRow)
            row.GetComponent<ShopVipItemScript>()!.SetData(isVipEnabled);
        else
            row.GetComponent<ShopGemsRowScript>()!.SetData(rows[index - firstGemRow]);
        return row;
    }
}
