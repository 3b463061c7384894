/// <summary>One of the three who have hurt a titan most.</summary>
public class AllianceTitanDamageItemScript1 : Component
{
    public Text Text_Name = null!;
    public Text Text_Damage = null!;

    /// <param name="index">Their place, from 0.</param>
    public void SetData(int index, AllianceTitanEvent total)
    {
        Text_Name.ShowName($"{index + 1}. {total.MemberName}");
        Text_Damage.Content = $"{total.Damage}";
    }
}
