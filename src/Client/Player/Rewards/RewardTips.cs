/// <summary>What a tap on a reward explains, be it in a mail, an offer or a box.</summary>
public static class RewardTips
{
    /// <summary>A tip beside the cell, or the window of a hero, troop or artifact as it is received.</summary>
    /// <param name="kind">A <see cref="BonusType"/>, or 101 for experience.</param>
    public static void Show(int kind, int key, int count, Vector3 cell, PageTipType page = PageTipType.Common)
    {
        switch (kind)
        {
            case BonusType.Resource when ConfGameResource.Get(key) is { } resource:
                Show(resource, cell);
                break;
            case BonusType.Item:
                ShowItem(key, count, cell, page);
                break;
            case BonusType.Avatar:
                TipManager.HeadItemTips(key, new(cell.X, cell.Y + 0.4f));
                break;
            case GameResourceID.EXP:
                TipManager.ShowCommonTip(
                    TextOf("ui_tips_title_Experience"),
                    TextOf("ui_tips_content_Experience"),
                    new(cell.X, cell.Y - 0.7f)
                );
                break;
        }
    }

    public static void Show(ConfGameResource resource, Vector3 cell)
    {
        if (ConfUiHelp.Get(resource.tipsId) is { } help)
            TipManager.ShowCommonTip(TextOf(help.title), TextOf(help.content), new(cell.X + 0.2f, cell.Y + 0.9f));
    }

    public static void ShowItem(int sn, int count, Vector3 cell, PageTipType page = PageTipType.Inventory)
    {
        var item = new ItemData();
        item.InitDataBySn(sn, count);
        TipManager.ShowItemTip(item, new(cell.X, cell.Y - 0.4f), 0, false, page);
    }
}
