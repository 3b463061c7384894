/*
 * Checks the board's rules and input through PlayedBoard, which supplies the clock and records
 * what the battle would receive. A test usually lays out a small pattern, swaps, taps or drags,
 * lets game time pass and then compares inputs, results or tile positions. Dots never line up, so
 * only the digits in a layout decide which swaps are legal. The board is one shared instance,
 * which is why the tests dispose of theirs and why settings on it can outlast a single call.
 */
using System.Numerics;
using Orvex.Engine;

public class PlayedBoardTests : ClientTest
{
    static SysModel Board => SysModel.Instance;

    [Theory]
    [InlineData(1 / 60f, false)]
    [InlineData(1 / 5f, false)]
    [InlineData(1 / 60f, true)]
    public void The_same_moves_give_the_same_battle_at_any_pace(float frame, bool atOnce)
    {
        // The reference runs at 30 frames a second; the cases compare it with 60, with 5 and with
        // a board that has no pictures and jumps through time.
        var expected = Play(1 / 30f, false);

        Assert.Equal(expected, Play(frame, atOnce));

        static string Play(float frame, bool atOnce)
        {
            using var board = new PlayedBoard(7, frame, atOnce);
            for (var move = 0; move < 12; move++)
            {
                // Starting five tiles further each time spreads the twelve moves over the grid;
                // PlayAnyMove wraps the larger numbers.
                board.PlayAnyMove(move * 5);
                board.RunUntilFree();
            }
            // The log is part of the comparison, so a differing entry shows even if both boards
            // end up with the same tiles.
            var draws = BattleServerModel.Instance.battleResultLogList.Select(log => $"{log.logType}:{string.Join(',', log.@params)}");
            return $"{board.Tiles()}\n{string.Join(' ', board.Inputs)}\n{board.Results.Count}\n{string.Join(' ', draws)}";
        }
    }

    [Fact]
    public void A_swap_without_a_run_goes_back_and_leaves_no_trace()
    {
        using var board = new PlayedBoard(1);
        // The swap brings the 1 from row 1 down to column 2 of row 2, where it joins those in
        // columns 0 and 3. Column 1 stays a gap, so no three are in a row.
        board.Lay(".......", "..1....", "1..1...", ".......", "44.4...");
        var before = board.Tiles();

        board.Swap(2, 1, 2, 2);
        Assert.False(board.IsFree);
        // The way there and back ends between 0.35 and 0.45 seconds; until then the board must
        // refuse to be free.
        board.Run(0.35f);
        Assert.False(board.IsFree);
        board.Run(0.1f);

        Assert.True(board.IsFree);
        Assert.Equal(before, board.Tiles());
        Assert.Empty(board.Inputs);
        AssertAllInPlace();
    }

    [Fact]
    public void The_battle_gets_every_step_with_its_tiles()
    {
        using var board = new PlayedBoard(1, chances: []);
        // Moving the 1 down completes four in row 2, columns 0 to 3. Column 6 keeps another legal
        // move, the 4 from row 3 up to row 2.
        board.Lay("......4", "..1...4", "11.1...", "......4", ".......");

        board.Swap(2, 1, 2, 2);
        board.RunUntilFree();
        var result = board.Results[0];

        Assert.Equal(["1|2,1,2,2"], board.Inputs);
        Assert.Equal(
            ["0,2", "1,2", "2,2", "3,2"],
            ((List<MatchFightData>)result["sl"]!).Select(data => $"{data.gridPos.X},{data.gridPos.Y}")
        );
        Assert.Equal(1, result["comboNum"]);
        var teams = (Dictionary<int, MoveTeam>)result["removePreDic"]!;
        // The run is horizontal, so each of its four columns loses just row 2 and has the same
        // lowest and highest row.
        Assert.Equal([(2, 2), (2, 2), (2, 2), (2, 2)], teams.Values.Select(team => (team.minY, team.maxY)));
        // The third entry is cell (2,2), where the swapped tile landed, and it alone carries a
        // special sound.
        Assert.Equal([0, 0, 20, 0], ((List<MatchFightData>)result["sl"]!).Select(data => data.SpecialSoundId));
        board.Run(2);
        AssertAllInPlace();
    }

