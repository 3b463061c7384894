/// <summary>One attack of the war: who, for how many points, against whom. Its style is "war-log-line".</summary>
public class AllianceWarLogItemScript : Component
{
    static readonly Color ownInk = Color.Parse("#BBD7EE");
    static readonly Color enemyInk = Color.Parse("#EEBBBB");

    public GameButton GameButton_Content = null!;
    public Text Text_AttackName = null!;
    public Text Text_AttackPoint = null!;
    public Text Text_DefenderName = null!;

    Action? m_Callback;

    public void SetData(AllianceWarLog log, Action? callback)
    {
        m_Callback = callback;
        Write(Text_AttackName, log.AttackMemberInfo, log.AttackMemberInfo?.Name);
        Write(Text_AttackPoint, log.AttackMemberInfo, $"{(int)log.Point}");
        Write(Text_DefenderName, log.DefenderMemberInfo, log.DefenderMemberInfo?.Name);
    }

    protected override void OnCreate() => GameButton_Content.onEnableClick.Add(() => m_Callback?.Invoke());

    /// <summary>In the colour of their side; nothing of a member who isn't known.</summary>
    static void Write(Text text, WarMemberInfo? member, string? words)
    {
        text.ShowName(member == null ? "" : words);
        text.Color = member?.AllianceCampType == CampType.Own ? ownInk : enemyInk;
    }
}
