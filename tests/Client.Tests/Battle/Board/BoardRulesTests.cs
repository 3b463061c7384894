/*
 * Pins down the rules of the match-three board through BoardFixture, which lays out the tiles,
 * feeds in draws and logs them. A move begins with a swap or a tap, which collects tiles. Clear
 * then removes them and refills the columns, Settle tells whether new runs follow, and EndMove
 * finishes the move or mixes a dead board. Many tests compare the logged draws, because their
 * reasons, bounds and order are part of the rules as much as the tiles are. The last tests play
 * whole games from seeds.
 */
using System.Security.Cryptography;
using System.Text;

public class BoardRulesTests
{
    /// <summary>
    /// The 1 at column 2, row 1 drops into the gap below: 11.1 becomes a run of four and makes
    /// level 2. The corner joins four across with three down for level 3. In the last case the tile
    /// leaves a gap behind it, which cuts it off from the 1 in row 0.
    /// </summary>
    [Theory]
    [InlineData("three", 1, ".......", "..1....", "11.....")]
    [InlineData("four", 2, ".......", "..1....", "11.1...")]
    [InlineData("five", 3, ".......", "..1....", "11.11..")]
    [InlineData("corner", 3, "..1....", "..1....", "11.1...", "..1....", "..1....")]
    [InlineData("no run", 0, ".......", "..1....", "1..1...")]
    [InlineData("not across its own cell", 0, "..1....", "..1....", "1......")]
    public void A_swap_needs_a_run_and_its_size_makes_the_special(string name, int level, params string[] rows)
    {
        var board = new BoardFixture([.. rows, .. Enumerable.Repeat(".......", 5 - rows.Length)]);
        var before = board.Rows();

        var accepted = board.Swap(2, 1, 2, 2);

        Assert.True(accepted == level > 0, name);
        // A refused swap leaves the tile at level 1, the level of a plain tile, hence the maximum.
        Assert.Equal(Math.Max(level, 1), board[2, 2].Level);
        if (!accepted)
            Assert.Equal(before, board.Rows());
    }

    /// <summary>
    /// The first type is the tile that is moved. In a played game a 7 swaps freely only when it is
    /// the one moved, in a simulated game also as the target. A 99 on either side stops even that.
    /// </summary>
    [Theory]
    [InlineData(7, 1, true, true)]
    [InlineData(1, 7, false, true)]
    [InlineData(7, 99, false, false)]
    [InlineData(99, 7, false, false)]
    [InlineData(1, 2, false, false)]
    public void A_tile_of_type_7_swaps_without_a_run(int first, int second, bool played, bool simulated)
    {
        foreach (var eitherWay in new[] { false, true })
        {
            var board = new BoardFixture(1, simulated: eitherWay);
            foreach (var tile in board.Rules.Grid.Tiles)
                tile.Type = 100 + tile.Index;
            board[3, 2].Type = first;
            board[4, 2].Type = second;

            Assert.Equal(eitherWay ? simulated : played, board.Rules.TrySwap(board[3, 2], board[4, 2]));
            // The other tiles have unique types, so even an accepted swap finds no run here.
            Assert.False(board.Rules.CollectSwap());
        }
    }

    [Fact]
    public void Both_colours_of_a_swap_make_their_own_run_and_special()
    {
        // The swap turns 2221 over 1112 into 2222 over 1111: two runs of four, so two specials of
        // level 2, a combo of 2 and eight collected tiles.
        var board = new BoardFixture(".......", "2221...", "1112...", ".......", ".......");

        Assert.True(board.Swap(3, 1, 3, 2));

        Assert.Equal((2, 2), (board[3, 1].Level, board[3, 2].Level));
        Assert.Equal(2, board.Rules.ComboNum);
        Assert.Equal(8, board.Rules.Collected.Count);
    }

    [Fact]
    public void Without_specials_long_runs_only_clear()
    {
        var board = new BoardFixture(".......", "..1....", "11.11..", ".......", ".......") { AllowsSpecials = false };

        board.Swap(2, 1, 2, 2);

        Assert.All(board.Rules.Grid.Tiles, tile => Assert.Equal(1, tile.Level));
        // The first five entries are the run itself; none of them is held back to become a
        // special.
        Assert.All(board.Rules.Clear().Cleared[..5], cleared => Assert.False(cleared.Stays));
    }

