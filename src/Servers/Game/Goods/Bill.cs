/*
 * Collects resource amounts and item counts, then charges them to a player or hands them back. The
 * two Add methods only gather lines and return the bill, so calls can be chained. Pay finishes its
 * checks before it changes anything, so a refusal leaves the player as they were.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>What something costs. It is paid as a whole or not at all.</summary>
sealed class Bill
{
    readonly List<(int Resource, long Amount)> resources = [];
    readonly List<(int Item, int Count)> items = [];

    public Bill Add(int resource, long amount)
    {
        // Lines without a resource or a positive amount are dropped, so Pay and GiveBack need not
        // expect them.
        if (resource != 0 && amount > 0)
            resources.Add((resource, amount));
        return this;
    }

    public Bill AddItem(int item, int count)
    {
        if (item > 0 && count > 0)
            items.Add((item, count));
        return this;
    }

    /// <summary>Returns what was paid so many times, as far as the stores have room.</summary>
    public void GiveBack(Player player, int times)
    {
        // The amount is cut to the free room, and to 0 in an overfull store: with 900 of 1000
        // held, 200 brings back 100.
        foreach (var (resource, amount) in resources)
            player.Human.Change(
                resource,
                Math.Clamp(player.Get<HomeState>().Capacity(resource) - player.Human.Get(resource), 0, amount * times)
            );
        foreach (var (item, count) in items)
            player.Get<ItemState>().Add(item, count * times);
    }

    /// <param name="gemsForTheRest">Gems fill up the food and iron that are short.</param>
    public bool Pay(Player player, bool gemsForTheRest = false)
    {
        var human = player.Human;
        var bag = player.Get<ItemState>();
        // Lines for one resource are summed first: two of 60 against 100 held would each look
        // affordable alone.
        var costs = resources
            .GroupBy(cost => cost.Resource)
            .Select(group => (Resource: group.Key, Amount: group.Sum(cost => cost.Amount)))
            .ToList();
        var needed = items.GroupBy(cost => cost.Item).Select(group => (Item: group.Key, Count: group.Sum(cost => cost.Count))).ToList();
        if (needed.Exists(cost => bag.CountOf(cost.Item) < cost.Count))
            return false;
        var isShort = costs.FindAll(cost => human.Get(cost.Resource) < cost.Amount);
        if (isShort.Count > 0)
        {
            var gems = isShort.Sum(cost => (long)GemPrice.Of(cost.Resource, cost.Amount - human.Get(cost.Resource)));
            // The bill's own gem cost is set aside first; only what is left may cover the
            // shortage.
            var left = human.diamond - costs.Where(cost => cost.Resource == GameResourceID.GEM).Sum(cost => cost.Amount);
            if (!gemsForTheRest || isShort.Exists(cost => cost.Resource is not (GameResourceID.FOOD or GameResourceID.IRON)) || left < gems)
                return false;
            human.diamond -= gems;
        }
        // A resource topped up with gems goes down to 0, not below: of 500 asked with 300 held,
        // 300 are taken here.
        foreach (var (resource, amount) in costs)
            human.Change(resource, -Math.Min(amount, human.Get(resource)));
        foreach (var (item, count) in needed)
            bag.Take(item, count);
        return true;
    }
}
