/// <summary>What a settling has found.</summary>
public enum Settling
{
    /// <summary>New runs: they are collected, the next clear follows.</summary>
    Cascade,

    /// <summary>The board was dead and has been mixed: show it, then settle again.</summary>
    Mixed,

    /// <summary>Nothing more to clear: <see cref="BoardRules.EndMove"/> follows.</summary>
    Quiet,
}

/// <summary>
/// The rules of the board. They know neither time nor views. A move is a swap or a tap, then clears, each followed by
/// a settling that finds the next runs or ends the move. Nothing is allocated while the board is played.
/// </summary>
public sealed class BoardRules
{
    const int MixedPairs = 17;
    const int RecolouredTiles = 5;

    readonly BoardOptions options;
    readonly IBoardRandom random;
    readonly IBoardBattle battle;
    readonly ClearCollector collector;

    readonly TileSet firstRun = new();
    readonly TileSet secondRun = new();
    readonly TileSet run = new();
    readonly List<BoardTile> moved = new(BoardGrid.Size);
    readonly List<BoardTile> scratch = new(BoardGrid.Size);

    readonly ClearStep step;
    IReadOnlyList<BoardTile> unsettled;
    bool mixPending;
    int forcedCredit;
    int comboNum;

    /// <summary>Fills the board, column by column, with at least one draw for every cell that no preset fills.</summary>
    public BoardRules(BoardOptions options, IBoardRandom random, IBoardBattle battle)
    {
        this.options = options;
        this.random = random;
        this.battle = battle;
        collector = new ClearCollector(Grid);
        step = new ClearStep(moved);
        unsettled = moved;
        foreach (var tile in Grid.Tiles)
            tile.Type = FirstColour(tile.Column, tile.Row);
    }

    public BoardGrid Grid { get; } = new();

    /// <summary>The tiles that the next clear takes; after it, until the board settles, those that it took.</summary>
    public TileSet Collected => collector.Tiles;

    /// <summary>The special tiles that explode before the next clear, one batch after the other.</summary>
    public IReadOnlyList<TileSet> Explosions => collector.Explosions;

    /// <summary>The tiles that changed places when the board was last mixed, pair by pair.</summary>
    public List<(BoardTile First, BoardTile Second)> Mixed { get; } = new(MixedPairs);

    /// <summary>The tiles that <see cref="Recolour"/> last changed, with the place at which each was drawn.</summary>
    public List<(BoardTile Tile, int Place)> Recoloured { get; } = new(RecolouredTiles);

    /// <summary>The runs of the current move; they raise its damage.</summary>
    public int ComboNum
    {
        get => comboNum;
        set
        {
            comboNum = value;
            HighestCombo = Math.Max(HighestCombo, value);
        }
    }

    public int HighestCombo { get; set; }

    /// <summary>
    /// Exchanges two neighbours if that is a legal move and turns their long runs into specials.
    /// A refused swap changes nothing.
    /// </summary>
    public bool TrySwap(BoardTile first, BoardTile second)
    {
        Grid.ListRunAt(first, second, firstRun);
        Grid.ListRunAt(second, first, secondRun);
        if (!IsLegal(first, second))
            return false;
        collector.Clear();
        first.Exchange(second);
        if (firstRun.Count > 2)
            PromoteFor(firstRun, second);
        if (secondRun.Count > 2)
            PromoteFor(secondRun, first);
        return true;
    }

    /// <summary>Collects the runs of the accepted swap; false when it made none.</summary>
    public bool CollectSwap()
    {
        collector.Clear();
        Collect(firstRun);
        Collect(secondRun);
        collector.Sort();
        return Collected.Count > 0;
    }

    /// <summary>Fires a special tile.</summary>
    public void Tap(BoardTile special)
    {
        collector.Clear();
        collector.Fire(special);
        if (Collected.Count > 0)
            ComboNum++;
        collector.Sort();
    }

    /// <summary>
    /// Clears the collected tiles and refills their columns from below. Decides whether the move goes on, which may
    /// take a forced run, and mixes a dead board. The result holds until the next clear.
    /// </summary>
    public ClearStep Clear()
    {
        Refill();
        ListMoved();
        var stopped = options.StopsAfterRefill && battle.IsDecided;
        step.Continues = !stopped && GoesOn(HasRun(moved));
        for (var i = 0; i < step.Count; i++)
        {
            ref var cleared = ref step.Cleared[i];
            cleared.NewType = cleared.Tile.Type;
            cleared.NewLevel = cleared.Tile.Level;
        }
        if (!stopped && !step.Continues && MixIfDead())
        {
            mixPending = true;
            step.Continues = CollectRuns(unsettled, onlyOne: true);
        }
        step.ComboNum = ComboNum;
        return step;
    }

