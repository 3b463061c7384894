/// <summary>The simulated board: its tiles, the selection and the player's operations. <see cref="BoardRules"/> decide what they do.</summary>
public class ServerMatch3Model : Singleton<ServerMatch3Model>
{
    const int RefusedSound = 6;

    /// <summary>The tiles in the order in which they were made.</summary>
    readonly List<ServerMatchItem> cellArr = new(BoardGrid.Size);

    BoardRules? rules;
    ServerMatchItem? lastSelItem;

    /// <summary>The runs of the current move.</summary>
    public static int ComboNum => Instance.rules?.ComboNum ?? 0;

    /// <summary>A move is being resolved. Only one that mixes the board takes more than a moment.</summary>
    public bool isMoving { get; set; }

    public BoardRules Rules => rules!;

    /// <summary>Selects the first tile of a swap.</summary>
    public ServerMatchItem? LastSelItem
    {
        set => lastSelItem = value;
    }

    /// <summary>Whether the tiles are the same or neighbours.</summary>
    public static bool DistanceChecker(ServerMatchItem a, ServerMatchItem b) =>
        Math.Abs(a.OrderX - b.OrderX) + Math.Abs(a.OrderY - b.OrderY) <= 1;

    /// <summary>Draws the colours of a new board.</summary>
    public void Fill(BoardOptions options)
    {
        OnDestroy();
        rules = new BoardRules(options, new BattleDraws(), ServerBattleManager.Instance);
        foreach (var tile in rules.Grid.Tiles)
            cellArr.Add(new(tile));
    }

    public ServerMatchItem ItemOf(BoardTile tile) => cellArr[tile.Index];

    /// <summary>The tile of a cell; null outside the board.</summary>
    public ServerMatchItem? getItem(int x, int y) => Rules.Grid.At(x, y) is { } tile ? ItemOf(tile) : null;

    public void resetSel() => lastSelItem = null;

    /// <summary>Selects a tile, fires a special, or swaps it with the selected neighbour; not on a moving or locked board.</summary>
    public void checkOperate(ServerMatchItem item)
    {
        if (isMoving || ServerMatch3Manager.isLocked || item == lastSelItem)
            return;
        var first = lastSelItem;
        resetSel();
        if (first != null && DistanceChecker(first, item))
            Swap(first, item);
        else if (item.Level > 1)
            Tap(item);
        else
            LastSelItem = item;
    }

    public void OnDestroy()
    {
        rules = null;
        isMoving = false;
        resetSel();
        cellArr.Clear();
    }

    void Tap(ServerMatchItem special)
    {
        Accept();
        ServerMatch3Calculate.Instance.checkCell3_click(special);
    }

    void Swap(ServerMatchItem first, ServerMatchItem second)
    {
        if (!Rules.TrySwap(first.Tile, second.Tile))
        {
            SoundManager.Instance.PlaySound(RefusedSound);
            return;
        }
        Accept();
        ServerMatch3Calculate.Instance.checkCell2();
    }

    void Accept()
    {
        ServerBattleManager.Instance.battleInfo!.ResetBossWeak();
        isMoving = ServerMatch3Manager.isLocked = true;
    }
}
