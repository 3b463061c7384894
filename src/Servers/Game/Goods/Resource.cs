/*
 * Ties the keys of the resource table to the number fields of DHuman, so that callers can read or
 * change a resource chosen at run time. Get and Change must cover the same keys: one without a
 * field, such as Experience, reads as 0 and is left alone by Change.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>What a player has in numbers, by the keys of the resource table.</summary>
enum Resource
{
    None = 0,
    Gems = 1,
    Food = 2,
    Iron = 3,
    Recruits = 4,
    Ore = 6,
    Experience = 101,
}

static class Purse
{
    public static long Get(this DHuman human, Resource resource) =>
        resource switch
        {
            Resource.Gems => human.diamond,
            Resource.Food => human.food,
            Resource.Iron => human.iron,
            Resource.Recruits => human.recruit,
            Resource.Ore => human.ore,
            _ => 0,
        };

    /// <summary>Adds to a resource, or takes from it.</summary>
    public static void Change(this DHuman human, Resource resource, long amount)
    {
        // A negative amount takes away. The balance isn't checked here, so a caller that takes
        // must first know there is enough.
        switch (resource)
        {
            case Resource.Gems:
                human.diamond += amount;
                break;
            case Resource.Food:
                human.food += amount;
                break;
            case Resource.Iron:
                human.iron += amount;
                break;
            case Resource.Recruits:
                human.recruit += amount;
                break;
            case Resource.Ore:
                human.ore += amount;
                break;
        }
    }
}
