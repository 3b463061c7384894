/*
 * Turns the pointer and selection calls an object receives into plain delegates, so that code can
 * react without a component class of its own. Callers obtain the listener through Get, then assign
 * the delegates they need, and each handler passes on the listener's SceneObject. The callbacks
 * are fields: `=` replaces what an earlier caller set, `+=` adds to it.
 */
namespace Orvex.UI;

public delegate void VoidDelegate(SceneObject go);

public delegate void ParamDelegate(SceneObject go, object? parameter);

/// <summary>
/// Offers a callback for each pointer event of its object. The tutorial arms a click with <see cref="onGuideClick"/> and
/// <see cref="IsBanFunction"/>: the next click runs only the guide's callback and disarms both.
/// </summary>
public class UIEventListener
    : Component,
        IPointerClick,
        IPointerDown,
        IPointerUp,
        IPointerEnter,
        IPointerExit,
        IBeginDrag,
        IDrag,
        ISelect,
        IDeselect
{
    public VoidDelegate? onClick;
    public VoidDelegate? onGuideClick;
    public VoidDelegate? onDown;
    public VoidDelegate? onEnter;
    public VoidDelegate? onExit;
    public VoidDelegate? onUp;
    public VoidDelegate? onSelect;
    public VoidDelegate? onDeSelect;
    public VoidDelegate? onMove;
    public VoidDelegate? onBeginDrag;

    /// <summary>
    /// Cleared only after a guide callback has run; set without onGuideClick, it keeps blocking the
    /// ordinary click callbacks.
    /// </summary>
    [NotStored]
    public bool IsBanFunction;
    public Action<SceneObject, PointerEvent>? onDownEvent;
    public Action<SceneObject, PointerEvent>? onUpEvent;
    public Action<SceneObject, PointerEvent>? onDrag;
    public Action<SceneObject, PointerEvent>? onClickEvent;
    public ParamDelegate? onClickWithParam;
    /// <summary>
    /// Reaches onClickWithParam only. A later Get with a parameter overwrites it, one without
    /// leaves it.
    /// </summary>
    object? Parameter;

    /// <summary>The object's listener, added when there is none, and switched on.</summary>
    public static UIEventListener Get(SceneObject go)
    {
        var listener = EngineUtil.TouchComponent<UIEventListener>(go);
        listener.Enabled = true;
        return listener;
    }

    public static UIEventListener Get(SceneObject go, object? parameter)
    {
        var listener = Get(go);
        listener.Parameter = parameter;
        return listener;
    }

    /// <summary>Switches the object's listener off; its callbacks stay for the next <see cref="Get(SceneObject)"/>.</summary>
    public static void remove(SceneObject go)
    {
        // Looks the listener up without adding one.
        if (go.GetComponent<UIEventListener>() is { } listener)
            listener.Enabled = false;
    }

    public void OnPointerClick(PointerEvent e)
    {
        var go = SceneObject;
        if (!IsBanFunction)
        {
            onClick?.Invoke(go);
            // A click callback may destroy this object, so the rest of the click is dropped once
            // that has happened.
            if (!IsDestroyed)
                onClickWithParam?.Invoke(go, Parameter);
            if (!IsDestroyed)
                onClickEvent?.Invoke(go, e);
        }
        // With IsBanFunction false, the guide's callback still runs, after the ordinary ones.
        if (IsDestroyed || onGuideClick is not { } guideClick)
            return;
        guideClick(go);
        IsBanFunction = false;
        onGuideClick = null;
    }

    /// <summary>
    /// IsBanFunction is not consulted here or in the handlers below: press, release, hover, drag
    /// and selection still get through while clicks are held back.
    /// </summary>
    public void OnPointerDown(PointerEvent e)
    {
        onDown?.Invoke(SceneObject);
        onDownEvent?.Invoke(SceneObject, e);
    }

    public void OnPointerUp(PointerEvent e)
    {
        onUp?.Invoke(SceneObject);
        onUpEvent?.Invoke(SceneObject, e);
    }

    public void OnPointerEnter(PointerEvent e) => onEnter?.Invoke(SceneObject);

    public void OnPointerExit(PointerEvent e) => onExit?.Invoke(SceneObject);

    public void OnBeginDrag(PointerEvent e) => onBeginDrag?.Invoke(SceneObject);

    public void OnDrag(PointerEvent e) => onDrag?.Invoke(SceneObject, e);

    public void OnSelect() => onSelect?.Invoke(SceneObject);

    public void OnDeselect() => onDeSelect?.Invoke(SceneObject);
}
