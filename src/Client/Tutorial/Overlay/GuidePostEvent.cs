/// <summary>
/// Lies over the screen and hands a touch on to what is below it: a press shows on the button there, a release clicks it, a drag goes to
/// the list. The release or the drag switches this object off; who shows it again does so for the next touch.
/// </summary>
public class GuidePostEvent : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag
{
    /// <summary>What lay under the press. Another button, which has come since, isn't meant.</summary>
    GameButton? pressed;

    public void OnPointerDown(PointerEvent e)
    {
        pressed = null;
        TipManager.HideAllTips(isTapped: true);
        foreach (var hit in Below(e))
        {
            if (hit.GetComponent<HomeScreenElement>() != null || hit.Transform.Parent?.GetComponent<HomeScreenElement>() != null)
                continue;
            if (ButtonAt(hit) is { } button)
            {
                pressed = button;
                PointerInput.HandOnTo(button.SceneObject);
                if (!button.IsPlayAnim && hit.GetComponent<ButtonScale1>() is { } scale)
                    scale.OnPointerDown(e);
                return;
            }
            PointerInput.Send<IPointerDown>(hit, static (h, p) => h.OnPointerDown(p), e);
        }
    }

    public void OnPointerUp(PointerEvent e) => PassEvent(e, static (h, p) => h.OnPointerUp(p));

    public void OnBeginDrag(PointerEvent e) => ScrollEvent<IBeginDrag>(e, static (h, p) => h.OnBeginDrag(p));

    public void OnDrag(PointerEvent e) => ScrollEvent<IDrag>(e, static (h, p) => h.OnDrag(p));

    void PassEvent(PointerEvent e, Action<IPointerUp, PointerEvent> function)
    {
        SceneObject.SetActive(false);
        // The button is clicked here; it must not find a second click in the release.
        e.MayClick = false;
        foreach (var hit in Below(e))
        {
            if (ButtonAt(hit) is { } button)
            {
                if (button != pressed)
                    return;
                button.ResetButton();
                button.ExecuteClickEvent();
                PointerInput.Send(hit, function, e);
                if (!button.IsPlayAnim && hit.GetComponent<ButtonScale1>() is { } scale)
                    scale.OnPointerUp(e);
                return;
            }
            if (hit.GetComponent<Toggle>() is { } toggle)
                toggle.IsOn = true;
            else
                PointerInput.Send(hit, function, e);
        }
    }

    void ScrollEvent<T>(PointerEvent e, Action<T, PointerEvent> function)
        where T : class
    {
        SceneObject.SetActive(false);
        foreach (var hit in Below(e))
            if (hit.Name == "Viewport" && hit.Transform.Parent?.GetComponent<ScrollViewLoop>() is { } list)
            {
                e.Dragged = list.SceneObject;
                list.OnBeginDrag(e);
            }
            else
                PointerInput.Send(hit, function, e);
    }

    /// <summary>What is hit may be the button's icon or label.</summary>
    static GameButton? ButtonAt(SceneObject hit) => PointerInput.HandlerOf<IPointerClick>(hit)?.GetComponent<GameButton>();

    /// <summary>What the pointer would touch without this object.</summary>
    static IEnumerable<SceneObject> Below(PointerEvent e) => Window_GuideMask.Reached(e).Where(hit => hit != null && hit != e.Hit);
}
