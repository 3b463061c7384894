/// <summary>An alliance that the search has found.</summary>
public class AllianceInfoItemScript : Component
{
    public AllianceBanner banner = null!;
    public Text Text_Name = null!;
    public Text Text_Leader = null!;
    public Text Text_Members = null!;
    public Text Text_Score = null!;
    public Text Text_Type = null!;

    /// <summary>
    /// Replaced by each SetData, so a row that is used again for another alliance calls only the
    /// newest action.
    /// </summary>
    Action? tapped;

    public void SetData(AllianceInfo alliance, Action onTap)
    {
        tapped = onTap;
        banner.Show(alliance);
        Text_Name.ShowName(alliance.Name);
        Text_Leader.ShowName(TextOf("alliance_leader_name_001", alliance.LeaderName));
        // With 12 members and a maximum of 50 this would read "12/50".
        Text_Members.Content = $"{alliance.CurMemberNum}/{AllianceInfo.MaxMemberNum}";
        Text_Score.Content = $"{alliance.Score}";
        Text_Type.Content = AllianceModel.GetAllianceTypeString(alliance.Type);
    }

    /// <summary>
    /// The listener is added once and looks up tapped at the click. Adding it in SetData would pile
    /// up listeners on a row that is filled repeatedly. Before the first SetData a click does
    /// nothing.
    /// </summary>
    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(() => tapped?.Invoke());
}
