/// <summary>The home base. Its ground lies under the main display; what stands on it follows.</summary>
public class ScreenHome : UIScreen
{
    const int Music = 2001;
    const float FirstZoom = 1.5f;

    static readonly Vector2 firstPoint = new(635, -699);

    ScreenMoveCtl? moveCtl;

    protected override void OnInit()
    {
        // The controller is built here once, on the ScreenContainer transform. OnOpen and OnClose
        // only start and stop it, and OnDispose ends it.
        base.OnInit();
        var map = FindChildComponentByPath<Transform>("ScreenContainer")!;
        moveCtl = new(map, new(1.4f, 2.4f), new(-600, 600), new(-400, 350), outerRangeRate: 1.5f);
        moveCtl.SetDepthOfField(map.Find("MiddleGroup"), map.Find("DistantGroup"));
        // Zoom and point are set before UpdatePosition, which takes no values of its own here. The
        // view thus starts at 1.5, inside the 1.4 to 2.4 passed above.
        moveCtl.SetScale(FirstZoom);
        moveCtl.Point = firstPoint;
        moveCtl.UpdatePosition(isMove: false, isInnerLimit: false);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        GlobalConstants.ScreenMoveCtl = moveCtl;
        moveCtl!.OnOpen();
        UIFaceManager.Show();
        SoundManager.Instance.PlayMusic(Music);
        JumpManager.Instance.CheckHomeJump();
    }

    protected override void OnClose()
    {
        base.OnClose();
        moveCtl!.OnClose();
        UIFaceManager.Hide();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        moveCtl?.Dispose();
        // The shared reference is cleared too, so that other code can't reach a disposed
        // controller through GlobalConstants.
        moveCtl = GlobalConstants.ScreenMoveCtl = null;
    }
}
