using System.Numerics;

namespace Orvex.Engine;

public enum Axis
{
    Horizontal,
    Vertical,
}

/// <summary>What decides how many cells stand side by side: the room, or a fixed number.</summary>
public enum GridLimit
{
    Flexible,
    FixedColumns,
    FixedRows,
}

/// <summary>Places its children in cells of one size.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize = new(100);
    public Vector2 Spacing;

    /// <summary>Whether a row fills before the next one begins, or a column.</summary>
    public Axis StartAxis;
    public GridLimit Limit;

    /// <summary>Number of columns or rows, if that is fixed.</summary>
    public int Count = 1;

    public override Vector2 PreferredSize => PaddingSize + SizeOf(Columns(Children.Count), Rows(Children.Count));

    public override void Arrange()
    {
        var cells = Children;
        var columns = Columns(cells.Count);
        var rows = Rows(cells.Count);
        var start = StartOf(SizeOf(columns, rows));
        for (var i = 0; i < cells.Count; i++)
        {
            var (column, row) = StartAxis == Axis.Horizontal ? (i % columns, i / columns) : (i / rows, i % rows);
            cells[i].Size = CellSize;
            Put(cells[i], start + new Vector2(column, row) * (CellSize + Spacing));
        }
    }

    int Columns(int children) =>
        Limit switch
        {
            GridLimit.FixedColumns => Math.Min(Count, Math.Max(children, 1)),
            GridLimit.FixedRows => Divide(children, Count),
            _ => StartAxis == Axis.Horizontal ? Math.Clamp(Fitting(0), 1, Math.Max(children, 1)) : Divide(children, Rows(children)),
        };

    int Rows(int children) =>
        Limit switch
        {
            GridLimit.FixedRows => Math.Min(Count, Math.Max(children, 1)),
            GridLimit.FixedColumns => Divide(children, Count),
            _ => StartAxis == Axis.Vertical ? Math.Clamp(Fitting(1), 1, Math.Max(children, 1)) : Divide(children, Columns(children)),
        };

    /// <summary>Cells that have room side by side.</summary>
    int Fitting(int axis) => (int)((Transform.Size[axis] - PaddingSize[axis] + Spacing[axis] + 0.01f) / (CellSize[axis] + Spacing[axis]));

    static int Divide(int children, int by) => Math.Max((children + by - 1) / Math.Max(by, 1), 1);

    Vector2 SizeOf(int columns, int rows) => new Vector2(columns, rows) * (CellSize + Spacing) - Spacing;
}
