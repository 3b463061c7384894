using System.Text.Json;

/// <summary>What the server switches on and off for this client, its A/B tests, and the advert units.</summary>
public partial class ApplicationModel : Singleton<ApplicationModel>
{
    const string Versioned = SwitchConstants.SPECIAL_CONTROL;
    public const string DefaultMopubId = "00000000000000000000000000000000";

    readonly Dictionary<string, string> switchDic = [];
    readonly Dictionary<string, List<string>?> abTestDict = [];
    readonly Dictionary<int, string> mopubDict = [];

    /// <summary>Whether this player may be offered adverts; decided when the tests arrive.</summary>
    public bool isAdAbTestSeeAd { get; private set; } = true;

    public bool isNewbieQuestAb_CanShow { get; private set; } = true;

    /// <summary>True once the server has sent its switches.</summary>
    public bool IsSwitchDataBack => switchDic.Count > 0;

    public void SetSwitch(IEnumerable<DGameSwitch> list)
    {
        foreach (var item in list)
            switchDic[item.switchKey] = item.switchValue;
    }

    /// <summary>The value of a switch; "0" for one that never came. Versioned ones answer "1" or "0" for this client.</summary>
    public string GetSwitch(string key)
    {
        if (!switchDic.TryGetValue(key, out var value))
            return "0";
        return key.EndsWith(Versioned, StringComparison.Ordinal) ? ParseNewSwitch(value) : value;
    }

    public bool GetNewSpecialSwitch(string key) => key.EndsWith(Versioned, StringComparison.Ordinal) && GetSwitch(key) == "1";

    /// <summary>
    /// "1" when an entry of the JSON list names this client's version, or none, and isn't meant for others. Anything unreadable is "0".
    /// </summary>
    public string ParseNewSwitch(string? value)
    {
        if (string.IsNullOrEmpty(value))
            return "0";
        try
        {
            using var document = JsonDocument.Parse(value);
            return document.RootElement.ValueKind == JsonValueKind.Array && document.RootElement.EnumerateArray().Any(Applies) ? "1" : "0";
        }
        catch (JsonException)
        {
            return "0";
        }
    }

    public void SetAbTest(IEnumerable<DAbTest> list)
    {
        foreach (var test in list)
        {
            abTestDict[test.key] = test.@params;
            for (var i = 0; i < test.@params?.Count; i++)
                LogHub.Info($"#abTestParam#  key = {test.key},value = [index = {i},param = {test.@params[i]}]");
        }
        isAdAbTestSeeAd = isCanSeeAd();
        isNewbieQuestAb_CanShow = IsNewbieQuestOpen();
    }

    public List<string>? GetAbTestParam(string key) => abTestDict.GetValueOrDefault(key);

    /// <summary>New players may be spared adverts until they are old enough or have grown.</summary>
    public bool isCanSeeAd()
    {
        if (!IsTestOn("newNoAd"))
            return true;
        var level = ConfConstants.Int("NEW_PLAYER_NO_AD_NEED_LEVEL", 10);
        var age = ConfConstants.Int("NEW_PLAYER_NO_AD_NEED_TIME", 259_200) * 1000L;
        return PlayerModel.Instance.Level >= level || TimeHelper.GetCurrentUTC() - PlayerModel.Instance.createTime > age;
    }

    public bool IsNewbieQuestOpen() => IsTestOn("newbieQuest");

    public void ClearMopubIds() => mopubDict.Clear();

    public void SetMopubId(int adType, string id) => mopubDict[adType] = id;

    public string GetMopubId(int adType) => mopubDict.GetValueOrDefault(adType, DefaultMopubId);

    static bool Applies(JsonElement entry)
    {
        if (entry.ValueKind != JsonValueKind.Object)
            return false;
        var version = Text(entry, "v");
        return Text(entry, "p") is "" or "1" && (version.Length == 0 || version.Contains(GlobalConstants.ClientVersion));
    }

    static string Text(JsonElement entry, string name) => entry.TryGetProperty(name, out var member) ? member.ToString() : "";

    bool IsTestOn(string key) => GetAbTestParam(key) is [var first, ..] && bool.TryParse(first, out var on) && on;
}
