/// <summary>One of the best hunters of a hunt that is over.</summary>
public class AllianceTitanDamageItemScript3 : Component
{
    public Text Text_Value = null!;

    public void SetData(MemberDamageInfo hunter) => Text_Value.ShowName($"{hunter.MemberName}  {hunter.Damage}");
}
