// What the alliance's forms offer and allow.
public partial class AllianceModel
{
    public int AllianceNameMinLength => Range("ALLIANCE_NAME_CHARACTER_NUMBER").Min;

    public int AllianceNameMaxLength => Range("ALLIANCE_NAME_CHARACTER_NUMBER").Max;

    /// <summary>Also that of a letter.</summary>
    public int AllianceDescMaxLength => Range("ALLIANCE_DESCRIPTION_CHARACTER_NUMBER").Max;

    public int AllianceMessageMaxLength => ConfConstants.Int("ALLIANCE_NOTICE_CHARACTER_NUMBER");

    /// <summary>How many labels it may choose.</summary>
    public int AllianceLabelMaxLength => ConfConstants.Int("ALLIANCE_LABELS_SELECTED_MAX_NUMBER");

    public int RequiredMinTrophies => Range("ALLIANCE_CUP_SECTION").Min;

    public int RequiredMaxTrophies => Range("ALLIANCE_CUP_SECTION").Max;

    public int RequiredUnitTrophies => ConfConstants.Int("ALLIANCE_CUP_SECTION_UNIT");

    /// <summary>The cloths of banners. An empty place at each end lets the first and the last reach the middle of a picker.</summary>
    public List<ConfAllianceFlag?> AllianceIconBgList => Flags(BannerPart.Cloth);

    /// <summary>Their symbols, in the same way.</summary>
    public List<ConfAllianceFlag?> AllianceIconList => Flags(BannerPart.Sign);

    public int GetAllianceCreateCost() => ConfConstants.Int("ALLIANCE_CREATE_COST");

    /// <summary>Without the empty place before them; below 0 for one that isn't among them.</summary>
    public int GetAllianceIconBgIndex(int flagId) => AllianceIconBgList.FindIndex(row => row?.sn == flagId) - 1;

    public int GetAllianceIconIndex(int flagId) => AllianceIconList.FindIndex(row => row?.sn == flagId) - 1;

    /// <summary>-1 for one that isn't in the table.</summary>
    public int GetAllianceLanguageIndex(int languageId) => ConfAllianceLanguage.array.FindIndex(row => row.sn == languageId);

    public ConfAllianceLabel? GetConfAllianceLabel(int index) => ConfAllianceLabel.array.ElementAtOrDefault(index);

    public List<int> GetAllianceLabelIds(IEnumerable<int> indexes) =>
        [.. indexes.Select(GetConfAllianceLabel).OfType<ConfAllianceLabel>().Select(static label => label.sn)];

    static List<ConfAllianceFlag?> Flags(int type) => [null, .. ConfAllianceFlag.array.Where(row => row.type == type), null];

    static (int Min, int Max) Range(string key)
    {
        var ends = ConfConstants.Ints(key);
        return (ends[0], ends[1]);
    }
}
