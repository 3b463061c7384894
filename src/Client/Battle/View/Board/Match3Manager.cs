using Orvex.UI;

/// <summary>
/// Sets the board up for a battle, shows it on the battle's screen, turns the player's touches into operations, and takes it down.
/// </summary>
public static class Match3Manager
{
    const float DragThreshold = 0.1f;
    const int LastPresetLine = 29;

    /// <summary>Below the board, by column: the tiles rise from there when the battle begins.</summary>
    static readonly float[] StartOffsets = [680, 620, 560, 500, 560, 620, 680];

    static SceneObject? cellCan;

    /// <summary>The tile under the finger while a drag is open.</summary>
    static MatchItem? curSelected;
    static Vector3 mousePos;

    /// <summary>The battle whose board is open.</summary>
    public static IBoardHost? Battle => Board.Session?.Battle;

    public static Supporter? supporter { get; private set; }

    /// <summary>The board plays by itself; touches are ignored.</summary>
    public static bool isAutoBattle { get; set; }

    /// <summary>The player can't operate. Set by every accepted move, taken back when the player's turn opens.</summary>
    public static bool isLocked
    {
        get;
        set
        {
            field = value;
            if (value)
                Locks++;
        }
    }

    /// <summary>How often it has been locked. An unlock that waits is void when this has changed meanwhile.</summary>
    public static int Locks { get; private set; }

    /// <summary>The level of the battle. The first four of the tutorial give no hints.</summary>
    public static int guideLevelId { get; set; } = 1;

    /// <summary>The steps that the tutorial's battle has resolved.</summary>
    public static int matchStep { get; set; }

    /// <summary>The tutorial's colours, by column.</summary>
    public static Dictionary<int, ConfElement> CurElementDic { get; } = [];

    /// <summary>The number of each column's next preset colour.</summary>
    public static Dictionary<int, int> CurElementUseDic { get; } = [];

    static SysModel Board => SysModel.Instance;

    /// <summary>Lays out the board of a battle, without pictures.</summary>
    public static void Open(IBoardHost battle)
    {
        OnDestroy();
        isAutoBattle = isLocked = false;
        matchStep = 0;
        var options = LevelOptions(GuideManager.Instance.IsLocalGuideBattle ? ConfLevelInfo.Get(guideLevelId) : null, battle.ComboBRtype);
        BattleKinds.Of(battle.BattleType)!.WeighColours(HeroesOfEach(battle));
        Board.Session = new BoardSession(options, battle);
    }

    /// <summary>A board with all colours alike, or with those that a level of the tutorial has laid out.</summary>
    /// <param name="comboColumn">Of the combo table.</param>
    public static BoardOptions LevelOptions(ConfLevelInfo? tutorial, string comboColumn)
    {
        LevelModel.SetElement(tutorial?.element ?? [1, 2, 3, 4, 5]);
        CurElementDic.Clear();
        CurElementUseDic.Clear();
        foreach (var (column, preset) in (tutorial?.elementBoard ?? []).Index())
        {
            CurElementDic[column] = ConfElement.Get(preset)!;
            CurElementUseDic[column] = 1;
        }

        return new()
        {
            Colours = LevelModel.Colours,
            ForcedRunWeights = [.. Enumerable.Range(1, 3).Select(runs => ConfSpecialBlock.Get(runs)!.SpecialBlockRate)],
            ForcedComboChance = combo => tutorial != null ? null : ForcedComboChance(combo, comboColumn),
            PresetColour = tutorial != null ? NextPreset : null,
        };
    }

    /// <summary>Shows the open board below the given object, and lets the player touch it.</summary>
    public static void Init(SceneObject root)
    {
        cellCan = root;
        EngineUtil.ClearChildrenImmediate(root.Transform);
        Board.Session!.View = new BoardPictures();
        MakeTiles();
        supporter = new Supporter();
        if (guideLevelId is not (>= 101 and <= 104))
            supporter.Start();

        var touches = UIEventListener.Get(root);
        touches.onDown = touchcBegin;
        touches.onUpEvent = touchEnd;
    }

    /// <summary>Raises the tiles into their cells, the middle columns first.</summary>
    public static void RaiseTiles()
    {
        foreach (var item in Board.cellArr)
            item.Rise();
    }

