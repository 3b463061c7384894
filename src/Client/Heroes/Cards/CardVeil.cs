/// <summary>Lies over a card that can't be chosen, and says why.</summary>
public class CardVeil : Component
{
    public Text Text_NoTouch = null!;

    public bool IsShown => SceneObject.ActiveSelf;

    /// <param name="reason">Null lifts the veil.</param>
    public void Show(string? reason)
    {
        SceneObject.SetActive(reason != null);
        Text_NoTouch.Content = reason ?? "";
    }
}
