/// <summary>A tip of a title and a text.</summary>
public class CommonTipsScript : TipView
{
    public Text Text_Name = null!;
    public Text Text_Info = null!;

    public void InitCommonTipUI(string title, string info, Vector2 position)
    {
        PopUp();
        Text_Name.Content = title;
        Text_Info.Content = info;
        Place(position, Transform.Size.X / 2);
    }
}
