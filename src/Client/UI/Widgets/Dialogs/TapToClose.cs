/// <summary>A tip that goes at the next tap, wherever that lands.</summary>
public class TapToClose : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => SceneObject.SetActive(false);
}
