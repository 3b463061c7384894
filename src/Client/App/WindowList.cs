/*
 * Describes every window as one row of data: its id, the class that runs it, the template it is
 * built from, its level, its options and its alignment. WindowController goes through the rows
 * once at the start and hands each to WindowManager, with the options split into single flags.
 * Later a window is asked for by its id alone, as StartWindow does for the login. The level and
 * the options then decide which open windows give way to it and whether a blocker lies behind it.
 * The static import lets the rows write Modal without the name of the enum.
 */
using static WindowOptions;

/// <summary>
/// Each single option has a bit of its own, so they can be joined with | and tested one at a time
/// with HasFlag. Modal | ManualClose is 1 + 4 = 5, and AutoHide isn't found in it. A further option
/// would have to take the next free bit, 8, and also be passed on in WindowController.Regist, or it
/// would have no effect.
/// </summary>
[Flags]
enum WindowOptions
{
    /// <summary>
    /// What a row gets when it names no options: no blocker, no closing by a tap beside it, and no
    /// protection when another window opens.
    /// </summary>
    None = 0,

    /// <summary>The dimming blocker lies behind it.</summary>
    Modal = 1,

    /// <summary>A tap on the blocker closes it.</summary>
    AutoHide = 2,

    /// <summary>
    /// The usual pair, 1 | 2 = 3, not an option of its own: Regist finds Modal and AutoHide in it
    /// and passes both. AutoHide alone doesn't bring Modal along, so a row with only AutoHide is
    /// registered as not modal.
    /// </summary>
    PopUp = Modal | AutoHide,

    /// <summary>No other window's opening closes it.</summary>
    ManualClose = 4,
}

/// <param name="Level">Opening a window closes the open ones that are not on a lower level.</param>
record WindowEntry(int Id, Type Class, string Template, int Level, WindowOptions Options = None, AlignType Align = AlignType.Center);

