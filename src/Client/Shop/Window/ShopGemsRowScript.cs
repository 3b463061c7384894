/// <summary>A row of the shop's gem packages.</summary>
public class ShopGemsRowScript : Component
{
    // The template sets these.
    public ShopGemsItemScript[] mItemList = [];

    public void SetData(ShopGemsItem[] packages) => ShopRow.Fill(mItemList, packages, static (cell, package) => cell.SetData(package));
}
