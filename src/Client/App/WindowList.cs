using static WindowOptions;

[Flags]
enum WindowOptions
{
    None = 0,

    /// <summary>The dimming blocker lies behind it.</summary>
    Modal = 1,

    /// <summary>A tap on the blocker closes it.</summary>
    AutoHide = 2,

    /// <summary>No other window's opening closes it.</summary>
    ManualClose = 4,
}

/// <param name="Class">The window's class. One that the game doesn't have yet tells the player that its feature is still to come.</param>
/// <param name="Level">Opening a window closes the open ones that are not on a lower level.</param>
record WindowEntry(int Id, string Class, string Template, int Level, WindowOptions Options = None, AlignType Align = AlignType.Center);

/// <summary>Every window of the game.</summary>
static class WindowList
{
    public static readonly WindowEntry[] All =
    [
        new(WindowType.WINDOW_LOGIN, "LoginWindow", "LoginWindow", 1, Modal),
        new(WindowType.WINDOW_START, "StartWindow", "StartWindow", 1, Modal),
        new(WindowType.WINDOW_BAG, "Window_BagScript", "Window_Bag/Window_Bag", 1),
        new(WindowType.WINDOW_HEROLIST, "Window_HeroListScript", "Window_Hero/Window_HeroList", 1),
        new(WindowType.WINDOW_HEROINFO, "Window_HeroInfoScript", "Window_Hero/Window_HeroInfo", 10, Modal),
        new(WindowType.WINDOW_HEROLEVELUP, "Window_HeroLevelUpScript", "Window_Hero/Window_HeroLevelUp", 1, Modal | AutoHide),
        new(WindowType.Window_HeroLevelUpResult, "Window_HeroLevelUpResult", "Window_Hero/Window_HeroLevelUpResult", 1, Modal | AutoHide),
        new(WindowType.Window_HeroAscended, "Window_HeroAscendedScript", "Window_Hero/Window_HeroAscended", 1, Modal | AutoHide),
        new(
            WindowType.Window_HeroAscendResult,
            "Window_HeroAscendResultScript",
            "Window_Hero/Window_HeroAscendResult",
            1,
            Modal | AutoHide
        ),
        new(WindowType.Window_HeroAnimation, "Window_HeroAnimationScriptNew", "Window_Hero/Window_HeroAnimation", 2, Modal | AutoHide),
        new(WindowType.Window_TroopAnimation, "Window_TroopAnimationScript", "Window_Troop/Window_TroopAnimation", 2, Modal | AutoHide),
        new(WindowType.Window_TroopInfo, "Window_TroopInfoScript", "Window_Troop/Window_TroopInfo", 3, AutoHide),
        new(WindowType.Window_TroopList, "Window_TroopListScript", "Window_Troop/Window_TroopList", 1),
        new(WindowType.Window_TroopLevelUp, "Window_TroopLevelUpScript", "Window_Troop/Window_TroopLevelUp", 1, Modal | AutoHide),
        new(
            WindowType.Window_TroopLevelUpResult,
            "Window_TroopLevelUpResultScript",
            "Window_Troop/Window_TroopLevelUpResult",
            1,
            Modal | AutoHide
        ),
        new(WindowType.Window_EditTeam, "Window_EditTeam", "Window_EditTeam/Window_EditTeam", 1, Modal),
        new(WindowType.Window_EditTeamByCondition, "Window_EditTeamByCondition", "Window_EditTeam/Window_EditTeamByCondition", 1, Modal),
        new(WindowType.Window_EditTeamAllianceWar, "Window_EditTeamAllianceWar", "Window_EditTeam/Window_EditTeamAllianceWar", 1, Modal),
        new(WindowType.Window_EditTeamMineWar, "Window_EditTeamMineWar", "Window_EditTeam/Window_EditTeamMineWar", 1, Modal),
        new(
            WindowType.Window_ChangeTroopTwice_New,
            "Window_ChangeTroopTwice_New",
            "Window_EditTeam/Window_ChangeTroopTwice_New",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_ChangeArtifactTwice,
            "Window_ChangeArtifactTwice",
            "Window_EditTeam/Window_ChangeArtifactTwice",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_ChangeItemForEditTeam_New,
            "Window_ChangeItemForEditTeam_New",
            "Window_EditTeam/Window_ChangeItemForEditTeam_New",
            1,
            Modal
        ),
        new(
            WindowType.Window_ChangeTroopForEditTeam_New,
            "Window_ChangeTroopForEditTeam_New",
            "Window_EditTeam/Window_ChangeTroopForEditTeam_New",
            2,
            Modal | ManualClose
        ),
        new(
            WindowType.Window_ChangeHeroForEditTeam_New,
            "Window_ChangeHeroForEditTeam_New",
            "Window_EditTeam/Window_ChangeHeroForEditTeam_New",
            2,
            Modal | ManualClose
        ),
        new(
            WindowType.Window_ChangeArtifactForEditTeam,
            "Window_ChangeArtifactForEditTeam",
            "Window_EditTeam/Window_ChangeArtifactForEditTeam",
            2,
            Modal | ManualClose
        ),
        new(WindowType.Window_EditTeamByChampion, "Window_EditTeamByChampion", "Window_EditTeam/Window_EditTeamByChampion", 1, Modal),
        new(WindowType.Window_EditTeamByTalentItem, "Window_EditTeamByTalentItem", "Window_EditTeam/Window_EditTeamByTalentItem", 1, Modal),
        new(WindowType.Window_EditTeamBabylonTower, "Window_EditTeamBabylonTower", "Window_EditTeam/Window_EditTeamBabylonTower", 1),
        new(WindowType.Window_AddVit, "Window_AddVitScript", "Window_AddVit/Window_AddVit", 2, Modal | AutoHide),
        new(WindowType.Window_AddItem, "Window_AddItemScript", "Window_AddVit/Window_AddItem", 2, Modal | AutoHide),
        new(WindowType.Window_BagUseItem1, "Window_BagUseItem1Script", "Window_BagUseItem/Window_BagUseItem1", 2, Modal | AutoHide),
        new(WindowType.Window_BagUseItem2, "Window_BagUseItem2Script", "Window_BagUseItem/Window_BagUseItem2", 2, Modal | AutoHide),
        new(WindowType.Window_BagUseItem3, "Window_BagUseItem3Script", "Window_BagUseItem/Window_BagUseItem3", 2, Modal | AutoHide),
        new(WindowType.Window_TwiceNotarize, "Window_TwiceNotarizeScript", "Window_TwiceNotarize/Window_TwiceNotarize", 3),
        new(
            WindowType.Window_TwiceNotarizeBan,
            "Window_TwiceNotarizeBanScript",
            "Window_TwiceNotarize/Window_TwiceNotarizeBan",
            3,
            Modal | AutoHide
        ),
        new(WindowType.Window_TwiceNotarizeNoModal, "Window_TwiceNotarizeScript", "Window_TwiceNotarize/Window_TwiceNotarize", 2, Modal),
        new(WindowType.Window_RedTwiceNotarize, "Window_RedTwiceNotarizeScript", "Window_TwiceNotarize/Window_RedTwiceNotarize", 3),
        new(
            WindowType.Window_TwiceResourceLimitEnough,
            "Window_TwiceResourceLimitEnoughScript",
            "Window_TwiceNotarize/Window_TwiceResourceLimitEnough",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_FunctionOpenTip, "Window_FunctionOpenTip", "Window_TwiceNotarize/Window_FunctionOpenTip", 11),
        new(
            WindowType.Window_BattlePassTwiceNotarize,
            "Window_BattlePassTwiceNotarizeScript",
            "Window_TwiceNotarize/Window_BattlePassTwiceNotarize",
            2
        ),
        new(
            WindowType.Window_TokTwiceNotarize,
            "Window_TokTwiceNotarizeScript",
            "Window_TokTwiceNotarize/Window_TokTwiceNotarize",
            2,
            Modal
        ),
        new(
            WindowType.Window_TwiceNotarize2,
            "Window_TwiceNotarize2Script",
            "Window_TwiceNotarize2/Window_TwiceNotarize2",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_TwiceTokenConfirm, "Window_TwiceTokenConfirmScript", "Window_TwiceTokenConfirm/Window_TwiceTokenConfirm", 2),
        new(
            WindowType.Window_TwiceTokenConfirm1,
            "Window_TwiceTokenConfirm1Script",
            "Window_TwiceTokenConfirm/Window_TwiceTokenConfirm1",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_UseLootTickets,
            "Window_UseLootTicketsScript",
            "Window_UseLootTickets/Window_UseLootTickets",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_ChapterInfo, "Window_ChapterInfoScript", "WorldMap/Window_ChapterInfo", 0),
        new(WindowType.Window_LevelInfo, "Window_LevelInfoScript", "WorldMap/Window_LevelInfo", 2, Modal),
        new(WindowType.Window_ChapterBox, "Window_ChapterBoxScript", "WorldMap/Window_ChapterBox", 2),
        new(
            WindowType.Window_ChapterBoxGetReward,
            "Window_ChapterBoxGetRewardScript",
            "WorldMap/Window_ChapterBoxGetReward",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_OutOfPveEnergy, "Window_OutOfPveEnergyScript", "WorldMap/Window_OutOfPveEnergy", 2, Modal | AutoHide),
        new(WindowType.Window_BattleResult, "Window_BattleResultScript", "Window_BattleResult/Window_BattleResult", 1),
        new(WindowType.Window_QuestInfo, "Window_QuestInfoScript", "QuestMap/Window_QuestInfo", 0),
        new(WindowType.Window_MonthRaceOpen, "Window_MonthRaceOpenScript", "QuestMap/Window_MonthRaceOpen", 2, Modal | AutoHide),
        new(WindowType.Window_MonthRaceInfo, "Window_MonthRaceInfoScript", "QuestMap/Window_MonthRaceInfo", 1),
        new(WindowType.Window_MonthRaceResult, "Window_MonthRaceResultScript", "QuestMap/Window_MonthRaceResult", 1),
        new(WindowType.Window_MonthRaceResults, "Window_MonthRaceResultsScript", "QuestMap/Window_MonthRaceResults", 1),
        new(WindowType.Window_BuildingOperate, "Window_BuildingOperate", "Window_Building/Window_BuildingOperate", 2),
        new(WindowType.Window_ConstrustList, "Window_ConstrustListScript", "Window_Building/Window_ConstrustList", 1),
        new(
            WindowType.Window_BuildingUpGrade,
            "Window_BuildingUpGradeScript",
            "Window_Building/Window_BuildingUpGrade",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_BuildingInfo, "Window_BuildingInfoScript", "Window_Building/Window_BuildingInfo", 2, Modal | AutoHide),
        new(WindowType.Window_BuildingRelocate, "Window_BuildingRelocate", "Window_Building/Window_BuildingRelocate", 1),
        new(
            WindowType.Window_BuildQueueNotEnough,
            "Window_BuildQueueNotEnoughScript",
            "Window_Building/Window_BuildQueueNotEnough",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_BuildingConvert, "Window_BuildingConvertScript", "Window_Building/Window_BuildingConvert", 1),
        new(
            WindowType.Window_TwiceTokenConfirmForConstrust,
            "Window_TwiceTokenConfirmForConstrustScript",
            "Window_TwiceTokenConfirmForConstrust/Window_TwiceTokenConfirmForConstrust",
            4
        ),
        new(WindowType.Window_Gm, "Window_GmScript", "Window_Gm/Window_Gm", 2, Modal | AutoHide),
        new(WindowType.WINDOW_RADIS, "Window_RaidsScript", "Window_Raids/Window_Raids", 1),
        new(WindowType.WINDOW_RAIDSREADYTOBATTLE, "Window_RaidReadyToBattleScript", "Window_Raids/Window_RaidsReadyToBattle", 1),
        new(WindowType.WINDOW_PLAYERINFO, "Window_RaidPlayerInfo", "Window_Raids/Window_RaidsPlayerInfo", 2),
        new(WindowType.WINDOW_STAGEPVP, "Window_StagePvpScript", "Window_Raids/Window_StagePvp", 2),
        new(WindowType.Window_PvpBattleResult, "Window_PvpBattleResultScript", "Window_Raids/Window_PvpBattleResult", 1),
        new(WindowType.Window_EnemyRaid, "Window_EnemyRaidScript", "Window_Raids/Window_EnemyRaid", 1),
        new(WindowType.Window_WatchTower, "Window_WatchTowerScript", "Window_Raids/Window_WatchTower", 1),
        new(WindowType.Window_RaidBoxReward, "Window_RaidsBoxReward", "Window_Raids/Window_RaidsBoxReward", 2),
        new(WindowType.Window_ExtenHeroBag, "Window_ExtenHeroBagScript", "Window_ExtenHeroBag/Window_ExtenHeroBag", 2, Modal | AutoHide),
        new(WindowType.Window_BuildTrain, "Window_BuildTrainScript", "Window_BuildTrain/Window_BuildTrain", 1),
        new(WindowType.Window_BuildTrainConsume, "Window_BuildTrainConsume", "Window_BuildTrain/Window_BuildTrainConsume", 2),
        new(
            WindowType.Window_BuildTrainResearchDone,
            "Window_BuildTrainResearchDone",
            "Window_BuildTrain/Window_BuildTrainResearchDone",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_CostConsumeTip, "Window_CostConsumeTip", "Window_BuildTrain/Window_CostConsumeTip", 3, Modal | AutoHide),
        new(WindowType.Window_BuildTrainHeros, "Window_BuildTrainHeros", "Window_BuildTrain/Window_BuildTrainHeros", 3, Modal | AutoHide),
        new(WindowType.Window_BuildCraft, "Window_BuildCraftScript", "Window_BuildCraft/Window_BuildCraft", 1),
        new(WindowType.Window_BuildCraftConsume, "Window_BuildCraftConsume", "Window_BuildCraft/Window_BuildCraftConsume", 2),
        new(
            WindowType.Window_BuildCraftResearchDone,
            "Window_BuildCraftResearchDone",
            "Window_BuildCraft/Window_BuildCraftResearchDone",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_CraftCostConsumeTip,
            "Window_CraftCostConsumeTip",
            "Window_BuildCraft/Window_CraftCostConsumeTip",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_BuildCraftDone, "Window_BuildCraftDone", "Window_BuildCraft/Window_BuildCraftDone", 2, Modal | AutoHide),
        new(WindowType.Window_BuildFurnace, "Window_BuildFurnaceScript", "Window_BuildFurnace/Window_BuildFurnace", 1),
        new(WindowType.Window_BuildFurnaceConsume, "Window_BuildFurnaceConsumeScript", "Window_BuildFurnace/Window_BuildFurnaceConsume", 2),
        new(
            WindowType.Window_BuildFurnaceResearchDone,
            "Window_BuildFurnaceResearchDone",
            "Window_BuildFurnace/Window_BuildFurnaceResearchDone",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_BuildFurnaceCostConsumeTip,
            "Window_BuildFurnaceCostConsumeTip",
            "Window_BuildFurnace/Window_BuildFurnaceCostConsumeTip",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_BuildFurnaceArtifacts,
            "Window_BuildFurnaceArtifacts",
            "Window_BuildFurnace/Window_BuildFurnaceArtifacts",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_Mission, "Window_MissionScript", "Window_Mission/Window_Mission", 1),
        new(
            WindowType.Window_MissionGetReward,
            "Window_MissionGetRewardScript",
            "Window_Mission/Window_MissionGetReward",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_Chat, "Window_ChatScript", "Window_Chat/Window_Chat", 1),
        new(WindowType.Window_ChatBlockList, "Window_ChatBlockListScript", "Window_Chat/Window_ChatBlockPlayer", 2),
        new(WindowType.Window_ChatRule, "Window_ChatRuleScript", "Window_Chat/Window_ChatRule", 2, Modal | AutoHide),
        new(WindowType.Window_ChatReport, "Window_ChatReportScript", "Window_Chat/Window_ChatReport", 2, Modal | AutoHide),
        new(WindowType.Window_ChatRoomList, "Window_ChatRoomListScript", "Window_Chat/Window_ChatRoomList", 2, Modal | AutoHide),
        new(WindowType.Window_AllianceCreated, "Window_AllianceCreatedScript", "Window_Alliance/Window_AllianceCreated", 1),
        new(WindowType.Window_Alliance, "Window_AllianceScript", "Window_Alliance/Window_Alliance", 1),
        new(WindowType.Window_AllianceInfo, "Window_AllianceInfoScript", "Window_Alliance/Window_AllianceInfo", 2, Modal | AutoHide),
        new(WindowType.Window_AllianceOption, "Window_AllianceOptionScript", "Window_Alliance/Window_AllianceOption", 2, Modal | AutoHide),
        new(
            WindowType.Window_AllianceOptionStting,
            "Window_AllianceOptionSttingScript",
            "Window_Alliance/Window_AllianceOptionStting",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_AllianceOptionLabel,
            "Window_AllianceOptionLabelScript",
            "Window_Alliance/Window_AllianceOptionLabel",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_AllianceTwiceNotarize,
            "Window_AllianceTwiceNotarizeScript",
            "Window_Alliance/Window_AllianceTwiceNotarize",
            3,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_AllianceTwiceNotarize1,
            "Window_AllianceTwiceNotarize1Script",
            "Window_Alliance/Window_AllianceTwiceNotarize1",
            3,
            Modal | AutoHide
        ),
        new(WindowType.Window_AllianceNotice, "Window_AllianceNoticeScript", "Window_Alliance/Window_AllianceNotice", 2),
        new(
            WindowType.Window_AllianceWarPlayerInfo,
            "Window_AllianceWarPlayerInfoScript",
            "Window_Alliance/Window_AllianceWarPlayerInfo",
            2
        ),
        new(
            WindowType.Window_AllianceWarAttackInfo,
            "Window_AllianceWarAttackInfoScript",
            "Window_Alliance/Window_AllianceWarAttackInfo",
            2
        ),
        new(
            WindowType.Window_AllianceWarDescription,
            "Window_AllianceWarDescriptionScript",
            "Window_Alliance/Window_AllianceWarDescription",
            2
        ),
        new(WindowType.Window_AllianceWarResults, "Window_AllianceWarResultsScript", "Window_Alliance/Window_AllianceWarResults", 1),
        new(WindowType.Window_AllianceTitanHunt, "Window_AllianceTitanHuntScript", "Window_Alliance/Window_AllianceTitanHunt", 1),
        new(
            WindowType.Window_AllianceTitanDamageList,
            "Window_AllianceTitanDamageListScript",
            "Window_Alliance/Window_AllianceTitanDamageList",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_AllianceTitanHuntResult,
            "Window_AllianceTitanHuntResultScript",
            "Window_Alliance/Window_AllianceTitanHuntResult",
            1
        ),
        new(
            WindowType.Window_AllianceTitanHuntResults,
            "Window_AllianceTitanHuntResultsScript",
            "Window_Alliance/Window_AllianceTitanHuntResults",
            1
        ),
        new(
            WindowType.Window_AllianceJurisdictionExplain,
            "Window_AllianceJurisdictionExplainScript",
            "Window_Alliance/Window_AllianceJurisdictionExplain",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_AllianceRequestJoin,
            "Window_AllianceRequestJoinScript",
            "Window_Alliance/Window_AllianceRequestJoin",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_AllianceApplyForList,
            "Window_AllianceApplyForListScript",
            "Window_Alliance/Window_AllianceApplyForList",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_Summon, "Window_Summon", "Window_Summon/Window_Summon", 1, Modal | AutoHide),
        new(WindowType.Window_SummonInfo, "Window_SummonInfo", "Window_Summon/Window_SummonInfo", 1, Modal | AutoHide),
        new(WindowType.Window_SummonTavernInfo, "Window_SummonTavernInfo", "Window_Summon/Window_SummonTavernInfo", 1, Modal | AutoHide),
        new(WindowType.Window_SummonAtlanInfo, "Window_SummonAtlanInfo", "Window_Summon/Window_SummonAtlanInfo", 1, Modal | AutoHide),
        new(
            WindowType.Window_SummonArtifactInfo,
            "Window_SummonArtifactInfo",
            "Window_Summon/Window_SummonArtifactInfo",
            1,
            Modal | AutoHide
        ),
        new(WindowType.Window_SummonShow, "Window_SummonShow", "Window_Summon/Window_SummonShow", 1, Modal | AutoHide),
        new(WindowType.Window_SummonShowS3, "Window_SummonShowS3", "Window_Summon/Window_SummonShow", 1, Modal | AutoHide),
        new(WindowType.Window_SummonShowList, "Window_SummonShowList", "Window_Summon/Window_SummonShowList", 2, Modal),
        new(WindowType.Window_SummonBoxGetReward, "Window_SummonBoxGetReward", "Window_Summon/Window_SummonBoxGetReward", 2),
        new(WindowType.Window_SummonFirst, "Window_SummonFirst", "Window_Summon/Window_SummonFirst", 1, Modal | AutoHide),
        new(WindowType.Window_SummonLemuriaInfo, "Window_SummonLemuriaInfo", "Window_Summon/Window_SummonLemuriaInfo", 1, Modal | AutoHide),
        new(
            WindowType.Window_SummonBabylonTowerInfo,
            "Window_SummonBabylonTowerInfo",
            "Window_Summon/Window_SummonBabylonTowerInfo",
            1,
            Modal | AutoHide
        ),
        new(WindowType.Window_GameSetting, "Window_GameSettingScript", "Window_GameSetting/Window_GameSetting", 1),
        new(
            WindowType.Window_TwiceNotarizeForFaceBook,
            "Window_TwiceNotarizeForFaceBookScript",
            "Window_GameSetting/Window_TwiceNotarizeForFaceBook",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_LanguageList, "Window_LanguageListScript", "Window_GameSetting/Window_LanguageList", 2, Modal | AutoHide),
        new(
            WindowType.Window_RecentActivity,
            "Window_RecentActivityScript",
            "Window_GameSetting/Window_RecentActivity",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_ColorBlindness,
            "Window_ColorBlindnessScript",
            "Window_GameSetting/Window_ColorBlindness",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_Email, "Window_EmailScript", "Window_Email/Window_Email", 1),
        new(WindowType.Window_NormalEmail, "Window_NormalEmailScript", "Window_Email/Window_NormalEmail", 2, Modal | AutoHide),
        new(WindowType.Window_AwardEmail, "Window_AwardEmailScript", "Window_Email/Window_AwardEmail", 2, Modal | AutoHide),
        new(WindowType.Window_Rank, "Window_RankScript", "Window_Rank/Window_Rank", 1),
        new(WindowType.Window_SetName, "Window_SetNameScript", "Window_SetNameAndHead/Window_SetName", 1, Modal),
        new(WindowType.Window_ChangeName, "Window_ChangeNameScript", "Window_SetNameAndHead/Window_ChangeName", 2),
        new(WindowType.Window_SetNameAndHead, "Window_SetNameAndHeadScript", "Window_SetNameAndHead/Window_SetNameAndHead", 1),
        new(WindowType.Window_SetHead, "Window_SetHeadScript", "Window_SetNameAndHead/Window_SetHead", 2, Modal),
        new(WindowType.Window_Shop, "Window_ShopScript", "Window_Shop/Window_Shop", 1),
        new(WindowType.Window_BuyBattleItem, "Window_BuyBattleItemScript", "Window_Shop/Window_BuyBattleItem", 2, Modal | AutoHide),
        new(WindowType.Window_BuyResItem, "Window_BuyResItemScript", "Window_Shop/Window_BuyResItem", 2, Modal | AutoHide),
        new(WindowType.Window_GetAward, "Window_GetAwardScript", "Window_Shop/Window_GetAward", 2),
        new(WindowType.Window_GetDiamond, "Window_GetDiamondScript", "Window_Shop/Window_GetAward", 2),
        new(WindowType.Window_BuyVip, "Window_BuyVipScript", "Window_Shop/Window_BuyVip", 2),
        new(WindowType.Window_BuyHead, "Window_BuyHeadScript", "Window_Shop/Window_BuyHead", 2),
        new(WindowType.Window_VipPast, "Window_VipPast", "Window_Shop/Window_VipPast", 2, Modal),
        new(WindowType.Window_VipRenew, "Window_VipRenew", "Window_Shop/Window_VipRenew", 2, Modal),
        new(WindowType.Window_BuyGiftBag, "Window_BuyGiftBagScript", "Window_Shop/Window_BuyGiftBag", 2),
        new(WindowType.Window_RechargeError, "Window_RechargeError", "Window_Shop/Window_RechargeError", 2),
        new(WindowType.Window_PlayerLevelUp, "Window_PlayerLevelUpScript", "Window_PlayerLevelUp/Window_PlayerLevelUp", 1, Modal),
        new(WindowType.Window_Notice, "WindowNoticeScript", "Window_Notice/Window_Notice", 2),
        new(WindowType.Window_NewbieGift, "Window_NewbieGift", "Window_Gift/Window_NewbieGift", 2, Modal),
        new(WindowType.Window_Diamond1Gift, "Window_Diamond1Gift", "Window_Gift/Window_Diamond1Gift", 2, Modal),
        new(WindowType.Window_Diamond2Gift, "Window_Diamond2Gift", "Window_Gift/Window_Diamond2Gift", 2, Modal),
        new(WindowType.Window_Diamond3Gift, "Window_Diamond3Gift", "Window_Gift/Window_Diamond3Gift", 2, Modal),
        new(WindowType.Window_Diamond4Gift, "Window_Diamond4Gift", "Window_Gift/Window_Diamond4Gift", 2, Modal),
        new(WindowType.Window_HeroAscendedGift, "Window_HeroAscendedGift", "Window_Gift/Window_HeroAscendedGift", 2, Modal),
        new(WindowType.Window_CollectionGift, "Window_CollectionGiftScript", "Window_Gift/Window_CollectionGift", 2, Modal),
        new(WindowType.Window_DuplexGift, "Window_DuplexGift", "Window_Gift/Window_DuplexGift", 2, Modal),
        new(WindowType.Window_MonthlyGift, "Window_MonthlyGift", "Window_Gift/Window_MonthlyGift", 2, Modal),
        new(WindowType.Window_NewYearsGift, "Window_NewYearsGift", "Window_Gift/Window_NewYearsGift", 2, Modal),
        new(WindowType.Window_BlackFridayGift, "Window_SpringFestivalGift", "Window_Gift/Window_BlackFridayGift", 2, Modal),
        new(WindowType.Window_MopItemGift, "Window_MopItemGiftScript", "Window_Gift/Window_MopItemGift", 2, Modal),
        new(WindowType.Window_HeroTrainGift, "Window_HeroTrainGift", "Window_Gift/Window_HeroTrainGift", 2, Modal),
        new(WindowType.Window_HeroGift, "Window_HeroGift", "Window_Gift/Window_HeroGift", 2, Modal),
        new(WindowType.Window_ChristmasGift, "Window_ChristmasGift", "Window_Gift/Window_ChristmasGift", 2, Modal),
        new(WindowType.Window_CalendarGift, "Window_CalendarGift", "Window_Gift/Window_CalendarGift", 2, Modal),
        new(WindowType.Window_AnniversaryGift, "Window_AnniversaryGift", "Window_Gift/Window_AnniversaryGift", 2, Modal),
        new(WindowType.Window_TalentGift, "Window_TalentGift", "Window_Gift/Window_TalentGift", 2, Modal),
        new(WindowType.Window_ElementGift, "Window_ElementGift", "Window_Gift/Window_ElementGift", 2, Modal),
        new(WindowType.Window_SpringFestivalGift, "Window_SpringFestivalGift", "Window_Gift/Window_SpringFestivalGift", 2, Modal),
        new(WindowType.Window_CarnivalGift, "Window_CarnivalGift", "Window_Gift/Window_CarnivalGift", 2, Modal),
        new(WindowType.Window_NorthernGift1, "Window_NorthernGift1", "Window_Gift/Window_NorthernGift1", 2, Modal),
        new(WindowType.Window_NorthernGift2, "Window_NorthernGift2", "Window_Gift/Window_NorthernGift2", 2, Modal),
        new(WindowType.Window_S2ChallengeGift, "Window_S2ChallengeGift", "Window_Gift/Window_S2ChallengeGift", 2, Modal),
        new(WindowType.Window_S3ChallengeGift, "Window_S3ChallengeGift", "Window_Gift/Window_S3ChallengeGift", 2, Modal),
        new(WindowType.Window_ChallengeGift, "Window_ChallengeGift", "Window_Gift/Window_ChallengeGift", 2, Modal),
        new(WindowType.Window_TavernChallengeGift, "Window_TavernChallengeGift", "Window_Gift/Window_TavernChallengeGift", 2, Modal),
        new(WindowType.Window_ResourcesGift, "Window_ResourcesGift", "Window_Gift/Window_ResourcesGift", 2, Modal),
        new(WindowType.Window_ResourcesFoodGift, "Window_ResourcesFoodGift", "Window_Gift/Window_ResourcesFoodGift", 2, Modal),
        new(WindowType.Window_ResourcesIronGift, "Window_ResourcesIronGift", "Window_Gift/Window_ResourcesIronGift", 2, Modal),
        new(WindowType.Window_ResourcesOreGift, "Window_ResourcesOreGift", "Window_Gift/Window_ResourcesOreGift", 2, Modal),
        new(WindowType.Window_MilitaryExpGift, "Window_MilitaryExpGift", "Window_Gift/Window_MilitaryExpGift", 2, Modal),
        new(WindowType.Window_OptionalGift, "Window_OptionalGift", "Window_Gift/Window_OptionalGift", 2, Modal),
        new(WindowType.Window_AllianceGift, "Window_AllianceGift", "Window_Gift/Window_AllianceGift", 2, Modal),
        new(WindowType.Window_ArtifactGift, "Window_ArtifactGiftScript", "Window_Gift/Window_ArtifactGift", 2, Modal),
        new(WindowType.Window_PubGift, "Window_PubGift", "Window_Gift/Window_PubGift", 2, Modal),
        new(WindowType.Window_FantasticOpening, "Window_FantasticOpeningScript", "Window_Gift/Window_FantasticOpening", 2, Modal),
        new(WindowType.Window_FirstPayGift, "Window_FirstPayGift", "Window_Gift/Window_FirstPayGift", 2, Modal),
        new(WindowType.Window_OneYearGift, "Window_OneYearGiftScript", "Window_Gift/Window_OneYearGift", 2, Modal),
        new(WindowType.Window_HeroUltimateTrainGift, "Window_HeroUltimateTrainGift", "Window_Gift/Window_HeroUltimateTrainGift", 2, Modal),
        new(WindowType.Window_VipGift, "Window_VipGift", "Window_Gift/Window_VipGift", 2, Modal),
        new(WindowType.Window_TokenGift, "Window_TokenGift", "Window_Gift/Window_TokenGift", 2, Modal),
        new(WindowType.Window_BabylonTowerGift, "Window_BabylonTowerGift", "Window_Gift/Window_BabylonTowerGift", 2, Modal),
        new(WindowType.Window_GiftCode, "Window_UseCodeGift", "Window_Gift/Window_UseCodeGift", 2, Modal),
        new(WindowType.Window_MythologyGift, "Window_MythologyGift", "Window_Gift/Window_MythologyGift", 2, Modal),
        new(WindowType.Window_CalendarNewGift, "Window_CalendarNewGift", "Window_Gift/Window_CalendarNewGift", 2, Modal),
        new(WindowType.Window_S2EventGift, "Window_ElementGift", "Window_Gift/Window_ElementGift", 2, Modal),
        new(WindowType.Window_MonthEventGift, "Window_ElementGift", "Window_Gift/Window_ElementGift", 2, Modal),
        new(WindowType.Window_TavernEventGift, "Window_ElementGift", "Window_Gift/Window_ElementGift", 2, Modal),
        new(WindowType.Window_BabylonEventGift, "Window_ElementGift", "Window_Gift/Window_ElementGift", 2, Modal),
        new(WindowType.Window_PveTestScript, "Window_PveTestScript", "Battle/Window_PveTest", 1, Modal),
        new(WindowType.Window_Rate, "Window_RateScript", "Window_Rate/Window_Rate", 2, Modal),
        new(WindowType.Window_PurchaseLoading, "Window_PurchaseLoadingScript", "Window_PurchaseLoading/Window_PurchaseLoading", 2),
        new(WindowType.Window_SdkPayLoading, "Window_SdkPayLoadingScript", "Window_PurchaseLoading/Window_SdkPayLoading", 2),
        new(
            WindowType.Window_SwitchAccount,
            "Window_SwitchAccountScript",
            "Window_SwitchAccount/Window_SwitchAccount",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_SwitchAccount1,
            "Window_SwitchAccount1Script",
            "Window_SwitchAccount/Window_SwitchAccount1",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_RewardVideoShow, "Window_RewardVideo", "Window_RewardVideo/Window_RewardVideo", 2, Modal | AutoHide),
        new(WindowType.Window_Talent, "Window_Talent", "Window_Talent/Window_Talent", 1),
        new(WindowType.Window_TalentReset, "Window_TalentReset", "Window_Talent/Window_TalentReset", 2, Modal | AutoHide),
        new(WindowType.Window_HeroBreakUp, "Window_HeroBreakUp", "Window_Talent/Window_HeroBreakUp", 1, Modal),
        new(WindowType.Window_Friend, "Window_Friend", "Window_Friend/Window_Friend", 1, Modal),
        new(WindowType.Window_FriendReward, "Window_FriendReward", "Window_Friend/Window_FriendReward", 1, Modal),
        new(WindowType.Window_TarotSelect, "Window_TarotSelect", "Window_Tarot/Window_TarotSelect", 1),
        new(WindowType.Window_TarotDrawCard, "Window_TarotDrawCard", "Window_Tarot/Window_TarotDrawCard", 1),
        new(
            WindowType.Window_TarotRewardsRecord,
            "Window_TarotRewardsRecord",
            "Window_Tarot/Window_TarotRewardsRecord",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_TarotGainDiamond, "Window_TarotGainDiamond", "Window_Tarot/Window_TarotGainDiamond", 2, Modal),
        new(WindowType.Window_WatchTowerAd, "Window_WatchTowerAd", "Window_Ad/Window_WatchTowerAd", 2, Modal),
        new(WindowType.Window_PveGiveUpAd, "Window_PveGiveUpAd", "Window_Ad/Window_PveGiveUpAd", 2, Modal),
        new(WindowType.Window_MineWarRecoverEnergy, "Window_MineWarRecoverEnergy", "Window_Ad/Window_MineWarRecoverEnergy", 2, Modal),
        new(WindowType.Window_BattlePass, "Window_BattlePassScript", "Window_BattlePass/Window_BattlePass", 1),
        new(WindowType.Window_BattlePassGift, "Window_BattlePassGift", "Window_BattlePass/Window_BattlePassGift", 2, Modal),
        new(
            WindowType.Window_BattlePassOpen,
            "Window_BattlePassOpenScript",
            "Window_BattlePass/Window_BattlePassOpen",
            2,
            Modal | AutoHide
        ),
        new(WindowType.Window_MineList, "Window_MineListScript", "Window_MineBattle/Window_MineList", 0),
        new(WindowType.Window_MineBattleLog, "Window_MineBattleLog", "Window_MineBattle/Window_MineBattleLog", 1),
        new(WindowType.Window_MineOperate, "Window_MineOperate", "Window_MineBattle/Window_MineOperate", 2),
        new(WindowType.Window_MineCar, "Window_MineCar", "Window_MineBattle/Window_MineCar", 2),
        new(WindowType.Window_MineTeamInfo, "Window_MineTeamInfo", "Window_MineBattle/Window_MineTeamInfo", 2),
        new(WindowType.Window_MineReadyToBattle, "Window_MineReadyToBattleScript", "Window_MineBattle/Window_MineReadyToBattle", 1),
        new(WindowType.Window_MineBattleResult, "Window_MineBattleResultScript", "Window_MineBattle/Window_MineBattleResult", 1),
        new(WindowType.Window_MineRank, "Window_MineRankScript", "Window_MineBattle/Window_MineRank", 1),
        new(
            WindowType.Window_MineOutOfEnergy,
            "Window_MineOutOfEnergyScript",
            "Window_MineBattle/Window_MineOutOfEnergy",
            3,
            Modal | AutoHide
        ),
        new(WindowType.Window_MineWarReady, "Window_MineWarReadyScript", "Window_MineBattle/Window_MineWarReady", 1),
        new(WindowType.Window_MineWarRule, "Window_MineWarRule", "Window_MineBattle/Window_MineWarRule", 2, Modal | AutoHide),
        new(WindowType.Window_MineWarOpen, "Window_MineWarOpenScript", "Window_MineBattle/Window_MineWarOpen", 2, Modal | AutoHide),
        new(WindowType.Window_ArtifactInfo, "Window_ArtifactInfoScript", "Window_Artifact/Window_ArtifactInfo", 10),
        new(WindowType.Window_ArtifactLevelUp, "Window_ArtifactLevelUpScript", "Window_Artifact/Window_ArtifactLevelUp", 2),
        new(WindowType.Window_ArtifactAnimation, "Window_ArtifactAnimationScript", "Window_Artifact/Window_ArtifactAnimation", 2),
        new(
            WindowType.Window_ArtifactLevelUpResult,
            "Window_ArtifactLevelUpResultScript",
            "Window_Artifact/Window_ArtifactLevelUpResult",
            2
        ),
        new(WindowType.Window_ArtifactEvolve, "Window_ArtifactEvolveScript", "Window_Artifact/Window_ArtifactEvolve", 2),
        new(WindowType.Window_ArtifactEvolveResult, "Window_ArtifactEvolveResultScript", "Window_Artifact/Window_ArtifactEvolveResult", 2),
        new(WindowType.Window_ArtifactInventory, "Window_ArtifactInventoryScript", "Window_Artifact/Window_ArtifactInventory", 1),
        new(WindowType.Window_SignIn, "Window_SignIn", "Window_SignIn/Window_SignIn", 1, ManualClose),
        new(WindowType.Window_SignInPop, "Window_SignInPop", "Window_SignIn/Window_SignInPop", 2, Modal),
        new(WindowType.Window_BabylonTowerInfo, "Window_BabylonTowerInfoScript", "BabylonTower/Window_BabylonTowerInfo", 1),
        new(WindowType.Window_BabylonChooseBless, "Window_BabylonChooseBlessScript", "BabylonTower/Window_BabylonChooseBless", 2, Modal),
        new(WindowType.Window_BabylonTowerResult, "Window_BabylonTowerResultScript", "BabylonTower/Window_BabylonTowerResult", 1),
        new(WindowType.Window_BabylonTowerResults, "Window_BabylonTowerResultsScript", "BabylonTower/Window_BabylonTowerResults", 1),
        new(
            WindowType.Window_BabylonTowerOpen,
            "Window_BabylonTowerOpenScript",
            "BabylonTower/Window_BabylonTowerOpen",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_ChapterMission,
            "WindowChapterMissionScript",
            "Window_ChapterMission/Window_ChapterMission",
            2,
            ManualClose,
            AlignType.None
        ),
        new(WindowType.Window_NewChapterOpen, "Window_NewChapterOpen", "Window_ChapterMission/Window_NewChapterOpen", 3, Modal),
        new(WindowType.WINDOW_CUSTOMGIFT, "Window_CustomGift", "CustomGift/Window_CustomGift", 1, Modal),
        new(WindowType.WINDOW_CUSTOMGIFT_SELECT, "Window_CustomGift_Select", "CustomGift/Window_CustomGiftPop", 2, Modal),
        new(WindowType.Window_HeroDispatch, "Window_HeroDispatch", "Window_HeroDispatch/Window_HeroDispatch", 1, Modal | AutoHide),
        new(
            WindowType.Window_HeroDispatchTaskLevel,
            "Window_HeroDispatchTaskLevel",
            "Window_HeroDispatch/Window_HeroDispatch_TaskLevel",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_HeroDispatchLevelUP,
            "Window_HeroDispatchLevelUP",
            "Window_HeroDispatch/Window_HeroDispatchLevelUP",
            2,
            Modal | AutoHide
        ),
        new(
            WindowType.Window_HeroDispatchDetail,
            "Window_HeroDispatchTaskDetail",
            "Window_HeroDispatch/Window_HeroDispatchDetail",
            2,
            Modal | AutoHide
        ),
    ];
}
