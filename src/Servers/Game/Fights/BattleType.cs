namespace Kettlehelm.Servers.Game;

/// <summary>The numbers are those of the battle result.</summary>
enum BattleType
{
    None = 0,
    Campaign = 1,
    Arena = 2,
    Titan = 3,
    EventLevel = 4,
    MonthlyRace = 5,
    AllianceWar = 6,
    MineWar = 7,
    Tower = 8,
    BeginnerQuest = 9,
}
