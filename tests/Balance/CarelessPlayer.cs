/*
 * Makes one move: among the runs of two level 1 tiles it swaps the one with the fewest tiles in
 * enemy columns. Without such a run AutoPlayer moves instead, and false without a move means that
 * the board can't be operated.
 */
namespace Kettlehelm.Balance;

/// <summary>Casts nothing, leaves special tiles alone, and makes the run that hits the fewest enemies.</summary>
static class CarelessPlayer
{
    /// <summary>
    /// Refilled for each run that is counted, so two games must not play at the same time.
    /// </summary>
    static readonly TileSet run = new();

    public static bool Play(Random chance)
    {
        if (SysModel.Instance is not { CanOperate: true, Session: { Battle: var battle, Rules.Grid: var grid } } board)
            return false;
        var columns = battle.EnemyColumns();
        var runs = grid.Cells.Where(static cell => cell.Level == 1).Select(cell => (Tile: cell, Partner: grid.PartnerOf(cell)));
        if (runs.Where(static pair => pair.Partner?.Level == 1).OrderBy(Hits).FirstOrDefault() is not (var tile, { } partner))
            return AutoPlayer.Play(chance);
        board.Swap(tile, partner);
        return true;

        int Hits((BoardTile Tile, BoardTile? Partner) pair)
        {
            grid.ListRunAt(pair.Tile, pair.Partner!, run);
            // The grid counts columns from 0, the battle from 1.
            return Enumerable.Range(0, run.Count).Count(at => columns.Contains(run[at].Column + 1));
        }
    }
}
