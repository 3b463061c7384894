// The board as the player sees and touches it.
public partial class SysModel
{
    /// <summary>The pictures of all tiles, in the order in which the tiles were made; empty while nobody watches.</summary>
    public List<MatchItem> cellArr = [];

    /// <summary>The tile that waits for a partner.</summary>
    public MatchItem? lastSelItem;

    /// <summary>Selects the first tile of a swap.</summary>
    public MatchItem? LastSelItem
    {
        set
        {
            resetSel();
            lastSelItem = value;
            if (value != null && value.Level == 1)
                value.ShowSelected(true);
        }
    }

    /// <summary>The tile of a cell; null outside the board and between battles.</summary>
    public MatchItem? getItem(int x, int y) => Session?.Rules.Grid.At(x, y) is { } tile && Session.View != null ? ItemOf(tile) : null;

    public MatchItem ItemOf(BoardTile tile) => cellArr[tile.Index];

    public void resetSel()
    {
        if (lastSelItem != null)
            lastSelItem.ShowSelected(false);
        lastSelItem = null;
    }

    /// <summary>
    /// The player's operation on a tile: selects it, fires a special, or swaps it with the selected neighbour.
    /// Ignored while the board moves or is locked.
    /// </summary>
    public void checkOperate(MatchItem? item)
    {
        if (item == null || !CanOperate)
            return;
        if (lastSelItem == null && item.Level > 1)
            Tap(item.Tile);
        else if (lastSelItem == null || lastSelItem == item)
            LastSelItem = item;
        else if (DistanceChecker(lastSelItem, item))
            Swap(lastSelItem.Tile, item.Tile);
        else
            NewSelect(item);
    }

    /// <summary>Whether the tiles are the same or neighbours.</summary>
    public static bool DistanceChecker(MatchItem first, MatchItem second) =>
        Math.Abs(first.OrderX - second.OrderX) + Math.Abs(first.OrderY - second.OrderY) <= 1;

    // The selection follows a little later; by then the player may have begun something else.
    void NewSelect(MatchItem item)
    {
        if (item.Level == 1)
            item.ShowSelected(true);
        var known = operations;
        Session!.After(StepSeconds, () =>
        {
            if (known != operations)
                return;
            resetSel();
            checkOperate(item);
        });
    }
}
