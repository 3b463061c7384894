using msg;

namespace Kettlehelm.Balance;

/// <summary>How a battle went. It listens where the servers would.</summary>
sealed class Outcome : IBattleLine
{
    /// <summary>A player would have given up by then.</summary>
    const int MostTurns = 80;

    bool isOver;

    public bool IsWon { get; private set; }

    public int Turns { get; private set; }

    /// <param name="player">Makes a move, if it is the moment; automatic play unless said otherwise.</param>
    public static Outcome Of(BattleStart start, Random chance, int mostTurns = MostTurns, Func<Random, bool>? player = null)
    {
        player ??= AutoPlayer.Play;
        var outcome = new Outcome();
        var battle = BattleManager.Instance;
        battle.OnDestroy();
        BattleServerModel.Instance.Take(start, line: outcome);
        battle.OpenByHand();
        while (!outcome.isOver && outcome.Turns < mostTurns)
        {
            if (!player(chance) && !battle.Scheduler.AdvanceToNext())
                throw new InvalidOperationException($"Level {start.LevelId} stands still with seed {start.Seed}.");
        }
        return outcome;
    }

    public void Played(DBattleResultEvent input)
    {
        if (input.eventType is BattleEventType.MoveMatch or BattleEventType.ClickMatch)
            Turns++;
    }

    public void Ended(bool win)
    {
        isOver = true;
        IsWon = win;
    }

    public bool OfferRevival(Action declined) => false;

    public void Entered() { }

    public void WaveBeaten(int wave) { }

    public void BackUp(DBattleResult record) { }

    public void Send(DBattleResult record) { }

    public void Fled() { }
}
