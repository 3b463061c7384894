/// <summary>
/// The camera of a map screen. It moves and scales the map's rectangle: a drag pans it, a flung map glides on, two fingers or the wheel
/// zoom, and whatever went too far springs back. A press counts only if it began on an element of the map.
/// </summary>
public class ScreenMoveCtl
{
    const float WheelPixels = 70;
    const float InertiaRangeRate = 1.15f;
    const float SmallestSpeed = 1;

    /// <summary>In a frame. Nobody sees a slower map glide.</summary>
    const float VisibleSpeed = 2;
    const float GlideSeconds = 0.5f;

    /// <summary>A press began on an element of the map. The elements set it.</summary>
    public static bool isElementOperate;

    /// <summary>The press was a click on such an element, so the map must not glide on.</summary>
    public static bool isClickElement;

    Transform? targetTf;
    Transform? middleTf;
    Transform? distantTf;
    Vector2 point;
    Vector2 targetPoint;
    float currentScale;
    float targetScale;
    float moveSpeed;

    int fingers;
    Vector2 oPos0;
    Vector2 oPos1;
    Vector2 downPos;
    Vector2 oMovePos;
    Vector2 cMovePos;

    Action? movePositionCallBack;
    Action? moveFunction;
    bool isMovePosition;
    bool isSpringbackMoveX;
    bool isSpringbackMoveY;
    bool isSpringbackScale;
    Vector2 inertiaMoveSpeed;
    Vector2 springbackSpeed = Vector2.Zero;

    /// <summary>The place of the screen that a zoom of the wheel leaves alone.</summary>
    Vector2? zoomCentre;

    /// <param name="outerRangeRate">How much further than its ranges the map can be dragged.</param>
    public ScreenMoveCtl(Transform targetTf, Vector2 scaleRange, Vector2 xRange, Vector2 yRange, float outerRangeRate)
    {
        this.targetTf = targetTf;
        moveParam.SetRange(scaleRange, xRange, yRange);
        moveParam.outerRangeRate = outerRangeRate;
        SetScale(scaleRange.X);
        SetTargetPosition(false);
        moveSpeed = moveParam.operateMoveSpeed;
    }

    public ScreenMoveParam moveParam { get; } = new();

    /// <summary>The zoom. Setting it shows nothing yet; <see cref="SetScale"/> does.</summary>
    public float CurrentScale
    {
        get => currentScale;
        set => currentScale = value;
    }

    public Transform? TargetTf => targetTf;

    /// <summary>What hovers over the map: the wheel zooms there too.</summary>
    public Transform? Overlay { get; set; }

    /// <summary>Where the map lies. Setting it shows nothing yet; <see cref="UpdatePosition(bool, bool)"/> does.</summary>
    public Vector2 Point
    {
        get => point;
        set => point = value;
    }

    /// <summary>Off while the screen zooms the map itself, which ends a zoom under way.</summary>
    public bool IsScale
    {
        get;
        set
        {
            field = value;
            isSpringbackScale &= value;
        }
    } = true;

    /// <summary>Off while the screen moves the map itself. A drag that goes on when it is over begins where the map then lies.</summary>
    public bool IsCanMove
    {
        get;
        set
        {
            field = value;
            isSpringbackMoveX &= value;
            isSpringbackMoveY &= value;
            targetPoint = point;
        }
    } = true;

    // Ranges

    float RectRangeScaleRate
    {
        get
        {
            var zoom = moveParam.scaleRange;
            var factor = moveParam.rectLimitScaleRateRange;
            return currentScale * ((currentScale - zoom.X) / (zoom.Y - zoom.X) * (factor.Y - factor.X) + factor.X);
        }
    }

    /// <summary>Where the map may rest.</summary>
    public Vector2 XRange => moveParam.xRange * RectRangeScaleRate;

    public Vector2 YRange => moveParam.yRange * RectRangeScaleRate;

    /// <summary>Where a flung map turns round.</summary>
    public Vector2 XInertiaRange => XRange * InertiaRangeRate;

    public Vector2 YInertiaRange => YRange * InertiaRangeRate;

    /// <summary>Beyond this it never shows.</summary>
    public Vector2 XOuterRange => XRange * moveParam.outerRangeRate;

    public Vector2 YOuterRange => YRange * moveParam.outerRangeRate;

    /// <summary>Glides to a place to which something has led it.</summary>
    public bool IsLed => isMovePosition && moveFunction == LerpMove;

    public bool IsExceedMoveRangeX => IsOutside(point.X, XRange);

    public bool IsExceedMoveRangeY => IsOutside(point.Y, YRange);

    public bool IsExceedInertiaRangeX => IsOutside(point.X, XInertiaRange);

