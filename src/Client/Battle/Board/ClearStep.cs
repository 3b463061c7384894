/// <summary>A tile that a step has cleared, or that stays as the special its run has made.</summary>
public struct ClearedTile
{
    public BoardTile Tile;

    /// <summary>It is the special that the move has made, and keeps its place.</summary>
    public bool Stays;

    /// <summary>Cell and type before the step.</summary>
    public int Column;
    public int Row;
    public int Type;

    /// <summary>Its row when its turn to be refilled came: tiles cleared above it have moved it up.</summary>
    public int RefillRow;

    /// <summary>The row below the board from which it enters again.</summary>
    public int EntryRow;

    /// <summary>What it shows after the step. The tile itself may have changed once more, when a dead board was mixed.</summary>
    public int NewType;
    public int NewLevel;
}

/// <summary>What one clearing of the board did. The rules use the same object for the next one.</summary>
public sealed class ClearStep(IReadOnlyList<BoardTile> moved)
{
    public ClearedTile[] Cleared { get; } = new ClearedTile[BoardGrid.Size];

    public int Count { get; internal set; }

    /// <summary>The tiles from the topmost gap of a column down: those that close up and those that enter.</summary>
    public IReadOnlyList<BoardTile> Moved { get; } = moved;

    /// <summary>Another step of the same move follows.</summary>
    public bool Continues { get; internal set; }

    public int ComboNum { get; internal set; }
}
