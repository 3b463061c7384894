/// <summary>Looks for legal swaps on the patch's copy of the board.</summary>
public class SupportHotProxy
{
    /// <summary>The neighbours in the order in which they are tried: below, above, right, left.</summary>
    public static List<(int X, int Y)> aroundList = [(0, 1), (0, -1), (1, 0), (-1, 0)];

    /// <summary>The run that the last possible move would make.</summary>
    public List<MatchItemHotProxy> NeiObjOld = [];

    readonly List<MatchItemHotProxy> listCol = [];
    readonly List<MatchItemHotProxy> listRow = [];

    /// <summary>Whether the record would make a run in the target's cell.</summary>
    public bool CanMove(MatchItemHotProxy item, MatchItemHotProxy target)
    {
        item.GetColl(target.OrderX, target.OrderY, item._Type, null, listCol);
        item.GetRow(target.OrderX, target.OrderY, item._Type, null, listRow);
        listCol.Add(target);
        listCol.AddRange(listRow);
        if (listCol.Count < 3)
            return false;
        NeiObjOld = [.. listCol];
        return true;
    }

    /// <summary>The first neighbour with which the record of the cell makes a run.</summary>
    public MatchItemHotProxy? MoveChecker(int x, int y)
    {
        var item = SysModelHotProxy.Instance.GetItem(x, y)!;
        foreach (var (stepX, stepY) in aroundList)
        {
            if (SysModelHotProxy.Instance.GetItem(x + stepX, y + stepY) is { } neighbour && CanMove(item, neighbour))
                return neighbour;
        }
        return null;
    }

    /// <summary>For the patch to fill.</summary>
    public MatchItemHotProxy? IsNoMoreMove() => null;
}
