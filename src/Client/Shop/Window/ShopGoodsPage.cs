/// <summary>A page of goods for gems.</summary>
public class ShopGoodsPage
{
    /// <summary>Five rows fill the tallest screen.</summary>
    const int MostCells = 15;

    readonly LoopList<GeneralShopItemScript, ConfShop> grid;
    readonly Predicate<ConfShop> belongs;

    /// <param name="goGem">Leads a player who is short of gems to them.</param>
    public ShopGoodsPage(ScrollViewLoop view, Predicate<ConfShop> belongs, Action goGem)
    {
        this.belongs = belongs;
        grid = new(
            view,
            MostCells,
            static parent => GeneralShopItemScript.GetGeneralShopItem(parent.SceneObject),
            (cell, row) => cell.InitUI(row, goGem)
        );
    }

    public void Show() =>
        grid.Show(
            ConfShop.array.FindAll(row =>
                belongs(row) && row.sell != 0 && (row.typeId != ShopGoodsType.Team || ApplicationModel.Instance.TeamShopSwitch)
            )
        );

    public void Refresh() => grid.Refresh();
}
