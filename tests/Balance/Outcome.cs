using msg;

namespace Kettlehelm.Balance;

/// <summary>How a battle went under automatic play. It listens where the servers would.</summary>
sealed class Outcome : IBattleLine
{
    /// <summary>A player would have given up by then.</summary>
    const int MostTurns = 80;

    bool isOver;

    public bool IsWon { get; private set; }

    public int Turns { get; private set; }

    public static Outcome Of(BattleStart start, Random chance, int mostTurns = MostTurns)
    {
        var outcome = new Outcome();
        var battle = BattleManager.Instance;
        battle.OnDestroy();
        BattleServerModel.Instance.Take(start, line: outcome);
        battle.OpenByHand();
        while (!outcome.isOver && outcome.Turns < mostTurns)
        {
            if (!AutoPlayer.Play(chance) && !battle.Scheduler.AdvanceToNext())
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
