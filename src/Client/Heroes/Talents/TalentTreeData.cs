/// <summary>The shape of a talent tree. A row has one cell in the middle (0), or one on the left (1) and one on the right (2).</summary>
public class TalentTreeData(int treeId)
{
    public readonly int treeId = treeId;

    readonly Dictionary<int, List<int>> treeRowDict = [];

    public void SetNode(int row, int column)
    {
        if (!treeRowDict.TryGetValue(row, out var columns))
            treeRowDict[row] = columns = [];
        columns.Add(column);
    }

    /// <summary>Null below the last row; the first is 1.</summary>
    public List<int>? GetTreeRowNodeList(int row) => treeRowDict.GetValueOrDefault(row);
}
