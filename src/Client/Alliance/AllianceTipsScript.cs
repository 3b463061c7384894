/// <summary>Explains a number or a button of the alliance's windows.</summary>
public class AllianceTipsScript : TipView
{
    const float Widest = 240;

    public Text Text_Title = null!, Text_Info = null!;

    public void InitTip(string title, string desc, Vector2 position)
    {
        PopUp();
        (Text_Title.Content, Text_Info.Content) = (title, desc);
        Place(position, Widest);
    }
}
