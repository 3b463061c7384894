using Orvex.UI;

/// <summary>Brings the text of its object up to date whenever the player takes another language.</summary>
public abstract class LanguageFollower : Component
{
    protected Text? text;

    public abstract void UpdateText();

    protected override void OnCreate()
    {
        text = GetComponent<Text>();
        NotificationManager.Instance.Add(ApplicationCMD.SETTING_LANGUAGE_CHANGE, UpdateText);
        UpdateText();
    }

    protected override void OnDestroy() => NotificationManager.Instance.Remove(ApplicationCMD.SETTING_LANGUAGE_CHANGE, UpdateText);
}

/// <summary>Shows the text of a key on its object.</summary>
public class LanguageText : LanguageFollower
{
    /// <summary>The text's key, set in the template.</summary>
    public string LanguageListID = "";

    public override void UpdateText()
    {
        if (text != null)
            text.SetI18N(LanguageListID);
    }
}
