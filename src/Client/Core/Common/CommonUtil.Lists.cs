// The lists of heroes, troops, artifacts and others: how early they make their rows, and how the player sorts them.
public static partial class CommonUtil
{
    const string saveHeroListTypeName = "SaveHeroListType";
    const string saveTroopListTypeName = "SaveTroopListType";

    /// <summary>New settings for a long list.</summary>
    public static ListViewSettings GetListViewInitParam() => new() { RecycleDistance = 400, NewDistance = 300 };

    /// <summary>Remembers the order; sorting by class isn't remembered.</summary>
    public static void SetHeroListSortType(HeroListSortType type) =>
        SettingsStore.SetText(saveHeroListTypeName, type == HeroListSortType.Class ? nameof(HeroListSortType.Power) : type.ToString());

    public static HeroListSortType GetHeroListSortType() => Stored<HeroListSortType>(saveHeroListTypeName);

    public static void SetTroopListSortType(TroopListSortType type) => SettingsStore.SetText(saveTroopListTypeName, type.ToString());

    public static TroopListSortType GetTroopListSortType() => Stored<TroopListSortType>(saveTroopListTypeName);

    /// <param name="saveArtifactListTypeName">The list's own setting.</param>
    public static void SetArtifactSortType(string saveArtifactListTypeName, ArtifactSortType type) =>
        SettingsStore.SetText(saveArtifactListTypeName, type.ToString());

    /// <inheritdoc cref="SetArtifactSortType"/>
    public static ArtifactSortType GetArtifactSortType(string saveArtifactListTypeName) =>
        Stored<ArtifactSortType>(saveArtifactListTypeName);

    static T Stored<T>(string key)
        where T : struct, Enum => Enum.TryParse<T>(SettingsStore.GetText(key), out var type) && Enum.IsDefined(type) ? type : default;
}
