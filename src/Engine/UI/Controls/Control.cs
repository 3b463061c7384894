namespace Orvex.Engine;

/// <summary>How a control shows that it is pressed or switched off.</summary>
public enum Feedback
{
    None,
    Tint,
    Sprites,
}

/// <summary>Something to press. Shows its state on its target graphic.</summary>
public abstract class Control : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    [Stored]
    bool interactable = true;
    bool isPressed;
    bool isOver;

    /// <summary>Null for the graphic on the own object.</summary>
    public Graphic? TargetGraphic;
    public Feedback Feedback;

    /// <summary>Multiply the graphic's colour.</summary>
    public Color HoverColor = Color.White;
    public Color PressedColor = new(0.8f, 0.8f, 0.8f);
    public Color DisabledColor = new(0.6f, 0.6f, 0.6f, 0.8f);

    /// <summary>Shown instead of the image's own sprite; a missing one changes nothing.</summary>
    public Sprite? HoverSprite;
    public Sprite? PressedSprite;
    public Sprite? DisabledSprite;

    /// <summary>The own switch.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowState();
        }
    }

    /// <summary>True when neither the own switch nor a group above forbids its use.</summary>
    public bool IsInteractable
    {
        get
        {
            if (!interactable || !IsLive)
                return false;
            for (var at = Transform; at is not null; at = at.Parent)
                if (at.GetComponent<CanvasGroup>() is { IsLive: true } group)
                {
                    if (!group.Interactable)
                        return false;
                    if (group.IgnoreGroupsAbove)
                        break;
                }
            return true;
        }
    }

    public virtual void OnPointerDown(PointerEvent e) => Set(ref isPressed, true);

    public virtual void OnPointerUp(PointerEvent e) => Set(ref isPressed, false);

    public virtual void OnPointerEnter(PointerEvent e) => Set(ref isOver, true);

    public virtual void OnPointerExit(PointerEvent e) => Set(ref isOver, false);

    protected internal override void OnCreate()
    {
        if (TargetGraphic == null)
            TargetGraphic = GetComponent<Graphic>();
    }

    protected internal override void OnEnable() => ShowState();

    protected internal override void OnDisable()
    {
        isPressed = false;
        isOver = false;
        ShowState();
    }

    void Set(ref bool state, bool value)
    {
        state = value;
        ShowState();
    }

    void ShowState()
    {
        if (TargetGraphic == null || Feedback == Feedback.None)
            return;
        var (color, sprite) =
            IsLive && !IsInteractable ? (DisabledColor, DisabledSprite)
            : isPressed ? (PressedColor, PressedSprite)
            : isOver ? (HoverColor, HoverSprite)
            : (Color.White, null);
        if (Feedback == Feedback.Tint)
            TargetGraphic.StateTint = color;
        else if (TargetGraphic is Image image)
            image.StateSprite = sprite;
    }
}
