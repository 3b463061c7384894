/// <summary>Gives a text the line spacing that suits the player's language.</summary>
public class LanguageSdfTextLineSpacing : LanguageFollower
{
    public float chineseLineSpacing = -10;
    public float japaneseLineSpacing = -10;
    public float otherLineSpacing = -30;

    public override void UpdateText()
    {
        if (text != null)
            text.LineSpacing = ClientData.Instance.Language switch
            {
                "Chinese" => chineseLineSpacing,
                "Japanese" => japaneseLineSpacing,
                _ => otherLineSpacing,
            };
    }
}
