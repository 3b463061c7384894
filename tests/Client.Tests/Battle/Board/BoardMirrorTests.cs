/*
 * Checks on a row of types 1 1 2 1 that MoveChecker finds the neighbour whose swap makes a run:
 * column 3 moved onto column 2 gives 1 1 1.
 */
using System.Numerics;

public class BoardMirrorTests
{
    [Fact]
    public void A_swap_is_found_with_the_run_it_makes()
    {
        var board = SysModelHotProxy.Instance;
        board.InitCellList();
        foreach (var (x, type) in new[] { (0, 1), (1, 1), (2, 2), (3, 1) })
            board.SaveItem(x, 0, 0, 0, new MatchItemHotProxy { _Type = type });

        var support = new SupportHotProxy();

        Assert.Equal(board.GetItem(2, 0), support.MoveChecker(3, 0));
        Assert.Equal([2, 1, 0], support.NeiObjOld.Select(item => item.OrderX));
        Assert.Null(support.MoveChecker(0, 0));
        // Lists the matches to the left, then to the right, without the start cell.
        Assert.Equal([1, 0, 3], board.GetItem(2, 0)!.GetRow(new Vector2(2, 0), 1, null).Select(item => item.OrderX));
        Assert.Null(board.GetItem(7, 0));
        Assert.Null(board.GetItem(0, 5));
    }
}
