/// <summary>A tip of a title and a text.</summary>
public class CommonTipsScript : TipView
{
    public Text Text_Name = null!;
    public Text Text_Info = null!;

    public void InitCommonTipUI(string title, string info, Vector2 position)
    {
        // Restarts the pop from scale 0.85, even if the tip already shows.
        PopUp();
        foreach (var (text, words) in new[] { (Text_Name, title), (Text_Info, info) })
        {
            text.Content = words;
            text.SceneObject.SetActive(words != "");
        }
        // Must follow the texts, whose layout it rebuilds; a width of 400 keeps the anchored X
        // within ±200.
        Place(position, Transform.Size.X / 2);
    }
}
