/// <summary>A tile of <see cref="SysModelHotProxy"/>. Its scans stop at its own column or row: the cell it would leave.</summary>
public class MatchItemHotProxy
{
    public SysModelHotProxy sysModel = SysModelHotProxy.Instance;

    /// <summary>Whatever the patch wants to remember with the tile.</summary>
    public object? bindData;

    public int _Type;
    public int OrderX;
    public int OrderY;
    public int Level;
    public bool Checked;
    public bool IsRealChange = true;

    public void GetLeft(int x, int y, int type, List<MatchItemHotProxy> list) => Scan(x, y, -1, 0, type, list);

    public void GetRight(int x, int y, int type, List<MatchItemHotProxy> list) => Scan(x, y, 1, 0, type, list);

    public void GetTop(int x, int y, int type, List<MatchItemHotProxy> list) => Scan(x, y, 0, -1, type, list);

    public void GetBot(int x, int y, int type, List<MatchItemHotProxy> list) => Scan(x, y, 0, 1, type, list);

    /// <summary>Fills the list with the run across the cell, the extra record last; empties it when there is none.</summary>
    public void GetRow(int x, int y, int type, MatchItemHotProxy? extra, List<MatchItemHotProxy> list) =>
        FillRun(x, y, 1, 0, type, extra, list);

    /// <summary>Fills the list with the run down through the cell, the extra record last; empties it when there is none.</summary>
    public void GetColl(int x, int y, int type, MatchItemHotProxy? extra, List<MatchItemHotProxy> list) =>
        FillRun(x, y, 0, 1, type, extra, list);

    public List<MatchItemHotProxy> GetLeft(Vector2 pos, int type) => Scan(pos, -1, 0, type);

    public List<MatchItemHotProxy> GetRight(Vector2 pos, int type) => Scan(pos, 1, 0, type);

    public List<MatchItemHotProxy> GetTop(Vector2 pos, int type) => Scan(pos, 0, -1, type);

    public List<MatchItemHotProxy> GetBot(Vector2 pos, int type) => Scan(pos, 0, 1, type);

    /// <summary>The run across the cell with the extra record in its middle; empty when there is none.</summary>
    public List<MatchItemHotProxy> GetRow(Vector2 pos, int type, MatchItemHotProxy? extra) =>
        Run(GetLeft(pos, type), GetRight(pos, type), extra);

    /// <summary>The run down through the cell with the extra record in its middle; empty when there is none.</summary>
    public List<MatchItemHotProxy> GetColl(Vector2 pos, int type, MatchItemHotProxy? extra) =>
        Run(GetTop(pos, type), GetBot(pos, type), extra);

    static List<MatchItemHotProxy> Run(List<MatchItemHotProxy> before, List<MatchItemHotProxy> after, MatchItemHotProxy? extra) =>
        before.Count + after.Count < 2 ? [] : ArrayUtils.ListPlus(before, after, extra);

    void FillRun(int x, int y, int stepX, int stepY, int type, MatchItemHotProxy? extra, List<MatchItemHotProxy> list)
    {
        list.Clear();
        Scan(x, y, -stepX, -stepY, type, list);
        Scan(x, y, stepX, stepY, type, list);
        if (list.Count < 2)
            list.Clear();
        else if (extra != null)
            list.Add(extra);
    }

    List<MatchItemHotProxy> Scan(Vector2 pos, int stepX, int stepY, int type)
    {
        var list = new List<MatchItemHotProxy>();
        Scan((int)pos.X, (int)pos.Y, stepX, stepY, type, list);
        return list;
    }

    void Scan(int x, int y, int stepX, int stepY, int type, List<MatchItemHotProxy> list)
    {
        while (true)
        {
            x += stepX;
            y += stepY;
            if ((stepX != 0 ? x == OrderX : y == OrderY) || sysModel.GetItem(x, y) is not { } item || item._Type != type)
                return;
            list.Add(item);
        }
    }
}
