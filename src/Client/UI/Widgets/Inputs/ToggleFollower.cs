/// <summary>Shows something by the state of the toggle on its object.</summary>
public abstract class ToggleFollower : Component
{
    protected Toggle Toggle { get; private set; } = null!;

    protected abstract void Show(bool isOn);

    protected override void OnCreate()
    {
        Toggle = GetComponent<Toggle>() ?? throw new InvalidOperationException($"'{Name}' has no toggle to follow.");
        Toggle.OnValueChanged.Add(Show);
        Show(Toggle.IsOn);
    }
}

/// <summary>Shows some objects while the toggle is on and others while it is off.</summary>
public class UIToggleObjects : ToggleFollower
{
    public SceneObject[] m_activeObjs = [];
    public SceneObject[] m_inactiveObjs = [];

    protected override void Show(bool isOn)
    {
        foreach (var shown in m_activeObjs)
            shown.SetActive(isOn);
        foreach (var hidden in m_inactiveObjs)
            hidden.SetActive(!isOn);
    }
}
