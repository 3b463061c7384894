/// <summary>A board laid out as text, with a battle and a stream of draws that a test can steer and read.</summary>
sealed class BoardFixture : IBoardRandom, IBoardBattle
{
    readonly XRandom random;
    readonly Queue<int> next = new();

    /// <param name="rows">Five rows of seven cells: a digit is a type, a dot a tile that lines up with nothing.</param>
    public BoardFixture(params string[] rows)
        : this(1)
    {
        // A digit becomes its own number and a dot 100 plus the tile's index, so no two dots
        // match: the one at index 9 gets type 109. This overwrites the types that seed 1 drew.
        foreach (var tile in Rules.Grid.Tiles)
            tile.Type = rows[tile.Row][tile.Column] is var cell and not '.' ? cell - '0' : 100 + tile.Index;

        // Forgets the draws of the first filling, so a test sees just those of its own moves.
        Draws.Clear();
    }

    /// <summary>
    /// Unlike the constructor for rows, this one keeps the filled board and the draws that made it.
    /// </summary>
    public BoardFixture(int seed, int[]? weights = null, Func<int, int>? preset = null, bool simulated = false)
    {
        // Must come before the rules are built: they fill the board in their constructor and
        // already draw from this object.
        random = new XRandom(seed);
        var colours = new ColourWeights();
        if (weights != null)
            colours.Set(weights);

        // Chance is looked up at each call, so a test can set it in an object initializer, which
        // runs only after this constructor.
        var options = new BoardOptions
        {
            Colours = colours,
            ForcedRunWeights = [70, 20, 10],
            ForcedComboChance = _ => Chance,
            PresetColour = preset,
            FreeSwapEitherWay = simulated,
            StopsAfterRefill = simulated,
            SetupDraws = simulated ? 101 : 1001,
            SetupFallback = simulated ? 0 : 1,
        };
        Rules = new BoardRules(options, this, this);
    }

    public BoardRules Rules { get; }

    /// <summary>Every draw as "reason/bound" and its values.</summary>
    public List<string> Draws { get; } = [];

    public bool IsInBattle { get; set; } = true;
    public bool IsDecided { get; set; }
    public bool HasLivingEnemy { get; set; } = true;
    public bool AllowsSpecials { get; set; } = true;
    /// <summary>
    /// Out of 1000; null leaves out the draw for it.
    /// </summary>
    public int? Chance { get; set; }

    /// <summary>
    /// Takes the column first, while the text rows are indexed by row first.
    /// </summary>
    public BoardTile this[int column, int row] => Rules.Grid[column, row];

    /// <summary>The results of the next draws; after them the seed decides.</summary>
    public void Next(params int[] values)
    {
        // Queued values go out as they are, not cut to the bound, so the test has to keep them in
        // range.
        foreach (var value in values)
            next.Enqueue(value);
    }

    /// <summary>
    /// False for a refused swap, and also for an accepted one that makes no run, such as a free
    /// swap of a type 7 tile.
    /// </summary>
    public bool Swap(int column, int row, int column2, int row2) =>
        Rules.TrySwap(this[column, row], this[column2, row2]) && Rules.CollectSwap();

    /// <summary>Plays the move to its end; answers its steps.</summary>
    public int Resolve(Action<ClearStep>? onStep = null)
    {
        for (var steps = 1; ; steps++)
        {
            var step = Rules.Clear();
            onStep?.Invoke(step);
            var state = Rules.Settle();
            // Continues is the forecast that Clear gives before the board settles. It must hold
            // exactly when a cascade follows or when mixing left a run of three.
            Assert.Equal(step.Continues, state == Settling.Cascade || (state == Settling.Mixed && Settles()));
            // EndMove answers false after it mixed a dead board, which then has to settle again.
            // Quiet together with a true EndMove ends the move; Cascade leads to another clear.
            while (state == Settling.Mixed || (state == Settling.Quiet && !Rules.EndMove()))
                state = Rules.Settle();

            if (state == Settling.Quiet)
                return steps;
        }

        bool Settles() => Rules.Grid.Tiles.Any(tile => Rules.Grid.RunSize(tile) > 2);
    }

    /// <summary>
    /// Writes the board in the notation of the constructor, with a slash between rows and types
    /// from 100 up as dots.
    /// </summary>
    public string Rows() =>
        string.Join(
            '/',
            Enumerable
                .Range(0, BoardGrid.Rows)
                .Select(row =>
                    string.Concat(
                        Enumerable
                            .Range(0, BoardGrid.Columns)
                            .Select(column => this[column, row].Type < 100 ? this[column, row].Type.ToString() : ".")
                    )
                )
        );

    public int Draw(int bound, BattleRandomClass reason) => Draw(bound, $"{reason.reason}/{bound}");

    public int Draw(int bound, BattleRandomClass reason, int value) => Draw(bound, $"{reason.reason}/{bound} {value}");

    public int Draw(int bound, BattleRandomClass reason, int value, int value2) => Draw(bound, $"{reason.reason}/{bound} {value} {value2}");

    /// <summary>
    /// The draw is logged either way, but a queued value does not advance the seeded generator.
    /// </summary>
    int Draw(int bound, string record)
    {
        Draws.Add(record);
        return next.TryDequeue(out var value) ? value : random.nextInt(bound);
    }
}
