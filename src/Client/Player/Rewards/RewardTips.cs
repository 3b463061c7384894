/// <summary>What a tap on a reward's cell explains.</summary>
public static class RewardTips
{
    public static void Show(ConfGameResource resource, Vector3 cell)
    {
        if (ConfUiHelp.Get(resource.tipsId) is { } help)
            TipManager.ShowCommonTip(TextOf(help.title), TextOf(help.content), new(cell.X + 0.2f, cell.Y + 0.9f));
    }

    public static void ShowItem(int sn, int count, Vector3 cell)
    {
        var item = new ItemData();
        item.InitDataBySn(sn, count);
        TipManager.ShowItemTip(item, new(cell.X, cell.Y - 0.4f), 0, false, PageTipType.Inventory);
    }
}
