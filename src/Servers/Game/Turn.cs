namespace Kettlehelm.Servers.Game;

/// <summary>When a message leaves among those of one request. Within a turn they keep the order in which they were sent.</summary>
enum Turn
{
    BeforeUpdates,
    Updates,
    AfterUpdates,
}
