/*
 * Turns the server's raw switch values into named properties for the rest of the client. They are
 * worked out on each read through GetSwitch, so newly sent switches count at once; only the newbie
 * quest's test result is stored beforehand, by SetAbTest. A switch that never came reads as "0",
 * which IsOpen takes for open and a comparison with "1" takes for off. The stronghold's limit
 * falls back to 24 if its switch is unreadable or not above 0.
 */
using System.Globalization;

/// <summary>The switches by what they mean. Most are closing switches: what was never switched is open.</summary>
public partial class ApplicationModel
{
    public bool FamilySwitch => IsOpen(SwitchConstants.FAMILY_SYSTEM_CLOSE);
    public bool TeamShopSwitch => IsOpen(SwitchConstants.BUY_TEAM_SHOP_CLOSE);
    public bool TeamAddSwitch => IsOpen(SwitchConstants.BUY_TEAM_TEAM_CLOSE);
    public bool ConvertSwitch => IsOpen(SwitchConstants.BUILDING_CONVERT_SPECIAL_CONTROL);
    public bool YearHeroSummonClose => IsOpen(SwitchConstants.YEAR_HERO_SUMMON_CLOSE);
    public bool OfflineGuideSwitch => IsOpen(SwitchConstants.OFFLINE_GUIDE_CLOSE);
    public bool ExchangeNewBuildingSwitch => IsOpen(SwitchConstants.HIDE_EXCHANGE_BY_NEW_BUILDING_SPECIAL_CONTROL);
    public bool HunterHouseSwitch => IsOpen(SwitchConstants.HUNTER_HOUSE_SPECIAL_CONTROL);
    public bool NewBattleItemSwitch => IsOpen(SwitchConstants.TITAN_EXT_DROP_CLOSE);
    public bool TitanExtDropSwitch => IsOpen(SwitchConstants.TITAN_EXT_DROP_CLOSE);
    public bool ColorBlindnessClose => IsOpen(SwitchConstants.COLOR_BLINDNESS_CLOSE);
    public bool UseCodeGiftSwitch => IsOpen(SwitchConstants.GIFTCODE_FUNC_SPECIAL_CONTROL);
    public bool ChapterMissionSwitch => IsOpen(SwitchConstants.CHAPTER_SPECIAL_CONTROL);
    public bool OpenZephAd => IsOpen(SwitchConstants.watch_advertisement_special_control);
    public bool IsCustomGiftOpen => IsOpen(SwitchConstants.custom_package_special_control);
    /// <summary>
    /// Looser than IsOpen: only "1" closes it, so a value such as "2" leaves it open.
    /// </summary>
    public bool Is_HeroDispatch_Open => GetSwitch(SwitchConstants.HERO_DISPATCH_CLOSE) != "1";

    public bool S3_STAGE_CLOSE => GetSwitch(SwitchConstants.S3_STAGE_CLOSE) == "1";
    public bool OpenSignIn => GetSwitch(SwitchConstants.SEVEN_DAILY_OPEN_SWITCH) == "1";
    public bool OpenNewbieQuest_AB => isNewbieQuestAb_CanShow;
    /// <summary>
    /// Needs both the A/B test and the switch, so it stays false until the server has sent "1".
    /// </summary>
    public bool OpenNewbieQuest => OpenNewbieQuest_AB && GetSwitch(SwitchConstants.BEGINNER_QUEST_OPEN) == "1";
    public bool CloseMaxPveEnergy => GetSwitch(SwitchConstants.MAX_PVEENERGY_CLOSE_SWITCH) == "1";
    public bool BEGINNER_GUIDE_SPECIAL_CONTROL => GetSwitch(SwitchConstants.BEGINNER_GUIDE_SPECIAL_CONTROL) == "1";

    /// <summary>Adverts are closed for the client versions that the switch lists.</summary>
    public bool AdSwitch => GetSwitch(SwitchConstants.AD_FUNC_CLOSE_VERSION).Split(';').Contains(GlobalConstants.ClientVersion);

    /// <summary>
    /// A test with at least one parameter decides alone: "true" turns the effect on, and "false" or
    /// an unreadable word turns it off. The switch is asked only without one.
    /// </summary>
    public bool WorldEnterEffectSwitch =>
        GetAbTestParam("worldEffect") is [var first, ..]
            ? bool.TryParse(first, out var on) && on
            : IsOpen(SwitchConstants.WORLD_ENTER_EFFECT_SPECIAL_CONTROL);

    /// <summary>The highest level of the stronghold.</summary>
    public int StrongholdLevelLimit =>
        int.TryParse(GetSwitch(SwitchConstants.STRONGHOLD_LEVEL_LIMIT), CultureInfo.InvariantCulture, out var level) && level > 0
            ? level
            : 24;

    /// <summary>
    /// Compares with exactly "0", so an empty or unknown value counts as closed. For a versioned
    /// key GetSwitch has already turned the JSON list into "1" or "0", and a list that can't be
    /// read thus leaves the feature open.
    /// </summary>
    bool IsOpen(string closingKey) => GetSwitch(closingKey) == "0";
}
