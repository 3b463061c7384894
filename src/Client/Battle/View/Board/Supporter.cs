/*
 * Runs on a timer whose ticks reach timeProgress, which either lets automatic play try a step or
 * counts down to the next hint. FindHint fills two lists, the run and the pair to swap;
 * PlaySuggestionAnim lights them and StopSuggestionAnim clears them. Recorded steps in the board's
 * StepList go before the choices of AutoPlayer, and RunAutoStep repeats one of them per attempt. A
 * failed or finished recording sets IsAutoBreak, which blocks further play until the next Start.
 * Start registers the timer and the events, and Stop must follow to take them off.
 */
using System.Globalization;
using Orvex.UI;

/// <summary>The board's assistant: hints a move to a player who waits, plays by itself, and repeats recorded steps.</summary>
public class Supporter
{
    public const string StopSupporter = "StopSupporter";
    public const string RefreshTimeEvent = "RefreshTime";

    const int ClockId = 1;
    const int TickMilliseconds = 1000;
    const float HighlightSeconds = 4;

    /// <summary>What automatic play chooses by. With a seed, a battle takes the same course every time.</summary>
    public static Random Chance { get; set; } = MathUtil.Chance;

    /// <summary>
    /// The tiles of the run that the hinted swap would make; their highlight ends after
    /// HighlightSeconds.
    /// </summary>
    readonly List<MatchItem> NeiObjOld = [];
    /// <summary>
    /// The two tiles to swap; they pulse until the hint is stopped.
    /// </summary>
    readonly List<MatchItem> AvaiableObj = [];
    TimerClock? timer;
    /// <summary>
    /// The full countdown in milliseconds; SP_DELAY holds what is left of it.
    /// </summary>
    int StartDelayTime;
    int SP_DELAY;
    /// <summary>
    /// True while a hint is on show. The countdown rests meanwhile, so no second hint is laid over
    /// the first.
    /// </summary>
    bool isSuporting;
    int AutoStepIndex;
    bool IsAutoBreak;

    static SysModel Board => SysModel.Instance;

    static IBoardHost Battle => Board.Session!.Battle;

    static BoardGrid Grid => Board.Session!.Rules.Grid;

    bool MayPlay => !Match3Manager.isLocked && Battle.isSkillCom && !Board.isMoving && !IsAutoBreak;

    public void Start()
    {
        // One tick is taken off because the hint comes on the tick after the countdown has reached
        // zero. With 5000, four ticks bring 4000 down to 0 and the fifth shows the hint.
        StartDelayTime = SP_DELAY = ConfConstants.Int("Match_Tip_Showup_Time", 5000) - TickMilliseconds;
        if (timer == null)
        {
            timer = TimerManager.Add(ClockId, 6000, -1, 1, TickMilliseconds);
            timer.OnUpdate += timeProgress;
        }
        var events = NotificationManager.Instance;
        events.Add(StopSupporter, StopSuggestionAnim);
        events.Add(RefreshTimeEvent, RefreshTime);
        events.Add(ApplicationCMD.AUTO_BATTLE, startBattle);
        // Asked only here, so the steps must be in the list before Start for this event to be
        // heard.
        if (Board.StepList.Count > 0)
            events.Add(ApplicationCMD.AUTO_BATTLE_ROBERT, BattleRobert);
        AutoStepIndex = 0;
        IsAutoBreak = false;
    }

    public void Stop()
    {
        if (timer != null)
        {
            timer.Stop(false);
            timer.OnUpdate -= timeProgress;
            timer = null;
        }
        // Takes back a hint on show and the lowered frame rate while the tiles can still be
        // reached.
        StopSuggestionAnim();
        var events = NotificationManager.Instance;
        events.Remove(StopSupporter, StopSuggestionAnim);
        events.Remove(RefreshTimeEvent, RefreshTime);
        events.Remove(ApplicationCMD.AUTO_BATTLE, startBattle);
        events.Remove(ApplicationCMD.AUTO_BATTLE_ROBERT, BattleRobert);
    }

    /// <summary>The countdown to the next hint starts anew.</summary>
    public void RefreshTime()
    {
        StopSuggestionAnim();
        SP_DELAY = StartDelayTime;
    }

    /// <summary>One attempt of automatic play: a ready skill, else a special tile or a swap below the enemies.</summary>
    public void startBattle()
    {
        if (!Match3Manager.isAutoBattle || !MayPlay)
            return;
        if (Board.StepList.Count > 0)
        {
            RunAutoStep();
            return;
        }
        // Without a move nothing has changed on the board, so hint and countdown are left alone.
        if (!AutoPlayer.Play(Chance))
            return;
        NotificationManager.Instance.Notify(StopSupporter);
        NotificationManager.Instance.Notify(RefreshTimeEvent);
    }

    /// <summary>Repeats the next recorded step, also without automatic play.</summary>
    public void BattleRobert()
    {
        if (MayPlay)
            RunAutoStep();
    }

    /// <summary>
    /// While tiles move or the board is locked the countdown pauses; it does not start anew.
    /// </summary>
    void timeProgress(float _)
    {
        if (Board.isMoving || Match3Manager.isLocked)
            return;
        if (Match3Manager.isAutoBattle)
            startBattle();
        else if (isSuporting)
            return;
        else if (SP_DELAY >= 1)
            SP_DELAY -= TickMilliseconds;
        else
        {
            // Must come before FindHint, because it empties the lists that FindHint fills. It also
            // starts the full countdown again when no swap is found.
            RefreshTime();
            if (FindHint(Battle.EnemyColumns()))
                PlaySuggestionAnim();
        }
    }

