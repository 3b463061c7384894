// The player's touches, for a patch that shows the simulated board. It says which tile lies under the finger.
public static partial class ServerMatch3Manager
{
    const float DragThreshold = 0.1f;

    /// <summary>The tile on which the finger came down.</summary>
    static ServerMatchItem? curSelected;
    static Vector3 mousePos;

    static ServerMatch3Model Board => ServerMatch3Model.Instance;

    static bool IsDeaf => isAutoBattle || isLocked || Board.isMoving;

    /// <summary>For a patch: the tile at a point of the screen.</summary>
    public static ServerMatchItem? JewelTouchChecker(Vector3 position) => null;

    public static void touchcBegin(ServerMatchItem? touched)
    {
        curSelected = null;
        if (IsDeaf || touched == null || IsRefused(touched))
            return;
        curSelected = touched;
        mousePos = GetMousePosition();
    }

    /// <summary>For a patch: the finger has moved.</summary>
    public static void touchMove() { }

    /// <summary>Follows an open drag; to be called every frame.</summary>
    public static void OnUpdate()
    {
        if (!IsDeaf && curSelected != null)
            SwitchDirection(mousePos - GetMousePosition());
    }

    /// <summary>Swaps the touched tile with its neighbour.</summary>
    /// <param name="way">From the finger back to where it came down.</param>
    public static void SwitchDirection(Vector3 way)
    {
        var (x, y) = (Math.Abs(way.X), Math.Abs(way.Y));
        if (curSelected is not { } item || way.Length() <= DragThreshold || x == y)
            return;
        curSelected = null;
        var neighbour =
            x > y ? Board.getItem(item.OrderX - Math.Sign(way.X), item.OrderY) : Board.getItem(item.OrderX, item.OrderY + Math.Sign(way.Y));
        if (neighbour == null || IsRefused(neighbour))
            return;
        Board.LastSelItem = item;
        Board.checkOperate(neighbour);
    }

    public static void touchEnd(ServerMatchItem? touched)
    {
        var pressed = curSelected;
        curSelected = null;
        if (isAutoBattle || pressed == null || touched == null)
            return;
        if (touched != pressed && !ServerMatch3Model.DistanceChecker(touched, pressed))
            Board.resetSel();
        Board.checkOperate(touched);
    }

    static Vector3 GetMousePosition() => Match3Manager.GetMousePosition();

    static bool IsRefused(ServerMatchItem item) =>
        GuideManager.Instance.IsMatchOperate() && GuideManager.Instance.IsCanMove(item.OrderX, item.OrderY);
}
