/// <summary>A toggle with a number, which it names itself by.</summary>
public class UIToggle : Toggle
{
    public int toggleId;
    public Action<UIToggle, bool>? onToggleChanged;

    protected override void OnCreate()
    {
        base.OnCreate();
        OnValueChanged.Add(isOn => onToggleChanged?.Invoke(this, isOn));
    }
}
