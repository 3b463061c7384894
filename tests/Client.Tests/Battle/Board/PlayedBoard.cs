/*
 * Plays the match-3 board without a full battle: as the board's host it answers with fixed or
 * settable values and writes down the inputs and results that the board reports. The constructor
 * fills the tables and seeds the random stream before it opens the board, and builds a scene only
 * when time runs frame by frame. Step plays one frame, and Run and RunUntilFree repeat it.
 * OnResult unlocks the board once no combo follows, which stands for the player's next turn.
 * Board, tables and notifications are shared, so dispose of one instance before opening the next.
 */
using System.Collections;
using System.Numerics;
using Orvex.Battles;
using Orvex.Engine;
using Orvex.UI;

/// <summary>A whole board with tiles and a battle that only unlocks the player's next turn. The test moves its clock.</summary>
sealed class PlayedBoard : IBoardHost, IDisposable
{
    /// <summary>
    /// Seconds of game time in one step, so a test can compare smooth and jerky play.
    /// </summary>
    readonly float frame;
    readonly bool atOnce;

    /// <param name="atOnce">It has no pictures, and its time jumps to whatever is due next.</param>
    public PlayedBoard(int seed, float frame = 1 / 60f, bool atOnce = false, int[]? chances = null)
    {
        this.frame = frame;
        this.atOnce = atOnce;
        Stage.OpenBundles();
        FillTables(chances ?? [120, 90, 60, 40, 20]);
        BattleServerModel.Clear();
        RandomBattle.InitRandomSeed(seed);
        NotificationManager.Instance.Add(ApplicationCMD.MATCH3_RESULT, OnResult);
        Match3Manager.Open(this);
        if (!atOnce)
            Match3Manager.Init(NewRoot());
    }

    public BattleScheduler Scheduler { get; } = new();
    public List<Hashtable> Results { get; } = [];
    public List<string> Inputs { get; } = [];

    public int BattleType { get; set; } = global::BattleType.STAGE_LEVEL;
    public string ComboBRtype => nameof(ConfCombos.CombobonusRate);
    public bool IsInBattle { get; set; } = true;
    public bool IsDecided { get; set; }
    public bool HasLivingEnemy => Columns.Count > 0;
    public bool AllowsSpecials => true;
    public bool BattleTimeOut => false;
    public bool isSkillCom => true;
    public bool IsUseMatchItem { get; set; }
    public bool IsFirstMatchAfterUse { get; set; }
    public List<int> Columns { get; set; } = [4];

    public static SysModel Board => SysModel.Instance;

    /// <summary>
    /// An idle board is not enough: after a clear, isLocked has to be released too, which OnResult
    /// does only for a result without a further combo.
    /// </summary>
    public bool IsFree => !Board.isMoving && !Match3Manager.isLocked;

    /// <summary>
    /// The handler goes first, so a result sent while the board closes can't reach Results any
    /// more.
    /// </summary>
    public void Dispose()
    {
        NotificationManager.Instance.Remove(ApplicationCMD.MATCH3_RESULT, OnResult);
        Scheduler.Close();
        Match3Manager.OnDestroy();
    }

    public void Step()
    {
        // The board updates last and so sees what notices, timers, engine and scheduler have done
        // in the same frame.
        NotificationManager.Instance.Update();
        TimerManager.Update();
        EngineLoop.Step(frame);
        Scheduler.Advance(frame);
        Match3Manager.OnUpdate();
    }

    public void Run(float seconds)
    {
        // The millisecond of slack absorbs rounding: six frames of 1/60 may add up to slightly
        // less than 0.1, which would otherwise cost a seventh step.
        for (var end = Clock.Time + seconds - 0.001; Clock.Time < end; )
            Step();
    }

    public void RunUntilFree(float atMost = 120)
    {
        // At once, the scheduler first jumps through all that is due; the loop below then only
        // steps if the board is still not free.
        while (atOnce && Scheduler.AdvanceToNext()) { }

        // The limit is in game time, and it is checked only while the board is not free.
        for (var end = Clock.Time + atMost; !IsFree; Step())
            Assert.True(Clock.Time < end, "The board stays locked.");
    }

