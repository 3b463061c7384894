/// <summary>One attack of the war: who, for how many points, against whom. Its style is "war-log-line".</summary>
public class AllianceWarLogItemScript : Component
{
    static readonly Color ownInk = Color.Parse("#BBD7EE");
    static readonly Color enemyInk = Color.Parse("#EEBBBB");

    public Text Text_AttackName = null!;
    public Text Text_AttackPoint = null!;
    public Text Text_DefenderName = null!;

    public void SetData(DWarLog log)
    {
        var war = AllianceModel.Instance.War;
        Write(Text_AttackName, war.Member(log.attackerId));
        Write(Text_DefenderName, war.Member(log.defenderId));
        Text_AttackPoint.Content = $"+{(int)log.point}";
        Text_AttackPoint.Color = Text_AttackName.Color;
    }

    static void Write(Text text, WarMemberInfo? member)
    {
        text.Content = member?.Name ?? TextOf("alliance_war_leave_name_txt");
        text.Color = member?.Side.CampType == CampType.Own ? ownInk : enemyInk;
    }
}
