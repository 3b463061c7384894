/// <summary>A row of an alliance's members.</summary>
public class AllianceMemberItemScript : Component
{
    public Image ground = null!;
    public Text Text_Rank = null!;
    public PlayerBadge badge = null!;
    public Text Text_Name = null!;
    public Text Text_Type = null!;
    public Text Text_Trophies = null!;
    public Image ImageMemberOnline = null!;

    /// <summary>
    /// The action of the member that the row shows now; SetData replaces it whenever the row is
    /// given another member.
    /// </summary>
    Action? tapped;

    public void SetData(int index, AllianceMemberInfo member, Action onTap)
    {
        tapped = onTap;
        RankingRow.SetGround(ground, member.IsMySelf);
        // The index counts from 0 and the shown rank from 1, so index 0 reads "1". It is the place
        // in the list that was passed in, so equal trophies still get different ranks.
        Text_Rank.Content = $"{index + 1}";
        badge.Show(member.Look);
        Text_Name.ShowName(member.Name);
        Text_Type.Content = AllianceModel.RankName(member.Type);
        Text_Trophies.Content = $"{member.Trophies}";
        CommonUtil.ShowOrHide(ImageMemberOnline, LampOf(member));
    }

    /// <summary>
    /// The handler is added once and looks up the action at the moment of the tap. Adding it in
    /// SetData instead would pile up handlers on a row that is filled again.
    /// </summary>
    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(() => tapped?.Invoke());

    /// <summary>None where it isn't known who is on line.</summary>
    static Sprite? LampOf(AllianceMemberInfo member)
    {
        // The ids on line are kept for the player's own alliance only, so a member of another
        // alliance gets no lamp instead of one that says off line.
        var own = AllianceModel.Instance.MyAllianceData;
        if (
            member.AllianceId != own.AllianceInfo.Id
            || ApplicationModel.Instance.GetSwitch(SwitchConstants.LEAGUE_ONLINE_STATE_SPECIAL_CONTROL) == "1"
        )
            return null;
        return CommonUtil.OnlineLamp(own.AllianceMemberOnlineStatus.Contains(member.Id));
    }
}
