/// <summary>
/// One tile of the board. It lives as long as the battle: when it is cleared it takes a new colour
/// and enters its column again from below.
/// </summary>
public sealed class BoardTile(int index)
{
    /// <summary>Its place in the order in which the tiles were made; never changes.</summary>
    public readonly int Index = index;

    public int Column;

    /// <summary>0 is the top row; gaps close upward.</summary>
    public int Row;

    /// <summary>The colour 1 to 5, or one of the rare kinds 6, 7 and 99.</summary>
    public int Type;

    /// <summary>1 plain, 2 cross bomb, 3 colour bomb.</summary>
    public int Level = 1;

    /// <summary>The current move has made it special: it stays when its run is cleared, and fires only what it was before.</summary>
    public bool Promoted;

    /// <summary>The special level it had before the current move promoted it, else 0.</summary>
    public int FormerLevel;

    /// <summary>Its own run check has found a run since it was last cleared.</summary>
    public bool Checked;

    /// <summary>A rare kind that changes places with any neighbour, also without a run.</summary>
    public bool IsFreeMover => Type == 7;

    /// <summary>A rare kind that begins no run, and that no free mover can push away.</summary>
    public bool IsFixed => Type == 99;

    /// <summary>The level that decides what it does when it is hit.</summary>
    public int FiringLevel => Promoted ? FormerLevel : Level;

    public void MakePlain(int type)
    {
        Type = type;
        Level = 1;
        Promoted = false;
        FormerLevel = 0;
    }

    public void Exchange(BoardTile other)
    {
        (Type, other.Type) = (other.Type, Type);
        (Level, other.Level) = (other.Level, Level);
    }
}
