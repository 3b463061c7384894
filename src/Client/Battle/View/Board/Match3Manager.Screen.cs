using Orvex.UI;

// The board on the battle's screen, and what touches make of it.
public static partial class Match3Manager
{
    const float DragThreshold = 0.1f;

    /// <summary>Below the board, by column: the tiles rise from there when the battle begins.</summary>
    static readonly float[] StartOffsets = [680, 620, 560, 500, 560, 620, 680];

    static SceneObject? cellCan;

    /// <summary>The tile under the finger while a drag is open.</summary>
    static MatchItem? curSelected;

    /// <summary>The finger that drags it, and where in the scene that came down.</summary>
    static PointerEvent finger = null!;
    static Vector3 mousePos;

    public static Supporter? supporter { get; private set; }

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
        touches.onDownEvent = touchcBegin;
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
        SwitchDirection(mousePos - InScene(finger.Position));
    }

    internal static void Leave()
    {
        if (cellCan != null)
        {
            var touches = UIEventListener.Get(cellCan);
            touches.onDownEvent = null;
            touches.onUpEvent = null;
        }
        cellCan = null;
        supporter?.Stop();
        supporter = null;
        DropDrag();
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

    static void touchcBegin(SceneObject _, PointerEvent touch)
    {
        DropDrag();
        if (JewelTouchChecker(touch) is not { } item || AutoButton.Refuses())
            return;
        if (!Board.CanOperate)
        {
            item.GiveWay();
            return;
        }
        NotificationManager.Instance.Notify(Supporter.StopSupporter);
        NotificationManager.Instance.Notify(Supporter.RefreshTimeEvent);
        if (IsRefused(item))
            return;
        curSelected = item;
        item.Press(true);
        finger = touch;
        mousePos = InScene(touch.Position);
    }

    static void touchEnd(SceneObject _, PointerEvent touch)
    {
        // All the way of a quick flick may have come with its end.
        if (touch.MayClick)
            OnUpdate();
        var pressed = curSelected;
        DropDrag();
        // A touch that the window has lost is no tap.
        if (pressed == null || isAutoBattle || !touch.MayClick || JewelTouchChecker(touch) is not { } item)
            return;
        if (item != pressed && !SysModel.DistanceChecker(item, pressed))
            Board.resetSel();
        Board.checkOperate(item);
    }

    /// <summary>The tile under the finger.</summary>
    static MatchItem? JewelTouchChecker(PointerEvent touch) =>
        HitTest.ToLocal(cellCan!.Transform, touch.Position) is { } place ? Board.cellArr.Find(item => item.Covers(place)) : null;

    /// <summary>The place in the scene of the mouse, or of the first finger.</summary>
    public static Vector3 GetMousePosition()
    {
        var position = EngineUtil.GetInputPos();
        return InScene(new(position.X, position.Y));
    }

    static Vector3 InScene(Vector2 point) => Camera.Active.Count > 0 ? Camera.Active[0].ScreenToWorld(point) : new(point, 0);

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