/// <summary>Every window of the game.</summary>
static class WindowList
{
    /// <summary>
    /// Ids must differ, but classes and templates may repeat: Window_ElementGift serves five ids.
    /// The class is passed as a Type, so the compiler doesn't check that it is a window, nor that
    /// the template exists. Levels work by comparison: Window_HeroInfo on 10 leaves the bag on 1
    /// open, while opening the bag closes Window_HeroInfo. A window on 0 closes all open ones
    /// except those with ManualClose, and itself stays open under anything on 1 or above. Changing
    /// a level therefore changes what survives beneath the window and what closes it.
    /// </summary>
    public static readonly WindowEntry[] All =
    [
        new(WindowType.WINDOW_LOGIN, typeof(LoginWindow), "LoginWindow", 1, Modal),
        new(WindowType.WINDOW_START, typeof(StartWindow), "StartWindow", 1, Modal),
        new(WindowType.WINDOW_BAG, typeof(Window_BagScript), "Window_Bag/Window_Bag", 1),
        new(WindowType.WINDOW_HEROLIST, typeof(Window_HeroListScript), "Window_Hero/Window_HeroList", 1),
        new(WindowType.WINDOW_HEROINFO, typeof(Window_HeroInfoScript), "Window_Hero/Window_HeroInfo", 10, Modal),
        new(WindowType.WINDOW_HEROLEVELUP, typeof(Window_HeroLevelUpScript), "Window_Hero/Window_HeroLevelUp", 1, PopUp),
        new(WindowType.Window_HeroLevelUpResult, typeof(Window_HeroLevelUpResult), "Window_Hero/Window_HeroLevelUpResult", 1, PopUp),
        new(WindowType.Window_HeroAscended, typeof(Window_HeroAscendedScript), "Window_Hero/Window_HeroAscended", 1, PopUp),
        new(WindowType.Window_HeroAscendResult, typeof(Window_HeroAscendResultScript), "Window_Hero/Window_HeroAscendResult", 1, PopUp),
        new(WindowType.Window_HeroAnimation, typeof(Window_HeroAnimationScriptNew), "Window_Hero/Window_HeroAnimation", 2, PopUp),
        new(WindowType.Window_TroopAnimation, typeof(Window_TroopAnimationScript), "Window_Troop/Window_TroopAnimation", 2, PopUp),
        new(WindowType.Window_TroopInfo, typeof(Window_TroopInfoScript), "Window_Troop/Window_TroopInfo", 3, AutoHide),
        new(WindowType.Window_TroopList, typeof(Window_TroopListScript), "Window_Troop/Window_TroopList", 1),
        new(WindowType.Window_TroopLevelUp, typeof(Window_TroopLevelUpScript), "Window_Troop/Window_TroopLevelUp", 1, PopUp),
        new(
            WindowType.Window_TroopLevelUpResult,
            typeof(Window_TroopLevelUpResultScript),
            "Window_Troop/Window_TroopLevelUpResult",
            1,
            PopUp
        ),
        new(WindowType.Window_EditTeam, typeof(Window_EditTeam), "Window_EditTeam/Window_EditTeam", 1, Modal),
        new(
            WindowType.Window_EditTeamByCondition,
            typeof(Window_EditTeamByCondition),
            "Window_EditTeam/Window_EditTeamByCondition",
            1,
            Modal
        ),
        new(
            WindowType.Window_EditTeamAllianceWar,
            typeof(Window_EditTeamAllianceWar),
            "Window_EditTeam/Window_EditTeamAllianceWar",
            1,
            Modal
        ),
        new(WindowType.Window_EditTeamMineWar, typeof(Window_EditTeamMineWar), "Window_EditTeam/Window_EditTeamMineWar", 1, Modal),
        new(
            WindowType.Window_ChangeTroopTwice_New,
            typeof(Window_ChangeTroopTwice_New),
            "Window_EditTeam/Window_ChangeTroopTwice_New",
            2,
            PopUp
        ),
        new(
            WindowType.Window_ChangeArtifactTwice,
            typeof(Window_ChangeArtifactTwice),
            "Window_EditTeam/Window_ChangeArtifactTwice",
            2,
            PopUp
        ),
        new(
            WindowType.Window_ChangeItemForEditTeam_New,
            typeof(Window_ChangeItemForEditTeam_New),
            "Window_EditTeam/Window_ChangeItemForEditTeam_New",
            1,
            Modal
        ),
        new(
            WindowType.Window_ChangeTroopForEditTeam_New,
            typeof(Window_ChangeTroopForEditTeam_New),
            "Window_EditTeam/Window_ChangeTroopForEditTeam_New",
            2,
            Modal | ManualClose
        ),
        new(
            WindowType.Window_ChangeHeroForEditTeam_New,
            typeof(Window_ChangeHeroForEditTeam_New),
            "Window_EditTeam/Window_ChangeHeroForEditTeam_New",
            2,
            Modal | ManualClose
        ),
        new(
            WindowType.Window_ChangeArtifactForEditTeam,
            typeof(Window_ChangeArtifactForEditTeam),
            "Window_EditTeam/Window_ChangeArtifactForEditTeam",
            2,
            Modal | ManualClose
        ),
        new(WindowType.Window_EditTeamByChampion, typeof(Window_EditTeamByChampion), "Window_EditTeam/Window_EditTeamByChampion", 1, Modal),
        new(
            WindowType.Window_EditTeamByTalentItem,
            typeof(Window_EditTeamByTalentItem),
            "Window_EditTeam/Window_EditTeamByTalentItem",
            1,
            Modal
        ),
        new(WindowType.Window_EditTeamBabylonTower, typeof(Window_EditTeamBabylonTower), "Window_EditTeam/Window_EditTeamBabylonTower", 1),
        new(WindowType.Window_AddVit, typeof(Window_AddVitScript), "Window_AddVit/Window_AddVit", 2, PopUp),
        new(WindowType.Window_AddItem, typeof(Window_AddItemScript), "Window_AddVit/Window_AddItem", 2, PopUp),
        new(WindowType.Window_BagUseItem1, typeof(Window_BagUseItem1Script), "Window_BagUseItem/Window_BagUseItem1", 2, PopUp),
        new(WindowType.Window_BagUseItem2, typeof(Window_BagUseItem2Script), "Window_BagUseItem/Window_BagUseItem2", 2, PopUp),
        new(WindowType.Window_BagUseItem3, typeof(Window_BagUseItem3Script), "Window_BagUseItem/Window_BagUseItem3", 2, PopUp),
        new(WindowType.Window_TwiceNotarize, typeof(Window_TwiceNotarizeScript), "Window_TwiceNotarize/Window_TwiceNotarize", 3),
        new(
            WindowType.Window_TwiceNotarizeBan,
            typeof(Window_TwiceNotarizeBanScript),
            "Window_TwiceNotarize/Window_TwiceNotarizeBan",
            3,
            PopUp
        ),
        new(
            WindowType.Window_TwiceNotarizeNoModal,
            typeof(Window_TwiceNotarizeScript),
            "Window_TwiceNotarize/Window_TwiceNotarize",
            2,
            Modal
        ),
        new(WindowType.Window_RedTwiceNotarize, typeof(Window_RedTwiceNotarizeScript), "Window_TwiceNotarize/Window_RedTwiceNotarize", 3),
        new(
            WindowType.Window_TwiceResourceLimitEnough,
            typeof(Window_TwiceResourceLimitEnoughScript),
            "Window_TwiceNotarize/Window_TwiceResourceLimitEnough",
            2,
            PopUp
        ),
        new(WindowType.Window_FunctionOpenTip, typeof(Window_FunctionOpenTip), "Window_TwiceNotarize/Window_FunctionOpenTip", 11),
        new(
            WindowType.Window_BattlePassTwiceNotarize,
            typeof(Window_BattlePassTwiceNotarizeScript),
            "Window_TwiceNotarize/Window_BattlePassTwiceNotarize",
            2
        ),
        new(
            WindowType.Window_TokTwiceNotarize,
            typeof(Window_TokTwiceNotarizeScript),
            "Window_TokTwiceNotarize/Window_TokTwiceNotarize",
            2,
            Modal
        ),
        new(WindowType.Window_TwiceNotarize2, typeof(Window_TwiceNotarize2Script), "Window_TwiceNotarize2/Window_TwiceNotarize2", 2, PopUp),
        new(
            WindowType.Window_TwiceTokenConfirm,
            typeof(Window_TwiceTokenConfirmScript),
            "Window_TwiceTokenConfirm/Window_TwiceTokenConfirm",
            2
        ),
        new(
            WindowType.Window_TwiceTokenConfirm1,
            typeof(Window_TwiceTokenConfirm1Script),
            "Window_TwiceTokenConfirm/Window_TwiceTokenConfirm1",
            2,
            PopUp
        ),
        new(WindowType.Window_UseLootTickets, typeof(Window_UseLootTicketsScript), "Window_UseLootTickets/Window_UseLootTickets", 2, PopUp),
        new(WindowType.Window_ChapterInfo, typeof(Window_ChapterInfoScript), "WorldMap/Window_ChapterInfo", 0),
        new(WindowType.Window_LevelInfo, typeof(Window_LevelInfoScript), "WorldMap/Window_LevelInfo", 2, Modal),
        new(WindowType.Window_ChapterBox, typeof(Window_ChapterBoxScript), "WorldMap/Window_ChapterBox", 2),
        new(
            WindowType.Window_ChapterBoxGetReward,
            typeof(Window_ChapterBoxGetRewardScript),
            "WorldMap/Window_ChapterBoxGetReward",
            2,
            PopUp
        ),
        new(WindowType.Window_OutOfPveEnergy, typeof(Window_OutOfPveEnergyScript), "WorldMap/Window_OutOfPveEnergy", 2, PopUp),
        new(WindowType.Window_BattleResult, typeof(Window_BattleResultScript), "Window_BattleResult/Window_BattleResult", 1),
        new(WindowType.Window_QuestInfo, typeof(Window_QuestInfoScript), "QuestMap/Window_QuestInfo", 0),
        new(WindowType.Window_MonthRaceOpen, typeof(Window_MonthRaceOpenScript), "QuestMap/Window_MonthRaceOpen", 2, PopUp),
        new(WindowType.Window_MonthRaceInfo, typeof(Window_MonthRaceInfoScript), "QuestMap/Window_MonthRaceInfo", 1),
        new(WindowType.Window_MonthRaceResult, typeof(Window_MonthRaceResultScript), "QuestMap/Window_MonthRaceResult", 1),
        new(WindowType.Window_MonthRaceResults, typeof(Window_MonthRaceResultsScript), "QuestMap/Window_MonthRaceResults", 1),
        new(WindowType.Window_BuildingOperate, typeof(Window_BuildingOperate), "Window_Building/Window_BuildingOperate", 2),
        new(WindowType.Window_ConstrustList, typeof(Window_ConstrustListScript), "Window_Building/Window_ConstrustList", 1),
        new(WindowType.Window_BuildingUpGrade, typeof(Window_BuildingUpGradeScript), "Window_Building/Window_BuildingUpGrade", 2, PopUp),
        new(WindowType.Window_BuildingInfo, typeof(Window_BuildingInfoScript), "Window_Building/Window_BuildingInfo", 2, PopUp),
        new(WindowType.Window_BuildingRelocate, typeof(Window_BuildingRelocate), "Window_Building/Window_BuildingRelocate", 1),
        new(
            WindowType.Window_BuildQueueNotEnough,
            typeof(Window_BuildQueueNotEnoughScript),
            "Window_Building/Window_BuildQueueNotEnough",
            2,
            PopUp
        ),
        new(WindowType.Window_BuildingConvert, typeof(Window_BuildingConvertScript), "Window_Building/Window_BuildingConvert", 1),
        new(
            WindowType.Window_TwiceTokenConfirmForConstrust,
            typeof(Window_TwiceTokenConfirmForConstrustScript),
            "Window_TwiceTokenConfirmForConstrust/Window_TwiceTokenConfirmForConstrust",
            4
        ),
        new(WindowType.Window_Gm, typeof(Window_GmScript), "Window_Gm/Window_Gm", 2, PopUp),
        new(WindowType.WINDOW_RADIS, typeof(Window_RaidsScript), "Window_Raids/Window_Raids", 1),
        new(WindowType.WINDOW_RAIDSREADYTOBATTLE, typeof(Window_RaidReadyToBattleScript), "Window_Raids/Window_RaidsReadyToBattle", 1),
        new(WindowType.WINDOW_PLAYERINFO, typeof(Window_RaidPlayerInfo), "Window_Raids/Window_RaidsPlayerInfo", 2),
        new(WindowType.WINDOW_STAGEPVP, typeof(Window_StagePvpScript), "Window_Raids/Window_StagePvp", 2),
        new(WindowType.Window_PvpBattleResult, typeof(Window_PvpBattleResultScript), "Window_Raids/Window_PvpBattleResult", 1),
        new(WindowType.Window_EnemyRaid, typeof(Window_EnemyRaidScript), "Window_Raids/Window_EnemyRaid", 1),
        new(WindowType.Window_WatchTower, typeof(Window_WatchTowerScript), "Window_Raids/Window_WatchTower", 1),
        new(WindowType.Window_RaidBoxReward, typeof(Window_RaidsBoxReward), "Window_Raids/Window_RaidsBoxReward", 2),
        new(WindowType.Window_ExtenHeroBag, typeof(Window_ExtenHeroBagScript), "Window_ExtenHeroBag/Window_ExtenHeroBag", 2, PopUp),
        new(WindowType.Window_BuildTrain, typeof(Window_BuildTrainScript), "Window_BuildTrain/Window_BuildTrain", 1),
        new(WindowType.Window_BuildTrainConsume, typeof(Window_BuildTrainConsume), "Window_BuildTrain/Window_BuildTrainConsume", 2),
        new(
            WindowType.Window_BuildTrainResearchDone,
            typeof(Window_BuildTrainResearchDone),
            "Window_BuildTrain/Window_BuildTrainResearchDone",
            2,
            PopUp
        ),
        new(WindowType.Window_CostConsumeTip, typeof(Window_CostConsumeTip), "Window_BuildTrain/Window_CostConsumeTip", 3, PopUp),
        new(WindowType.Window_BuildTrainHeros, typeof(Window_BuildTrainHeros), "Window_BuildTrain/Window_BuildTrainHeros", 3, PopUp),
        new(WindowType.Window_BuildCraft, typeof(Window_BuildCraftScript), "Window_BuildCraft/Window_BuildCraft", 1),
        new(WindowType.Window_BuildCraftConsume, typeof(Window_BuildCraftConsume), "Window_BuildCraft/Window_BuildCraftConsume", 2),
        new(
            WindowType.Window_BuildCraftResearchDone,
            typeof(Window_BuildCraftResearchDone),
            "Window_BuildCraft/Window_BuildCraftResearchDone",
            2,
            PopUp
        ),
        new(
            WindowType.Window_CraftCostConsumeTip,
            typeof(Window_CraftCostConsumeTip),
            "Window_BuildCraft/Window_CraftCostConsumeTip",
            2,
            PopUp
        ),
        new(WindowType.Window_BuildCraftDone, typeof(Window_BuildCraftDone), "Window_BuildCraft/Window_BuildCraftDone", 2, PopUp),
        new(WindowType.Window_BuildFurnace, typeof(Window_BuildFurnaceScript), "Window_BuildFurnace/Window_BuildFurnace", 1),
        new(
            WindowType.Window_BuildFurnaceConsume,
            typeof(Window_BuildFurnaceConsumeScript),
            "Window_BuildFurnace/Window_BuildFurnaceConsume",
            2
        ),
        new(
            WindowType.Window_BuildFurnaceResearchDone,
            typeof(Window_BuildFurnaceResearchDone),
            "Window_BuildFurnace/Window_BuildFurnaceResearchDone",
            2,
            PopUp
        ),
        new(
            WindowType.Window_BuildFurnaceCostConsumeTip,
            typeof(Window_BuildFurnaceCostConsumeTip),
            "Window_BuildFurnace/Window_BuildFurnaceCostConsumeTip",
            2,
            PopUp
        ),
        new(
            WindowType.Window_BuildFurnaceArtifacts,
            typeof(Window_BuildFurnaceArtifacts),
            "Window_BuildFurnace/Window_BuildFurnaceArtifacts",
            2,
            PopUp
        ),
        new(WindowType.Window_Mission, typeof(Window_MissionScript), "Window_Mission/Window_Mission", 1),
        new(WindowType.Window_MissionGetReward, typeof(Window_MissionGetRewardScript), "Window_Mission/Window_MissionGetReward", 2, PopUp),
        new(WindowType.Window_Chat, typeof(Window_ChatScript), "Window_Chat/Window_Chat", 1),
        new(WindowType.Window_ChatBlockList, typeof(Window_ChatBlockListScript), "Window_Chat/Window_ChatBlockPlayer", 2),
        new(WindowType.Window_ChatRule, typeof(Window_ChatRuleScript), "Window_Chat/Window_ChatRule", 2, PopUp),
        new(WindowType.Window_ChatReport, typeof(Window_ChatReportScript), "Window_Chat/Window_ChatReport", 2, PopUp),
        new(WindowType.Window_ChatRoomList, typeof(Window_ChatRoomListScript), "Window_Chat/Window_ChatRoomList", 2, PopUp),
        new(WindowType.Window_AllianceCreated, typeof(Window_AllianceCreatedScript), "Window_Alliance/Window_AllianceCreated", 1),
        new(WindowType.Window_Alliance, typeof(Window_AllianceScript), "Window_Alliance/Window_Alliance", 1),
        new(WindowType.Window_AllianceInfo, typeof(Window_AllianceInfoScript), "Window_Alliance/Window_AllianceInfo", 2, PopUp),
        new(WindowType.Window_AllianceOption, typeof(Window_AllianceOptionScript), "Window_Alliance/Window_AllianceOption", 2, PopUp),
        new(
            WindowType.Window_AllianceOptionStting,
            typeof(Window_AllianceOptionSttingScript),
            "Window_Alliance/Window_AllianceOptionStting",
            2,
            PopUp
        ),
        new(
            WindowType.Window_AllianceOptionLabel,
            typeof(Window_AllianceOptionLabelScript),
            "Window_Alliance/Window_AllianceOptionLabel",
            2,
            PopUp
        ),
        new(
            WindowType.Window_AllianceTwiceNotarize,
            typeof(Window_AllianceTwiceNotarizeScript),
            "Window_Alliance/Window_AllianceTwiceNotarize",
            3,
            PopUp
        ),
        new(
            WindowType.Window_AllianceTwiceNotarize1,
            typeof(Window_AllianceTwiceNotarize1Script),
            "Window_Alliance/Window_AllianceTwiceNotarize1",
            3,
            PopUp
        ),
        new(WindowType.Window_AllianceNotice, typeof(Window_AllianceNoticeScript), "Window_Alliance/Window_AllianceNotice", 2),
        new(
            WindowType.Window_AllianceWarPlayerInfo,
            typeof(Window_AllianceWarPlayerInfoScript),
            "Window_Alliance/Window_AllianceWarPlayerInfo",
            2
        ),
        new(
            WindowType.Window_AllianceWarAttackInfo,
            typeof(Window_AllianceWarAttackInfoScript),
            "Window_Alliance/Window_AllianceWarAttackInfo",
            2
        ),
        new(
            WindowType.Window_AllianceWarDescription,
            typeof(Window_AllianceWarDescriptionScript),
            "Window_Alliance/Window_AllianceWarDescription",
            2
        ),
        new(WindowType.Window_AllianceWarResults, typeof(Window_AllianceWarResultsScript), "Window_Alliance/Window_AllianceWarResults", 1),
        new(WindowType.Window_AllianceTitanHunt, typeof(Window_AllianceTitanHuntScript), "Window_Alliance/Window_AllianceTitanHunt", 1),
        new(
            WindowType.Window_AllianceTitanDamageList,
            typeof(Window_AllianceTitanDamageListScript),
            "Window_Alliance/Window_AllianceTitanDamageList",
            2,
            PopUp
        ),
        new(
            WindowType.Window_AllianceTitanHuntResult,
            typeof(Window_AllianceTitanHuntResultScript),
            "Window_Alliance/Window_AllianceTitanHuntResult",
            1
        ),
        new(
            WindowType.Window_AllianceTitanHuntResults,
            typeof(Window_AllianceTitanHuntResultsScript),
            "Window_Alliance/Window_AllianceTitanHuntResults",
            1
        ),
        new(
            WindowType.Window_AllianceJurisdictionExplain,
            typeof(Window_AllianceJurisdictionExplainScript),
            "Window_Alliance/Window_AllianceJurisdictionExplain",
            2,
            PopUp
        ),
        new(
            WindowType.Window_AllianceRequestJoin,
            typeof(Window_AllianceRequestJoinScript),
            "Window_Alliance/Window_AllianceRequestJoin",
            2,
            PopUp
        ),
        new(
            WindowType.Window_AllianceApplyForList,
            typeof(Window_AllianceApplyForListScript),
            "Window_Alliance/Window_AllianceApplyForList",
            2,
            PopUp
        ),
        new(WindowType.Window_Summon, typeof(Window_Summon), "Window_Summon/Window_Summon", 1, PopUp),
        new(WindowType.Window_SummonInfo, typeof(Window_SummonInfo), "Window_Summon/Window_SummonInfo", 1, PopUp),
        new(WindowType.Window_SummonTavernInfo, typeof(Window_SummonTavernInfo), "Window_Summon/Window_SummonTavernInfo", 1, PopUp),
        new(WindowType.Window_SummonAtlanInfo, typeof(Window_SummonAtlanInfo), "Window_Summon/Window_SummonAtlanInfo", 1, PopUp),
        new(WindowType.Window_SummonArtifactInfo, typeof(Window_SummonArtifactInfo), "Window_Summon/Window_SummonArtifactInfo", 1, PopUp),
        new(WindowType.Window_SummonShow, typeof(Window_SummonShow), "Window_Summon/Window_SummonShow", 1, PopUp),
        new(WindowType.Window_SummonShowS3, typeof(Window_SummonShowS3), "Window_Summon/Window_SummonShow", 1, PopUp),
        new(WindowType.Window_SummonShowList, typeof(Window_SummonShowList), "Window_Summon/Window_SummonShowList", 2, Modal),
        new(WindowType.Window_SummonBoxGetReward, typeof(Window_SummonBoxGetReward), "Window_Summon/Window_SummonBoxGetReward", 2),
        new(WindowType.Window_SummonFirst, typeof(Window_SummonFirst), "Window_Summon/Window_SummonFirst", 1, PopUp),
        new(WindowType.Window_SummonLemuriaInfo, typeof(Window_SummonLemuriaInfo), "Window_Summon/Window_SummonLemuriaInfo", 1, PopUp),
        new(
            WindowType.Window_SummonBabylonTowerInfo,
            typeof(Window_SummonBabylonTowerInfo),
            "Window_Summon/Window_SummonBabylonTowerInfo",
            1,
            PopUp
        ),
        new(WindowType.Window_GameSetting, typeof(Window_GameSettingScript), "Window_GameSetting/Window_GameSetting", 1),
        new(
            WindowType.Window_TwiceNotarizeForFaceBook,
            typeof(Window_TwiceNotarizeForFaceBookScript),
            "Window_GameSetting/Window_TwiceNotarizeForFaceBook",
            2,
            PopUp
        ),
        new(WindowType.Window_LanguageList, typeof(Window_LanguageListScript), "Window_GameSetting/Window_LanguageList", 2, PopUp),
        new(WindowType.Window_RecentActivity, typeof(Window_RecentActivityScript), "Window_GameSetting/Window_RecentActivity", 2, PopUp),
        new(WindowType.Window_ColorBlindness, typeof(Window_ColorBlindnessScript), "Window_GameSetting/Window_ColorBlindness", 2, PopUp),
        new(WindowType.Window_Email, typeof(Window_EmailScript), "Window_Email/Window_Email", 1),
        new(WindowType.Window_NormalEmail, typeof(Window_NormalEmailScript), "Window_Email/Window_NormalEmail", 2, PopUp),
        new(WindowType.Window_AwardEmail, typeof(Window_AwardEmailScript), "Window_Email/Window_AwardEmail", 2, PopUp),
        new(WindowType.Window_Rank, typeof(Window_RankScript), "Window_Rank/Window_Rank", 1),
        new(WindowType.Window_SetName, typeof(Window_SetNameScript), "Window_SetNameAndHead/Window_SetName", 1, Modal),
        new(WindowType.Window_ChangeName, typeof(Window_ChangeNameScript), "Window_SetNameAndHead/Window_ChangeName", 2),
        new(WindowType.Window_SetNameAndHead, typeof(Window_SetNameAndHeadScript), "Window_SetNameAndHead/Window_SetNameAndHead", 1),
        new(WindowType.Window_SetHead, typeof(Window_SetHeadScript), "Window_SetNameAndHead/Window_SetHead", 2, Modal),
        new(WindowType.Window_Shop, typeof(Window_ShopScript), "Window_Shop/Window_Shop", 1),
        new(WindowType.Window_BuyBattleItem, typeof(Window_BuyBattleItemScript), "Window_Shop/Window_BuyBattleItem", 2, PopUp),
        new(WindowType.Window_BuyResItem, typeof(Window_BuyResItemScript), "Window_Shop/Window_BuyResItem", 2, PopUp),
        new(WindowType.Window_GetAward, typeof(Window_GetAwardScript), "Window_Shop/Window_GetAward", 2),
        new(WindowType.Window_GetDiamond, typeof(Window_GetDiamondScript), "Window_Shop/Window_GetAward", 2),
        new(WindowType.Window_BuyVip, typeof(Window_BuyVipScript), "Window_Shop/Window_BuyVip", 2),
        new(WindowType.Window_BuyHead, typeof(Window_BuyHeadScript), "Window_Shop/Window_BuyHead", 2),
        new(WindowType.Window_VipPast, typeof(Window_VipPast), "Window_Shop/Window_VipPast", 2, Modal),
        new(WindowType.Window_VipRenew, typeof(Window_VipRenew), "Window_Shop/Window_VipRenew", 2, Modal),
        new(WindowType.Window_BuyGiftBag, typeof(Window_BuyGiftBagScript), "Window_Shop/Window_BuyGiftBag", 2),
        new(WindowType.Window_RechargeError, typeof(Window_RechargeError), "Window_Shop/Window_RechargeError", 2),
        new(WindowType.Window_PlayerLevelUp, typeof(Window_PlayerLevelUpScript), "Window_PlayerLevelUp/Window_PlayerLevelUp", 1, Modal),
        new(WindowType.Window_Notice, typeof(WindowNoticeScript), "Window_Notice/Window_Notice", 2),
        new(WindowType.Window_NewbieGift, typeof(Window_NewbieGift), "Window_Gift/Window_NewbieGift", 2, Modal),
        new(WindowType.Window_Diamond1Gift, typeof(Window_Diamond1Gift), "Window_Gift/Window_Diamond1Gift", 2, Modal),
        new(WindowType.Window_Diamond2Gift, typeof(Window_Diamond2Gift), "Window_Gift/Window_Diamond2Gift", 2, Modal),
        new(WindowType.Window_Diamond3Gift, typeof(Window_Diamond3Gift), "Window_Gift/Window_Diamond3Gift", 2, Modal),
        new(WindowType.Window_Diamond4Gift, typeof(Window_Diamond4Gift), "Window_Gift/Window_Diamond4Gift", 2, Modal),
        new(WindowType.Window_HeroAscendedGift, typeof(Window_HeroAscendedGift), "Window_Gift/Window_HeroAscendedGift", 2, Modal),
        new(WindowType.Window_CollectionGift, typeof(Window_CollectionGiftScript), "Window_Gift/Window_CollectionGift", 2, Modal),
        new(WindowType.Window_DuplexGift, typeof(Window_DuplexGift), "Window_Gift/Window_DuplexGift", 2, Modal),
        new(WindowType.Window_MonthlyGift, typeof(Window_MonthlyGift), "Window_Gift/Window_MonthlyGift", 2, Modal),
        new(WindowType.Window_NewYearsGift, typeof(Window_NewYearsGift), "Window_Gift/Window_NewYearsGift", 2, Modal),
        new(WindowType.Window_BlackFridayGift, typeof(Window_SpringFestivalGift), "Window_Gift/Window_BlackFridayGift", 2, Modal),
        new(WindowType.Window_MopItemGift, typeof(Window_MopItemGiftScript), "Window_Gift/Window_MopItemGift", 2, Modal),
        new(WindowType.Window_HeroTrainGift, typeof(Window_HeroTrainGift), "Window_Gift/Window_HeroTrainGift", 2, Modal),
        new(WindowType.Window_HeroGift, typeof(Window_HeroGift), "Window_Gift/Window_HeroGift", 2, Modal),
        new(WindowType.Window_ChristmasGift, typeof(Window_ChristmasGift), "Window_Gift/Window_ChristmasGift", 2, Modal),
        new(WindowType.Window_CalendarGift, typeof(Window_CalendarGift), "Window_Gift/Window_CalendarGift", 2, Modal),
        new(WindowType.Window_AnniversaryGift, typeof(Window_AnniversaryGift), "Window_Gift/Window_AnniversaryGift", 2, Modal),
        new(WindowType.Window_TalentGift, typeof(Window_TalentGift), "Window_Gift/Window_TalentGift", 2, Modal),
        new(WindowType.Window_ElementGift, typeof(Window_ElementGift), "Window_Gift/Window_ElementGift", 2, Modal),
        new(WindowType.Window_SpringFestivalGift, typeof(Window_SpringFestivalGift), "Window_Gift/Window_SpringFestivalGift", 2, Modal),
        new(WindowType.Window_CarnivalGift, typeof(Window_CarnivalGift), "Window_Gift/Window_CarnivalGift", 2, Modal),
        new(WindowType.Window_NorthernGift1, typeof(Window_NorthernGift1), "Window_Gift/Window_NorthernGift1", 2, Modal),
        new(WindowType.Window_NorthernGift2, typeof(Window_NorthernGift2), "Window_Gift/Window_NorthernGift2", 2, Modal),
        new(WindowType.Window_S2ChallengeGift, typeof(Window_S2ChallengeGift), "Window_Gift/Window_S2ChallengeGift", 2, Modal),
        new(WindowType.Window_S3ChallengeGift, typeof(Window_S3ChallengeGift), "Window_Gift/Window_S3ChallengeGift", 2, Modal),
        new(WindowType.Window_ChallengeGift, typeof(Window_ChallengeGift), "Window_Gift/Window_ChallengeGift", 2, Modal),
        new(WindowType.Window_TavernChallengeGift, typeof(Window_TavernChallengeGift), "Window_Gift/Window_TavernChallengeGift", 2, Modal),
        new(WindowType.Window_ResourcesGift, typeof(Window_ResourcesGift), "Window_Gift/Window_ResourcesGift", 2, Modal),
        new(WindowType.Window_ResourcesFoodGift, typeof(Window_ResourcesFoodGift), "Window_Gift/Window_ResourcesFoodGift", 2, Modal),
        new(WindowType.Window_ResourcesIronGift, typeof(Window_ResourcesIronGift), "Window_Gift/Window_ResourcesIronGift", 2, Modal),
        new(WindowType.Window_ResourcesOreGift, typeof(Window_ResourcesOreGift), "Window_Gift/Window_ResourcesOreGift", 2, Modal),
        new(WindowType.Window_MilitaryExpGift, typeof(Window_MilitaryExpGift), "Window_Gift/Window_MilitaryExpGift", 2, Modal),
        new(WindowType.Window_OptionalGift, typeof(Window_OptionalGift), "Window_Gift/Window_OptionalGift", 2, Modal),
        new(WindowType.Window_AllianceGift, typeof(Window_AllianceGift), "Window_Gift/Window_AllianceGift", 2, Modal),
        new(WindowType.Window_ArtifactGift, typeof(Window_ArtifactGiftScript), "Window_Gift/Window_ArtifactGift", 2, Modal),
        new(WindowType.Window_PubGift, typeof(Window_PubGift), "Window_Gift/Window_PubGift", 2, Modal),
        new(WindowType.Window_FantasticOpening, typeof(Window_FantasticOpeningScript), "Window_Gift/Window_FantasticOpening", 2, Modal),
        new(WindowType.Window_FirstPayGift, typeof(Window_FirstPayGift), "Window_Gift/Window_FirstPayGift", 2, Modal),
        new(WindowType.Window_OneYearGift, typeof(Window_OneYearGiftScript), "Window_Gift/Window_OneYearGift", 2, Modal),
        new(
            WindowType.Window_HeroUltimateTrainGift,
            typeof(Window_HeroUltimateTrainGift),
            "Window_Gift/Window_HeroUltimateTrainGift",
            2,
            Modal
        ),
        new(WindowType.Window_VipGift, typeof(Window_VipGift), "Window_Gift/Window_VipGift", 2, Modal),
        new(WindowType.Window_TokenGift, typeof(Window_TokenGift), "Window_Gift/Window_TokenGift", 2, Modal),
        new(WindowType.Window_BabylonTowerGift, typeof(Window_BabylonTowerGift), "Window_Gift/Window_BabylonTowerGift", 2, Modal),
        new(WindowType.Window_GiftCode, typeof(Window_UseCodeGift), "Window_Gift/Window_UseCodeGift", 2, Modal),
        new(WindowType.Window_MythologyGift, typeof(Window_MythologyGift), "Window_Gift/Window_MythologyGift", 2, Modal),
        new(WindowType.Window_CalendarNewGift, typeof(Window_CalendarNewGift), "Window_Gift/Window_CalendarNewGift", 2, Modal),
        new(WindowType.Window_S2EventGift, typeof(Window_ElementGift), "Window_Gift/Window_ElementGift", 2, Modal),
        new(WindowType.Window_MonthEventGift, typeof(Window_ElementGift), "Window_Gift/Window_ElementGift", 2, Modal),
        new(WindowType.Window_TavernEventGift, typeof(Window_ElementGift), "Window_Gift/Window_ElementGift", 2, Modal),
        new(WindowType.Window_BabylonEventGift, typeof(Window_ElementGift), "Window_Gift/Window_ElementGift", 2, Modal),
        new(WindowType.Window_PveTestScript, typeof(Window_PveTestScript), "Battle/Window_PveTest", 1, Modal),
        new(WindowType.Window_Rate, typeof(Window_RateScript), "Window_Rate/Window_Rate", 2, Modal),
        new(WindowType.Window_PurchaseLoading, typeof(Window_PurchaseLoadingScript), "Window_PurchaseLoading/Window_PurchaseLoading", 2),
        new(WindowType.Window_SdkPayLoading, typeof(Window_SdkPayLoadingScript), "Window_PurchaseLoading/Window_SdkPayLoading", 2),
        new(WindowType.Window_SwitchAccount, typeof(Window_SwitchAccountScript), "Window_SwitchAccount/Window_SwitchAccount", 2, PopUp),
        new(WindowType.Window_SwitchAccount1, typeof(Window_SwitchAccount1Script), "Window_SwitchAccount/Window_SwitchAccount1", 2, PopUp),
        new(WindowType.Window_RewardVideoShow, typeof(Window_RewardVideo), "Window_RewardVideo/Window_RewardVideo", 2, PopUp),
        new(WindowType.Window_Talent, typeof(Window_Talent), "Window_Talent/Window_Talent", 1),
        new(WindowType.Window_TalentReset, typeof(Window_TalentReset), "Window_Talent/Window_TalentReset", 2, PopUp),
        new(WindowType.Window_HeroBreakUp, typeof(Window_HeroBreakUp), "Window_Talent/Window_HeroBreakUp", 1, Modal),
        new(WindowType.Window_Friend, typeof(Window_Friend), "Window_Friend/Window_Friend", 1, Modal),
        new(WindowType.Window_FriendReward, typeof(Window_FriendReward), "Window_Friend/Window_FriendReward", 1, Modal),
        new(WindowType.Window_TarotSelect, typeof(Window_TarotSelect), "Window_Tarot/Window_TarotSelect", 1),
        new(WindowType.Window_TarotDrawCard, typeof(Window_TarotDrawCard), "Window_Tarot/Window_TarotDrawCard", 1),
        new(WindowType.Window_TarotRewardsRecord, typeof(Window_TarotRewardsRecord), "Window_Tarot/Window_TarotRewardsRecord", 2, PopUp),
        new(WindowType.Window_TarotGainDiamond, typeof(Window_TarotGainDiamond), "Window_Tarot/Window_TarotGainDiamond", 2, Modal),
        new(WindowType.Window_WatchTowerAd, typeof(Window_WatchTowerAd), "Window_Ad/Window_WatchTowerAd", 2, Modal),
        new(WindowType.Window_PveGiveUpAd, typeof(Window_PveGiveUpAd), "Window_Ad/Window_PveGiveUpAd", 2, Modal),
        new(WindowType.Window_MineWarRecoverEnergy, typeof(Window_MineWarRecoverEnergy), "Window_Ad/Window_MineWarRecoverEnergy", 2, Modal),
        new(WindowType.Window_BattlePass, typeof(Window_BattlePassScript), "Window_BattlePass/Window_BattlePass", 1),
        new(WindowType.Window_BattlePassGift, typeof(Window_BattlePassGift), "Window_BattlePass/Window_BattlePassGift", 2, Modal),
        new(WindowType.Window_BattlePassOpen, typeof(Window_BattlePassOpenScript), "Window_BattlePass/Window_BattlePassOpen", 2, PopUp),
        new(WindowType.Window_MineList, typeof(Window_MineListScript), "Window_MineBattle/Window_MineList", 0),
        new(WindowType.Window_MineBattleLog, typeof(Window_MineBattleLog), "Window_MineBattle/Window_MineBattleLog", 1),
        new(WindowType.Window_MineOperate, typeof(Window_MineOperate), "Window_MineBattle/Window_MineOperate", 2),
        new(WindowType.Window_MineCar, typeof(Window_MineCar), "Window_MineBattle/Window_MineCar", 2),
        new(WindowType.Window_MineTeamInfo, typeof(Window_MineTeamInfo), "Window_MineBattle/Window_MineTeamInfo", 2),
        new(WindowType.Window_MineReadyToBattle, typeof(Window_MineReadyToBattleScript), "Window_MineBattle/Window_MineReadyToBattle", 1),
        new(WindowType.Window_MineBattleResult, typeof(Window_MineBattleResultScript), "Window_MineBattle/Window_MineBattleResult", 1),
        new(WindowType.Window_MineRank, typeof(Window_MineRankScript), "Window_MineBattle/Window_MineRank", 1),
        new(WindowType.Window_MineOutOfEnergy, typeof(Window_MineOutOfEnergyScript), "Window_MineBattle/Window_MineOutOfEnergy", 3, PopUp),
        new(WindowType.Window_MineWarReady, typeof(Window_MineWarReadyScript), "Window_MineBattle/Window_MineWarReady", 1),
        new(WindowType.Window_MineWarRule, typeof(Window_MineWarRule), "Window_MineBattle/Window_MineWarRule", 2, PopUp),
        new(WindowType.Window_MineWarOpen, typeof(Window_MineWarOpenScript), "Window_MineBattle/Window_MineWarOpen", 2, PopUp),
        new(WindowType.Window_ArtifactInfo, typeof(Window_ArtifactInfoScript), "Window_Artifact/Window_ArtifactInfo", 10),
        new(WindowType.Window_ArtifactLevelUp, typeof(Window_ArtifactLevelUpScript), "Window_Artifact/Window_ArtifactLevelUp", 2),
        new(WindowType.Window_ArtifactAnimation, typeof(Window_ArtifactAnimationScript), "Window_Artifact/Window_ArtifactAnimation", 2),
        new(
            WindowType.Window_ArtifactLevelUpResult,
            typeof(Window_ArtifactLevelUpResultScript),
            "Window_Artifact/Window_ArtifactLevelUpResult",
            2
        ),
        new(WindowType.Window_ArtifactEvolve, typeof(Window_ArtifactEvolveScript), "Window_Artifact/Window_ArtifactEvolve", 2),
        new(
            WindowType.Window_ArtifactEvolveResult,
            typeof(Window_ArtifactEvolveResultScript),
            "Window_Artifact/Window_ArtifactEvolveResult",
            2
        ),
        new(WindowType.Window_ArtifactInventory, typeof(Window_ArtifactInventoryScript), "Window_Artifact/Window_ArtifactInventory", 1),
        new(WindowType.Window_SignIn, typeof(Window_SignIn), "Window_SignIn/Window_SignIn", 1, ManualClose),
        new(WindowType.Window_SignInPop, typeof(Window_SignInPop), "Window_SignIn/Window_SignInPop", 2, Modal),
        new(WindowType.Window_BabylonTowerInfo, typeof(Window_BabylonTowerInfoScript), "BabylonTower/Window_BabylonTowerInfo", 1),
        new(
            WindowType.Window_BabylonChooseBless,
            typeof(Window_BabylonChooseBlessScript),
            "BabylonTower/Window_BabylonChooseBless",
            2,
            Modal
        ),
        new(WindowType.Window_BabylonTowerResult, typeof(Window_BabylonTowerResultScript), "BabylonTower/Window_BabylonTowerResult", 1),
        new(WindowType.Window_BabylonTowerResults, typeof(Window_BabylonTowerResultsScript), "BabylonTower/Window_BabylonTowerResults", 1),
        new(WindowType.Window_BabylonTowerOpen, typeof(Window_BabylonTowerOpenScript), "BabylonTower/Window_BabylonTowerOpen", 2, PopUp),
        new(
            WindowType.Window_ChapterMission,
            typeof(WindowChapterMissionScript),
            "Window_ChapterMission/Window_ChapterMission",
            2,
            ManualClose,
            AlignType.None
        ),
        new(WindowType.Window_NewChapterOpen, typeof(Window_NewChapterOpen), "Window_ChapterMission/Window_NewChapterOpen", 3, Modal),
        new(WindowType.WINDOW_CUSTOMGIFT, typeof(Window_CustomGift), "CustomGift/Window_CustomGift", 1, Modal),
        new(WindowType.WINDOW_CUSTOMGIFT_SELECT, typeof(Window_CustomGift_Select), "CustomGift/Window_CustomGiftPop", 2, Modal),
        new(WindowType.Window_HeroDispatch, typeof(Window_HeroDispatch), "Window_HeroDispatch/Window_HeroDispatch", 1, PopUp),
        new(
            WindowType.Window_HeroDispatchTaskLevel,
            typeof(Window_HeroDispatchTaskLevel),
            "Window_HeroDispatch/Window_HeroDispatch_TaskLevel",
            2,
            PopUp
        ),
        new(
            WindowType.Window_HeroDispatchLevelUP,
            typeof(Window_HeroDispatchLevelUP),
            "Window_HeroDispatch/Window_HeroDispatchLevelUP",
            2,
            PopUp
        ),
        new(
            WindowType.Window_HeroDispatchDetail,
            typeof(Window_HeroDispatchTaskDetail),
            "Window_HeroDispatch/Window_HeroDispatchDetail",
            2,
            PopUp
        ),
    ];
}
