/// <summary>One attack on the titan: when, who, and how hard.</summary>
public class AllianceTitanEventItemScript : Component
{
    public Text Text_Log = null!;

    public void SetData(AllianceTitanEvent attack)
    {
        var ago = TimeHelper.GetDateText3(TimeHelper.JavaLongTimeToDateTime(attack.LogTime));
        Text_Log.ShowTyped(TextOf("titan_hunt_panel_desc_003", ago, PlayerText.Plain(attack.MemberName), attack.Damage));
    }
}
