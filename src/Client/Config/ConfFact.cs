/// <summary>The registry of all tables, in load order.</summary>
public class ConfFact
{
    /// <summary>The names of all tables; the class of the table "Hero" is <see cref="ConfHero"/>.</summary>
    public static readonly List<string> totalList =
    [
        "AbtestBuckets", "AbtestGroups", "TarotPrice", "TarotGroupCount", "TarotAnimation", "AllianceFlag",
        "AllianceLabel", "AllianceNotice", "AllianceRank", "AllianceJurisdiction", "AllianceLanguage", "AllianceBoss",
        "AllianceRareBossRate", "AllianceBossPos", "AllianceBossIndex", "AllianceBossTime", "AllianceWarRevive",
        "AllianceWarSkill", "AllianceWarEnergy", "Artifacts", "ArtifactsUpLevel", "ArtifactsEvolve", "ArtifactSkill",
        "Audio", "AvatarShop", "BattlepassTemplate", "BattlepassLevel", "DailyQuestSchedule", "BattlepassQuest",
        "BoxTask", "BuildingButton", "TrainningFormula", "ToopsFormula", "CraftFormula", "ArtifactFormula",
        "StrongholdLimit", "OutpostsAdd", "Building", "BuildingZombies", "ZombiesPos", "ZombiesPosDic",
        "BuildingDefaultSpace", "ConvertBuilding", "RailShow", "BuildingClass", "ChapterInfo", "ChapterTask",
        "ChapterReward", "ChatRoom", "Emoji", "ChatRoomLanguage", "ClientSetting", "Combos", "SpecialBlock",
        "InitialBlock", "Constants", "Country", "GuideData", "BuildingUpgradeData", "EQuestKillWave",
        "EQuestEnterBattle", "EQuestFirstKillWave", "LoadData", "SpecialSellBuy", "MopubVideoAD", "TaskData",
        "SdkPayData", "S3LevelData", "AttackEQuestData", "SummonData", "RaidData", "AllianceData", "SpecialSellShow",
        "FailedEQuestData", "Invitation", "VictoryEQuestData", "VideoAd", "EnterPayData", "GiftBagBuy",
        "EngineVideoAd", "RechargeData", "AccwizGuideData", "EnterEQuestData", "QuestLevelData", "WinEQuestData",
        "EQuestFirstEnterBattle", "ItemDrop", "HeroDrop", "Drops", "ArtifactsDrop", "TroopsDrop", "GiftDrop",
        "EnergyRecovery", "Essence", "Family", "FilterWord", "GameFunction", "GameLanguage", "LanguageMapping",
        "GameResource", "GameSocial", "GameSupport", "GiftBag", "ChessPreset", "GuideTarget", "GuideJump",
        "TriggerGuide", "GuideExtAct", "GuideSupport", "GuideClient", "ChessFill", "GuideSpecialFunc", "GuideDialog",
        "GuidePlayerData", "Element", "HeadPhotoEffect", "HeadPhoto", "HeroEvolve", "Hero", "HeroUpLevel",
        "HeroUpgrade", "HeroBag", "TaskRefresh", "TaskConditions", "DispatchTask", "HeroCityMove", "HeroPath",
        "HeroPathPoint", "Human", "HumanAttribute", "InviteReward", "Item", "Key", "KeyServer", "Key_NewCastle",
        "Array", "ChapterList", "LevelInfo", "BattleMap", "LevelData", "Locale", "Mail", "MineTemplate",
        "MineActiveShow", "ModelSize", "Monster", "DefaultName", "NotificationInfo", "PathPoint", "PersonPath",
        "FoodPrice", "IronPrice", "ActiveRefresh", "ActiveCoordinate", "MonthShow", "ActiveInfo", "ActiveList",
        "RaidSpecialMatchWeight", "RaidMatchWeight", "RaidRank", "RaidResRatio", "RaidRerollCost", "RaidDefaultRes",
        "RaidRobot", "Realm", "RechargePrice", "RechargePackage", "RechargeType", "Relation", "PathCoordinates",
        "Resident", "RoomHuman", "CustomPackageStage", "SellTime", "Sell", "CustomPackage", "Shop", "AddTeam",
        "SignIn7", "Impact", "Bullet", "Skill", "Minion", "Effect", "SpecialAttack", "DropHeros",
        "DropArtifactGroups", "DropArtifacts", "MonthHero", "DropGroups", "DropTroopGroups", "DropTroops", "YearHero",
        "SummonGroups", "TalentClassRelation", "DisenchantLoot", "TalentGrid", "Class", "Talent", "Task",
        "TournamentMatch", "TournamentRank", "TournamentDefence", "TournamentActive", "TriggerEvent", "Troops",
        "TroopsUpLevel", "BuffUp", "UiHelp", "VIP",
    ];

    /// <summary>
    /// Remembers that a reload has finished its loop but has not been reported yet. ReloadConfig
    /// sets it and IsReloadCompleted clears it. It starts as false, so the first load through
    /// Register is never reported as a reload.
    /// </summary>
    static bool reloadStarted;

    /// <summary>Loads every table.</summary>
    public static void Register() => totalList.ForEach(TableClasses.Init);

    /// <summary>Whether every table has been read to its end.</summary>
    public static bool ResLoaded() => totalList.TrueForAll(TableClasses.IsLoaded);

    /// <summary>Empties and loads every table again, one after the other.</summary>
    public static void ReloadConfig()
    {
        // Goes through the tables in the order of the list, as Register does. Each one is emptied
        // and loaded before the next is touched, so code that runs in between can meet new rows in
        // earlier tables and old rows in later ones. The list must not change during the loop, or
        // the enumeration throws.
        foreach (string table in totalList)
        {
            TableClasses.Clear(table);
            TableClasses.Init(table);
        }

        // Comes after the loop, so that a reload broken off by an exception is not announced. It
        // is a flag and not a counter: two reloads before the next question to IsReloadCompleted
        // give one true answer.
        reloadStarted = true;
    }

    /// <summary>True once after a <see cref="ReloadConfig"/> that loaded every table.</summary>
    public static bool IsReloadCompleted()
    {
        // The flag is tested first, so without a waiting reload the tables aren't asked at all.
        // When a table is still unread, the flag stays set and a later call can succeed.
        if (!reloadStarted || !ResLoaded())
            return false;
        // The answer is used up here: after one reload with every table read, the first call
        // returns true and the second false. Two independent callers would therefore take the news
        // from each other, so one place should ask and pass it on.
        reloadStarted = false;
        return true;
    }
}
