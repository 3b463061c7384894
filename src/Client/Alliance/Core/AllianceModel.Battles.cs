using Orvex.Net;

// The titan hunt and the war.
public partial class AllianceModel
{
    public AllianceTitanData Hunt => MyAllianceData.AllianceTitanData;

    public AllianceWarInfo War => MyAllianceData.AllinaceWarData.AllianceWarInfo;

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
    public WarMemberInfo? CurAtkWarMemberInfo { get; set; }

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

    public void CSLeagueWarBattle(TeamData teamData, long targetId) =>
        Send(new CSLeagueWarBattle { targetId = targetId, heros = teamData.SwitchWarBattleData() });

    public void SCAddWarLog(SCAddWarLog message)
    {
        War.SCAddWarLog(message);
        Notify(ApplicationCMD.AllianceAddWarLog, message);
    }

    public void SCLeagueWarReward(SCLeagueWarReward message)
    {
        MyAllianceData.AllinaceWarData.AllianceWarResultData.SCLeagueWarReward(message);
        MessageQueueManager.Instance.AddMessage(MessageQueueType.AllianceWarResults, true, message);
    }

    public void SCObtainChestReward(SCObtainChestReward reply)
    {
        if (!reply.result)
        {
            Dialogs.Refused();
            return;
        }
        WindowManager.ShowWindow(
            WindowType.Window_SummonBoxGetReward,
            new Window_ChapterBoxGetRewardScript.Param
            {
                FromType = FromType.FROM_ALLIANCEWAR,
                TitleText = TextOf("alliance_war_chest_title"),
                SubTitleText = TextOf("alliance_war_chest_level_txt", reply.joinPercent),
                DDropInfo = reply.dropInfo,
            }
        );
    }

    public void SCLeagueBossResultMsg(SCLeagueBossResultMsg message)
    {
        Hunt.ClearAllianceTitanResult();
        Hunt.AllianceTitanResult.SetAllianceTitanResult(message);
        Voice.ShowAllianceTitanHuntResults();
    }

    /// <summary>Lets a button of the war act only while wars are open.</summary>
    public static void OnWarTap(GameButton button, Action action) =>
        button.onEnableClick.Add(() =>
        {
            if (!Instance.WarCloseTip())
                action();
        });

    /// <summary>Every way into the war asks this first. True when wars are switched off: the player is told, and led off the map.</summary>
    public bool WarCloseTip()
    {
        if (IsWarClose)
            Dialogs.TellClosed(LeaveWar);
        return IsWarClose;
    }

    /// <summary>Tells the player what keeps them from the war's page; false when nothing does.</summary>
    public bool ShowAllianceWarTwiceNotarize()
    {
        if (WhyNoWar() is not { } reason)
            return false;
        AllianceNotificationModel.Tell(reason);
        return true;
    }

    /// <summary>Leads off the war's map to the screen that it was opened from, and to the war's page.</summary>
    public void LeaveWar()
    {
        TipManager.HideErrorTip();
        if (ScreenManager.CurrentScreen == ScreenType.SCREEN_ALLIANCE_WAR)
            LeaveWarMap();
        Window_AllianceScript.Open(IsWarNoticeVersion ? Window_AllianceScript.MenuType.Members : Window_AllianceScript.MenuType.War);
    }

    void LeaveWarMap()
    {
        var jumps = JumpManager.Instance;
        if (WarBackScreenId is ScreenType.SELECT_GATE or ScreenType.SELECT_GATE_S2 or ScreenType.SELECT_GATE_S3)
            jumps.EnterMapScreen(false, 0, false);
        else if (WarBackScreenId == ScreenType.SCREEN_QUEST)
            jumps.EnterQuestScreen(false, 0, 0, false);
        else
            jumps.EnterHomeScreen(false, true);
    }

    string? WhyNoWar()
    {
        if (!MyAllianceInfo.IsWar)
            return War.EnemyWarButtleInfo.AllianceId > 0 ? null : TextOf("alliance_war_out_desc");
        var level = ConfConstants.Int("ALLIANCE_WAR_NEED_HUMAN_LEVEL");
        if (PlayerModel.Instance.Level < level)
            return TextOf("alliance_war_join_error_001", level);
        var score = ConfConstants.Int("ALLIANCE_WAR_NEED_WAR_SCORE");
        if (MyAllianceInfo.WarScore < score)
            return TextOf("alliance_war_join_error_002", score);
        return MyAllianceData.AllianceMemberInfoDict.Count > AllianceInfo.MaxMemberNum ? TextOf("alliance_war_join_error_003") : null;
    }
}
