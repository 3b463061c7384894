/// <summary>Reports the presses, drags and two-finger gestures made on its object; the last one created is the current one.</summary>
public class TouchEvent : SingletonComponent<TouchEvent>, IAnyButton, IDrag, IPointerDown, IPointerUp, IPointerClick
{
    public Action<Vector2>? onDrag;
    public Action? onDragBegin;
    public Action? onDragEnd;

    /// <summary>True at the press, false at the release.</summary>
    public Action<bool>? onPress;
    public Action<bool>? onPressRight;
    public Action<bool, PointerEvent>? onPressEx;
    public Action? onGesture;
    public Action? onGestureBegin;
    public Action? onGestureEnd;

    bool m_gesture;
    bool m_bIsDrag;
    bool m_bCouldClickBuild = true;

    /// <summary>Whether presses and releases are reported. Drags and gestures always are.</summary>
    public void SetCouldClickBuild(bool could) => m_bCouldClickBuild = could;

    public void OnPointerDown(PointerEvent e)
    {
        if (PointerInput.TouchCount >= 2)
        {
            if (m_gesture)
                return;
            onGestureBegin?.Invoke();
            m_gesture = true;
        }
        else if (m_bCouldClickBuild)
            ReportPress(true, e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (m_gesture)
        {
            onGesture?.Invoke();
            return;
        }
        if (!m_bIsDrag)
        {
            m_bIsDrag = true;
            EventHelper.Instance.Do(onDragBegin);
        }
        onDrag?.Invoke(e.Delta);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (m_bIsDrag)
        {
            m_bIsDrag = false;
            EventHelper.Instance.Do(onDragEnd);
        }
        if (PointerInput.TouchCount <= 2 && m_gesture)
        {
            onGestureEnd?.Invoke();
            m_gesture = false;
        }
        if (PointerInput.TouchCount <= 1 && m_bCouldClickBuild)
            ReportPress(false, e);
    }

    /// <summary>Presses and releases are reported, clicks are not. Taking the click keeps it from what lies above.</summary>
    public void OnPointerClick(PointerEvent e) { }

    void ReportPress(bool isDown, PointerEvent e)
    {
        if (e.Button == PointerButton.Right)
        {
            onPressRight?.Invoke(isDown);
            return;
        }
        onPress?.Invoke(isDown);
        onPressEx?.Invoke(isDown, e);
    }
}
