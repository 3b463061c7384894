namespace Kettlehelm.Servers.Game;

/// <summary>The bag, and what using an item does.</summary>
sealed class Items : Domain
{
    const int ProductionBoost = 1;
    const long BoostMilliseconds = Time.Day;

    public Items()
    {
        On<CSItemUse>(Use);
        On<CSClearRedPoint>(Look);
    }

    public override void Create(Player player)
    {
        foreach (var item in ConfItem.array.Where(item => item.initialNum > 0))
            player.Get<ItemBag>().Add(item.sn, item.initialNum);
    }

    public override void Enter(Player player)
    {
        player.Send(new SCItemInit { items = player.Get<ItemBag>().Records });
        player.Send(new SCHumanBuffInit { buffs = player.Get<Boosts>().Records });
    }

    public override void Tick(Player player) => player.Get<Boosts>().Records.RemoveAll(boost => boost.expireTime <= player.World.Now);

    static void Use(Player player, CSItemUse request)
    {
        var done =
            ConfItem.Get(request.sn) is { } item
            && request.count > 0
            && player.Get<ItemBag>().CountOf(item.sn) >= request.count
            && Apply(player, item, request.count)
            && player.Get<ItemBag>().Take(item.sn, request.count);
        player.Send(new SCItemUse { result = done });
    }

    static bool Apply(Player player, ConfItem item, int count)
    {
        switch (item.useType)
        {
            case 3:
                return Energise(player, "PveEnergy");
            case 4:
                return Energise(player, "RaidEnergy");
            case 5:
                return Energise(player, "BossEnergy");
            case 19:
                return Energise(player, "BabylonTower", amount: 1);
            case 8:
                return Open(player, item, Resource.Food, (long)item.addNum * count);
            case 9:
                return Open(player, item, Resource.Iron, (long)item.addNum * count);
            case 17:
                return Open(
                    player,
                    item,
                    Resource.Food,
                    Output(player, BuildingKind.Farm, BuildingKind.AdvancedFarm) * (item.addNum / 3600) * count
                );
            case 18:
                return Open(
                    player,
                    item,
                    Resource.Iron,
                    Output(player, BuildingKind.Mine, BuildingKind.AdvancedMine) * (item.addNum / 3600) * count
                );
            case > 0 when item.type == 10:
                var boosts = player.Get<Boosts>();
                var now = player.World.Now;
                boosts.Records.Add(
                    new DHumanBuff
                    {
                        id = ++boosts.LastId,
                        type = ProductionBoost,
                        sn = item.sn,
                        createTime = now,
                        expireTime = now + BoostMilliseconds * count,
                    }
                );
                return true;
            default:
                return false;
        }
    }

    static bool Energise(Player player, string energy, int amount = int.MaxValue)
    {
        if (Energies.IsFull(player, energy))
            return false;
        Energies.Fill(player, energy, amount);
        return true;
    }

    static bool Open(Player player, ConfItem item, Resource resource, long amount)
    {
        if (amount <= 0 || player.Human.Get(resource) >= player.Get<HomeState>().Capacity(resource))
            return false;
        player.Human.Change(resource, amount);
        player.Send(
            new SCUseItemResChange
            {
                sn = item.sn,
                resType = (int)resource,
                resNum = amount,
            }
        );
        return true;
    }

    static long Output(Player player, params BuildingKind[] kinds) =>
        player.Get<HomeState>().Rows(kinds).Select(row => (long)row.resource1PerHour).DefaultIfEmpty().Max();

    /// <summary>The player has looked at what was marked as new.</summary>
    static void Look(Player player, CSClearRedPoint request)
    {
        switch (request.type)
        {
            case 201:
                foreach (var stack in player.Get<ItemBag>().Records)
                {
                    stack.isNew = false;
                    stack.newAmount = 0;
                }
                player.Get<ArtifactBag>().Records.ForEach(artifact => artifact.isNew = false);
                break;
            case 202:
                player.Get<TroopBag>().Records.ForEach(troop => troop.isNew = false);
                break;
            case 301:
                player.Get<HeroBag>().Records.ForEach(hero => hero.isNew = false);
                break;
        }
    }
}
