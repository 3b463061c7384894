/*
 * Maps a resource number to its field in DHuman, so that Bill and Items can work with any owned
 * resource by number. Get and Change must list the same cases: one known only to Get could be
 * read, but would throw when paid.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>The resources that a player has in numbers: those of <see cref="GameResourceID.Owned"/>.</summary>
static class Purse
{
    /// <summary>
    /// An unknown resource reads as 0, so Bill.Pay finds it short and refuses before Change could
    /// throw.
    /// </summary>
    public static long Get(this DHuman human, int resource) =>
        resource switch
        {
            GameResourceID.GEM => human.diamond,
            GameResourceID.FOOD => human.food,
            GameResourceID.IRON => human.iron,
            GameResourceID.HUMAN => human.recruit,
            GameResourceID.ORE => human.ore,
            _ => 0,
        };

    /// <summary>Adds to a resource, or takes from it.</summary>
    public static void Change(this DHuman human, int resource, long amount)
    {
        // No limit is applied here; Bill and Items cut the amount to the balance or the room
        // before they call.
        switch (resource)
        {
            case GameResourceID.GEM:
                human.diamond += amount;
                break;
            case GameResourceID.FOOD:
                human.food += amount;
                break;
            case GameResourceID.IRON:
                human.iron += amount;
                break;
            case GameResourceID.HUMAN:
                human.recruit += amount;
                break;
            case GameResourceID.ORE:
                human.ore += amount;
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(resource), resource, "Nobody can own it.");
        }
    }
}
