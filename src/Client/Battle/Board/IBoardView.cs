/// <summary>The pictures of the board's tiles. They are told what the rules have done and how long they have to show it.</summary>
public interface IBoardView
{
    /// <summary>The two slide into each other's cells.</summary>
    void Swap(BoardTile first, BoardTile second, float seconds);

    /// <summary>The swap has made no run: they slide back.</summary>
    void SwapBack(BoardTile first, BoardTile second, float seconds);

    /// <summary>The tile stands in its cell and shows what it is.</summary>
    void Place(BoardTile tile);

    /// <summary>A special goes off.</summary>
    void Explode(BoardTile special);

    void Hide(BoardTile tile);

    void Burst(BoardTile tile);

    /// <summary>The cleared tile takes its new colour below the board, or stays as a special.</summary>
    void Refill(ClearedTile cleared, MatchFightData card);

    void Land(BoardTile tile, float seconds);

    /// <summary>The tile that waited for a partner waits no more.</summary>
    void Deselect();

    /// <summary>The battle is over, and its board goes.</summary>
    void Close();
}