    [Fact]
    public void A_special_moved_into_a_long_run_fires_what_it_was_and_stays_as_what_it_becomes()
    {
        var board = new BoardFixture("......4", "..1...4", "11.11..", "......4", ".......");
        board[2, 1].Level = 2;

        // The tile is bomb and new special at once. Its explosion still uses the former level 2,
        // while the run of five raises it to level 3.
        board.Swap(2, 1, 2, 2);
        var special = board[2, 2];

        // the run of five, and above and below the cross bomb
        Assert.Equal(7, board.Rules.Collected.Count);
        Assert.Single(board.Rules.Explosions);
        board.Rules.Clear();
        // Clear ends this double state: the new level stays, the mark and the former level are
        // reset.
        Assert.Equal((3, false, 0), (special.Level, special.Promoted, special.FormerLevel));
        Assert.Equal(1, special.Row); // the tile above it was cleared
    }

    [Fact]
    public void Specials_set_each_other_off_in_batches()
    {
        var board = new BoardFixture(".......", "..1..3.", "11.3...", ".......", "3......");
        board[1, 2].Level = 2;
        board[1, 3].Level = 2;
        board[0, 3].Type = 3;
        board[0, 3].Level = 3;

        // The run sets off the bomb at column 1, row 2. Its cross reaches the bomb below, whose
        // cross reaches the level 3 tile, and that one takes the tiles of its own type 3. Each
        // special that is hit waits for the next batch.
        board.Swap(2, 1, 2, 2);

        var batches = board.Rules.Explosions.Select(batch =>
            Enumerable.Range(0, batch.Count).Select(i => (batch[i].Column, batch[i].Row)).ToArray()
        );
        Assert.Equal(
            [
                [(1, 2)],
                [(1, 3)],
                [(0, 3)],
            ],
            batches
        );
        // run, two crosses, and the four tiles of colour 3
        var rows = string.Join(
            ' ',
            Enumerable.Range(0, board.Rules.Collected.Count).Select(i => board.Rules.Collected[i]).Select(t => $"{t.Column}{t.Row}")
        );
        // Each tile appears once, as column and row in reading order, although the two crosses
        // overlap.
        Assert.Equal("11 51 02 12 22 32 03 13 23 04 14", rows);
        // The run alone counts for the combo; the three explosions add nothing.
        Assert.Equal(1, board.Rules.ComboNum);
    }

    /// <summary>
    /// A corner has two neighbours, an edge three and the middle four; with the bomb itself that
    /// makes 3, 4 and 5.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(3, 0, 4)]
    [InlineData(3, 2, 5)]
    public void A_tapped_cross_bomb_clears_itself_and_its_neighbours(int column, int row, int tiles)
    {
        var board = new BoardFixture([.. Enumerable.Repeat(".......", 5)]);
        board[column, row].Level = 2;

        board.Rules.Tap(board[column, row]);

        Assert.Equal(tiles, board.Rules.Collected.Count);
        Assert.Equal(1, board.Rules.ComboNum);
    }

    [Fact]
    public void Cleared_tiles_enter_their_column_again_from_below()
    {
        var board = new BoardFixture("3......", "1......", "4......", "1......", "5..22.2");
        // At level 3 the tap clears its whole type, here the two 1s of column 0.
        board[0, 1].Level = 3;
        var upper = board[0, 1];
        var lower = board[0, 3];
        board.Rules.Tap(upper);
        board.Draws.Clear();
        board.Next(10, 20);

        var step = board.Rules.Clear();

        // Column 0 was 3 1 4 1 5. Without the 1s, 3 4 5 move up to rows 0 to 2, and the draws 10
        // and 20 give types 2 and 3 to the rows below.
        Assert.Equal("3....../4....../5....../2....../3..22.2", board.Rows());
        // The cleared objects are used again, in their old order, so a reference to a tile
        // survives its clearing.
        Assert.Equal((upper, lower), (board[0, 3], board[0, 4]));
        // The entry rows lie below the board's five rows, 5 + 1 = 6 and 5 + 2 = 7, so the tiles
        // come in one behind the other.
        Assert.Equal([(1, 1, 6), (3, 2, 7)], step.Cleared.Take(step.Count).Select(c => (c.Row, c.RefillRow, c.EntryRow)));
        Assert.Equal(["2/50 0 4", "2/50 0 4"], board.Draws.Take(2));
    }

    [Fact]
    public void A_forced_combo_recolours_new_tiles_into_runs()
    {
        // Once the run is cleared, column 0 ends with two 2s and one new tile, which is the chance
        // for a forced run.
        var board = new BoardFixture(".......", "..1....", "11.....", "2......", "2......") { Chance = 500 };
        board.Swap(2, 1, 2, 2);
        // colours 1, 3, 4 for the refill, then the chance and the number of runs
        board.Next(0, 20, 30, 500, 69);

        var step = board.Rules.Clear();

        // A drawn 500 still hits a chance of 500, and 69 lies below the first weight of 70, which
        // stands for one run. The new tile changes from 1 to 2 and completes the three in column
        // 0.
        Assert.True(step.Continues);
        Assert.Equal("2341", $"{board[0, 4].Type}{board[1, 4].Type}{board[2, 4].Type}{board.Rules.ComboNum}");
        Assert.Equal(["19/1000", "20/100"], board.Draws.TakeLast(2));
        Assert.Equal(Settling.Cascade, board.Rules.Settle());
    }

