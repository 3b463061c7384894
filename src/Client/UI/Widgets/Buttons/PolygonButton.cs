/// <summary>
/// A button in the shape of its <see cref="PolygonArea"/>. Buttons with one name that overlap act as one control: a touch beside the
/// own shape goes to the one whose shape holds it.
/// </summary>
public class PolygonButton : Component, IPointerDown, IPointerUp, IPointerClick, IDrag, IEndDrag
{
    /// <summary>What shrinks while it is pressed; the own object if not set.</summary>
    public Transform? m_Target;
    public bool IsScale = true;
    public Vector3 m_Pressed = new(0.9f);
    public float m_Duration = 0.2f;

    /// <summary>Gets the object of the button that was clicked.</summary>
    public Action<SceneObject>? onClick;

    PolygonArea? m_PolygonCollider;
    PolygonButton? pressed;
    bool m_IsMove;
    bool m_Started;

    public void SetActive(bool active)
    {
        m_IsMove = false;
        SceneObject.SetActive(active);
    }

    public void OnPointerDown(PointerEvent e)
    {
        m_IsMove = GlobalConstants.ScreenMoveCtl?.Catch(Transform) == true;
        if (m_IsMove || ButtonAt(e.Position) is not { } button)
            return;
        pressed = button;
        button.ScaleTo(m_Pressed);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (pressed == null)
            return;
        pressed.ScaleTo(Vector3.One);
        pressed = null;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!m_IsMove && ButtonAt(e.Position) is { } button)
            button.onClick?.Invoke(button.SceneObject);
    }

    public void OnDrag(PointerEvent e) => m_IsMove = true;

    public void OnEndDrag(PointerEvent e) => m_IsMove = false;

    protected override void OnCreate()
    {
        m_PolygonCollider = GetComponent<PolygonArea>();
        if (m_Target == null)
            m_Target = Transform;
    }

    protected override void OnStart() => m_Started = true;

    protected override void OnEnable() => Rest();

    protected override void OnDisable() => Rest();

    /// <summary>This button or the topmost one of its name, whichever has the point in its shape.</summary>
    PolygonButton? ButtonAt(Vector2 position)
    {
        if (Holds(position))
            return this;
        foreach (var hit in HitTest.All(position))
            if (hit.Name == Name && hit.GetComponent<PolygonButton>() is { IsLive: true } other && other.Holds(position))
                return other;
        return null;
    }

    bool Holds(Vector2 position) =>
        m_PolygonCollider != null && HitTest.ToLocal(Transform, position) is { } point && m_PolygonCollider.Contains(point);

    void Rest()
    {
        if (m_Started)
            ScaleTo(Vector3.One);
    }

    void ScaleTo(Vector3 scale)
    {
        if (IsScale && m_Target != null)
            PressTween.ScaleTo(this, m_Target, scale, m_Duration);
    }
}
