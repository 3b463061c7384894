using System.Globalization;

/// <summary>Every text the player reads comes from here, by its key.</summary>
public class LanguageManager
{
    const string CurrentLanguageKey = "CurLan";
    const string saveLanguageTypeName = "SaveLanguageType";

    public static readonly LanguageManager Instance = new();

    LanguageType languageType;

    /// <summary>How the player's language writes numbers.</summary>
    public CultureInfo Numbers =>
        CultureInfo.GetCultureInfo(ConfGameLanguage.Get(ClientData.Instance.Language ?? "")?.localId.FirstOrDefault() ?? "");

    /// <summary>Asked for the language of a player who has never chosen one, by its id on the server.</summary>
    public Func<string> FirstLanguage { get; set; } = static () => "en";

    public LanguageType LanguageType() => languageType;

    public void Init() => languageType = GameConfigManager.Instance.LanguageType;

    /// <summary>Takes the language's id on the server, such as "en", and tells all texts.</summary>
    public void Choose(string languageId)
    {
        var before = ClientData.Instance.Language;
        var language = ClientData.Instance.Language = NameOf(languageId);
        SettingsStore.SetText(CurrentLanguageKey, IdOf(language));
        SetLanguageType(languageId);
        SystemFonts.Region = language switch
        {
            "Japanese" => "JP",
            "Korean" => "KR",
            _ => "SC",
        };
        NotificationManager.Instance.Notify(ApplicationCMD.SETTING_LANGUAGE_CHANGE);
        // Each sign-in sets it, too.
        if (before != null && before != language)
            EngineUtil.SetFrameOut(1, static () => WindowManager.Navigator?.Renew());
    }

    /// <summary>The language of a server's id; English for one that isn't known.</summary>
    public static string NameOf(string languageId)
    {
        var name = ConfGameLanguage.array.Find(row => row.serverId == languageId)?.sn;
        return string.IsNullOrEmpty(name) ? "English" : name;
    }

    /// <summary>The server's id of a language; "en" for one that isn't known.</summary>
    public static string IdOf(string language)
    {
        var id = ConfGameLanguage.array.Find(row => row.sn == language)?.serverId;
        return string.IsNullOrEmpty(id) ? "en" : id;
    }

    /// <summary>Remembers the chosen language for the next start.</summary>
    public void SetLanguageType(string languageType) => SettingsStore.SetText(saveLanguageTypeName, languageType);

    /// <summary>
    /// The text in the player's language with its placeholders filled in. A key without a text is answered as it is, an empty key with
    /// null.
    /// </summary>
    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(listID))]
    public string? GetLanguageText([TextKey] string? listID, params object?[] args)
    {
        if (string.IsNullOrEmpty(listID))
            return null!;
        if (ConfKey.Get(listID) is not { } row)
            return listID;
        if (ClientData.Instance.Language == null)
        {
            var stored = SettingsStore.GetText(saveLanguageTypeName);
            Choose(stored.Length > 0 ? stored : FirstLanguage());
        }
        var text = TextOf(row, ClientData.Instance.Language);
        if (args.Length == 0)
            return text;
        try
        {
            return string.Format(Numbers, text, args);
        }
        catch (FormatException e)
        {
            LogHub.Error($"key表 文本{listID}Error:{e}");
            return null!;
        }
    }

    static string TextOf(ConfKey row, string? language) =>
        language switch
        {
            "Chinese" => row.Chinese,
            "German" => row.German,
            "French" => row.French,
            "Italian" => row.Italian,
            "Russian" => row.Russian,
            "Polish" => row.Polish,
            "Korean" => row.Korean,
            "Spanish" => row.Spanish,
            "Portuguese" => row.Portuguese,
            "Japanese" => row.Japanese,
            _ => row.English,
        };
}
