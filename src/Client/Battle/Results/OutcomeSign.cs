/// <summary>The large word over a result, on amber for a victory and on grey for anything else.</summary>
public class OutcomeSign : Component
{
    static readonly Color wonEdge = Color.Parse("#6B2A12");
    static readonly Color lostEdge = Color.Parse("#3A1030");

    public SceneObject Won = null!;
    public SceneObject Lost = null!;
    public Text Title = null!;

    public void Show(bool isWin, string word)
    {
        Won.SetActive(isWin);
        Lost.SetActive(!isWin);
        Title.Content = word.ToUpperInvariant();
        Title.OutlineColor = Title.ShadowColor = isWin ? wonEdge : lostEdge;
    }
}
