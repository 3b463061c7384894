namespace Kettlehelm.Servers.Game;

/// <summary>What missions and chapter tasks count. The numbers stand in their tables as the kind of condition.</summary>
enum Deed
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

    /// <summary>Gathered things taken in; the parameter is the resource.</summary>
    Collected = 8,

    /// <summary>A unit taken out of a workshop; the parameter is the kind of building.</summary>
    Made = 9,
    TroopLevelled = 10,
    ArtifactLevelled = 11,
    DispatchDone = 12,
    TalentLearned = 13,
    TalentsViewed = 107,
}
