/*
 * Measures how long BoardRules takes to play whole moves, with no engine or screen around it.
 * Start builds one board on a seeded random source, and Move plays 1,000 moves on it: PlayMove
 * picks each, and Resolve takes it through clears and cascades to its end. The board isn't rebuilt
 * between invocations, so each goes on from where the last one stopped.
 */
using BenchmarkDotNet.Attributes;

/// <summary>Random legal moves on the rules alone, each played to its end.</summary>
[MemoryDiagnoser]
public class BoardBenchmark
{
    const int Moves = 1000;

    sealed class Battle : IBoardRandom, IBoardBattle
    {
        readonly XRandom random = new(42L);

        public bool IsInBattle => true;
        public bool IsDecided => false;
        public bool HasLivingEnemy => true;
        public bool AllowsSpecials => true;

        public int Draw(int bound, BattleRandomClass reason) => random.nextInt(bound);

        public int Draw(int bound, BattleRandomClass reason, int value) => random.nextInt(bound);

        public int Draw(int bound, BattleRandomClass reason, int value, int value2) => random.nextInt(bound);
    }

    readonly Random player = new(1);
    BoardRules rules = null!;

    [GlobalSetup]
    public void Start()
    {
        var battle = new Battle();
        // The chance falls by 20 with each combo: 120 at 1, 40 at 5, and null from 6 on.
        var options = new BoardOptions
        {
            Colours = new ColourWeights(),
            ForcedRunWeights = [70, 20, 10],
            ForcedComboChance = combo => combo <= 5 ? 140 - 20 * combo : null,
        };
        rules = new BoardRules(options, battle, battle);
    }

    /// <summary>
    /// BenchmarkDotNet divides the time by this number, so the figures are for one move, not for
    /// 1,000.
    /// </summary>
    [Benchmark(OperationsPerInvoke = Moves)]
    public int Move()
    {
        for (var i = 0; i < Moves; i++)
            PlayMove();

        return rules.HighestCombo;
    }

    void PlayMove()
    {
        // The search starts at a random tile and wraps around, so it tries each tile at most once
        // and takes the first that yields a move.
        var start = player.Next(BoardGrid.Size);
        for (var i = 0; i < BoardGrid.Size; i++)
        {
            var tile = rules.Grid.Tiles[(start + i) % BoardGrid.Size];
            if (tile.Level > 1)
                rules.Tap(tile);
            else if (rules.Grid.PartnerOf(tile) is { } partner && rules.TrySwap(tile, partner))
                rules.CollectSwap();
            else
                continue;

            Resolve();
            return;
        }
    }

    void Resolve()
    {
        rules.Clear();
        while (true)
        {
            switch (rules.Settle())
            {
                case Settling.Cascade:
                    rules.Clear();
                    break;
                // EndMove is asked only when the board is quiet; while it returns false, the loop
                // settles again.
                case Settling.Quiet when rules.EndMove():
                    return;
            }
        }
    }
}
