/// <summary>A tip that is only read. A tap on it closes it, as one beside it does.</summary>
public sealed class ReadTip : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => TipManager.HideAllTips();
}
