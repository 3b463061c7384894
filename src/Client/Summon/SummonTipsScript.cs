/// <summary>Tells the odds of a pool, in up to three sections.</summary>
public class SummonTipsScript : TipView
{
    public Text Text_Name = null!;
    public Text Text_Info = null!;
    public Text Text_Name2 = null!;
    public Text Text_Info2 = null!;
    public Text Text_Name3 = null!;
    public Text Text_Info3 = null!;

    /// <summary>
    /// The first title is written as it is. The other five texts go through ShowUnlessEmpty, so a
    /// pool with fewer sections passes empty strings for the rest. The tip gets its place last,
    /// once the texts are in.
    /// </summary>
    public void InitCommonTipUI(string title, string info, string title2, string info2, string title3, string info3, Vector2 position)
    {
        PopUp();
        Text_Name.Content = title;
        foreach (
            var (text, content) in new[]
            {
                (Text_Info, info),
                (Text_Name2, title2),
                (Text_Info2, info2),
                (Text_Name3, title3),
                (Text_Info3, info3),
            }
        )
            ShowUnlessEmpty(text, content);
        Place(position);
    }
}
