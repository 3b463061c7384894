using System.Globalization;

/// <summary>The board of the running battle: its tiles and the player's operations.</summary>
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

    public static float GetMatchItemPosX(int column) => (column + 0.5f) * CellWidth - _checkerboardWidth * 0.5f;

    public static float GetMatchItemPosY(int row) => _checkerboardHeight * 0.5f - CellHeight * (row + 0.5f);

    /// <summary>Fires a special tile. Ignored for a plain one, and while the board takes no move.</summary>
    public void Tap(BoardTile special)
    {
        if (!CanOperate || special.Level <= 1)
            return;
        operations++;
        Session!.View?.Deselect();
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
        Session?.View?.Close();
        Session = null;
        Calculate4.Clear();
        operations++;
        isSwappingBack = false;
    }

    void GoBack(BoardSession session, BoardTile first, BoardTile second)
    {
        isSwappingBack = true;
        session.After(StepSeconds, () =>
        {
            session.View?.SwapBack(first, second, SwapSeconds);
            session.View?.Deselect();
            session.After(StepSeconds, () => isSwappingBack = false);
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