    public bool IsExceedInertiaRangeY => IsOutside(point.Y, YInertiaRange);

    // Life

    /// <summary>Layers behind the map that follow it more slowly.</summary>
    public void SetDepthOfField(Transform? middleTf, Transform? distantTf)
    {
        this.middleTf = middleTf;
        this.distantTf = distantTf;
    }

    public void OnOpen()
    {
        ForgetPress();
        RunTimer.Instance.OnUpdate += OnUpdate;
        RunTimer.Instance.OnLateUpdate += OnLateUpdate;
    }

    public void OnClose()
    {
        RunTimer.Instance.OnUpdate -= OnUpdate;
        RunTimer.Instance.OnLateUpdate -= OnLateUpdate;
        // A screen that is disposed of has dropped the map before it closes; its movement ends all the same.
        if (!ReferenceEquals(targetTf, null))
            Tween.StopOf(targetTf, complete: true);
    }

    public void Dispose()
    {
        targetTf = null;
        middleTf = null;
        distantTf = null;
        movePositionCallBack = null;
    }

    // Showing

    /// <summary>Zooms as far as the map can be stretched, without moving it.</summary>
    public void SetScale(float scale)
    {
        if (!IsScale)
            return;
        currentScale = Math.Clamp(scale, moveParam.scaleOuterRange.X, moveParam.scaleOuterRange.Y);
        targetTf!.LocalScale = new(currentScale);
    }

    /// <summary>Shows the map where it is now.</summary>
    /// <param name="isMove">Goes on with a movement instead of ending it.</param>
    /// <param name="isInnerLimit">Keeps the map within the ranges in which it may rest.</param>
    public void UpdatePosition(bool isMove, bool isInnerLimit) => UpdatePosition(point, moveParam.operateMoveSpeed, isMove, isInnerLimit);

    public void UpdatePosition(Vector2 toPoint, float speed, bool isMove, bool isInnerLimit)
    {
        if (isMove)
            moveFunction?.Invoke();
        else
        {
            isMovePosition = false;
            targetPoint = toPoint;
            moveSpeed = speed;
        }
        SetTargetPosition(isInnerLimit);
        if (!isMovePosition)
            MoveCall();
    }

    public void SetTargetPosition(bool isInnerLimit)
    {
        if (isInnerLimit)
            point = targetPoint = Clamped(XRange, YRange);
        var shown = isInnerLimit ? point : Clamped(XOuterRange, YOuterRange);
        targetTf!.LocalPosition = new(shown, 0);
        Follow(middleTf, moveParam.middleMoveRate);
        Follow(distantTf, moveParam.distantMoveRate);

        void Follow(Transform? layer, float rate)
        {
            if (layer != null)
                layer.LocalPosition = new(-shown * rate * currentScale, 0);
        }
    }

    /// <summary>Glides to a place; the action of an earlier glide that has not arrived is dropped.</summary>
    /// <param name="speed">0 for that of a drag, which is there at once; about 10 for one that can be watched.</param>
    public void SkipMoveTo(Vector2 position, Action? moveCallBack, float speed)
    {
        movePositionCallBack = moveCallBack;
        moveSpeed = speed == 0 ? moveParam.operateMoveSpeed : speed;
        targetPoint = position;
        SetMoveData(LerpMove);
    }

    /// <summary>Takes the map from the player and brings it to a zoom and a place, which need not lie in its ranges.</summary>
    /// <param name="isFreeThen">Whether the player gets it back when it has arrived.</param>
    public void GlideTo(float scale, Vector2 place, bool isSmooth, bool isFreeThen)
    {
        var map = targetTf!;
        var (fromScale, fromPlace) = (map.LocalScale.X, map.AnchoredPosition);
        Tween.StopOf(map);
        StopMove(force: true);
        IsScale = IsCanMove = false;
        var glide = new Tween(GlideSeconds, Show, map).SetEase(Ease.OutSine);
        if (isFreeThen)
            glide.OnComplete(() =>
            {
                (currentScale, point) = (scale, place);
                IsScale = IsCanMove = true;
            });
        if (!isSmooth)
            glide.Stop(complete: true);

        void Show(float share)
        {
            map.LocalScale = new(float.Lerp(fromScale, scale, share));
            map.AnchoredPosition = Vector2.Lerp(fromPlace, place, share);
        }
    }

    /// <summary>Takes hold of a flung map that still glides. The press that stops it means nothing that lies there.</summary>
    public bool Catch(Transform pressed)
    {
        var isCaught = isMovePosition && moveFunction == InertiaMove && inertiaMoveSpeed.Length() > VisibleSpeed && IsPart(pressed);
        isElementOperate |= isCaught;
        return isCaught;
    }

