/// <summary>
/// Something on a map that can be touched. Tells the map's camera that a press began on the map, and what became of it: a click, a long
/// press, or a drag that only moves the map.
/// </summary>
public class HomeScreenElement : Component
{
    const float CheckClickTime = 1.5f;
    const float CheckLongPressTime = 1.2f;
    const float ClickDistance = 10;
    const float MoveDistance = 2;

    /// <summary>Takes the touches; the own object if not set.</summary>
    public SceneObject? operateObj;
    public Action<SceneObject>? OnClick;
    public Action<SceneObject>? OnLongPress;

    /// <summary>Who walked there when the press began.</summary>
    HomeFigure? figure;
    Vector2 downPos;
    double downTime;
    bool isDown;
    bool isDrag;
    bool isLongPress;
    bool isSecondHalf;
    bool stopsMap;

    /// <summary>A press on it counts as one on the screen.</summary>
    protected virtual bool IsDownEvent => true;

    /// <summary>A figure that walks before it gets its clicks, also when it goes on before the finger lifts.</summary>
    protected virtual bool IsCheckClickPerson => false;

    /// <summary>A press on the map closes it, but not the one that belongs to the tap before.</summary>
    static bool IsRingOpen => WindowManager.IsOpen(WindowType.Window_BuildingOperate);

    /// <summary>A guide asks for a click, so there every press is one, however long it takes.</summary>
    double HeldFor => GuideManager.Instance.IsGuide ? 0 : Clock.RealTime - downTime;

    public void SetClickEvent(Action<SceneObject> onClick) => OnClick = onClick;

    protected override void OnCreate()
    {
        if (operateObj == null)
            operateObj = SceneObject;
        TakeTouchesOf(operateObj);
    }

    /// <summary>A touch there counts as one of the element.</summary>
    protected void TakeTouchesOf(SceneObject part)
    {
        var events = UIEventListener.Get(part);
        events.onDownEvent = (_, e) => onDownEvent(e);
        events.onUpEvent = (_, e) => onUpEvent(e);
        events.onBeginDrag = _ => OnBeginDrag();
        events.onDrag = (_, e) => OnDrag(e);
    }

    protected override void OnUpdate()
    {
        if (!isDown || isDrag || isLongPress || OnLongPress == null || HeldFor <= CheckLongPressTime)
            return;
        isLongPress = true;
        ScreenMoveCtl.isElementOperate = false;
        OnLongPress(operateObj!);
    }

    protected virtual void OnBeginDrag()
    {
        if (isSecondHalf)
            TakeHold();
        isDrag = true;
    }

    void onDownEvent(PointerEvent e)
    {
        downPos = e.Position;
        downTime = Clock.RealTime;
        figure = IsCheckClickPerson ? HomeFigure.At(Transform.Root, e.Position) : null;
        stopsMap = GlobalConstants.ScreenMoveCtl?.Catch(Transform) == true;
        // What a gliding map brings under the pointer isn't meant.
        isSecondHalf = PointerInput.IsSecondHalf && (IsRingOpen || GlobalConstants.ScreenMoveCtl?.IsLed == true);
        if (!isSecondHalf)
            TakeHold();
    }

    void TakeHold()
    {
        isDown = true;
        ScreenMoveCtl.isElementOperate = true;
        if (!GuideManager.Instance.IsGuide && IsRingOpen)
            WindowManager.HideWindow(WindowType.Window_BuildingOperate);
        if (IsDownEvent)
            NotificationManager.Instance.NotifyImmediate(ApplicationCMD.SCREEN_DOWN_EVENT);
    }

    void OnDrag(PointerEvent e)
    {
        if (isDown && isDrag && Vector2.Distance(e.Position, downPos) > MoveDistance)
            NotificationManager.Instance.NotifyImmediate(ApplicationCMD.HOME_SCREEN_MOVE);
    }

    void onUpEvent(PointerEvent e)
    {
        // Something else may have come over the map meanwhile.
        var isClick =
            isDown
            && !stopsMap
            && PointerInput.HandlerOf<HomeScreenElement>(e.Hit) != null
            && !isLongPress
            && OnClick != null
            && HeldFor <= CheckClickTime
            && (!isDrag || Vector2.Distance(e.Position, downPos) < ClickDistance);
        isDown = false;
        isDrag = false;
        isLongPress = false;
        isSecondHalf = false;
        if (!isClick)
            return;
        ScreenMoveCtl.isClickElement = true;
        if (!CheckClickPerson())
            OnClick!(operateObj!);
    }

    bool CheckClickPerson()
    {
        if (figure.IfAlive()?.OnClick is not { } click)
            return false;
        click();
        return true;
    }
}

/// <summary>The ground of a map: it can be dragged, and a click on it does nothing more.</summary>
public class HomeScreenBg : HomeScreenElement
{
    protected override bool IsCheckClickPerson => true;

    protected override void OnCreate()
    {
        base.OnCreate();
        OnClick = static _ => { };
    }
}
