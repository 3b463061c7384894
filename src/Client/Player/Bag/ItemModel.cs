/// <summary>The player's items by their table key, and the account's buffs. The server's messages fill both.</summary>
public class ItemModel : DataDictionary<int, ItemData>, IPlayerData
{
    public static readonly ItemModel Instance = new();

    /// <summary>The account's buffs by their id.</summary>
    public readonly Dictionary<int, DHumanBuff> HumanBuffDic = [];

    List<ItemData> itemDatas = [];

    /// <summary>The items of a type up to a star, the best first. The next call empties the list.</summary>
    public List<ItemData> GetItemForTypeAndStar(int type, int limitStar)
    {
        itemDatas.Clear();
        itemDatas = GetAllValues()
            .Where(item => item.ConfItem != null && item.ConfItem.star <= limitStar && item.ConfItem.type == type)
            .OrderByDescending(item => item.ConfItem!.star)
            .ThenByDescending(item => item.ConfItem!.order)
            .ToList();
        return itemDatas;
    }

    public bool HasItemData(int id) => GetItemNumber(id) > 0;

    public int GetItemNumber(int id) => GetDataByKey(id)?.Num ?? 0;

    public void ClearNewState()
    {
        // A lost line empties the store before the window that shows it closes.
        if (!IsInit)
            return;
        foreach (var item in GetAllValues())
            item.ClearNewState();
    }

    /// <summary>The buff that raises the player's resources, or null.</summary>
    public DHumanBuff? GetAddItemRes() => HumanBuffDic.Values.FirstOrDefault(buff => buff.type == BoostType.Resources);

    void IPlayerData.ClearData()
    {
        Clear();
        HumanBuffDic.Clear();
    }
}
