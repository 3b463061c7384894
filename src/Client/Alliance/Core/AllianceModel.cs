/// <summary>What the client knows of alliances: the player's own, the one they look at, and those they have found.</summary>
public partial class AllianceModel : Singleton<AllianceModel>, IPlayerData
{
    /// <summary>The player belongs to one.</summary>
    public bool HasLeague { get; set; }

    public OwnAllianceData MyAllianceData { get; } = new();

    public AllianceData OtherAllianceData { get; } = new();

    public List<AllianceInfo> SearchAllianceInfoList { get; } = [];

    /// <summary>Empty without an alliance.</summary>
    public AllianceInfo MyAllianceInfo => MyAllianceData.AllianceInfo;

    public AllianceMemberInfo MyAllianceMemberInfo => MyAllianceData.AllianceSelfInfo;

    public AllianceMemberInfo MyAllianceLeaderInfo => MyAllianceData.AllianceLeaderInfo;

    public AllianceInfo OtherAllianceInfo => OtherAllianceData.AllianceInfo;

    /// <summary>The player's level allows alliances.</summary>
    public bool IsOpenAlliance => PlayerModel.Instance.Level >= GetOpenAllianceNeedLevel();

    /// <summary>
    /// Any type but InviteOnly gets the words for an open alliance.
    /// </summary>
    public static string GetAllianceTypeString(AllianceType type) =>
        TextOf(type == AllianceType.InviteOnly ? "alliance_panel_invite_only_desc_001" : "alliance_panel_open_desc_001");

    public static string RankName(AllianceMemberType rank) => TextOf(ConfAllianceRank.Get((int)rank)?.name);

    /// <summary>
    /// Tests the rank's permission bits against those of the right; one shared bit is enough. With
    /// a permission of 6 (binary 110), a right of 2 gives 2 and is held, while a right of 1 gives 0
    /// and is not. A rank without a row holds nothing.
    /// </summary>
    public static bool Holds(AllianceMemberType rank, ConfAllianceJurisdiction right) =>
        ConfAllianceRank.Get((int)rank) is { } row && ((int)row.Permission & right.PermissionID) > 0;

    /// <summary>
    /// The right's enum name is the key of its row, so a new AllianceJurisdiction member needs a
    /// row of exactly that name.
    /// </summary>
    public bool IsHaveJurisdiction(AllianceJurisdiction right) =>
        Holds(MyAllianceMemberInfo.Type, ConfAllianceJurisdiction.Get(right.ToString())!);

    /// <summary>
    /// Without a row for alliances the needed level is 1.
    /// </summary>
    public int GetOpenAllianceNeedLevel() => ConfGameFunction.Get("alliance")?.needLevel ?? 1;

    /// <summary>
    /// HasLeague is a flag of its own and doesn't follow from the data, so it is reset beside it.
    /// The objects are emptied in place, as their properties can't be set anew.
    /// </summary>
    void IPlayerData.ClearData()
    {
        HasLeague = false;
        MyAllianceData.Clear();
        SearchAllianceInfoList.Clear();
    }
}