    /// <param name="force">Also ends a movement that runs.</param>
    public void StopMove(bool force)
    {
        if (force)
            isMovePosition = false;
        if (IsCanMove)
            targetPoint = point;
    }

    // Input, once a frame

    void OnUpdate()
    {
        var touches =
            PointerInput.TouchCount > 0 ? [.. PointerInput.Touches]
            : PointerInput.IsDown() ? new[] { PointerInput.Position }
            : [];
        if (Guidance.Instance.HoldsStill)
            fingers = 0;
        else if (isElementOperate)
            UseFingers(touches);
        else if (touches.Length == 0)
            UseWheel();
        if (touches.Length == 0)
            ForgetPress();
    }

    void UseFingers(Vector2[] touches)
    {
        var before = fingers;
        var now = Math.Min(touches.Length, 2);
        fingers = now;
        if (now + before == 0)
            return;
        if (now == 0)
        {
            SetIntertia();
            CheckScaleSpringback();
        }
        else if (now != before)
            TakeHold(touches, isNew: now > before);
        else if (now == 1)
            OnMove(touches[0]);
        else
            CalculateGesture(touches[0], touches[1]);
    }

    /// <summary>A finger came or left: the map stays under those that are there.</summary>
    void TakeHold(Vector2[] touches, bool isNew)
    {
        oPos0 = touches[0];
        oPos1 = touches[fingers - 1];
        downPos = oMovePos = cMovePos = (oPos0 + oPos1) / 2;
        if (isNew)
        {
            isSpringbackScale = false;
            zoomCentre = null;
        }
        StopMove(isNew);
    }

    /// <summary>Zooms around the pointer while it is over the map and nothing covers it.</summary>
    void UseWheel()
    {
        var notches = Math.Clamp(PointerInput.ScrollDelta.Y, -1, 1);
        if (notches == 0 || !IsScale || !IsOverMap())
            return;
        StopMove(true);
        MoveCall();
        // The zoom follows the notches smoothly, the way it also springs back.
        var from = isSpringbackScale ? targetScale : currentScale;
        var range = moveParam.scaleRange;
        targetScale = Math.Clamp(from + notches * WheelPixels * moveParam.scaleDelta, range.X, range.Y);
        isSpringbackScale = true;
        zoomCentre = PointerInput.Position;
    }

    bool IsOverMap() => HitTest.Top(PointerInput.Position) is { } hit && IsPart(hit.Transform);

    bool IsPart(Transform at) => new[] { targetTf, middleTf, distantTf, Overlay }.Any(layer => layer != null && at.IsBelow(layer));

    void OnMove(Vector2 screenPos)
    {
        oMovePos = cMovePos;
        cMovePos = screenPos;
        if (!IsCanMove)
        {
            downPos = screenPos;
            return;
        }
        var delta = screenPos - downPos;
        if (IsExceedMoveRangeX)
            delta.X *= moveParam.exceedRangeMoveRate;
        if (IsExceedMoveRangeY)
            delta.Y *= moveParam.exceedRangeMoveRate;
        if (delta.LengthSquared() <= 0.0001f)
            return;
        downPos = screenPos;
        targetPoint += delta;
        SetMoveData(LerpMove);
    }

    void CalculateGesture(Vector2 first, Vector2 second)
    {
        var change = Vector2.Distance(first, second) - Vector2.Distance(oPos0, oPos1);
        if (MathF.Abs(change) > moveParam.scaleStartParam)
            SetScale(currentScale + change * moveParam.scaleDelta);
        OnMove((first + second) / 2);
        oPos0 = first;
        oPos1 = second;
    }

    /// <summary>The map was let go: it glides on with the speed of the last step.</summary>
    void SetIntertia()
    {
        if (isClickElement || !IsCanMove)
            return;
        var way = cMovePos - oMovePos;
        var speed = way.Length();
        inertiaMoveSpeed =
            speed == 0
                ? Vector2.Zero
                : way / speed * Math.Clamp(speed, moveParam.inertiaStartSpeedRange.X, moveParam.inertiaStartSpeedRange.Y);
        SetMoveData(InertiaMove);
    }

    void ForgetPress()
    {
        isElementOperate = false;
        isClickElement = false;
        fingers = 0;
    }

    // Movement, at the end of each frame

    void OnLateUpdate()
    {
        if (isMovePosition)
            UpdatePosition(true, false);
        if (isSpringbackMoveX)
            SpringBack(0, ref isSpringbackMoveX);
        if (isSpringbackMoveY)
            SpringBack(1, ref isSpringbackMoveY);
        if (isSpringbackScale)
            SpringBackScale();
    }

