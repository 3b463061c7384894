/// <summary>A line of a battle's tip: an icon, a text as high as it needs, and perhaps a count of turns on the icon.</summary>
public class TipBuffInfo : Component
{
    public Image BuffImage = null!;
    public Text BuffDesText = null!;
    public Text RoundText = null!;

    public TipBuffInfo Show(IconType atlas, string icon, string text, int? rounds = null)
    {
        BuffImage.ShowSprite(atlas, icon);
        BuffDesText.Content = text;
        RoundText.Content = $"{rounds}";
        return this;
    }
}
