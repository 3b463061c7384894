/// <summary>Explains a number or a button of the alliance's windows.</summary>
public class AllianceTipsScript : TipView
{
    const float Widest = 240;

    public Text Text_Title = null!;
    public Text Text_Info = null!;

    public void InitTip(string title, string desc, Vector2 position)
    {
        PopUp();
        Text_Title.Content = title;
        Text_Info.Content = desc;
        Place(position, Widest);
    }
}
