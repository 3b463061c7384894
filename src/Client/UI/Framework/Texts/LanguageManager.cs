using System.Globalization;

/// <summary>Every text the player reads comes from here, by its key.</summary>
public class LanguageManager
{
    const string saveLanguageTypeName = "SaveLanguageType";

    public static readonly LanguageManager Instance = new();

    LanguageType languageType;

    /// <summary>How the player's language writes numbers.</summary>
    public CultureInfo Numbers =>
        CultureInfo.GetCultureInfo(ConfGameLanguage.Get(PlayerModel.Instance.LanguageSetting ?? "")?.localId.FirstOrDefault() ?? "");

    public LanguageType LanguageType() => languageType;

    public void Init() => languageType = GameConfigManager.Instance.LanguageType;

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
        if (PlayerModel.Instance.LanguageSetting == null)
        {
            var stored = SettingsStore.GetText(saveLanguageTypeName);
            PlayerModel.Instance.SetLanguageSetting(stored.Length > 0 ? stored : CommonUtil.GetLanguageFromSDK());
        }
        var text = TextOf(row, PlayerModel.Instance.LanguageSetting);
        if (args.Length == 0)
            return text;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, args);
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
