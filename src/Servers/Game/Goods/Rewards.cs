/*
 * Turns a row of the drop table into a DDropInfo and pays it out to a player. Roll fills the
 * reward with fixed amounts, sure things and random draws; Grant checks the room, swaps owned
 * avatar parts for gems, pays the fields and the bonus entries, and then writes the history. Grant
 * and GrantOrSend change the reward they are given, so callers should show it after the call and
 * not before. Resources mostly sit in fields of their own, and everything else is a list of kind,
 * key and amount.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Draws what a drop gives, and hands it out.</summary>
static class Rewards
{
    /// <summary>One draw of the drop. A missing row gives nothing.</summary>
    public static DDropInfo Roll(int drop)
    {
        var reward = new DDropInfo();
        if (ConfDrops.Get(drop) is not { } row)
            return reward;
        // Set skips amounts of 0 or less, so a range that draws 0 leaves the field untouched.
        Set(Dice.Between(row.gemMin, row.gemMax), amount => reward.diamond = amount);
        Set(Dice.Between(row.foodMin, row.foodMax), amount => reward.food = amount);
        Set(Dice.Between(row.ironMin, row.ironMax), amount => reward.iron = amount);
        Set(Dice.Between(row.farmerMin, row.farmerMax), amount => reward.farmer = amount);
        Set(Dice.Between(row.aetherOreMin, row.aetherOreMax), amount => reward.mine = amount);
        Set(row.exp, amount => reward.exp = amount);

        AddAll(reward, BonusType.Item, row.sureItem, row.itemNum);
        AddAll(reward, BonusType.Hero, row.sureHero, row.sureHeroNum);
        AddAll(reward, BonusType.Troop, row.sureTroop, row.sureTroopNum);
        AddAll(reward, BonusType.Artifact, row.sureArtifact, row.sureArtifactNum);
        // With no amounts given, AddAll counts one of each part.
        AddAll(reward, BonusType.Avatar, row.avatarDrop, []);

        // Each pool has its own number of draws, and each draw adds one item. Equal ones join in
        // Add: draws of 12, 12 and 40 end as two of item 12 and one of item 40.
        foreach (
            var (pool, times) in new[]
            {
                (row.item1DropID, row.item1Num),
                (row.item2DropID, row.item2Num),
                (row.item3DropID, row.item3Num),
                (row.item4DropID, row.item4Num),
                (row.item5DropID, row.item5Num),
            }
        )
        {
            // A pool without a row is skipped, and the other pools still draw.
            if (ConfItemDrop.Get(pool) is { } items)
                Draw(times, () => reward.Add(BonusType.Item, Dice.Pick(items.itemID, items.rate), 1));
        }
        if (ConfHeroDrop.Get(row.heroDropID) is { } heroes)
            Draw(row.heroNum, () => reward.Add(BonusType.Hero, Dice.Pick(heroes.heroID, heroes.rate), 1));
        if (ConfTroopsDrop.Get(row.troopDropID) is { } troops)
            Draw(row.troopNum, () => reward.Add(BonusType.Troop, Dice.Pick(troops.troopsID, troops.rate), 1));
        if (ConfArtifactsDrop.Get(row.artifactDropID) is { } artifacts)
            Draw(row.artifactNum, () => reward.Add(BonusType.Artifact, Dice.Pick(artifacts.artifactsID, artifacts.rate), 1));
        return reward;
    }

    /// <summary>A reward of one kind of thing. A resource goes into its own field: among the things the client wouldn't show it.</summary>
    public static DDropInfo Of(int kind, int key, int amount) =>
        (kind, key) switch
        {
            (BonusType.Resource, GameResourceID.GEM) => new() { diamond = amount },
            (BonusType.Resource, GameResourceID.FOOD) => new() { food = amount },
            (BonusType.Resource, GameResourceID.IRON) => new() { iron = amount },
            _ => new()
            {
                bonus =
                {
                    new DBonus
                    {
                        // Other resources, such as ore, also end up here as a bonus entry; Grant
                        // pays those through Human.Change and not from a field.
                        type = kind,
                        amountType = key,
                        amount = amount,
                    },
                },
            },
        };

    /// <summary>Adds one kind of thing to a reward; equal things join.</summary>
    public static void Add(this DDropInfo reward, int kind, int key, int amount)
    {
        // Empty table cells and draws without a result drop out here, so callers needn't check
        // them.
        if (key <= 0 || amount <= 0)
            return;
        // Kind and key must both match, as the same number can name an item and a hero. Adding 2
        // and then 3 of one thing leaves a single entry of 5.
        var known = reward.bonus.Find(bonus => bonus.type == kind && bonus.amountType == key);
        if (known != null)
            known.amount += amount;
        else
            reward.bonus.Add(
                new DBonus
                {
                    type = kind,
                    amountType = key,
                    amount = amount,
                }
            );
    }

    /// <summary>Its resources and its other things as one list.</summary>
    public static IEnumerable<DBonus> Listed(this DDropInfo reward)
    {
        (int Resource, int Amount)[] resources =
        [
            (GameResourceID.ORE, reward.mine),
            (GameResourceID.GEM, reward.diamond),
            (GameResourceID.FOOD, reward.food),
            (GameResourceID.IRON, reward.iron),
            (GameResourceID.HUMAN, reward.farmer),
        ];
        // Resource entries are made anew, but those of the bonus list are passed on as the same
        // objects, so a later change to them shows in both places. Experience isn't listed.
        return resources
            .Where(static resource => resource.Amount > 0)
            .Select(static resource => new DBonus
            {
                type = BonusType.Resource,
                amountType = resource.Resource,
                amount = resource.Amount,
            })
            .Concat(reward.bonus);
    }

    /// <summary>How many things of that kind it holds.</summary>
    public static int Count(this DDropInfo reward, int kind) => reward.bonus.Sum(bonus => bonus.type == kind ? bonus.amount : 0);

    /// <summary>Adds one reward to another.</summary>
    public static void Join(this DDropInfo reward, DDropInfo other)
    {
        reward.diamond += other.diamond;
        reward.exp += other.exp;
        reward.food += other.food;
        reward.iron += other.iron;
        reward.farmer += other.farmer;
        reward.mine += other.mine;
        // Going through Add keeps one entry for each thing, and a new entry is a fresh object, not
        // shared with the other reward.
        foreach (var bonus in other.bonus)
            reward.Add(bonus.type, bonus.amountType, bonus.amount);
    }

    /// <summary>Puts gems into the reward in the place of the avatar parts that the player already owns.</summary>
    public static void PayForOwned(Player player, DDropInfo reward)
    {
        // FindAll makes a list of its own, so parts can be removed from the reward while the loop
        // runs.
        foreach (
            var part in reward.bonus.FindAll(bonus => bonus.type == BonusType.Avatar && player.Get<HistoryState>().Owns(bonus.amountType))
        )
        {
            reward.bonus.Remove(part);
            reward.diamond += AvatarShop.PriceOf(part.amountType);
        }
    }

    /// <summary>
    /// Gives the player everything in the reward, and notes it in their reward history. Afterwards the reward is what they have really got.
    /// </summary>
    /// <exception cref="NoRoomException">The player can't keep all of it.</exception>
    public static void Grant(Player player, DDropInfo reward, RewardSource source)
    {
        // The check comes before any change, so a refused reward leaves the player and the reward
        // as they were.
        if (Lacking(player, reward) is { } lacking)
            throw lacking;
        // Must run before the fields are paid: it raises reward.diamond, and the history below
        // should name the gems and not the part.
        PayForOwned(player, reward);
        var human = player.Human;
        // The balance before payment. The gems gained are counted as the difference at the end,
        // whichever step brought them.
        var gems = human.diamond;
        human.diamond += reward.diamond;
        human.food += reward.food;
        human.iron += reward.iron;
        human.recruit += reward.farmer;
        human.ore += reward.mine;
        foreach (var bonus in reward.bonus)
            Grant(player, bonus);
        player.Get<RewardState>().Add(source, reward, player.World.Now);
        if (reward.exp > 0)
            Levels.AddExperience(player, reward.exp);
        if (human.diamond > gems)
            Progress.Count(player, Deed.GemsGained, amount: (int)(human.diamond - gems));
    }

    public static bool HasRoom(Player player, DDropInfo reward) => Lacking(player, reward) == null;

    /// <summary>The same for what comes unasked: if there is no room, its heroes, troops and artifacts wait in a letter.</summary>
    public static void GrantOrSend(Player player, DDropInfo reward, RewardSource source)
    {
        // With room for all, this is a plain Grant and no letter is written.
        if (HasRoom(player, reward))
        {
            Grant(player, reward, source);
            return;
        }
        // One full bag is enough to send all three kinds by letter, even those that would fit.
        // With full heroes, a reward of 100 gems, 2 heroes and 1 troop pays the gems now and mails
        // the other three.
        var cards = new DDropInfo { bonus = reward.bonus.FindAll(IsCard) };
        reward.bonus.RemoveAll(IsCard);
        // Without cards the room check has nothing to refuse, so this Grant can't throw
        // NoRoomException.
        Grant(player, reward, source);
        // The cards go back in after the payment, so the caller can show the whole reward; before
        // it, they would be granted as well as mailed.
        reward.Join(cards);
        MailState.Deliver(player, "letter_room_title", "letter_room_text", cards);
    }

    /// <summary>Draws the drop and gives it.</summary>
    public static DDropInfo RollAndGrant(Player player, int drop, RewardSource source)
    {
        // The roll comes first, as the room needed depends on what was drawn. If Grant throws, the
        // roll is lost and the caller gets no reward.
        var reward = Roll(drop);
        Grant(player, reward, source);
        return reward;
    }

    /// <summary>
    /// These three kinds are the ones that Lacking checks for room. The two lists must agree, or
    /// GrantOrSend could still meet a refusal.
    /// </summary>
    static bool IsCard(DBonus bonus) => bonus.type is BonusType.Hero or BonusType.Troop or BonusType.Artifact;

    /// <summary>What the player has no room for; null when there is room for all.</summary>
    static NoRoomException? Lacking(Player player, DDropInfo reward)
    {
        // The kinds are tried in this order and the first that doesn't fit names the message. With
        // a limit of 100 and 98 owned, 2 more fit and 3 don't. A kind that the reward doesn't hold
        // is passed over, so a full bag doesn't block other rewards.
        return IsFull(BonusType.Hero, Limits.Heroes, static player => player.Get<HeroState>().Records.Count)
                ? new("room_heroes", Limits.Heroes)
            : IsFull(BonusType.Troop, Limits.Troops, static player => player.Get<TroopState>().Records.Count)
                ? new("room_troops", Limits.Troops)
            : IsFull(BonusType.Artifact, Limits.Artifacts, static player => player.Get<ArtifactState>().Records.Count)
                ? new("room_artifacts", Limits.Artifacts)
            : null;

        // Most rewards hold none of them, and what is asked for is looked through when the request ends.
        bool IsFull(int kind, int most, Func<Player, int> count) => reward.Count(kind) is > 0 and var more && count(player) + more > most;
    }

    /// <summary>
    /// Pays one entry by its kind. A kind without a case gives nothing and raises no error.
    /// </summary>
    static void Grant(Player player, DBonus bonus)
    {
        var key = bonus.amountType;
        switch (bonus.type)
        {
            case BonusType.Resource:
                player.Human.Change(key, bonus.amount);
                break;
            case BonusType.Item:
                player.Get<ItemState>().Add(key, bonus.amount);
                break;
            case BonusType.Hero:
                // Each hero is a record with its own id, so an amount of 3 means three calls;
                // items are passed on as one amount.
                Repeat(bonus.amount, () => player.Get<HeroState>().Add(key));
                break;
            case BonusType.Troop:
                Repeat(bonus.amount, () => player.Get<TroopState>().Add(key));
                break;
            case BonusType.Artifact:
                Repeat(bonus.amount, () => player.Get<ArtifactState>().Add(key));
                break;
            case BonusType.Avatar:
                // Writes one entry whatever the amount. PayForOwned has by now taken out the parts
                // that the player had before.
                player.Get<HistoryState>().Record.buyAvatar.Add(new DBuyAvatar { avatarSn = key, ownTime = player.World.Now });
                break;
        }
    }

    static void Set(int amount, Action<int> set)
    {
        if (amount > 0)
            set(amount);
    }

    static void AddAll(DDropInfo reward, int kind, int[] keys, int[] amounts)
    {
        // A missing amount counts as 1: keys 5 and 7 with the single amount 3 give three of 5 and
        // one of 7. Surplus amounts are ignored.
        for (var i = 0; i < keys.Length; i++)
            reward.Add(kind, keys[i], i < amounts.Length ? amounts[i] : 1);
    }

    /// <summary>
    /// The number of draws is itself drawn from times, once, before the first draw. At 0 nothing is
    /// drawn.
    /// </summary>
    static void Draw(int[] times, Action draw) => Repeat(Dice.OutOf(times), draw);

    static void Repeat(int times, Action action)
    {
        for (var i = 0; i < times; i++)
            action();
    }
}
