using System.Globalization;

/// <summary>The switches by what they mean. Most are closing switches: what was never switched is open.</summary>
public partial class ApplicationModel
{
    public bool FamilySwitch => IsOpen("family_system_close");
    public bool TeamShopSwitch => IsOpen("buy_team_shop_close");
    public bool TeamAddSwitch => IsOpen("buy_team_team_close");
    public bool ConvertSwitch => IsOpen("building_convert_special_control");
    public bool YearHeroSummonClose => IsOpen("year_hero_summon_close");
    public bool OfflineGuideSwitch => IsOpen("new_guide_special_control");
    public bool ExchangeNewBuildingSwitch => IsOpen("hide_exchange_by_new_building_special_control");
    public bool HunterHouseSwitch => IsOpen("hunter_house_special_control");
    public bool NewBattleItemSwitch => IsOpen("titan_ext_drop_close");
    public bool TitanExtDropSwitch => IsOpen("titan_ext_drop_close");
    public bool ColorBlindnessClose => IsOpen("color_blindness_close");
    public bool UseCodeGiftSwitch => IsOpen("giftcode_func_special_control");
    public bool ChapterMissionSwitch => IsOpen("chapter_special_control");
    public bool OpenZephAd => IsOpen("watch_advertisement_special_control");
    public bool IsCustomGiftOpen => IsOpen("custom_package_special_control");
    public bool Is_HeroDispatch_Open => GetSwitch("hero_dispatch_close") != "1";

    public bool S3_STAGE_CLOSE => GetSwitch("s3_stage_close") == "1";
    public bool OpenSignIn => GetSwitch("seven_daily_open") == "1";
    public bool OpenNewbieQuest_AB => isNewbieQuestAb_CanShow;
    public bool OpenNewbieQuest => OpenNewbieQuest_AB && GetSwitch("beginner_quest_open") == "1";
    public bool CloseMaxPveEnergy => GetSwitch("energy_pve_new_logic_open") == "1";
    public bool BEGINNER_GUIDE_SPECIAL_CONTROL => GetSwitch("beginner_guide_special_control") == "1";

    /// <summary>Adverts are on for the client versions that the switch lists.</summary>
    public bool AdSwitch => GetSwitch("ad_func_close_version_android").Split(';').Contains(GlobalConstants.ClientVersion);

    public bool WorldEnterEffectSwitch =>
        GetAbTestParam("worldEffect") is [var first, ..]
            ? bool.TryParse(first, out var on) && on
            : IsOpen("world_enter_effect_special_control");

    /// <summary>The highest level of the stronghold.</summary>
    public int StrongholdLevelLimit =>
        int.TryParse(GetSwitch("stronghold_level_limit_close"), CultureInfo.InvariantCulture, out var level) && level > 0 ? level : 24;

    bool IsOpen(string closingKey) => GetSwitch(closingKey) == "0";
}
