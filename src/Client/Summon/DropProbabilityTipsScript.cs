/// <summary>Tells with what chance something comes out of a box.</summary>
public class DropProbabilityTipsScript : TipView
{
    public Text Text_Title1 = null!;
    public Text Text_Info2 = null!;
    public Text Text_Info3 = null!;

    public void InitTipUI(string title, string info1, string info2, Vector2 position)
    {
        PopUp();
        Text_Title1.Content = title;
        Text_Info2.Content = info1;
        Text_Info3.Content = info2;
        Place(position);
    }
}
