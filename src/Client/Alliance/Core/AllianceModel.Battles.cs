using Orvex.Net;

// The titan hunt and the war.
public partial class AllianceModel
{
    public AllianceTitanData Hunt => MyAllianceData.Hunt;

    public AllianceWarData War => MyAllianceData.War;

    public AllianceWarStage WarStage => War.WarStage;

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

    /// <summary>The defender whom the player has attacked last.</summary>
    public WarMemberInfo? CurAtkWarMemberInfo { get; private set; }

    /// <summary>The server has switched wars off.</summary>
    public bool IsWarClose => ApplicationModel.Instance.GetSwitch(SwitchConstants.LEAGUE_WAR_CLOSE) == "1";

    /// <summary>The server wants a newer game for the war.</summary>
    public bool IsWarNoticeVersion =>
        ApplicationModel.Instance.GetSwitch(SwitchConstants.LEAGUE_WAR_NOTICE_VERSION) is { Length: > 0 } needed
        && CommonUtil.GetClientVersion(GlobalConstants.ClientVersion) < CommonUtil.GetClientVersion(needed);

    public void CSSetJoinWar(bool joinWar) => Net.Send(new CSSetJoinWar { joinWar = joinWar }, false);

    public void CSLockTarget(long targetId) => Send(new CSLockTarget { targetId = targetId });

    public void CSReleaseLock(long targetId) => Send(new CSReleaseLock { targetId = targetId });

    public void CSCanAttackTarget(long targetId) => Send(new CSCanAttackTarget { targetId = targetId });

    public void CSObtainCountReward() => Send(new CSObtainCountReward());

    public void CSObtainChestReward() => Send(new CSObtainChestReward());

    public void CSLeagueWarBattle(TeamData team, WarMemberInfo target)
    {
        CurAtkWarMemberInfo = target;
        Send(new CSLeagueWarBattle { targetId = target.Id, heros = team.SwitchWarBattleData() });
    }

    public void SCLeagueBossResultMsg(SCLeagueBossResultMsg result)
    {
        Hunt.HuntResult = result;
        MessageQueueManager.Instance.AddMessage(MessageQueueType.AllianceTitanHuntResults, true);
    }

    /// <summary>Every way into the war asks this first. True when wars are switched off: the player is told, and led off the map.</summary>
    public bool WarCloseTip()
    {
        if (IsWarClose)
            Dialogs.TellClosed(static () => (ScreenManager.GetScreen(ScreenType.SCREEN_ALLIANCE_WAR) as Screen_AllianceWarMap)?.OnBack());
        return IsWarClose;
    }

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
            return War.EnemyWarButtleInfo.Party.Id != 0 ? null : TextOf("alliance_war_out_desc");
        var level = ConfConstants.Int("ALLIANCE_WAR_NEED_HUMAN_LEVEL");
        if (PlayerModel.Instance.Level < level)
            return TextOf("alliance_war_join_error_001", level);
        var score = ConfConstants.Int("ALLIANCE_WAR_NEED_WAR_SCORE");
        if (MyAllianceInfo.WarScore < score)
            return TextOf("alliance_war_join_error_002", score);
        return MyAllianceData.AllianceMemberInfoDict.Count > AllianceInfo.MaxMemberNum ? TextOf("alliance_war_join_error_003") : null;
    }
}