    /// <summary>Looks for new runs among the tiles that the last change has touched.</summary>
    public Settling Settle()
    {
        collector.Clear();
        if (mixPending)
        {
            mixPending = false;
            return Settling.Mixed;
        }
        return CollectRuns(unsettled, onlyOne: false) ? Settling.Cascade : Settling.Quiet;
    }

    /// <summary>Ends a quiet move; false when the board was dead and has been mixed, so that it must settle again.</summary>
    public bool EndMove()
    {
        if (MixIfDead())
            return false;
        ComboNum = 0;
        return true;
    }

    /// <summary>Mixes the board when no legal swap is left. It must then settle.</summary>
    public bool MixIfDead()
    {
        if (!battle.IsInBattle || Grid.HasMove())
            return false;
        Mix();
        return true;
    }

    /// <summary>17 tiles change places with 17 of the others, by colour and level. The board must then settle.</summary>
    public void Mix()
    {
        // The bound leaves out the last tile; it is part of the draws that the server repeats.
        const int bound = BoardGrid.Size - 1;
        run.Clear();
        for (var i = 0; i < MixedPairs; i++)
        {
            var place = random.Draw(bound, BattleRandomType.CHECK_DIE2, i);
            while (!run.Add(Grid.Tiles[place]))
                place = random.Draw(bound, BattleRandomType.CHECK_DIE2_CONTAIN, i, place);
        }
        scratch.Clear();
        for (var i = 0; i < BoardGrid.Size; i++)
        {
            if (!run.Contains(Grid.Tiles[i]))
                scratch.Add(Grid.Tiles[i]);
        }
        for (var left = scratch.Count; left > 0; left--)
        {
            var place = random.Draw(left, BattleRandomType.RANDOMIZE, left - 1, scratch.Count);
            (scratch[left - 1], scratch[place]) = (scratch[place], scratch[left - 1]);
        }
        Mixed.Clear();
        for (var i = 0; i < BoardGrid.Size; i++)
        {
            if (!run.Contains(Grid.Tiles[i]))
                continue;
            var other = scratch[Mixed.Count];
            Grid.Tiles[i].Exchange(other);
            Mixed.Add((Grid.Tiles[i], other));
        }
        unsettled = Grid.Tiles;
    }

    /// <summary>Gives five plain tiles, or as many as there are, a colour. The board must then settle.</summary>
    public void Recolour(int colour)
    {
        scratch.Clear();
        for (var i = 0; i < BoardGrid.Size; i++)
        {
            if (Grid.Tiles[i].Level == 1)
                scratch.Add(Grid.Tiles[i]);
        }
        Recoloured.Clear();
        moved.Clear();
        while (Recoloured.Count < RecolouredTiles && scratch.Count > 0)
        {
            var place = random.Draw(scratch.Count, BattleRandomType.CHANGE_MATCHITEM_COLOR);
            var tile = scratch[place];
            scratch.RemoveAt(place);
            tile.MakePlain(colour);
            Recoloured.Add((tile, place));
            moved.Add(tile);
        }
        unsettled = moved;
    }

    int FirstColour(int column, int row)
    {
        var colour = options.PresetColour?.Invoke(column) ?? 0;
        if (colour != 0)
            return colour;
        for (var i = 0; i < options.SetupDraws; i++)
        {
            colour = options.Colours.Draw(random, BattleRandomType.INIT_JEWEL, column, row);
            if (
                !(
                    AreBoth(colour, Grid.At(column - 1, row), Grid.At(column - 2, row))
                    || AreBoth(colour, Grid.At(column, row - 1), Grid.At(column, row - 2))
                )
            )
                return colour;
        }
        return options.SetupFallback;
    }

    static bool AreBoth(int colour, BoardTile? next, BoardTile? afterNext) => next?.Type == colour && afterNext?.Type == colour;

    bool IsLegal(BoardTile first, BoardTile second)
    {
        var isFree = first.IsFreeMover || (options.FreeSwapEitherWay && second.IsFreeMover);
        return isFree ? !first.IsFixed && !second.IsFixed : firstRun.Count > 2 || secondRun.Count > 2;
    }

    void Collect(TileSet tiles)
    {
        if (tiles.Count > 2 && collector.AddRun(tiles))
            ComboNum++;
    }

    // Four in a run make a cross bomb, more a colour bomb; not when one of them is already being cleared.
    void PromoteFor(TileSet tiles, BoardTile tile)
    {
        if (tiles.Count < 4 || !battle.AllowsSpecials)
            return;
        for (var i = 0; i < tiles.Count; i++)
        {
            if (Collected.Contains(tiles[i]))
                return;
        }
        if (tile.Level > 1)
            tile.FormerLevel = tile.Level;
        tile.Level = tiles.Count == 4 ? 2 : 3;
        tile.Promoted = true;
    }

