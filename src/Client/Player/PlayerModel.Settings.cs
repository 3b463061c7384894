public partial class PlayerModel
{
    const string CurrentLanguageKey = "CurLan";

    /// <summary>The device's locale as the server noted it.</summary>
    public string? LocaleLanguage { get; set; }

    /// <summary>The language of all texts, such as "English"; null until it is first set.</summary>
    public string? LanguageSetting { get; set; }

    public bool MusicSetting { get; set; }

    public bool SoundSetting { get; set; }

    public bool PushSetting { get; set; }

    /// <summary>Tiles carry marks for those who can't tell their colours apart.</summary>
    public bool ColorBlindnessSetting { get; set; }

    public void SetLocaleLanguage(string value) => LocaleLanguage = value;

    public void SetPushSetting(bool value) => PushSetting = value;

    public void SetColorBlindness(bool value) => ColorBlindnessSetting = value;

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
    public void SetLanguageSetting(string languageId)
    {
        LanguageSetting = serverLanguage(languageId);
        SettingsStore.SetText(CurrentLanguageKey, serverLanguageId(LanguageSetting));
        LanguageManager.Instance.SetLanguageType(languageId);
        SystemFonts.Region = LanguageSetting switch
        {
            "Japanese" => "JP",
            "Korean" => "KR",
            _ => "SC",
        };
        NotificationManager.Instance.Notify(ApplicationCMD.SETTING_LANGUAGE_CHANGE);
    }

    /// <summary>The language of a server's id; English for one that isn't known.</summary>
    public string serverLanguage(string languageId)
    {
        var name = ConfGameLanguage.array.Find(row => row.serverId == languageId)?.sn;
        return string.IsNullOrEmpty(name) ? "English" : name;
    }

    /// <summary>The server's id of a language; "en" for one that isn't known.</summary>
    public string serverLanguageId(string language)
    {
        var id = ConfGameLanguage.array.Find(row => row.sn == language)?.serverId;
        return string.IsNullOrEmpty(id) ? "en" : id;
    }
}
