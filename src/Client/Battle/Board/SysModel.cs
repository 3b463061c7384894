using System.Globalization;

/// <summary>The board of the running battle: its tiles, what the player has selected, and the player's operations.</summary>
public partial class SysModel : Singleton<SysModel>
{
    public const int XLEN = BoardGrid.Columns;
    public const int YLEN = BoardGrid.Rows;
    public const float CellWidth = _checkerboardWidth / XLEN;
    public const float CellHeight = _checkerboardHeight / YLEN;

    const float _checkerboardWidth = 615.2f;
    const float _checkerboardHeight = 440.25f;
    const float SwapSeconds = 0.15f;
    const float StepSeconds = 0.2f;

    int operations;
    bool isSwappingBack;

    /// <summary>The running battle's board; null between battles.</summary>
    public BoardSession? Session { get; internal set; }

    /// <summary>The pictures of all tiles, in the order in which the tiles were made; empty while nobody watches.</summary>
    public List<MatchItem> cellArr = [];

    /// <summary>The tile that waits for a partner.</summary>
    public MatchItem? lastSelItem;

    /// <summary>Recorded steps that automatic play repeats.</summary>
    public List<BattleStep> StepList = [];

    /// <summary>A swap or what follows from it is under way.</summary>
    public bool isMoving => isSwappingBack || Calculate4.Instance.IsBusy;

    /// <summary>The board takes a move now.</summary>
    public bool CanOperate => !Match3Manager.isLocked && !isMoving && Session is { Battle: { BattleTimeOut: false, IsPaused: false } };

    /// <summary>The runs of the current move.</summary>
    public static int ComboNum => Instance.Session?.Rules.ComboNum ?? 0;

    /// <summary>The most runs that one move of the running battle has made.</summary>
    public static int HighestCombo => Instance.Session?.Rules.HighestCombo ?? 0;

    /// <summary>Selects the first tile of a swap.</summary>
    public MatchItem? LastSelItem
    {
        set
        {
            resetSel();
            lastSelItem = value;
            if (value != null && value.Level == 1)
                value.ShowSelected(true);
        }
    }

    public static float GetMatchItemPosX(int column) => (column + 0.5f) * CellWidth - _checkerboardWidth * 0.5f;

    public static float GetMatchItemPosY(int row) => _checkerboardHeight * 0.5f - CellHeight * (row + 0.5f);

    /// <summary>The tile of a cell; null outside the board and between battles.</summary>
    public MatchItem? getItem(int x, int y) => Session?.Rules.Grid.At(x, y) is { } tile && Session.View != null ? ItemOf(tile) : null;

    public MatchItem ItemOf(BoardTile tile) => cellArr[tile.Index];

    public void resetSel()
    {
        if (lastSelItem != null)
            lastSelItem.ShowSelected(false);

        lastSelItem = null;
    }

    /// <summary>
    /// The player's operation on a tile: selects it, fires a special, or swaps it with the selected neighbour.
    /// Ignored while the board moves or is locked.
    /// </summary>
    public void checkOperate(MatchItem? item)
    {
        if (item == null || !CanOperate)
            return;
        if (lastSelItem == null && item.Level > 1)
            Tap(item.Tile);
        else if (lastSelItem == null || lastSelItem == item)
            LastSelItem = item;
        else if (DistanceChecker(lastSelItem, item))
            Swap(lastSelItem.Tile, item.Tile);
        else
            NewSelect(item);
    }

    /// <summary>Fires a special tile. Ignored for a plain one, and while the board takes no move.</summary>
    public void Tap(BoardTile special)
    {
        if (!CanOperate || special.Level <= 1)
            return;
        operations++;
        resetSel();
        Accept(BattleLogType.ClickMatch, BattleEventType.ClickMatch, special.Column, special.Row);
        Calculate4.Instance.PlayTap(special);
    }

    /// <summary>Swaps two neighbours, and back again if that makes no run. Ignored while the board takes no move.</summary>
    public void Swap(BoardTile first, BoardTile second)
    {
        if (!CanOperate || Math.Abs(first.Column - second.Column) + Math.Abs(first.Row - second.Row) != 1)
            return;
        operations++;
        Session!.View?.Swap(first, second, SwapSeconds);
        if (!Session.Rules.TrySwap(first, second))
        {
            GoBack(Session, first, second);
            return;
        }

        Accept(BattleLogType.MoveMatch, BattleEventType.MoveMatch, first.Column, first.Row, second.Column, second.Row);
        Calculate4.Instance.PlaySwap(first, second, StepSeconds);
    }

    /// <summary>Whether the tiles are the same or neighbours.</summary>
    public static bool DistanceChecker(MatchItem first, MatchItem second) =>
        Math.Abs(first.OrderX - second.OrderX) + Math.Abs(first.OrderY - second.OrderY) <= 1;

    /// <summary>Replaces the recorded steps by those of a text such as "1.1|3,2,4,2,|0;2.2|5,1,|0".</summary>
    public void SetAutoBattleStep(string text)
    {
        StepList.Clear();
        foreach (var piece in text.Split(';', ' '))
        {
            if (piece.Length == 0)
                continue;
            var part = piece.Split('.')[1];
            var step = part[..(part.LastIndexOf('|') - 1)];
            LogHub.Error(step);
            StepList.Add(new BattleStep(step));
        }
    }

    public void OnDestroy()
    {
        Session = null;
        Calculate4.Clear();
        operations++;
        isSwappingBack = false;
        lastSelItem = null;
        foreach (var item in cellArr)
        {
            if (item != null)
                item.Close();
        }

        cellArr.Clear();
    }

    void GoBack(BoardSession session, BoardTile first, BoardTile second)
    {
        isSwappingBack = true;
        session.After(StepSeconds, () =>
        {
            session.View?.SwapBack(first, second, SwapSeconds);
            resetSel();
            session.After(StepSeconds, () => isSwappingBack = false);
        });
    }

    // The selection follows a little later; by then the player may have begun something else.
    void NewSelect(MatchItem item)
    {
        if (item.Level == 1)
            item.ShowSelected(true);

        var known = operations;
        Session!.After(StepSeconds, () =>
        {
            if (known != operations)
                return;
            resetSel();
            checkOperate(item);
        });
    }

    void Accept(int logType, int eventType, params int[] cells)
    {
        Session!.Battle.ResetBossWeak();
        Match3Manager.isLocked = true;
        BattleServerModel.Instance.SetBattleResultLog(logType, cells);
        Session.Battle.SetBattleResultEvent(eventType, cells);
    }

    /// <summary>One recorded step of the player.</summary>
    public class BattleStep
    {
        /// <param name="text">The type, "|" and the parameters with commas.</param>
        public BattleStep(string text)
        {
            var parts = text.Split('|');
            StrValue = text;
            StepType = int.Parse(parts[0], CultureInfo.InvariantCulture);
            StepList = parts[1].Split(',');
        }

        /// <summary>A <see cref="BattleEventType"/>.</summary>
        public int StepType { get; }

        public string[] StepList { get; }

        public string StrValue { get; }
    }
}
