public partial class PlayerModel
{
    /// <summary>The device's locale as the server noted it.</summary>
    public string? LocaleLanguage { get; set; }

    /// <summary>The language of all texts, such as "English"; null until it is first set.</summary>
    public string? LanguageSetting
    {
        get => ClientData.Instance.Language;
        set => ClientData.Instance.Language = value;
    }

    public bool MusicSetting
    {
        get => !ClientData.Instance.MusicIsMute;
        set => ClientData.Instance.MusicIsMute = !value;
    }

    public bool SoundSetting
    {
        get => !ClientData.Instance.SoundIsMute;
        set => ClientData.Instance.SoundIsMute = !value;
    }

    public bool PushSetting { get; set; }

    /// <summary>The player can't tell the colours apart.</summary>
    public bool ColorBlindnessSetting { get; set; }

    /// <summary>Tiles, fighters and cards carry marks that tell their elements.</summary>
    public bool ShowsElementMarks => ColorBlindnessSetting && ApplicationModel.Instance.ColorBlindnessClose;

    public void SetLocaleLanguage(string value) => LocaleLanguage = value;

    public void SetPushSetting(bool value) => PushSetting = value;

    public void SetColorBlindness(bool value)
    {
        ColorBlindnessSetting = value;
        NotificationManager.Instance.Notify(ApplicationCMD.SETTING_COLORBLINDNESS_CHANGE);
    }

    public void SetMusicSetting(bool value)
    {
        MusicSetting = value;
        ClientData.Instance.SetMusicMute(!value);
        if (value)
            SoundManager.Instance.Soundtrack.Play();
    }

    public void SetSoundSetting(bool value)
    {
        SoundSetting = value;
        ClientData.Instance.SetSoundMute(!value);
    }

    /// <summary>Takes the language's id on the server, such as "en".</summary>
    public void SetLanguageSetting(string languageId) => LanguageManager.Instance.Choose(languageId);

    /// <inheritdoc cref="LanguageManager.NameOf"/>
    public string serverLanguage(string languageId) => LanguageManager.NameOf(languageId);

    /// <inheritdoc cref="LanguageManager.IdOf"/>
    public string serverLanguageId(string language) => LanguageManager.IdOf(language);
}
