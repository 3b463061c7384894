/// <summary>A cleared tile as the battle gets it.</summary>
public class MatchFightData(int column, int row, int type)
{
    public int Column { get; } = column;

    /// <summary>0 is the top row, next to the enemies.</summary>
    public int Row { get; } = row;

    public int type { get; } = type;

    public Vector2 gridPos => new(Column, Row);

    /// <summary>Where it was in the world; known only on a board that is shown.</summary>
    public Vector2 pos { get; set; }

    /// <summary>What its card sounds like when it lands, because the run has made a special; else 0.</summary>
    public int SpecialSoundId { get; set; }
}
