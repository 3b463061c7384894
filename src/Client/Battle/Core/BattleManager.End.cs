// The end of a battle, and the revival that takes it back.
public partial class BattleManager
{
    /// <summary>The first end holds until a revival. <see cref="battleFinish"/> can't tell, as a defeat sets it ahead.</summary>
    bool hasEnded;

    /// <summary>The end sign stands. The result is sent when it has stood long enough or is skipped.</summary>
    bool isEndShown;

    /// <summary>The record says so already, while the last blow is still being shown.</summary>
    bool isWonByRules;

    /// <summary>The rounds have stopped.</summary>
    public bool battleFinish { get; private set; } = true;

    /// <summary>The end sign has appeared.</summary>
    public bool IsBattleEnd { get; private set; }

    public bool isFledBattle { get; set; }

    public int GemReviveNum { get; private set; }

    /// <summary>1 when the heroes have been revived in this battle, as the analytics count it.</summary>
    public int IsGemRevive => Math.Min(GemReviveNum, 1);

    /// <summary>When the battle was ended from outside, which is no input of its record.</summary>
    public (int Tick, bool IsFled)? Interruption { get; private set; }

    bool IsLastWaveBeaten => !FinalLock && Model.waveAmount == Model.waveAmountTotal && Model.IsRoundOver();

    public bool isBattleFinish() => battleFinish;

    /// <summary>Ends the battle from outside, as a clock does that has run out. It can't end one whose victory is on its way.</summary>
    public void finishBattle(bool win)
    {
        if (battleInfo == null || hasEnded || IsLastWaveBeaten && !isFledBattle)
            return;
        Interruption = (Scheduler.Tick, isFledBattle);
        Finish(win);
    }

    /// <summary>The player gives up: the result goes at once, and the way leads back to where the battle began.</summary>
    public void Flee()
    {
        if (battleInfo == null || hasEnded)
            return;
        isFledBattle = true;
        finishBattle(false);
        Record.Line?.Fled();
    }

    public void SkipEnding()
    {
        if (isEndShown)
            FinishiBattleAnimFun();
    }

    /// <summary>The player has paid to go on after a defeat.</summary>
    public void ReviveAllHero()
    {
        if (!IsInBattle || !hasEnded || Interruption != null)
            return;
        GemReviveNum++;
        Resume();
        Record.SetBattleResultLog(BattleLogType.AllHeroRevive, 0);
        Record.SetBattleResultEvent(BattleEventType.AllHeroRevive);
        Model.ReviveAllHero();
        InThisWave(BattleTimes.AfterRevive, () => Model.beginRound(newWave: false));
    }

    /// <summary>Nobody has answered the player who wants to go on. The result still offers it; without one they are asked again.</summary>
    public void OfferRevivalAgain()
    {
        if (hasEnded && !IsBattleEnd)
            FinishBattle(StayDefeated);
    }

    /// <summary>No revival follows the defeat.</summary>
    public void StayDefeated() => ShowEnding(BattleEnding.Defeat);

    /// <summary>A victory is saved with its last blow, seconds before it is sent. An enemy who rises again takes it back.</summary>
    void NoteLastBlow()
    {
        if (hasEnded || isWonByRules == IsLastWaveBeaten)
            return;
        isWonByRules = !isWonByRules;
        Record.UpdateBattleWaveEnd(Model.waveAmount);
        if (isWonByRules)
            Record.SetOutcome(isWin: true, SysModel.HighestCombo);
        else
            Record.ReopenRecord();
    }

    void BeDefeated()
    {
        Match3Manager.isLocked = true;
        battleFinish = true;
        Scheduler.After(BattleTimes.BeforeDefeat, () => Finish(win: false));
    }

    void Finish(bool win)
    {
        if (hasEnded)
            return;
        hasEnded = battleFinish = true;
        // On the road the last wave is closed already, and nobody has met the next one.
        if (!FinalLock)
            Record.UpdateBattleWaveEnd(Model.waveAmount);
        Match3Manager.isLocked = true;
        NotificationManager.Instance.Remove(ApplicationCMD.MATCH3_RESULT, match3Result);
        Model.clearTap();
        // Who flees from a last wave that is beaten has won all the same.
        win |= isFledBattle && IsLastWaveBeaten;
        Record.SetOutcome(win, SysModel.HighestCombo);
        if (isFledBattle)
        {
            Record.SendBattleResultEnd();
            return;
        }
        NotificationManager.Instance.Notify(ApplicationCMD.STOP_PVP_BATTLE_UPDATE);
        NotificationManager.Instance.Notify(ApplicationCMD.STOP_TITAN_BATTLE_UPDATE);
        Record.Line?.Ended(win);
        if (opening.Rules.IsTitanHunt)
            ShowEnding(BattleEnding.Titan);
        else if (win)
            ShowEnding(BattleEnding.Victory);
        else
            FinishBattle(StayDefeated);
    }

    /// <summary>A lost race offers a revival first; any other defeat goes on at once.</summary>
    static void FinishBattle(Action declined)
    {
        if (Record.Line?.OfferRevival(declined) != true)
            declined();
    }

    void ShowEnding(BattleEnding ending)
    {
        if (IsBattleEnd || !hasEnded || !IsInBattle)
            return;
        IsBattleEnd = true;
        if (View is not { } view)
        {
            Record.SendBattleResultEnd();
            return;
        }
        Scheduler.SetTimeOut(ending == BattleEnding.Defeat ? 0 : SecondsOfLastFall(), () =>
        {
            isEndShown = true;
            view.ShowEnding(ending);
            var revivals = GemReviveNum;
            Scheduler.After(BattleTimes.Ending, () =>
            {
                if (revivals == GemReviveNum)
                    SkipEnding();
            });
        });
    }

    /// <summary>The sign of victory would cover a boss who is still falling.</summary>
    float SecondsOfLastFall() =>
        Model
            .getAllEnemies()
            .Where(static enemy => enemy.dead)
            .Select(enemy => enemy.FallSeconds - BattleScheduler.SecondsOf(Scheduler.Tick - enemy.FallTick))
            .DefaultIfEmpty()
            .Max();

    void FinishiBattleAnimFun()
    {
        isEndShown = false;
        View!.HideEnding();
        Record.SendBattleResultEnd();
    }
}
