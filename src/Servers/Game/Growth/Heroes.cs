/*
 * Answers a client's requests about heroes: feeding them with others, ascending, breaking up,
 * locking and buying beds. The constructor ties each request to a method that works on the
 * player's HeroState. Those that cost something share one pattern: check every condition, pay the
 * Bill last, change the state once it is paid, and send a result whether it worked or not. LevelUp
 * and BreakUp pick the heroes to give up through Consumable and end with TeamState.Tidy, since
 * they take heroes out of the bag. The gems flag is handed on to Bill.Pay, and the handlers here
 * pass false.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>How heroes grow, and how they are given up for what others need.</summary>
sealed class Heroes : Domain
{
    const int FirstHeroes = 3;

    public Heroes()
    {
        On<CSHeroUpgrade>((player, request) => LevelUp(player, request.targetId, request.useIds, gems: false));
        On<CSHeroUpgradeRank>((player, request) => Ascend(player, request.targetId, gems: false));
        On<CSResolveHero>((player, request) => BreakUp(player, request.heroId, gems: false));
        On<CSHeroLock>(Lock);
        On<CSBuyHeroBag>((player, _) => player.Send(new SCBuyHeroBag { result = ExtendBag(player) }));
    }

    /// <summary>A new player gets the plainest hero of each of the first elements.</summary>
    public override void Create(Player player)
    {
        // Experience cards are left out and the rest grouped by relation. The three lowest
        // relation keys give one hero each, the one with the fewest stars; on a tie MinBy takes
        // the one that comes first in the table.
        foreach (
            var element in ConfHero
                .array.Where(hero => !hero.IsExpCard)
                .GroupBy(hero => hero.relation)
                .OrderBy(group => group.Key)
                .Take(FirstHeroes)
        )
            player.Get<HeroState>().Add(element.MinBy(hero => hero.star)!.sn);
    }

    public override void Enter(Player player) => SendAll(player);

    public static void SendAll(Player player) => player.Send(new SCHeroInit { hero = player.Get<HeroState>().Records });

    /// <summary>
    /// The comparison is strict: with 50 beds, 49 heroes leave one free and 50 leave none.
    /// </summary>
    public static bool HasFreeBed(Player player)
    {
        var human = player.Human;
        return player.Get<HeroState>().Records.Count < HeroRules.Beds(human.level, human.buyHeroBagAmount);
    }

    /// <summary>More beds, for gems.</summary>
    public static bool ExtendBag(Player player)
    {
        // NextBeds gets the number of extensions bought so far. When it returns null there is
        // nothing more to buy, and the bill is not even tried. HasFreeBed reads the same counter,
        // so raising it is what adds the beds.
        var done =
            HeroRules.NextBeds(player.Human.buyHeroBagAmount) is { } beds && new Bill().Add(GameResourceID.GEM, beds.costGem).Pay(player);
        if (done)
            player.Human.buyHeroBagAmount++;
        return done;
    }

    public static bool LevelUp(Player player, int id, List<int> materials, bool gems)
    {
        var bag = player.Get<HeroState>();
        var hero = bag.Find(id);
        var eaten = Consumable(player, bag, id, materials);
        // Pay takes the food and so has to stay last: a hero that is unknown, cannot gain or is
        // offered too many cards costs nothing. The price is per hero eaten, so 3 heroes at a
        // cardFood of 100 cost 300; the cast to long keeps the product from overflowing an int.
        var done =
            hero != null
            && eaten is { Count: <= LevelWalk.MostCards }
            && CanGain(hero)
            && RowOf(hero) is { } row
            && new Bill().Add(GameResourceID.FOOD, (long)row.cardFood * eaten.Count).Pay(player, gems);
        if (done)
        {
            // Feed overwrites the level, so the old one is kept to count the levels gained: from 4
            // to 7 counts 3.
            var before = hero!.level;
            Feed(hero, eaten!);
            Progress.Count(player, Deed.HeroLevelled, amount: hero.level - before);
            bag.Records.RemoveAll(eaten!.Contains);
        }
        player.Send(new SCHeroUpgrade { result = done, upgradeHero = done ? hero : null });
        TeamState.Tidy(player);
        return done;
    }

    /// <summary>
    /// Raises the rank by one and starts again at level 1 without experience, while the skill keeps
    /// its level or gains one. With a maxTitle of 4, a hero of rank 3 can still ascend and one of
    /// rank 4 cannot.
    /// </summary>
    public static bool Ascend(Player player, int id, bool gems)
    {
        var hero = player.Get<HeroState>().Find(id);
        var kind = hero == null ? null : ConfHero.Get(hero.confId);
        var done = false;
        if (
            hero != null
            && kind != null
            && hero.rank < kind.maxTitle
            && HeroRules.AscensionRow(kind, hero.rank) is { } row
            && hero.level >= row.upgradeLevel
        )
        {
            var bill = new Bill().Add(GameResourceID.FOOD, row.upgradeFood);
            // The two arrays are read in parallel, so costNum must be at least as long as
            // material.
            for (var i = 0; i < row.material.Length; i++)
                bill.AddItem(row.material[i], row.costNum[i]);
            done = bill.Pay(player, gems);
        }
        if (done)
        {
            hero!.rank++;
            hero.level = 1;
            hero.exp = 0;
            if (CanSkillGrow(hero))
                hero.skillLevel++;
            Progress.Count(player, Deed.HeroAscended);
        }
        player.Send(new SCHeroUpgradeRank { result = done, upgradeHero = done ? hero : null });
        return done;
    }

    /// <summary>
    /// Works for the whole list or not at all: the first unfit hero sets the list to null, so the
    /// bill gathered so far is not paid and no hero leaves the bag.
    /// </summary>
    public static bool BreakUp(Player player, List<int> ids, bool gems)
    {
        var bag = player.Get<HeroState>();
        var heroes = Consumable(player, bag, 0, ids);
        // The cast to int? lets Max return null instead of throwing when the player has no
        // college; level 0 is then used to look up the row.
        var college = player.Get<HomeState>().RowsOf(eBuildingType.College).Max(row => (int?)row.level) ?? 0;
        var bill = new Bill();
        var gain = new DDropInfo();
        foreach (var hero in heroes ?? [])
        {
            var kind = ConfHero.Get(hero.confId)!;
            var row = HeroRules.BreakUpRow(kind, college);
            if (
                row == null
                || kind.star < HeroRules.FewestStarsToBreakUp
                || hero.rank > 1
                || ConfClass.Get(kind.heroClass) is not { } heroClass
            )
            {
                heroes = null;
                break;
            }
            bill.Add(GameResourceID.FOOD, row.requireFoodCount).Add(GameResourceID.IRON, row.requireIronCount);
            gain.Add(BonusType.Item, heroClass.classItemId, row.disenchantCount);
        }
        var done = heroes != null && bill.Pay(player, gems);
        if (done)
        {
            bag.Records.RemoveAll(heroes!.Contains);
            Rewards.Grant(player, gain, RewardSource.Unlisted);
        }
        player.SendAfterUpdates(new SCResolveHero { result = done, dropInfo = done ? gain : null });
        TeamState.Tidy(player);
        return done;
    }

    static ConfHeroUpLevel? RowOf(DHero hero) =>
        ConfHero.Get(hero.confId) is { } kind ? HeroRules.LevelRow(kind, hero.rank, hero.level) : null;

    /// <summary>
    /// A hero at a level that needs no more experience may still eat as long as its skill can grow.
    /// When neither holds, LevelUp refuses, so no materials are lost for nothing.
    /// </summary>
    static bool CanGain(DHero hero) => RowOf(hero) is { upgradeExp: > 0 } || CanSkillGrow(hero);

    static bool CanSkillGrow(DHero hero) => ConfHero.Get(hero.confId) is { IsExpCard: false } kind && hero.skillLevel < kind.skillMaxLv;

    static void Feed(DHero hero, List<DHero> eaten)
    {
        var kind = ConfHero.Get(hero.confId)!;
        var experience = hero.exp + eaten.Sum(other => HeroRules.Worth(kind, ConfHero.Get(other.confId)!, other.rank, other.level));
        // The chance is worked out from the rank and level before the meal, so it must come before
        // the level changes. One meal raises the skill by one at most, however many heroes are
        // eaten.
        var chance = HeroRules.SkillChance(kind, hero.rank, hero.level, eaten.Select(static other => ConfHero.Get(other.confId)!));
        if (CanSkillGrow(hero) && Dice.Percent(chance))
            hero.skillLevel++;
        (hero.level, hero.exp) = Experience.Add(hero.level, experience, HeroRules.LevelCap(kind, hero.rank), level =>
            HeroRules.Needed(kind, hero.rank, level)
        );
    }

    /// <summary>Null also when one of them is out on an errand.</summary>
    static List<DHero>? Consumable(Player player, HeroState bag, int target, List<int> ids) =>
        ids.Exists(player.Get<DispatchState>().IsAway) ? null : Experience.Spare(player, bag, target, ids, static place => place.heroId);

    static void Lock(Player player, CSHeroLock request)
    {
        var hero = player.Get<HeroState>().Find(request.targetId);
        if (hero != null)
            hero.locked = request.locked;
        player.Send(new SCHeroLock { result = hero != null, hero = hero });
    }
}
