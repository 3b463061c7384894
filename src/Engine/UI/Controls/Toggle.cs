namespace Orvex.Engine;

/// <summary>Is on or off and changes with every click. In a group at most one is on.</summary>
public class Toggle : Control, IPointerClick
{
    [Stored]
    bool isOn;

    [Stored]
    ToggleGroup? group;

    /// <summary>Shows only while the toggle is on.</summary>
    public SceneObject? Mark;

    public UIEvent<bool> OnValueChanged { get; } = new();

    public bool IsOn
    {
        get => isOn;
        set => Set(value, tell: true);
    }

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (group != null)
                group.Remove(this);
            group = value;
            if (group != null && IsLive)
                group.Add(this);
        }
    }

    /// <summary>Changes it without telling anyone but the others of its group.</summary>
    public void SetQuietly(bool on) => Set(on, tell: false);

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (IsInteractable)
            IsOn = !isOn;
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        if (group != null)
            group.Add(this);
        ShowMark();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        if (group != null)
            group.Remove(this);
    }

    void Set(bool on, bool tell)
    {
        if (isOn == on || (!on && group != null && !group.MayAllBeOff && IsLive && !group.HasOtherOn(this)))
            return;
        isOn = on;
        ShowMark();
        if (on && group != null)
            group.SwitchOthersOff(this, tell);
        if (tell)
            OnValueChanged.Invoke(on);
    }

    void ShowMark()
    {
        if (Mark != null)
            Mark.SetActive(isOn);
    }
}

/// <summary>Toggles of which one at most is on.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> toggles = [];

    /// <summary>Off: the last one stays on when it is clicked again.</summary>
    public bool MayAllBeOff;

    /// <summary>The one that is on, if any.</summary>
    public Toggle? Current => toggles.Find(static t => t.IsOn);

    internal void Add(Toggle toggle)
    {
        if (toggles.Contains(toggle))
            return;
        toggles.Add(toggle);
        if (toggle.IsOn)
            SwitchOthersOff(toggle, tell: true);
    }

    internal void Remove(Toggle toggle) => toggles.Remove(toggle);

    internal bool HasOtherOn(Toggle toggle) => toggles.Exists(t => t.IsOn && !ReferenceEquals(t, toggle));

    internal void SwitchOthersOff(Toggle on, bool tell)
    {
        foreach (var toggle in toggles.ToArray())
            if (!ReferenceEquals(toggle, on) && toggle.IsOn)
                if (tell)
                    toggle.IsOn = false;
                else
                    toggle.SetQuietly(false);
    }
}
