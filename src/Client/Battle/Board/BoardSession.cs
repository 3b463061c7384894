/// <summary>The board of one battle. It waits on that battle's scheduler, so whatever it waits for ends with the battle.</summary>
public sealed class BoardSession(BoardOptions options, IBoardHost battle)
{
    public IBoardHost Battle { get; } = battle;

    public BoardRules Rules { get; } = new(options, new BattleDraws(), battle);

    /// <summary>Null on a board that nobody watches.</summary>
    public IBoardView? View { get; set; }

    public void After(float seconds, Action step) => Battle.Scheduler.After(seconds, step);
}
