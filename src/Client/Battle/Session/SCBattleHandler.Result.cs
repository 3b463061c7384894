// The server's answer to a result: what it changes in the modes, and where the player goes.
public partial class SCBattleHandler
{
    public static void SCBattleResultSucceed(SCBattleResult reply)
    {
        var isFirst = SetBattleResultData(reply);
        if (reply.needPushDetailLog)
            Server.SendBattleDetailLogReport();

        var isOnScreen = ScreenManager.CurrentScreen == ScreenType.BATTLE_SCREEN;
        var isAwaited = BattleManager.Instance is { isFledBattle: true, currentBattleType: BattleType.PVP };
        if (!reply.result)
        {
            LogHub.Error($"OnSCBattleResult errorCode : {reply.errorCode}");
            Dialogs.Toast("battle_result_refused");
            if (isOnScreen || isAwaited)
                BattleExits.GoHome();
        }
        else if (isAwaited && reply.battleType == BattleType.PVP)
            BattleExits.ShowDuelResult(reply);
        else if (isOnScreen && GameConfigManager.Instance.IsFightingMsgLog)
            NotificationManager.Instance.Notify(ApplicationCMD.BATTLE_RESULT_SHOW, reply.result);
        else if (isOnScreen)
            BattleExits.ShowResult(reply, isFirst);
    }

    /// <summary>Tells the modes how the battle went. True when a level of the campaign has been won for the first time.</summary>
    public static bool SetBattleResultData(SCBattleResult reply)
    {
        var quests = QuestMapModel.Instance;
        var levelId = (int)reply.targetId;
        switch (reply)
        {
            case { result: false }:
                break;
            case { battleType: BattleType.STAGE_LEVEL, win: true }:
                return PassLevel(levelId, isFirst: !WorldMapModel.Instance.IsPassLevel(levelId));
            case { battleType: BattleType.PVP, win: true, pvpBattleType: (int)PvpBattleType.PvpStage }:
                return PassLevel((int)reply.pvpBattleParam, isFirst: true);
            case { battleType: BattleType.QUEST_ACTIVITY_LEVEL, win: true }:
                if (ConfActiveInfo.Get(levelId) is { } level)
                    BattleAnalytics.QuestWon(level);

                quests.SetQuestInfo(reply.activitySn, levelId);
                break;
            case { battleType: BattleType.NEWBIE_BATTLE, win: true }:
                quests.SetQuestInfo(quests.NewbieQuestId, levelId);
                break;
            case { battleType: BattleType.QUEST_MONTH_RACE or BattleType.QUEST_BABYLONTOWER }:
                KeepScore(reply, levelId);
                if (reply.win)
                    quests.SetQuestInfo(reply.activitySn, levelId);
                break;
        }

        return false;
    }

    public void OnSCBattleResult(object message)
    {
        if (message is not SCBattleResult reply)
        {
            BattleExits.GoHome();
            LogHub.Error("OnSCBattleResult msg is null");
        }
        else if (Server.SetBattleResultBool())
            SCBattleResultSucceed(reply);
    }

    static bool PassLevel(int levelId, bool isFirst)
    {
        var level = isFirst ? ConfLevelInfo.Get(levelId) : null;
        if (level != null)
            BattleAnalytics.MissionWon(level);

        WorldMapModel.Instance.SetPassLevel(levelId);
        return level != null;
    }

    static void KeepScore(SCBattleResult reply, int levelId)
    {
        var score = ScoreResultData.ScoreOf(reply);
        var level = ConfActiveInfo.Get(levelId);
        if (reply.battleType == BattleType.QUEST_BABYLONTOWER)
        {
            BabylonTowerModel.Instance.SetBTLevelPassScore(levelId, score);
            if (level != null)
                BattleAnalytics.FloorScored(level, reply.win);
        }
        else if (QuestMapModel.Instance.GetQuestInfo(reply.activitySn) is { } race)
        {
            race.SetMonthLevelPassScore(levelId, score);
            NotificationManager.Instance.Notify(ApplicationCMD.UpdateMyMonthRank);
            if (level != null)
                BattleAnalytics.RaceScored(level, reply.win, score, race.GetMonthLevelPassScore(levelId)?.TopScore ?? 0);
        }
    }
}
