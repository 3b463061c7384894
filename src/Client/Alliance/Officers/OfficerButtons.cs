/*
 * Decides which actions a member's profile offers and sends the chosen one to the server once the
 * player has confirmed it. Show has to run first: it stores the member that the click handlers,
 * and the confirmations after them, read later. A smaller rank value means a higher rank, so Rank
 * - 1 promotes and Rank + 1 demotes. The lower button removes a plain member and demotes anyone
 * else, the raise button promotes, and the recall button is for a leader who has long been absent.
 */
using static AllianceMemberType;

/// <summary>What the player can do with a fellow member, in that member's profile.</summary>
public class OfficerButtons : Component
{
    public GameButton lower = null!;
    public Text lowerLabel = null!;
    public GameButton raise = null!;
    public GameButton recall = null!;

    DPlayerInfo member = new();

    static AllianceModel Model => AllianceModel.Instance;

    static long Now => PlayerInfoModel.Instance.CurrentTimestampMiSecond;

    AllianceMemberType Rank => (AllianceMemberType)member.rank;

    string MemberName => PlayerText.Plain(member.name);

    /// <summary>
    /// The member must be the leader of the player's own alliance. A lastActiveTime of 0 or less
    /// never counts as absence, since the difference to Now would otherwise look enormous. An
    /// absence of exactly the configured time is enough.
    /// </summary>
    bool IsAbsentLeader =>
        member.id == Model.MyAllianceLeaderInfo.Id
        && member.lastActiveTime > 0
        && Now - member.lastActiveTime >= ConfConstants.Int("RECELL_LEADER_NEED_INACTIVE_TIME");

    /// <param name="isAllowed">The profile was opened from the alliance.</param>
    public void Show(DPlayerInfo player, bool isAllowed)
    {
        member = player;
        // Leaves out profiles opened from elsewhere, players without or from another alliance, and
        // the player's own profile.
        var isFellow = isAllowed && Model.HasLeague && player.leagueId == Model.MyAllianceInfo.Id && player.id != PlayerModel.Instance.ID;
        // The comparison is strict: the player must outrank the member, so two of equal rank can
        // do nothing to each other.
        var isBelow = isFellow && Model.MyAllianceMemberInfo.Type < Rank;
        lower.SceneObject.SetActive(isBelow && Model.IsHaveJurisdiction(AllianceJurisdiction.Kick));
        // The label has to match the branch in onHandleClickLeftButton, which also turns on Rank
        // == Member.
        lowerLabel.SetI18N(Rank == Member ? "player_info_alliance_officer_btn_001" : "player_info_alliance_officer_btn_003");
        raise.SceneObject.SetActive(isBelow && Model.IsHaveJurisdiction(AllianceJurisdiction.ChangeRank));
        // Asks for isFellow and not isBelow, because the leader is never below the player.
        recall.SceneObject.SetActive(isFellow && IsAbsentLeader);
    }

    protected override void OnCreate()
    {
        lower.onEnableClick.Add(onHandleClickLeftButton);
        raise.onEnableClick.Add(onHandleClickRightButton);
        recall.onEnableClick.Add(onHandleClickLeagueDismiss);
    }

    void onHandleClickLeftButton()
    {
        // There is no rank under Member, so lowering one means removal from the alliance. For the
        // others the rank below must have a free place before the question is asked.
        if (Rank == Member)
            AllianceNotificationModel.ShowAllianceTwiceNotarizeOneTwoButton(
                TextOf("alliance_kick_panel_desc_001", MemberName),
                "player_info_alliance_officer_btn_001",
                () => Model.CSLeagueKick(member.id)
            );
        else if (HasPlaceFor(Rank + 1))
            AllianceNotificationModel.ShowAllianceTwiceNotarizeOneTwoButton(
                TextOf("alliance_member_demote_desc_001", MemberName, AllianceModel.RankName(Rank + 1)),
                "player_info_alliance_officer_btn_003",
                () => Model.CSLeagueChangeRank(member.id, Rank + 1, AllianceError.Error10)
            );
    }

    void onHandleClickRightButton()
    {
        // The step up from CoLeader is Leader. This case goes without HasPlaceFor, and its
        // question names both ranks, Leader and CoLeader. Any other member moves up by one, if
        // that rank has a free place.
        if (Rank == CoLeader)
            AllianceNotificationModel.ShowAllianceTwiceNotarizeOneTwoButton(
                TextOf("alliance_member_promote_desc_002", MemberName, AllianceModel.RankName(Leader), AllianceModel.RankName(CoLeader)),
                "player_info_alliance_officer_btn_002",
                () => Model.CSLeagueChangeRank(member.id, Leader, AllianceError.Error14)
            );
        else if (HasPlaceFor(Rank - 1))
            AllianceNotificationModel.ShowAllianceTwiceNotarizeOneTwoButton(
                TextOf("alliance_member_promote_desc_001", MemberName, AllianceModel.RankName(Rank - 1)),
                "player_info_alliance_officer_btn_002",
                () => Model.CSLeagueChangeRank(member.id, Rank - 1, AllianceError.Error9),
                OpenAllianceTwiceNotarizeType.TwoButton_Blue
            );
    }

    /// <summary>Tells the player if not.</summary>
    static bool HasPlaceFor(AllianceMemberType rank)
    {
        // A full rank shows the error tip here, so the callers simply stop on false and open no
        // question.
        var hasPlace = Model.MyAllianceData.HasPlaceFor(rank);
        if (!hasPlace)
            AllianceNotificationModel.Instance.ShowErrorTip(AllianceError.Error13);
        return hasPlace;
    }

    void onHandleClickLeagueDismiss()
    {
        // The player must have been in the alliance long enough to recall its leader. Exactly the
        // configured time is enough; anything less gets an explanation and no question.
        if (Now - Model.MyAllianceMemberInfo.JoinTime < ConfConstants.Int("RECELL_LEADER_NEED_JOIN_TIME"))
            AllianceNotificationModel.Tell(TextOf("alliance_recall_panel_desc_003"));
        else
            AllianceNotificationModel.ShowAllianceTwiceNotarizeOneTwoButton(
                TextOf("alliance_recall_panel_desc_001", MemberName),
                "player_info_alliance_officer_btn_004",
                () => Model.CSLeagueDismiss(member.id)
            );
    }
}
