/// <summary>One thing that changed hands in a fight for a mine.</summary>
public class MineBattleLogBonusItemScript : MineSpoilCell
{
    /// <summary>Without one the cell is hidden.</summary>
    public void SetData(DBonus? bonus) => Show(bonus?.type ?? 0, bonus?.amountType ?? 0, $"{bonus?.amount}");
}
