/// <summary>One language of the list, with its flag.</summary>
public class SettingLanguageItemScript : Component
{
    /// <summary>The ground of the other languages, and that of the player's.</summary>
    public SceneObject Image_Blue = null!;
    public SceneObject Image_Yellow = null!;
    public Image Image_Language = null!;
    public Text Text_Language = null!;

    /// <summary>
    /// Set by InitUi when the row is filled, and read again at the tap, so each row answers for its
    /// own language.
    /// </summary>
    ConfGameLanguage confGameLanguage = null!;

    public static void ProcessItemCard(SettingLanguageItemScript item, ConfGameLanguage language) => item.InitUi(language);

    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(OnHandleClick);

    void InitUi(ConfGameLanguage language)
    {
        confGameLanguage = language;
        Image_Language.SetSprite(IconType.CountryIcon, language.flag);
        Text_Language.SetI18N(language.language);
        // The player's setting is compared with sn, and just one of the two grounds shows. A tap
        // hands over serverId instead, since SetLanguageSetting is given the server's number, as
        // SettingsReport also does with the lang it kept.
        var isCurrent = language.sn == PlayerModel.Instance.LanguageSetting;
        Image_Yellow.SetActive(isCurrent);
        Image_Blue.SetActive(!isCurrent);
    }

    void OnHandleClick()
    {
        PlayerModel.Instance.SetLanguageSetting(confGameLanguage.serverId);
        // Has to come after the change, because the report is built from what the player model
        // holds at this moment.
        SettingsWindow.sendDSettingInfo();
        WindowManager.HideWindow(WindowType.Window_LanguageList);
    }
}