    void SetMoveData(Action moveFunction)
    {
        this.moveFunction = moveFunction;
        isMovePosition = true;
    }

    void LerpMove()
    {
        point = Vector2.Lerp(point, targetPoint, MathF.Min(Clock.Delta * moveSpeed, 1));
        if (Vector2.Distance(point, targetPoint) > moveParam.lerpMoveStopDistance)
            return;
        point = targetPoint;
        isMovePosition = false;
        moveSpeed = moveParam.operateMoveSpeed;
    }

    void InertiaMove()
    {
        // While the map flies along both ways it may go a little further before it turns round.
        var speed = inertiaMoveSpeed;
        var isAtEndX = speed.Y != 0 ? IsExceedInertiaRangeX : IsExceedMoveRangeX;
        var isAtEndY = speed.X != 0 ? IsExceedInertiaRangeY : IsExceedMoveRangeY;
        Glide(0, isAtEndX);
        Glide(1, isAtEndY);
        isMovePosition = inertiaMoveSpeed != Vector2.Zero;
    }

    void Glide(int axis, bool isAtEnd)
    {
        if (!isAtEnd && MathF.Abs(inertiaMoveSpeed[axis]) > SmallestSpeed)
        {
            inertiaMoveSpeed[axis] -= inertiaMoveSpeed[axis] * MathF.Min(Clock.Delta * moveParam.inertiaAccSpeed, 1);
            point[axis] += inertiaMoveSpeed[axis];
            return;
        }
        if (axis == 0)
            CheckMoveSpringbackX();
        else
            CheckMoveSpringbackY();
        inertiaMoveSpeed[axis] = 0;
    }

    void CheckMoveSpringbackX()
    {
        if (!isSpringbackMoveX && IsExceedMoveRangeX)
            BeginSpringBack(0, XRange, out isSpringbackMoveX);
    }

    void CheckMoveSpringbackY()
    {
        if (!isSpringbackMoveY && IsExceedMoveRangeY)
            BeginSpringBack(1, YRange, out isSpringbackMoveY);
    }

    void BeginSpringBack(int axis, Vector2 range, out bool isRunning)
    {
        var speed = MathF.Abs(inertiaMoveSpeed[axis]) * moveParam.springbackSpeedRate;
        springbackSpeed[axis] =
            speed <= 0.5f
                ? moveParam.springbackMoveSpeed
                : Math.Clamp(speed, moveParam.springbackMoveMinSpeed, moveParam.springbackMoveSpeed);
        targetPoint[axis] = Math.Clamp(point[axis], range.X, range.Y);
        isRunning = true;
    }

    void SpringBack(int axis, ref bool isRunning)
    {
        point[axis] += (targetPoint[axis] - point[axis]) * MathF.Min(Clock.Delta * springbackSpeed[axis], 1);
        if (MathF.Abs(targetPoint[axis] - point[axis]) < 1)
        {
            point[axis] = targetPoint[axis];
            isRunning = false;
        }
        SetTargetPosition(false);
    }

    void CheckScaleSpringback()
    {
        var range = moveParam.scaleRange;
        if (!IsOutside(currentScale, range))
            return;
        targetScale = Math.Clamp(currentScale, range.X, range.Y);
        isSpringbackScale = true;
    }

    void SpringBackScale()
    {
        var scale = currentScale + (targetScale - currentScale) * MathF.Min(Clock.Delta * moveParam.scaleSpeed, 1);
        if (MathF.Abs(scale - targetScale) < 0.01f)
        {
            scale = targetScale;
            isSpringbackScale = false;
        }
        if (zoomCentre != null)
            ZoomAround(scale);
        else
            SetScale(scale);
    }

    /// <summary>Zooms so that what lies under the wheel's pointer stays there, as far as the map may rest.</summary>
    void ZoomAround(float scale)
    {
        var before = currentScale;
        SetScale(scale);
        if (IsCanMove && targetTf!.Parent is { } parent && HitTest.ToLocal(parent, zoomCentre!.Value) is { } centre)
            point = centre - (centre - point) * (currentScale / before);
        SetTargetPosition(isInnerLimit: IsCanMove);
    }

    void MoveCall()
    {
        var arrived = movePositionCallBack;
        movePositionCallBack = null;
        arrived?.Invoke();
    }

    Vector2 Clamped(Vector2 xRange, Vector2 yRange) =>
        new(Math.Clamp(point.X, xRange.X, xRange.Y), Math.Clamp(point.Y, yRange.X, yRange.Y));

    static bool IsOutside(float value, Vector2 range) => value < range.X || value > range.Y;
}
