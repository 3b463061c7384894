/// <summary>A cleared tile as the battle gets it.</summary>
public class MatchFightData
{
    /// <summary>Where it was in the world.</summary>
    public Vector2 pos { get; private set; }

    /// <summary>Its column and row.</summary>
    public Vector2 gridPos { get; private set; }

    public int type { get; private set; }

    public void updateData(MatchItem item)
    {
        pos = new(item.WorldPos.X, item.WorldPos.Y);
        gridPos = new(item.OrderX, item.OrderY);
        type = item._Type;
    }
}