    /// <summary>
    /// With a chance of 0, a drawn 1 misses and nothing more is drawn. A drawn 0 hits, and the draw
    /// for the number of runs follows.
    /// </summary>
    [Theory]
    [InlineData(null, 0, 0)]
    [InlineData(0, 1, 1)]
    [InlineData(0, 0, 2)]
    public void The_chance_of_a_forced_combo_counts_up_to_its_value(int? chance, int drawn, int draws)
    {
        var board = new BoardFixture(".......", "..1....", "11.....", ".......", "33.2213") { Chance = chance };
        board.Swap(2, 1, 2, 2);
        board.Next(10, 20, 30, drawn);

        board.Rules.Clear();

        Assert.Equal(draws, board.Draws.Count(draw => draw.StartsWith("19") || draw.StartsWith("20")));
    }

    [Fact]
    public void A_cleared_wave_on_a_dead_board_forces_combos_without_the_chance()
    {
        // The chance is set to 0 here so that its draw would show up in the log if it were made;
        // the number of runs is drawn directly.
        var board = new BoardFixture(".......", "..1....", "11.....", ".......", ".......") { HasLivingEnemy = false, Chance = 0 };
        board.Swap(2, 1, 2, 2);
        board.Next(10, 20, 30);

        board.Rules.Clear();

        Assert.DoesNotContain("19/1000", board.Draws);
        Assert.Contains("20/100", board.Draws);
    }

    [Fact]
    public void A_dead_board_is_mixed_and_settles_again()
    {
        var board = new BoardFixture([.. Enumerable.Repeat(".......", 5)]);
        var before = board.Rules.Grid.Tiles.Select(tile => tile.Type).Order().ToArray();
        // The second 5 repeats the first pick, and the draw that follows it has a reason of its
        // own and carries the repeated 5.
        board.Next(5, 5);

        Assert.False(board.Rules.EndMove());

        Assert.Equal(["6/34 0", "6/34 1", "7/34 1 5"], board.Draws.Take(3));
        Assert.Equal(18, board.Draws.Count(draw => draw.StartsWith("5/")));
        // 35 tiles give 17 pairs and leave over the one with index 34. Pairs only trade their
        // types, so the sorted types stay the same.
        Assert.Equal(17, board.Rules.Mixed.Count);
        Assert.DoesNotContain(board.Rules.Mixed, pair => pair.First.Index == 34);
        Assert.Equal(before, board.Rules.Grid.Tiles.Select(tile => tile.Type).Order());

        // Mixing unique types cannot create a move, so the board is still dead; outside a battle
        // the move ends all the same.
        board.IsInBattle = false;
        Assert.True(board.Rules.EndMove());
    }

    [Fact]
    public void Recolouring_takes_the_plain_tiles_that_are_left()
    {
        var board = new BoardFixture([.. Enumerable.Repeat(".......", 5)]);
        foreach (var tile in board.Rules.Grid.Tiles.Skip(3))
            tile.Level = 2;

        board.Rules.Recolour(4);

        // The bounds 3, 2 and 1 show that a picked tile is not picked again. The three lie side by
        // side in row 0, so their common type makes a run.
        Assert.Equal(["27/3", "27/2", "27/1"], board.Draws);
        Assert.Equal([4, 4, 4], board.Rules.Grid.Tiles.Take(3).Select(tile => tile.Type));
        Assert.Equal(Settling.Cascade, board.Rules.Settle());
    }

    [Fact]
    public void Three_tiles_of_type_99_never_clear_by_themselves()
    {
        var board = new BoardFixture(".......", "..1....", "11.....", "1......", ".......");
        // These three line up from the start and stay in row 0, since no tile above them can
        // clear.
        foreach (var column in new[] { 4, 5, 6 })
            board[column, 0].Type = 99;
        board[4, 4].Type = 1;
        board[4, 4].Level = 3;
        board.Rules.Tap(board[4, 4]);

        // C# evaluates arguments from left to right, so Clear runs before Settle. Its forecast has
        // to agree with the outcome and must not count the 99s as a run.
        Assert.Equal(board.Rules.Clear().Continues, board.Rules.Settle() == Settling.Cascade);
    }

