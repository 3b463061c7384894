/*
 * Gives a new player the starting items, sends the bag and boosts on Enter, and answers requests
 * to use items or clear their new marks. The constructor ties those two requests to Use and Look.
 * Use checks the request, Apply picks the effect by useType, and Energise, Open or
 * BoostState.Start carries it out. The stacks and boosts themselves live in ItemState and
 * BoostState.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>The bag, and what using an item does.</summary>
sealed class Items : Domain
{
    public Items()
    {
        On<CSItemUse>(Use);
        On<CSClearRedPoint>(Look);
    }

    public override void Create(Player player)
    {
        foreach (var item in ConfItem.array.Where(item => item.initialNum > 0))
            player.Get<ItemState>().Add(item.sn, item.initialNum);
    }

    public override void Enter(Player player)
    {
        player.Send(new SCItemInit { items = player.Get<ItemState>().Records });
        player.Send(new SCHumanBuffInit { buffs = player.Get<BoostState>().Records });
    }

    /// <summary>
    /// A boost whose expireTime equals now is already over; BoostState.Raise draws the line at the
    /// same moment.
    /// </summary>
    public override void Tick(Player player) => player.Get<BoostState>().Records.RemoveAll(boost => boost.expireTime <= player.World.Now);

    static void Use(Player player, CSItemUse request)
    {
        // The order matters. The count is checked before Apply because an effect is not undone
        // afterwards, and Take comes last so that a refused effect costs no items. The client gets
        // an answer either way.
        var done =
            ConfItem.Get(request.sn) is { } item
            && request.count > 0
            && player.Get<ItemState>().CountOf(item.sn) >= request.count
            && Apply(player, item, request.count)
            && player.Get<ItemState>().Take(item.sn, request.count);
        player.Send(new SCItemUse { result = done });
    }

    static bool Apply(Player player, ConfItem item, int count)
    {
        switch (item.useType)
        {
            case ItemEffect.WorldEnergy:
                return Energise(player, TokenType.PveEnergy);
            case ItemEffect.RaidEnergy:
                return Energise(player, TokenType.RaidEnergy);
            case ItemEffect.TitanEnergy:
                return Energise(player, TokenType.BossEnergy);
            case ItemEffect.TowerEnergy:
                return Energise(player, TokenType.BT, amount: 1);
            case ItemEffect.SackOfFood:
                // The product is made in long, since addNum times count can pass the range of int.
                return Open(player, item, GameResourceID.FOOD, (long)item.addNum * count);
            case ItemEffect.SackOfIron:
                return Open(player, item, GameResourceID.IRON, (long)item.addNum * count);
            case ItemEffect.FoodBoost:
                return Open(player, item, GameResourceID.FOOD, HomeRules.WorkIn(item, player.Get<HomeState>().Rows) * count);
            case ItemEffect.IronBoost:
                return Open(player, item, GameResourceID.IRON, HomeRules.WorkIn(item, player.Get<HomeState>().Rows) * count);
            // Reached only when no case above matches, so a buff works with any other positive
            // useType. The count becomes days: 3 items run for 3 days from now, in place of the
            // current boost.
            case > 0 when item.type == ItemType.Buff:
                player.Get<BoostState>().Start(item.sn, player.World.Now, days: count);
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

    static bool Open(Player player, ConfItem item, int resource, long amount)
    {
        var room = player.Get<HomeState>().Capacity(resource) - player.Human.Get(resource);
        if (amount <= 0 || room <= 0)
            return false;
        // Some free room is required, but then the amount may pass the capacity by protectNum.
        // With 950 of 1000 held and a protectNum of 200, a sack of 500 brings 250; at 1200 the
        // next one is refused and stays in the bag.
        amount = Math.Min(amount, room + item.protectNum);
        player.Human.Change(resource, amount);
        player.Send(
            new SCUseItemResChange
            {
                sn = item.sn,
                resType = resource,
                resNum = amount,
            }
        );
        return true;
    }

    /// <summary>The client takes its marks off by itself: an update would wipe them while the player looks at them.</summary>
    static void Look(Player player, CSClearRedPoint request)
    {
        // A type that is not listed changes nothing.
        switch (request.type)
        {
            case SeenThings.Items:
                player
                    .Get<ItemState>()
                    .ChangeUntold(stack =>
                    {
                        stack.isNew = false;
                        stack.newAmount = 0;
                    });
                break;
            case SeenThings.Heroes:
                player.Get<HeroState>().ChangeUntold(hero => hero.isNew = false);
                break;
            case SeenThings.Troops:
                player.Get<TroopState>().ChangeUntold(troop => troop.isNew = false);
                break;
            case SeenThings.Artifacts:
                player.Get<ArtifactState>().ChangeUntold(artifact => artifact.isNew = false);
                break;
        }
    }
}
