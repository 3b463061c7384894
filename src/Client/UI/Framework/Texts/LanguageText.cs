/// <summary>Shows the text of a key on its object and follows the player's language.</summary>
public class LanguageText : Component
{
    /// <summary>The text's key, set in the template.</summary>
    public string LanguageListID = "";

    Text? text;

    public void UpdateText()
    {
        if (text != null)
            text.Content = LanguageManager.Instance.GetLanguageText(LanguageListID) ?? "";
    }

    protected override void OnCreate()
    {
        text = GetComponent<Text>();
        NotificationManager.Instance.Add(ApplicationCMD.SETTING_LANGUAGE_CHANGE, UpdateText);
        UpdateText();
    }

    protected override void OnDestroy() => NotificationManager.Instance.Remove(ApplicationCMD.SETTING_LANGUAGE_CHANGE, UpdateText);
}

/// <summary>The same component under the name that templates with outlined texts use.</summary>
public class LanguageSdfText : LanguageText;

/// <summary>Gives a text the line spacing that suits the player's language.</summary>
public class LanguageSdfTextLineSpacing : Component
{
    public float chineseLineSpacing = -10, japaneseLineSpacing = -10, otherLineSpacing = -30;

    Text? text;

    public void UpdateText()
    {
        if (text != null)
            text.LineSpacing = PlayerModel.Instance.LanguageSetting switch
            {
                "Chinese" => chineseLineSpacing,
                "Japanese" => japaneseLineSpacing,
                _ => otherLineSpacing,
            };
    }

    protected override void OnCreate()
    {
        text = GetComponent<Text>();
        NotificationManager.Instance.Add(ApplicationCMD.SETTING_LANGUAGE_CHANGE, UpdateText);
        UpdateText();
    }

    protected override void OnDestroy() => NotificationManager.Instance.Remove(ApplicationCMD.SETTING_LANGUAGE_CHANGE, UpdateText);
}
