/// <summary>One kind of item in the player's bag, or a thrown-together one that a cell only shows.</summary>
public class ItemData
{
    /// <summary>The server's record; null for an item made from a table key.</summary>
    public DItemInfo? DItemInfo { get; set; }

    public ConfItem? ConfItem { get; set; }

    public int ID { get; set; }

    public int Num { get; set; }

    /// <summary>How many may be carried into a battle.</summary>
    public int CanFittingNum { get; set; }

    public bool IsNew { get; set; }

    /// <summary>How many of them came since the player last looked.</summary>
    public int NewAmount { get; set; }

    public bool CountsAsNew => IsNew || NewAmount != 0;

    public void InitData(DItemInfo info)
    {
        InitDataBySn(info.sn, info.count);
        DItemInfo = info;
        ID = info.sn;
        IsNew = info.isNew;
        NewAmount = Math.Min(info.newAmount, Num);
    }

    public void InitDataBySn(int sn, int num)
    {
        ConfItem = ConfItem.Get(sn);
        Num = num;
        CanFittingNum = ConfItem == null ? num : Math.Min(num, ConfItem.carryNum);
    }

    public void ClearNewState()
    {
        IsNew = false;
        NewAmount = 0;
    }
}