    void Refill()
    {
        step.Count = Collected.Count;
        for (var i = 0; i < step.Count; i++)
        {
            var tile = Collected[i];
            step.Cleared[i] = new ClearedTile
            {
                Tile = tile,
                Stays = tile.Promoted,
                Column = tile.Column,
                Row = tile.Row,
                Type = tile.Type,
            };
        }
        Span<int> perColumn = stackalloc int[BoardGrid.Columns];
        for (var i = 0; i < step.Count; i++)
        {
            ref var cleared = ref step.Cleared[i];
            var tile = cleared.Tile;
            tile.Checked = false;
            cleared.RefillRow = tile.Row;
            cleared.EntryRow = BoardGrid.Rows + ++perColumn[tile.Column];
            if (cleared.Stays)
            {
                tile.Promoted = false;
                tile.FormerLevel = 0;
                continue;
            }
            Grid.MoveToEnd(tile);
            tile.MakePlain(RefillColour(tile.Column));
        }
    }

    int RefillColour(int column)
    {
        const int row = BoardGrid.Rows - 1;
        var colour = options.Colours.Draw(random, BattleRandomType.MOVE_TO_LAST, column, row);
        if (options.PresetColour == null)
            return colour;
        var preset = options.PresetColour(column);
        return preset != 0 ? preset : options.Colours.Draw(random, BattleRandomType.MOVE_TO_LAST, column, row);
    }

    // Bottom row first, each row from the right; runs are looked for from the end.
    void ListMoved()
    {
        Span<int> top = stackalloc int[BoardGrid.Columns];
        top.Fill(BoardGrid.Rows);
        for (var i = 0; i < step.Count; i++)
        {
            ref var cleared = ref step.Cleared[i];
            top[cleared.Column] = Math.Min(top[cleared.Column], cleared.RefillRow);
        }
        moved.Clear();
        for (var row = BoardGrid.Rows - 1; row >= 0; row--)
        {
            for (var column = BoardGrid.Columns - 1; column >= 0; column--)
            {
                if (row >= top[column])
                    moved.Add(Grid[column, row]);
            }
        }
        unsettled = moved;
    }

    bool HasRun(List<BoardTile> tiles)
    {
        foreach (var tile in tiles)
        {
            if (IsInRun(tile))
                return true;
        }
        return false;
    }

    bool IsInRun(BoardTile tile) => !tile.IsFixed && Grid.RunSize(tile) > 2;

    bool GoesOn(bool byItself)
    {
        if (!byItself && !ForceRuns())
            return false;
        forcedCredit--;
        return true;
    }

    // Recolours some of the new tiles so that they make runs: by chance, or on the credit that a cleared wave gives a dead board.
    bool ForceRuns()
    {
        if (forcedCredit <= 0)
        {
            if (!battle.HasLivingEnemy && !Grid.HasMove())
                forcedCredit += 3;
            if (forcedCredit <= 0 && !DrawForcedCombo())
                return false;
        }
        var wanted = DrawForcedRuns();
        var left = wanted;
        for (var i = 0; i < step.Count && left > 0; i++)
        {
            var tile = step.Cleared[i].Tile;
            var colour = step.Cleared[i].Stays ? 0 : RunColour(tile);
            if (colour == 0)
                continue;
            tile.MakePlain(colour);
            left--;
        }
        return left < wanted;
    }

    int RunColour(BoardTile tile)
    {
        for (var colour = 1; colour <= 5; colour++)
        {
            if (Grid.RunSize(tile, tile.Column, tile.Row, colour) is >= 3 and <= 5)
                return colour;
        }
        return 0;
    }

    bool DrawForcedCombo() =>
        options.ForcedComboChance(ComboNum) is { } chance && chance >= random.Draw(1000, BattleRandomType.RANDOM_COMBO);

    int DrawForcedRuns()
    {
        var weights = options.ForcedRunWeights;
        var total = 0;
        for (var i = 0; i < weights.Count; i++)
            total += weights[i];
        var value = random.Draw(total, BattleRandomType.RANDOM_COMBO_MATCH);
        for (var i = 0; i < weights.Count; i++)
        {
            if (value < weights[i])
                return i + 1;
            value -= weights[i];
        }
        return 1;
    }

    bool CollectRuns(IReadOnlyList<BoardTile> tiles, bool onlyOne)
    {
        var found = false;
        for (var i = tiles.Count - 1; i >= 0 && !(found && onlyOne); i--)
            found |= CollectRun(tiles[i]);
        return found;
    }

    // The largest run through any tile of the found one counts, and its special is made where the search began.
    bool CollectRun(BoardTile tile)
    {
        if (!IsInRun(tile))
            return false;
        Grid.ListRun(tile, run);
        var largest = tile;
        var size = 0;
        for (var i = 0; i < run.Count; i++)
        {
            var own = run[i].Checked ? run.Count : Grid.RunSize(run[i]);
            if (own > size)
            {
                largest = run[i];
                size = own;
            }
        }
        Grid.ListRun(largest, run);
        PromoteFor(run, tile);
        Collect(run);
        tile.Checked = true;
        return true;
    }
}
