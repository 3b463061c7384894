/// <summary>Hands clicks on to one callback.</summary>
public class SpotlightButton : Component, IPointerClick
{
    public Action<PointerEvent>? OnButtonPointerClick;

    public void OnPointerClick(PointerEvent e) => EventHelper.Instance.Do(OnButtonPointerClick, e);
}
