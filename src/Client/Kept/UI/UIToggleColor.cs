/// <summary>Tints the toggle's graphic.</summary>
public class UIToggleColor : ToggleFollower
{
    public Color m_activeColor = Color.White;
    public Color m_inactiveColor = new(0.5f, 0.5f, 0.5f);

    protected override void Show(bool isOn)
    {
        // The toggle's own target graphic comes first; without a live one, the graphic on this
        // object is tinted, if any.
        if ((Toggle.TargetGraphic.IfAlive() ?? GetComponent<Graphic>()) is { } graphic)
            graphic.Color = isOn ? m_activeColor : m_inactiveColor;
    }
}