    [Fact]
    public void Nothing_of_a_left_battle_reaches_the_next_one()
    {
        // There is no using here, because the first board must be gone before the second one
        // opens. It is left only 0.1 seconds into its move.
        var first = new PlayedBoard(1);
        first.PlayAnyMove(0);
        first.Run(0.1f);
        first.Dispose();

        using var next = new PlayedBoard(2);
        var tiles = next.Tiles();
        // Five seconds give leftover timers or tweens of the first battle time to show up as a
        // changed tile or a stray result.
        next.Run(5);

        Assert.Equal(tiles, next.Tiles());
        Assert.Empty(next.Results);
        Assert.True(next.IsFree);
        Assert.Null(Board.lastSelItem);
    }

    [Fact]
    public void A_decided_battle_stops_the_move_before_the_next_clear()
    {
        using var board = new PlayedBoard(1);
        board.PlayAnyMove(0);
        board.IsDecided = true;
        // The snapshot is taken after the swap was started, so from here on nothing may be cleared
        // or refilled.
        var tiles = board.Tiles();

        board.Run(3);

        Assert.Empty(board.Results);
        Assert.False(Board.isMoving);
        Assert.Equal(tiles, board.Tiles());
    }

    [Fact]
    public void A_dead_board_stays_closed_until_it_has_settled()
    {
        using var board = new PlayedBoard(3);
        board.Lay([.. Enumerable.Repeat(".......", 4), "1234512"]);
        // Colours step by one along a row and by two down a column, modulo five: (0,0) is 1, (1,0)
        // is 2 and (0,1) is 3. A colour returns only after five cells in either direction, so no
        // single swap can line up three.
        foreach (var item in Board.cellArr)
            item.Tile.Type = (item.OrderX + 2 * item.OrderY) % 5 + 1;

        Assert.True(Calculate4.Instance.CheckDie2());
        Calculate4.Instance.DoCheckDieCallBack();
        Assert.True(Board.isMoving);
        board.Run(0.3f);
        // This swap comes while the board is still settling and must be ignored, not kept for
        // later.
        board.Swap(0, 0, 1, 0);
        Assert.Empty(board.Inputs);
        board.RunUntilFree();

        Assert.True(Board.Session!.Rules.Grid.HasMove());
        AssertAllInPlace();
    }

    [Fact]
    public void A_skill_that_forgets_to_show_its_change_does_not_freeze_the_board()
    {
        using var board = new PlayedBoard(5);

        Calculate4.Instance.RandomMatchItemColor(3);
        // After five seconds the board still waits for the skill to show its change; RunUntilFree
        // then proves that it frees itself within its limit.
        board.Run(5);
        Assert.False(board.IsFree);
        board.RunUntilFree();

        var show = Calculate4.Instance.ResetMatch3();
        // The callback arrives after the board has already freed itself, and even twice, and must
        // leave it playable.
        show();
        show();
        board.RunUntilFree();
        Assert.False(board.IsUseMatchItem && board.IsFirstMatchAfterUse);
    }

    [Fact]
    public void A_tapped_selection_moves_on_unless_something_else_has_begun()
    {
        using var board = new PlayedBoard(1, chances: []);
        board.Lay("......4", "..1...4", "11.....", "......4", ".......");

        Board.checkOperate(Board.getItem(6, 4));
        // The two cells are not neighbours, so the second tap moves the selection instead of
        // swapping, and that takes effect within 0.25 seconds.
        Board.checkOperate(Board.getItem(4, 2));
        board.Run(0.25f);
        Assert.Equal(Board.getItem(4, 2), Board.lastSelItem);

        // This tap would select (0,0) a little later, but the swap begins first, so the pending
        // selection must be dropped.
        Board.checkOperate(Board.getItem(0, 0));
        board.Swap(2, 1, 2, 2);
        board.Run(0.3f);
        Assert.True(Board.isMoving);
        Assert.Null(Board.lastSelItem);
    }