    /// <summary>
    /// At column 2, row 0 each draw would complete a run of 1s, so the rules draw up to their limit
    /// and then take the fallback, 1 or 0. The tile at column 1, row 1 completes no run and is
    /// drawn once.
    /// </summary>
    [Theory]
    [InlineData(false, 1001, 1)]
    [InlineData(true, 101, 0)]
    public void A_board_of_one_colour_gives_up_avoiding_runs(bool simulated, int draws, int colour)
    {
        var board = new BoardFixture(1, [1, 0, 0, 0, 0], simulated: simulated);

        Assert.Equal(draws, board.Draws.Count(draw => draw == "1/1 2 0"));
        Assert.Equal(1, board.Draws.Count(draw => draw == "1/1 1 1"));
        Assert.Equal(colour, board[2, 0].Type);
    }

    [Fact]
    public void A_decided_battle_stops_a_simulated_move_after_its_refill()
    {
        // A chance of 1000 would hit with every draw, so if no combo is forced, that is due to the
        // decided battle.
        var board = new BoardFixture(1, simulated: true) { Chance = 1000, IsDecided = true };
        board[0, 0].Level = 3;
        board.Rules.Tap(board[0, 0]);
        board.Draws.Clear();

        Assert.False(board.Rules.Clear().Continues);
        // The slash matters: without it reasons 20 and 27 would pass as reason 2.
        Assert.All(board.Draws, draw => Assert.StartsWith("2/", draw));
    }

    [Fact]
    public void Preset_colours_fill_the_board_and_its_refills_until_they_run_out()
    {
        // A 0 leaves the colour to a draw. Each column goes through the list with its own counter:
        // rows 0 to 4 take 1 2 0 1 2, and the 5 is left for its first refill.
        var lines = new[] { 1, 2, 0, 1, 2, 5 };
        var used = new int[BoardGrid.Columns];

        var board = new BoardFixture(3, preset: column => used[column] < lines.Length ? lines[used[column]++] : 0);

        Assert.All(board.Draws, draw => Assert.EndsWith(" 2", draw)); // only row 2 is drawn
        board.Rules.Grid.Tiles[0].Level = board.Rules.Grid.Tiles[1].Level = 2;
        board.Rules.Tap(board[0, 0]);
        board.Draws.Clear();
        board.Next(0, 0, 0, 0, 0);
        board.Rules.Clear();
        // column 0 clears three tiles: one preset left, two drawn again; column 1 clears two
        Assert.Equal(5 + 2 + 1, board.Draws.Count(draw => draw.StartsWith("2/")));
    }

    [Fact]
    public void Whole_games_keep_the_board_sound()
    {
        for (var seed = 0; seed < 60; seed++)
        {
            var board = new BoardFixture(seed) { Chance = 90 };
            // The checks run once a move is fully resolved. In the middle of a move, runs,
            // promoted tiles and a combo above 0 are normal.
            Play(board, 60, seed, () =>
            {
                var grid = board.Rules.Grid;
                Assert.All(grid.Tiles, tile => Assert.Same(tile, grid[tile.Column, tile.Row]));
                Assert.All(grid.Tiles, tile => Assert.InRange(tile.Type, 1, 5));
                Assert.All(grid.Tiles, tile => Assert.Equal(1, grid.RunSize(tile)));
                Assert.All(grid.Tiles, tile => Assert.False(tile.Promoted));
                Assert.True(grid.HasMove());
                Assert.Equal(0, board.Rules.ComboNum);
            });
        }
    }

    /// <summary>The server plays the same battle from the seed: this value may only change together with the server's rules.</summary>
    [Fact]
    public void A_seed_and_its_moves_always_give_the_same_draws()
    {
        // The draws of the first filling are hashed too, as this constructor keeps them. One more
        // draw, another order or another bound changes the value, even if the final boards are
        // equal.
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        for (var seed = 0; seed < 20; seed++)
        {
            var board = new BoardFixture(seed, [20, 10, 10, 15, 5]) { Chance = 200 };
            Play(board, 200, seed, () => { });
            hash.AppendData(Encoding.UTF8.GetBytes(string.Join('\n', board.Draws) + board.Rows()));
        }
        Assert.Equal("33C41208CEDD6AEB", Convert.ToHexString(hash.GetCurrentHash()[..8]));
    }

    /// <summary>
    /// A pick that allows no swap uses up a turn as well, so moves is an upper limit and afterMove
    /// may run less often.
    /// </summary>
    static void Play(BoardFixture board, int moves, int seed, Action afterMove)
    {
        // The picks come from a generator of their own; taking them from the board's would shift
        // its draws.
        var player = new XRandom(seed + 1000L);
        for (var i = 0; i < moves; i++)
        {
            var tile = board.Rules.Grid.Tiles[player.nextInt(BoardGrid.Size)];
            if (tile.Level > 1)
                board.Rules.Tap(tile);
            else if (board.Rules.Grid.PartnerOf(tile) is not { } partner || !board.Swap(tile.Column, tile.Row, partner.Column, partner.Row))
                continue;

            board.Resolve();
            afterMove();
        }
    }
}
