/// <summary>A page of goods for gems.</summary>
public class ShopGoodsPage
{
    /// <summary>Five rows fill the tallest screen.</summary>
    const int MostCells = 15;

    readonly ScrollViewLoop grid;
    readonly Predicate<ConfShop> belongs;
    readonly Action goGem;
    List<ConfShop> goods = [];

    /// <param name="goGem">Leads a player who is short of gems to them.</param>
    public ShopGoodsPage(ScrollViewLoop grid, Predicate<ConfShop> belongs, Action goGem)
    {
        this.grid = grid;
        this.belongs = belongs;
        this.goGem = goGem;
        grid.OnUpdateItem = UpdateItem;
    }

    public void Show()
    {
        goods = ConfShop.array.FindAll(row =>
            belongs(row) && row.sell != 0 && (row.typeId != ShopGoodsType.Team || ApplicationModel.Instance.TeamShopSwitch)
        );
        grid.MaxCount = goods.Count;
        for (var cells = grid.Content!.Children.Count(); cells < Math.Min(goods.Count, MostCells); cells++)
            GeneralShopItemScript.GetGeneralShopItem(grid.Content.SceneObject);
        grid.InitScrollView(0, force: true, isStartTop: true);
    }

    public void Refresh() => grid.RefreshList();

    void UpdateItem(int index, SceneObject cell)
    {
        cell.SetActive(index < goods.Count);
        if (index < goods.Count)
            cell.GetComponent<GeneralShopItemScript>()!.InitUI(goods[index], goGem);
    }
}