    [Fact]
    public void Automatic_play_moves_below_the_enemies_and_waits_without_any()
    {
        using var board = new PlayedBoard(1, chances: []);
        // There are two legal moves: the 1 in row 1 up into row 0, and the 4 in column 6 from row
        // 3 to row 2.
        board.Lay("1.1...4", ".1....4", ".......", "......4", ".......");
        board.Columns = [];
        Match3Manager.isAutoBattle = true;
        board.Run(2.5f);
        Assert.Empty(board.Inputs);

        // Enemy columns count from one and the board's from zero, so 7 means column 6 and decides
        // for the move of the 4.
        board.Columns = [7];
        board.Run(1.1f);
        Assert.Equal(["1|6,3,6,2"], board.Inputs);
    }

    [Fact]
    public void A_player_who_waits_sees_a_move()
    {
        using var board = new PlayedBoard(1);
        board.Lay("......4", ".......", "......4", "......4", ".......");
        board.Columns = [7];

        // Nothing is touched for 5.5 seconds, so the two tiles of the move must be animated: the 4
        // at (6,0) going down to (6,1) would join rows 2 and 3.
        board.Run(5.5f);

        Assert.Equal(
            [(6, 0), (6, 1)],
            Board.cellArr.Where(item => Tween.IsRunningFor(item.ImgParent)).Select(item => (item.OrderX, item.OrderY))
        );
        Assert.Equal(30, Clock.TargetFrameRate);
        Orvex.UI.NotificationManager.Instance.Notify(Supporter.StopSupporter);
        board.Step();
        Assert.DoesNotContain(Board.cellArr, item => Tween.IsRunningFor(item.ImgParent));
    }

    [Fact]
    public void Recorded_steps_are_repeated_and_stop_at_the_first_that_fails()
    {
        using var board = new PlayedBoard(1, chances: []);
        // Steps are parted by a semicolon or a space. In "0.1|2,1,2,2,|5" the digit after the dot
        // returns as the type and the middle field, without its last comma, as the cells:
        // "1|2,1,2,2".
        Board.SetAutoBattleStep("0.1|2,1,2,2,|5;1.2|5,4,|6 2.1|0,0,0,1,|0");
        Assert.Equal(["1|2,1,2,2", "2|5,4", "1|0,0,0,1"], Board.StepList.Select(step => step.StrValue));
        board.Lay("......4", "..1...4", "11.....", "......4", ".......");
        Match3Manager.isAutoBattle = true;

        board.Run(8);

        // The tap on (5,4) fails, so neither it nor the swap after it reaches the battle.
        Assert.Equal(["1|2,1,2,2"], board.Inputs);
        Assert.Equal("验证错误：点击消除错误 2", TakeErrors()[^1]);
        // The list hangs on the shared board, where leftover steps could be played in another
        // test.
        Board.StepList.Clear();
    }

    /// <summary>
    /// Down 20 swaps with the tile below. Up 20 makes no run and so reports nothing, 12 by 12 has
    /// no clear direction, and 5 is too short.
    /// </summary>
    [Theory]
    [InlineData(0, 20, "1|2,1,2,2")]
    [InlineData(5, -20, "")]
    [InlineData(12, 12, "")]
    [InlineData(0, 5, "")]
    public void A_drag_swaps_as_soon_as_it_has_a_direction(float x, float down, string input)
    {
        using var board = new PlayedBoard(1, chances: []);
        board.Lay("......4", "..1...4", "11.....", "......4", ".......");
        var start = PlayedBoard.PointOf(2, 1);

        PointerInput.Press(start);
        board.Step();
        PointerInput.Move(start + new Vector2(x, -down));
        board.Step();

        // The pointer is still held down here, so the swap can't be waiting for its release.
        Assert.Equal(input, string.Join(' ', board.Inputs));
        PointerInput.Cancel();
        board.Run(0.5f);
        Assert.Null(Board.lastSelItem);
    }