    /// <summary>Lays the board out as text: a digit is a colour, a dot a tile that lines up with nothing.</summary>
    public void Lay(params string[] rows)
    {
        foreach (var item in Board.cellArr)
        {
            // Rows are read from the top, columns from the left. The digit 4 becomes type 4, while
            // a dot on the tile with index 7 becomes 107, beyond the digits' range.
            item.Tile.Type = rows[item.OrderY][item.OrderX] is var cell and not '.' ? cell - '0' : 100 + item.Tile.Index;
            item.fillBit();
        }
    }

    public void Swap(int column, int row, int column2, int row2)
    {
        // The first cell becomes the selection, so that checkOperate takes the second one as its
        // partner.
        Board.LastSelItem = Board.getItem(column, row);
        Board.checkOperate(Board.getItem(column2, row2));
    }

    /// <summary>Swaps the first tile from the given one on that has a legal swap.</summary>
    public void PlayAnyMove(int from)
    {
        // The search wraps round the end of the grid and ends only at a legal swap, so the board
        // must have one.
        for (var i = 0; ; i++)
        {
            var tile = Board.Session!.Rules.Grid.Tiles[(from + i) % BoardGrid.Size];
            if (Board.Session.Rules.Grid.PartnerOf(tile) is not { } partner)
                continue;
            Board.Swap(tile, partner);
            return;
        }
    }

    /// <summary>
    /// Column, row, type and level follow each other: a tile of type 4 and level 0 at column 2, row
    /// 1 reads "2140".
    /// </summary>
    public string Tiles() =>
        string.Concat(Board.Session!.Rules.Grid.Tiles.Select(tile => $"{tile.Column}{tile.Row}{tile.Type}{tile.Level} "));

    public IEnumerable<int> HeroElements() => [2, 2, 2, 4, 5];

    public List<int> EnemyColumns() => Columns;

    public void ResetBossWeak() { }

    /// <summary>
    /// A swap of (2,1) with (2,2) is kept as "1|2,1,2,2", the form the tests compare.
    /// </summary>
    public void SetBattleResultEvent(int eventType, params int[] values) => Inputs.Add($"{eventType}|{string.Join(',', values)}");

    public bool CastReadySkill(Random chance) => false;

    public bool ChooseTarget(int? position) => position == null;

    public void CastSkill(int heroIndex) => Inputs.Add($"skill {heroIndex}");

    public bool ChooseItemTarget(bool isHero, int position) => isHero;

    public bool UseItem(int id) => false;

    /// <summary>Where the middle of a cell is on the screen.</summary>
    public static Vector2 PointOf(int column, int row) => Camera.Active[0].WorldToScreen(Board.getItem(column, row)!.WorldPos);

    /// <summary>
    /// PointOf needs the camera, and pointer input reaches the tiles through the canvas with its
    /// raycaster.
    /// </summary>
    static SceneObject NewRoot()
    {
        new SceneObject("Camera").AddComponent<Camera>();
        var canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<CanvasScaler>();
        canvas.AddComponent<CanvasRaycaster>();
        var root = new SceneObject("Board", canvas.Transform);
        root.AddComponent<Image>().Transform.SizeDelta = new(615, 440);
        return root;
    }

    static void FillTables(int[] chances)
    {
        // Rows of an earlier board would survive a shorter list, so they are cleared; an empty
        // list leaves no combo row at all.
        ConfCombos.dic.Clear();
        for (var i = 0; i < chances.Length; i++)
            ConfCombos.dic[i + 1] = new ConfCombos { sn = i + 1, CombobonusRate = chances[i] };

        foreach (var (runs, weight) in new[] { (1, 70), (2, 20), (3, 10) })
            ConfSpecialBlock.dic[runs] = new ConfSpecialBlock { sn = runs, SpecialBlockRate = weight };
        for (var count = 1; count <= 5; count++)
            ConfInitialBlock.dic[count] = new ConfInitialBlock
            {
                sn = count,
                InitialBlockRate = 17 + 3 * count,
                InitialBlockRateAW = 30,
            };
    }

    void OnResult(object? value)
    {
        var result = (Hashtable)value!;
        Results.Add(result);
        // While a combo follows, the lock stays on, or a test could move between two clears of the
        // same turn.
        if (!(bool)result["iscombonext"]!)
            Match3Manager.isLocked = false;
    }
}
