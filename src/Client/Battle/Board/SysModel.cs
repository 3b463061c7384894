using System.Collections;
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
    const int RefusedSound = 6;

    int operations;

    /// <summary>The running battle's board; null between battles.</summary>
    public BoardSession? Session { get; internal set; }

    /// <summary>All tiles in the order in which they were made, column by column from the top.</summary>
    public List<MatchItem> cellArr = [];

    /// <summary>The tile that waits for a partner.</summary>
    public MatchItem? lastSelItem;

    /// <summary>A swap or what follows from it is under way; the player can't operate.</summary>
    public bool isMoving;

    /// <summary>Recorded steps that automatic play repeats.</summary>
    public List<BattleStep> StepList = [];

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
    public MatchItem? getItem(int x, int y) => Session?.Rules.Grid.At(x, y) is { } tile ? ItemOf(tile) : null;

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
        if (item == null || isMoving || Match3Manager.isLocked)
            return;

        if (lastSelItem == null && item.Level > 1)
            Tap(item);
        else if (lastSelItem == null || lastSelItem == item)
            LastSelItem = item;
        else if (DistanceChecker(lastSelItem, item))
            Swap(lastSelItem, item);
        else
            NewSelect(item);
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
        Session?.Close();
        Session = null;
        operations++;
        isMoving = false;
        lastSelItem = null;
        foreach (var item in cellArr)
        {
            if (item != null)
                item.Close();
        }

        cellArr.Clear();
    }

    void Tap(MatchItem special)
    {
        var session = Session!;
        session.Battle.ResetBossWeak();
        Begin();
        Match3Manager.isLocked = true;
        resetSel();
        Record(BattleLogType.ClickMatch, BattleEventType.ClickMatch, special.OrderX, special.OrderY);
        session.Play(Calculate4.Instance.PlayTap(special));
    }

    void Swap(MatchItem first, MatchItem second)
    {
        var session = Session!;
        Begin();
        first.MoveOnto(second, SwapSeconds);
        second.MoveOnto(first, SwapSeconds);
        if (!session.Rules.TrySwap(first.Tile, second.Tile))
        {
            session.Play(GoBack(first, second));
            return;
        }

        session.Battle.ResetBossWeak();
        Match3Manager.isLocked = true;
        Record(BattleLogType.MoveMatch, BattleEventType.MoveMatch, first.OrderX, first.OrderY, second.OrderX, second.OrderY);
        session.Play(Accept(first, second));
    }

    IEnumerator Accept(MatchItem first, MatchItem second)
    {
        yield return Wait.Seconds(StepSeconds);
        first.fillBit();
        second.fillBit();
        resetSel();
        // The end of the enemies' turn may have unlocked the board a moment after the swap.
        Match3Manager.isLocked = true;
        yield return Calculate4.Instance.PlaySwap();
    }

    IEnumerator GoBack(MatchItem first, MatchItem second)
    {
        yield return Wait.Seconds(StepSeconds);
        SoundManager.Instance.PlaySound(RefusedSound);
        first.MoveBack(SwapSeconds);
        second.MoveBack(SwapSeconds);
        resetSel();
        yield return Wait.Seconds(StepSeconds);
        isMoving = false;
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

    void Begin()
    {
        operations++;
        isMoving = true;
    }

    void Record(int logType, int eventType, params int[] cells)
    {
        BattleServerModel.Instance.SetBattleResultLog(logType, cells);
        Session!.Battle.SetBattleResultEvent(eventType, cells);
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
