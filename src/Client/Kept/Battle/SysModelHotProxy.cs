/// <summary>A copy of the board without pictures, for patch code to fill and to ask.</summary>
public class SysModelHotProxy : Singleton<SysModelHotProxy>
{
    public int XLEN = BoardGrid.Columns;
    public int YLEN = BoardGrid.Rows;

    /// <summary>The records row by row; empty places until they are saved.</summary>
    public List<MatchItemHotProxy?> cellList = [];

    public void InitCellList() => cellList = [.. new MatchItemHotProxy?[Math.Max(XLEN * YLEN, 0)]];

    public MatchItemHotProxy? GetItem(int x, int y) => x >= 0 && x < XLEN && y >= 0 && y < YLEN ? cellList[x + y * XLEN] : null;

    public void SaveItem(MatchItemHotProxy item) => cellList[item.OrderX + item.OrderY * XLEN] = item;

    /// <summary>Moves the record into the cell; type and level stay its own.</summary>
    public void SaveItem(int x, int y, int type, int level, MatchItemHotProxy item)
    {
        (item.OrderX, item.OrderY) = (x, y);
        SaveItem(item);
    }

    /// <summary>For the patch to fill.</summary>
    public void AddItem(object item) { }
}
