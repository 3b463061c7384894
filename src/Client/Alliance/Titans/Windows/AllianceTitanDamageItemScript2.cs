/// <summary>A member in the list of all hunters, with what they have done to the titan.</summary>
public class AllianceTitanDamageItemScript2 : Component
{
    public RankingRow row = null!;

    /// <param name="index">Their place, from 0.</param>
    public void SetData(int index, AllianceTitanEvent total, Action onItemClick) =>
        row.Show(index + 1, total.Look, $"{total.Damage}", total.MemberId, onItemClick);
}
