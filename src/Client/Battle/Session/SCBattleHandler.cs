/*
 * Binds each battle message to a method that receives it as object and casts it to its type.
 * Starts and revivals go on to BattleServerModel; sweeps, boxes and team choices are handled here,
 * by opening windows or setting the team model. Register must name every message that is to
 * arrive, and also calls RegisterProgress for the campaign and arena messages.
 */
using Orvex.Net;

/// <summary>Hands the messages of battles to the models that own their data.</summary>
public partial class SCBattleHandler : MessageHandler
{
    static BattleServerModel Server => BattleServerModel.Instance;

    public override void Register()
    {
        Bind<SCPvpBattle>(OnSCPvpBattle);
        Bind<SCPvpMatch>(OnSCPvpMatch);
        Bind<SCPvpRematch>(OnSCPvpRematch);
        Bind<SCPvpRebattle>(OnSCPvpRebattle);
        Bind<SCStageLevelBattle>(OnSCStageLevelBattle);
        Bind<SCSweepStageLevel>(OnSCSweepStageLevel);
        Bind<SCBattleResult>(OnSCBattleResult);
        Bind<SCResurrectBattle>(OnSCResurrectBattle);
        Bind<SCGetBattleLog>(OnSCGetBattleLog);
        Bind<SCOpenPvpBattleBox>(OnSCOpenPvpBattleBox);
        Bind<SCLastbattleTeam>(OnSCLastbattleTeam);
        Bind<SCLeagueBossBattle>(OnSCLeagueBossBattle);
        Bind<SCUseBattleEnergy>(OnSCUseBattleEnergy);
        RegisterProgress();
    }

    public void OnSCPvpBattle(object message) => Server.SCPvpBattle((SCPvpBattle)message);

    public void OnSCPvpMatch(object message) => LogHub.Info($"OnSCPvpMatch match-------------- {((SCPvpMatch)message).result}");

    public void OnSCPvpRematch(object message) => LogHub.Info($"OnSCPvpRematch result -------------{((SCPvpRematch)message).result}");

    public void OnSCPvpRebattle(object message)
    {
        // Matches only a refusal, so a granted rebattle passes without a trace.
        if ((SCPvpRebattle)message is { result: false } refusal)
            LogHub.Info($"SCPvpRebattle errorCode -------------{refusal.errorCode}");
    }

    public void OnSCStageLevelBattle(object message) => Server.SCStageLevelBattle((SCStageLevelBattle)message);

    public void OnSCLeagueBossBattle(object message) => Server.SCLeagueBossBattle((SCLeagueBossBattle)message);

    /// <summary>For the patch to fill: the list of logs is kept up to date without it.</summary>
    public void OnSCGetBattleLog(object message) { }

    /// <summary>Only ends the wait: the energy comes with the player's record.</summary>
    public void OnSCUseBattleEnergy(object message) { }

    public void OnSCSweepStageLevel(object message)
    {
        var sweep = (SCSweepStageLevel)message;
        // A refusal returns before the team window is hidden, so the player still has it in front
        // of him.
        if (!sweep.result)
        {
            Dialogs.Refused();
            return;
        }
        EditTeamNewModel.Instance.TempDefendTeamId = -1;
        WindowManager.HideWindow(WindowType.Window_EditTeam);
        // A sweep starts no battle here. The result window is filled straight from the reply, and
        // the win is fixed because only a granted sweep gets this far.
        WindowManager.ShowWindow(
            WindowType.Window_BattleResult,
            new BattleResultData
            {
                MissonID = sweep.levelId,
                IsWin = true,
                DDropInfo = sweep.dropInfo,
            }
        );
    }

    public void OnSCResurrectBattle(object message)
    {
        var reply = (SCResurrectBattle)message;
        if (!reply.result)
        {
            LogHub.Info($"SCResurrectBattle----errorCode----{reply.errorCode}");
            Dialogs.Refused();
            // The battle waits for an answer to its offer, so a refusal must reach it too. The
            // record keeps its old token.
            BattleManager.Instance.StayDefeated();
            return;
        }
        // The token changes before the heroes rise, so that whatever the revived battle records
        // belongs to the new one. The screen, hidden under the result window, is shown again
        // before the windows above it close.
        Server.OnSCResurrectBattle(reply.battleToken);
        BattleExits.ShowScreen(true);
        WindowManager.HideWindow(WindowType.Window_BattleResult);
        WindowManager.HideWindow(WindowType.Window_TokTwiceNotarize);
        BattleManager.Instance.ReviveAllHero();
    }

    public void OnSCOpenPvpBattleBox(object message)
    {
        // A reply without a drop opens no window.
        if (((SCOpenPvpBattleBox)message).dropInfo is { } reward)
            WindowManager.ShowWindow(
                WindowType.Window_ChapterBoxGetReward,
                new Window_ChapterBoxGetRewardScript.Param { FromType = FromType.FROM_PVP_BOX, DDropInfo = reward }
            );
    }

    /// <summary>
    /// Overwrites all three remembered teams at once, for stage, duel and boss, whatever they held
    /// before.
    /// </summary>
    public void OnSCLastbattleTeam(object message)
    {
        var last = (SCLastbattleTeam)message;
        var teams = EditTeamNewModel.Instance;
        teams.LastPveAttackTeamId = last.lastStageBattleTeam;
        teams.LastPvpAttackTeamId = last.lastPvpBattleTeam;
        teams.LastTitanAttackTeamId = last.lastBossBattleTeam;
    }
}
