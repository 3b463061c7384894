/// <summary>The tables that the start needs before all others; the text table comes first of all.</summary>
static class EarlyTables
{
    static readonly string[] names =
    [
        "ClientSetting",
        "LoadData",
        "GameLanguage",
        "LanguageMapping",
        "Constants",
        "MopubVideoAD",
        "Building",
    ];

    public static void Load()
    {
        foreach (var name in names)
            TableClasses.Init(name);
    }

    /// <summary>Reads them and the texts again, after an update has brought new ones.</summary>
    public static void Reload()
    {
        string[] all = ["Key", .. names];
        foreach (var name in all)
            TableClasses.Clear(name);
        foreach (var name in all)
            TableClasses.Init(name);
    }
}
