/// <summary>
/// Plays a battle again from its start and its recorded inputs. Each input comes at its own tick: casts overlap each other and
/// the end of the enemies' round, so a little earlier or later would be another battle. It takes the place of the current battle.
/// </summary>
public sealed class BattleReplay
{
    readonly PlayedBattle played;
    readonly Queue<(int Tick, Action Input)> inputs = [];

    public BattleReplay(PlayedBattle played, IBattleView? view = null)
    {
        this.played = played;
        foreach (var input in played.Record.waves.SelectMany(static wave => wave.events))
            inputs.Enqueue(
                (played.StartTick + (int)Math.Round(input.eventTime / 1000.0 * BattleScheduler.TicksPerSecond), () => Feed(input))
            );
        if (played.Interruption is var (tick, isFled))
            inputs.Enqueue((tick, isFled ? Battle.Flee : static () => Battle.finishBattle(false)));
        Battle.OnDestroy();
        BattleServerModel.Instance.Take(played.Start);
        Battle.OpenByHand(view);
    }

    public bool IsOver => Battle.Scheduler.Tick >= played.LastTick && inputs.Count == 0;

    static BattleManager Battle => BattleManager.Instance;

    /// <summary>Replays all at once. Answers where it has departed from the original; null when it hasn't.</summary>
    public static string? Check(PlayedBattle played)
    {
        var replay = new BattleReplay(played);
        replay.Advance(played.LastTick);
        return replay.Finish();
    }

    public void Advance(int ticks)
    {
        var end = Math.Min(Battle.Scheduler.Tick + ticks, played.LastTick);
        while (inputs.TryPeek(out var next) && next.Tick <= end)
        {
            Battle.Scheduler.AdvanceTo(next.Tick);
            inputs.Dequeue().Input();
        }
        Battle.Scheduler.AdvanceTo(end);
    }

    /// <summary>Takes the battle down. Answers where it has departed from the original; null when it hasn't.</summary>
    public string? Finish()
    {
        var difference = played.DifferenceTo(PlayedBattle.SoFar());
        Battle.OnDestroy();
        return difference;
    }

    // An input that the battle refuses leaves no entry in the log, and is found by that.
    static void Feed(DBattleResultEvent input)
    {
        var board = SysModel.Instance;
        var grid = board.Session!.Rules.Grid;
        switch (input.eventType, input.@params)
        {
            case (BattleEventType.MoveMatch, [var x, var y, var x2, var y2]) when grid.At(x, y) is { } one && grid.At(x2, y2) is { } other:
                board.Swap(one, other);
                break;
            case (BattleEventType.ClickMatch, [var x, var y]) when grid.At(x, y) is { } special:
                board.Tap(special);
                break;
            case (BattleEventType.UseItem, [var item, var side, var position]):
                if (Battle.ChooseItemTarget(isHero: side == 0, position))
                    Battle.UseItem(item);
                break;
            case (BattleEventType.Skill_New, [var hero, .. var target]):
                Battle.ChooseTarget(target is [1, var enemy] ? enemy : null);
                Battle.CastSkill(hero);
                break;
            case (BattleEventType.AllHeroRevive, _):
                Battle.ReviveAllHero();
                break;
        }
    }
}
