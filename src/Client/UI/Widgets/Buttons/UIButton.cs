/// <summary>A button for steps: a tap is one click, a long press counts on until it is let go.</summary>
public class UIButton : Button, IBeginDrag, IEndDrag
{
    const float MostMovement = 10;

    /// <summary>Shortest time between two presses: a worn mouse button makes two of one.</summary>
    public float clickIntervalTime = 0.05f;

    /// <summary>Seconds until a press is a long one, and then between its steps.</summary>
    public float longPressTriggerTime = 0.5f;
    public float longPressIntervalTime = 0.1f;
    public bool IsSoundOn = true;
    public bool IsScale = true;
    public float duration = 0.2f;
    public Vector3 pressed = new(0.95f);

    Vector3 cocheScale;
    Vector2 downPos;
    double downTime;

    /// <summary>When the last press that counted was made; <see cref="downTime"/> is the frame that heard of it.</summary>
    double pressTime = double.NegativeInfinity;
    double longPressTime;
    int longPressIndex;
    bool isDown;
    bool isDrag;
    bool isLongPress;
    bool isTap;

    /// <summary>(true, n) for the n-th step of a long press, (false, 0) at its end.</summary>
    public UIEvent<bool, int> onPress { get; set; } = new();

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Time - pressTime < clickIntervalTime)
            return;
        pressTime = e.Time;
        isDown = isTap = true;
        isLongPress = false;
        longPressIndex = 0;
        downTime = Clock.UnscaledTime;
        downPos = e.Position;
        if (IsScale)
            PressTween.ScaleTo(this, Transform, cocheScale * pressed, duration);
        if (IsSoundOn)
            SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        LetGo();
        base.OnPointerUp(e);
    }

    public override void OnPointerExit(PointerEvent e)
    {
        LetGo();
        base.OnPointerExit(e);
    }

    public override void OnPointerClick(PointerEvent e)
    {
        var isNear = !isDrag || Vector2.Distance(e.Position, downPos) < MostMovement;
        if (isNear && isTap)
            base.OnPointerClick(e);
        isTap = false;
    }

    public virtual void OnBeginDrag(PointerEvent e) => isDrag = true;

    public virtual void OnEndDrag(PointerEvent e) => isDrag = false;

    protected override void OnStart() => cocheScale = Transform.LocalScale;

    protected override void OnUpdate()
    {
        if (!IsInteractable)
            return;
        var now = Clock.UnscaledTime;
        if (isDown && !isLongPress && now - downTime > longPressTriggerTime)
            (isLongPress, isTap) = (true, false);
        else if (!isLongPress || now - longPressTime <= longPressIntervalTime)
            return;
        longPressTime = now;
        onPress.Invoke(true, ++longPressIndex);
    }

    protected override void OnDisable()
    {
        LetGo();
        base.OnDisable();
    }

    /// <summary>Ends the press. A long one takes the click that follows with it.</summary>
    void LetGo()
    {
        if (isDown && IsScale)
            PressTween.ScaleTo(this, Transform, cocheScale, duration);
        isDown = false;
        if (!isLongPress)
            return;
        isLongPress = false;
        longPressIndex = 0;
        onPress.Invoke(false, 0);
    }
}
