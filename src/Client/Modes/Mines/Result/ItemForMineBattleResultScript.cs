/// <summary>An item among the loot of a mine.</summary>
public class ItemForMineBattleResultScript : ItemForBattleResultScript
{
    public static new ItemForMineBattleResultScript GetItemForBattleResult(Transform parent) =>
        UITemplate.Add<ItemForMineBattleResultScript>(GameUINames.ItemForMineBattleResult, parent);
}
