// The server's answer to a result: what it changes in the modes, and where the player goes.
public partial class SCBattleHandler
{
    public static void SCBattleResultSucceed(SCBattleResult reply)
    {
        var isFirst = SetBattleResultData(reply);
        if (reply.needPushDetailLog)
            Server.SendBattleDetailLogReport();
        var kind = BattleKinds.Of(reply.battleType);
        var isOnScreen = ScreenManager.CurrentScreen == ScreenType.BATTLE_SCREEN;
        var isAwaited =
            kind is { AwaitsResult: true }
            && BattleManager.Instance is { isFledBattle: true } battle
            && battle.currentBattleType == reply.battleType;
        if (!reply.result)
        {
            LogHub.Error($"OnSCBattleResult errorCode : {reply.errorCode}");
            Dialogs.Toast("battle_result_refused");
            if (isOnScreen || isAwaited)
                BattleExits.GoHome();
        }
        else if (isAwaited || isOnScreen && !GameConfigManager.Instance.IsFightingMsgLog)
            kind?.ShowResult(reply, isFirst);
        else if (isOnScreen)
            NotificationManager.Instance.Notify(ApplicationCMD.BATTLE_RESULT_SHOW, reply.result);
        else if (reply is { win: true, battleType: BattleType.STAGE_LEVEL })
            MessageQueueManager.Instance.AddMessage(MessageQueueType.LateVictory, true, reply);
    }

    /// <summary>Tells the modes how the battle went. True when a level of the campaign has been won for the first time.</summary>
    public static bool SetBattleResultData(SCBattleResult reply) => reply.result && BattleKinds.Of(reply.battleType)?.Keep(reply) == true;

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
}