    [Fact]
    public void A_flick_that_ends_within_a_frame_is_a_swipe()
    {
        using var board = new PlayedBoard(1, chances: []);
        board.Lay("......4", "..1...4", "11.....", "......4", ".......");
        var start = PlayedBoard.PointOf(2, 1);
        PointerInput.Press(start);
        board.Step();
        // Move and release both arrive before the next step, so the board gets to see the whole
        // flick in one frame.
        PointerInput.Move(start - new Vector2(0, 60));
        PointerInput.Release(start - new Vector2(0, 60));
        board.Step();

        Assert.Equal(["1|2,1,2,2"], board.Inputs);
    }

    [Fact]
    public void A_swipe_moves_the_tile_where_it_began_also_right_after_a_button_over_the_board()
    {
        using var board = new PlayedBoard(1, chances: []);
        board.Lay("......4", "..1...4", "11.....", "......4", ".......");
        var cover = new SceneObject("Cover", Board.getItem(0, 0)!.Transform.Root);
        cover.AddComponent<Image>().Transform.SizeDelta = new(2000, 2000);
        cover.AddComponent<CanvasRaycaster>();
        cover.AddComponent<Button>().OnClick.Add(() => cover.SetActive(false));
        board.Run(1);
        // At 45 percent of the way to the next cell the point still lies in (2,1), but close to
        // its edge. The swipe soon leaves the tile, and yet the one under the press has to move.
        var start = Vector2.Lerp(PlayedBoard.PointOf(2, 1), PlayedBoard.PointOf(2, 2), 0.45f);
        PointerInput.Press(start);
        PointerInput.Release(start);
        board.Run(0.1f);
        Assert.False(cover.ActiveSelf);

        PointerInput.Press(start);
        for (var way = 0; way <= 48; way += 12)
        {
            PointerInput.Move(start - new Vector2(0, way));
            board.Step();
        }

        Assert.Equal(["1|2,1,2,2"], board.Inputs);
    }

    [Fact]
    public void Two_taps_on_neighbours_swap_them_and_a_tap_fires_a_special()
    {
        using var board = new PlayedBoard(1, chances: []);
        board.Lay("......4", "..1...4", "11.....", "......4", ".......");

        Tap(2, 1);
        Assert.Equal(Board.getItem(2, 1), Board.lastSelItem);
        Tap(2, 2);
        board.RunUntilFree();
        board.Run(2);
        // With a level the tile counts as a special, so a single tap fires it and is reported as
        // type 2 with one cell.
        Board.getItem(0, 0)!.Tile.Level = 2;
        Tap(0, 0);

        Assert.Equal(["1|2,1,2,2", "2|0,0"], board.Inputs);

        void Tap(int column, int row)
        {
            PointerInput.Press(PlayedBoard.PointOf(column, row));
            board.Step();
            PointerInput.Release(PlayedBoard.PointOf(column, row));
            board.Step();
        }
    }

    [Fact]
    public void Heroes_decide_the_colours_of_a_duel()
    {
        using var board = new PlayedBoard(1) { BattleType = BattleType.PVP };

        // The initialiser sets the type only after the constructor has opened the board, so it is
        // opened again as a duel.
        Match3Manager.Open(board);

        // Three of the five heroes have element 2, and the table gives 17 + 3 * 3 = 26 for three.
        Assert.Equal([20, 26, 20, 20, 20], LevelModel.Colours.Weights);
    }

    /// <summary>
    /// Compares each item with the position computed for its cell, which shows that no tween has
    /// left it hidden or between two cells.
    /// </summary>
    static void AssertAllInPlace() => Assert.All(Board.cellArr, item =>
        {
            Assert.True(item.SceneObject.ActiveInScene);
            Assert.Equal(SysModel.GetMatchItemPosX(item.OrderX), item.Transform.AnchoredPosition.X, 0.01f);
            Assert.Equal(SysModel.GetMatchItemPosY(item.OrderY), item.Transform.AnchoredPosition.Y, 0.01f);
        });
}