    // The first swap whose partner stands below an enemy, else the last one of the board.
    bool FindHint(List<int> enemyColumns)
    {
        BoardTile? found = null;
        BoardTile? partner = null;
        foreach (var tile in Grid.Cells)
        {
            if (Grid.PartnerOf(tile) is not { } other)
                continue;
            // Kept even if no enemy stands there, so the last swap found remains when the loop
            // runs out.
            found = tile;
            partner = other;
            // Enemy columns count from 1 and the board's from 0: a partner in column 2 stands
            // below an enemy in column 3.
            if (enemyColumns.Contains(other.Column + 1))
                break;
        }
        if (found == null)
            return false;
        var run = new TileSet();
        Grid.ListRunAt(found, partner!, run);
        for (var i = 0; i < run.Count; i++)
            NeiObjOld.Add(Board.ItemOf(run[i]));
        AvaiableObj.Add(Board.ItemOf(found));
        AvaiableObj.Add(Board.ItemOf(partner!));
        return true;
    }

    void PlaySuggestionAnim()
    {
        // The frame rate is halved while the hint shows; StopSuggestionAnim sets it back to 60.
        Clock.TargetFrameRate = 30;
        isSuporting = true;
        foreach (var item in NeiObjOld)
            item.ShowSuppoterEffect(true);
        foreach (var item in AvaiableObj)
            item.JewelSuggesttion();
        // Only the highlight of the run ends then; the pair goes on pulsing, since StopHighlight
        // leaves AvaiableObj alone.
        Board.Session!.After(HighlightSeconds, StopHighlight);
    }

    /// <summary>
    /// May be called without a hint: the lists are empty then, and only the frame rate and the flag
    /// are set.
    /// </summary>
    void StopSuggestionAnim()
    {
        Clock.TargetFrameRate = 60;
        isSuporting = false;
        StopHighlight();
        foreach (var item in AvaiableObj)
        {
            if (item != null)
                item.JewelStopSuggesttion();
        }
        AvaiableObj.Clear();
    }

    void StopHighlight()
    {
        foreach (var item in NeiObjOld)
        {
            if (item != null)
                item.ShowSuppoterEffect(false);
        }
        NeiObjOld.Clear();
    }

    void RunAutoStep()
    {
        if (AutoStepIndex >= Board.StepList.Count)
        {
            // The end of the recording also goes through Break, so automatic play does not carry
            // on with moves of its own.
            Break("验证自动战斗结束。。。。。。。。");
            return;
        }
        var step = Board.StepList[AutoStepIndex];
        LogHub.Error($"步骤: {AutoStepIndex}     values: {step.StrValue}");
        // Raised before the step is carried out, so each recorded step is tried once, whatever
        // comes of it.
        AutoStepIndex++;
        switch (step.StepType)
        {
            case BattleEventType.MoveMatch:
                // A swap is recorded as column, row, column, row, hence the second tile starts at
                // place 2.
                RepeatSwap(ItemAt(step, 0), ItemAt(step, 2));
                break;
            case BattleEventType.ClickMatch:
                RepeatTap(ItemAt(step, 0));
                break;
            case BattleEventType.Skill or BattleEventType.Skill_New:
                RepeatSkill(step);
                break;
            case BattleEventType.UseItem:
                RepeatItem(step);
                break;
        }
    }

    void RepeatSwap(MatchItem? first, MatchItem? second)
    {
        if (first == null || second == null)
        {
            Break("验证错误：交换 消除错误1");
            return;
        }
        if (Grid.PartnerOf(first.Tile) == null && Grid.PartnerOf(second.Tile) == null)
            Break("验证错误：交换 消除错误1");
        Board.Swap(first.Tile, second.Tile);
    }

    void RepeatTap(MatchItem? item)
    {
        if (item == null)
            Break("验证错误：点击消除错误 1");
        else if (item.Level == 1)
            Break("验证错误：点击消除错误 2");
        else
            Board.Tap(item.Tile);
    }

    void RepeatSkill(SysModel.BattleStep step)
    {
        // The entries are the skill, a "1" if a target was chosen, and that target: 7, 1, 3
        // chooses target 3 and then casts 7. Without the "1" the target is null, and a refusal
        // does not count as an error.
        var hasTarget = step.StepList is [_, "1", ..];
        if (!Battle.ChooseTarget(hasTarget ? Number(step, 2) : null) && hasTarget)
            Break("验证错误：技能选择目标失败");
        Battle.CastSkill(Number(step, 0));
    }

    void RepeatItem(SysModel.BattleStep step)
    {
        // The entries are the item, the side and the target; a side of "0" means a hero.
        if (!Battle.ChooseItemTarget(isHero: step.StepList[1] == "0", Number(step, 2)))
            Break("验证错误：使用道具 技能选择目标失败");
        if (!Battle.UseItem(Number(step, 0)))
            Break("验证错误：使用道具 道具找不到");
    }

    /// <summary>
    /// Reads a column and the row after it, starting at the given place.
    /// </summary>
    static MatchItem? ItemAt(SysModel.BattleStep step, int place) => Board.getItem(Number(step, place), Number(step, place + 1));

    /// <summary>
    /// Throws if the entry is missing or is no whole number.
    /// </summary>
    static int Number(SysModel.BattleStep step, int place) => int.Parse(step.StepList[place], CultureInfo.InvariantCulture);

    /// <summary>
    /// Does not end the calling method; the flag takes effect through MayPlay, which refuses the
    /// next attempts.
    /// </summary>
    void Break(string reason)
    {
        LogHub.Error(reason);
        IsAutoBreak = true;
    }
}
