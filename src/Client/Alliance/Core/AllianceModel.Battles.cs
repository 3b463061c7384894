// The titan hunt and the war.
public partial class AllianceModel
{
    /// <summary>Harpoons count for a player with a hunter's lodge, be it built or put away.</summary>
    public bool AllianceBossShowHarpoonHit =>
        ApplicationModel.Instance.TitanExtDropSwitch
        && HomeModel.Instance.GetBuildingCount(eBuildingType.HunterLodge)
            + HomeModel.Instance.GetBackupBuildingCount(eBuildingType.HunterLodge)
            > 0;

    /// <summary>The screen from which the titan hunt was opened, and to which its battle leads back.</summary>
    public int TitanBackScreenId { get; set; }

    /// <summary>The screen from which the war's map was opened.</summary>
    public int WarBackScreenId { get; set; }

    /// <summary>The defender whom the player is about to attack in the war.</summary>
    public string? CurAtkWarMemberName { get; set; }

    /// <summary>What the player's last attack on the titan has done.</summary>
    public SCBattleResult? TitanBattleResult { get; private set; }

    /// <summary>How far the war of the player's alliance has come.</summary>
    public AllianceWarStage WarStage { get; set; }

    /// <summary>The server wants a newer game for the war.</summary>
    public bool IsWarNoticeVersion =>
        ApplicationModel.Instance.GetSwitch("league_war_notice_version") is { Length: > 0 } needed
        && CommonUtil.GetClientVersion(GlobalConstants.ClientVersion) < CommonUtil.GetClientVersion(needed);

    public void SetAllianceTitanBattleResult(SCBattleResult result) => TitanBattleResult = result;

    /// <summary>Tells the player what keeps him from the war's page; false when nothing does.</summary>
    public bool ShowAllianceWarTwiceNotarize()
    {
        if (WhyNoWar() is not { } reason)
            return false;
        AllianceNotificationModel.Tell(reason);
        return true;
    }

    string? WhyNoWar()
    {
        if (!MyAllianceInfo.IsWar)
            return WarStage is >= AllianceWarStage.BattleBefore and <= AllianceWarStage.BattleEnd ? null : TextOf("alliance_war_out_desc");
        var level = ConfConstants.Int("ALLIANCE_WAR_NEED_HUMAN_LEVEL");
        if (PlayerModel.Instance.Level < level)
            return TextOf("alliance_war_join_error_001", level);
        var score = ConfConstants.Int("ALLIANCE_WAR_NEED_WAR_SCORE");
        if (MyAllianceInfo.WarScore < score)
            return TextOf("alliance_war_join_error_002", score);
        return MyAllianceData.AllianceMemberInfoDict.Count > AllianceInfo.MaxMemberNum ? TextOf("alliance_war_join_error_003") : null;
    }
}
