/// <summary>One attack on the titan: when, who, and how hard.</summary>
public class AllianceTitanEventItemScript : Component
{
    public Text Text_Log = null!;

    public void SetData(AllianceTitanEvent attack)
    {
        Text_Log.Typed = true;
        TimedWords.Show(Text_Log, () =>
            TextOf("titan_hunt_panel_desc_003", TimeHelper.Ago(attack.LogTime), PlayerText.Plain(attack.MemberName), attack.Damage)
        );
    }
}