    /// <summary>Follows an open drag; called every frame.</summary>
    public static void OnUpdate()
    {
        if (curSelected == null || Board.isMoving || isLocked || isAutoBattle)
            return;
        SwitchDirection(mousePos - GetMousePosition());
    }

    public static void OnDestroy()
    {
        if (cellCan != null)
        {
            var touches = UIEventListener.Get(cellCan);
            touches.onDown = null;
            touches.onUpEvent = null;
        }

        cellCan = null;
        supporter?.Stop();
        supporter = null;
        DropDrag();
        Board.OnDestroy();
    }

    static int[] HeroesOfEach(IBoardHost battle)
    {
        var counts = new int[5];
        foreach (var element in battle.HeroElements())
            counts[element - 1]++;

        return counts;
    }

    static int? ForcedComboChance(int combo, string column) =>
        ConfCombos.Get(combo) is { } row ? ConfigUtil.GetFieldValue<int>(row, column) : null;

    static int NextPreset(int column)
    {
        if (!CurElementUseDic.TryGetValue(column, out var line) || line > LastPresetLine)
            return 0;
        CurElementUseDic[column] = line + 1;
        return ConfigUtil.GetFieldValue<int>(CurElementDic[column], $"line{line}");
    }

    static void MakeTiles()
    {
        var template = AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(
            ResourcePath.GetUITemplatePath("Battle/MatchItem"),
            AssetPathManager.Instance.GetAssetExtensionName(AssetType.GameUI)!
        )!;
        foreach (var tile in Board.Session!.Rules.Grid.Tiles)
        {
            var item = template.Copy(cellCan!.Transform).GetComponent<MatchItem>()!;
            item.Name = "MatchItem";
            item.Tile = tile;
            Board.cellArr.Add(item);
            item.fillBit();
            item.Shift(new(0, -StartOffsets[tile.Column]));
        }
    }

    static void touchcBegin(SceneObject _)
    {
        DropDrag();
        if (isAutoBattle || !Board.CanOperate || JewelTouchChecker() is not { } item)
            return;
        NotificationManager.Instance.Notify(Supporter.StopSupporter);
        NotificationManager.Instance.Notify(Supporter.RefreshTimeEvent);
        if (IsRefused(item))
            return;
        curSelected = item;
        item.Press(true);
        mousePos = GetMousePosition();
    }

    static void touchEnd(SceneObject _, PointerEvent touch)
    {
        var pressed = curSelected;
        DropDrag();
        // A touch that the window has lost is no tap.
        if (pressed == null || isAutoBattle || !touch.MayClick || JewelTouchChecker() is not { } item)
            return;
        if (item != pressed && !SysModel.DistanceChecker(item, pressed))
            Board.resetSel();

        Board.checkOperate(item);
    }

    /// <summary>The tile under the finger.</summary>
    static MatchItem? JewelTouchChecker()
    {
        var place = cellCan!.Transform.ToLocal(GetMousePosition());
        return Board.cellArr.Find(item => item.Covers(new(place.X, place.Y)));
    }

    /// <summary>The finger's place in the scene.</summary>
    public static Vector3 GetMousePosition()
    {
        var position = EngineUtil.GetInputPos();
        return Camera.Active.Count > 0 ? Camera.Active[0].ScreenToWorld(new(position.X, position.Y)) : position;
    }

    // The way points from the finger back to where it came down.
    static void SwitchDirection(Vector3 way)
    {
        var (x, y) = (Math.Abs(way.X), Math.Abs(way.Y));
        if (way.Length() <= DragThreshold || x == y)
        {
            curSelected!.Follow(-way);
            return;
        }

        var item = curSelected!;
        var neighbour =
            x > y ? Board.getItem(item.OrderX - Math.Sign(way.X), item.OrderY) : Board.getItem(item.OrderX, item.OrderY + Math.Sign(way.Y));
        DropDrag();
        if (neighbour == null || IsRefused(item) || IsRefused(neighbour))
            return;
        Board.LastSelItem = item;
        Board.checkOperate(neighbour);
    }

    static bool IsRefused(MatchItem item) =>
        GuideManager.Instance.IsMatchOperate() && GuideManager.Instance.IsCanMove(item.OrderX, item.OrderY);

    static void DropDrag()
    {
        if (curSelected != null && !Board.isMoving)
        {
            curSelected.Press(false);
            curSelected.MoveBack(0.08f);
        }

        curSelected = null;
    }
}
