/// <summary>What missions, quests and tasks count. The numbers stand in their tables as the kind of condition.</summary>
public enum Deed
{
    /// <summary>A campaign level; the parameter is the level.</summary>
    LevelPassed = 2,

    /// <summary>A won battle; the parameter is its type.</summary>
    BattleWon = 3,
    HeroLevelled = 4,
    HeroAscended = 5,

    /// <summary>A pull; the parameter is the kind of pool.</summary>
    Summoned = 6,

    /// <summary>A finished construction or upgrade; the parameter is the kind of building.</summary>
    BuildingFinished = 7,

    /// <summary>A harvest taken in, or whatever a workshop has ready, however much; the parameter is the resource, if it is one.</summary>
    Collected = 8,

    /// <summary>A unit taken out of a workshop; the parameter is the kind of building.</summary>
    Made = 9,
    TroopLevelled = 10,
    ArtifactLevelled = 11,
    DispatchDone = 12,

    /// <summary>The parameter is the kind of advert. By this number the client knows the quests that offer one.</summary>
    AdvertWatched = 13,
    TalentLearned = 14,

    /// <summary>Gems that came as a reward or with a purchase.</summary>
    GemsGained = 15,

    /// <summary>Joined, or founded.</summary>
    AllianceJoined = 20,

    /// <summary>A hard twin, for the first time.</summary>
    HardLevelPassed = 26,
    TalentsViewed = 107,
}
