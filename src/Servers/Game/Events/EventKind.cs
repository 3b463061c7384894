namespace Kettlehelm.Servers.Game;

/// <summary>The main types of the event tables.</summary>
enum EventKind
{
    Levels = 1,
    MonthlyRace = 2,

    /// <summary>Levels in two difficulties.</summary>
    Season = 3,
    Tower = 4,
}
