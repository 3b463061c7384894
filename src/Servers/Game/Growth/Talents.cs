/*
 * Lets heroes learn talents from the grid that belongs to them, and lets them forget all at once
 * for a partial return of the cost. What a hero knows is the list of cell numbers in its talents;
 * IsOpen decides from that list and the hero's growth whether a cell can be added. Learn and
 * LearnAll both rely on it, but LearnAll takes no payment. Forget empties the list and grants what
 * TalentRefund works out.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>What heroes learn beside their skill.</summary>
sealed class Talents : Domain
{
    public Talents()
    {
        On<CSLearnTalent>((player, request) => Learn(player, request.heroId, request.talentSN, gems: false));
        On<CSResetHeroTalent>(Forget);
    }

    public static bool Learn(Player player, int heroId, int cell, bool gems)
    {
        var hero = player.Get<HeroState>().Find(heroId);
        // The checks run from the hero to the price, and Pay comes last because it takes the items
        // and resources. The stronghold must have reached the level set in the constants.
        var done =
            hero != null
            && player.Get<HomeState>().LevelOf(eBuildingType.Stronghold) >= ConfConstants.Int("TALENT_UNLOCK_CASTLE_LEVEL")
            && ConfTalentGrid.Get(cell) is { } row
            && IsOpen(hero, row)
            && new Bill()
                .AddItem(row.reqItemId, row.reqItemCount)
                .Add(row.reqResId1, row.reqResCount1)
                .Add(row.reqResId2, row.reqResCount2)
                .Pay(player, gems);
        if (done)
        {
            hero!.talents.Add(cell);
            Progress.Count(player, Deed.TalentLearned);
        }
        player.SendAfterUpdates(new SCLearnTalent { result = done });
        return done;
    }

    /// <summary>For the game master: all that a hero can learn as far as it has grown.</summary>
    public static void LearnAll(DHero hero)
    {
        // The search starts afresh after every talent, since each one learned may open others. It
        // ends because IsOpen turns down a cell already learned. Of two cells that exclude each
        // other, the one found first wins.
        while (ConfTalentGrid.array.Find(cell => IsOpen(hero, cell)) is { } cell)
            hero.talents.Add(cell.sn);
    }

    /// <summary>
    /// A cell excludes its opposite, and needs just one of its two required cells, or none when
    /// requirePosId1 is 0. The first test also fails when the hero has no table row, which is what
    /// makes the later ConfHero.Get(...)! hold.
    /// </summary>
    static bool IsOpen(DHero hero, ConfTalentGrid cell) =>
        cell.talentGridId == TreeOf(hero)
        && !hero.talents.Contains(cell.sn)
        && !hero.talents.Contains(cell.oppositeId)
        && (cell.requirePosId1 == 0 || hero.talents.Contains(cell.requirePosId1) || hero.talents.Contains(cell.requirePosId2))
        && hero.rank >= cell.reqAscention
        && hero.level >= TalentRules.LevelNeeded(cell, ConfHero.Get(hero.confId)!, hero.rank)
        && hero.skillLevel >= cell.reqSpeicalSkillLevel;

    static int? TreeOf(DHero hero) => ConfHero.Get(hero.confId) is { } kind ? HeroRules.TalentRow(kind)?.talentGridId : null;

    static void Forget(Player player, CSResetHeroTalent request)
    {
        var hero = player.Get<HeroState>().Find(request.heroId);
        // Numbers without a row in the grid are dropped. An unknown hero gives an empty list and
        // so ends in the refusal below.
        var learned = (hero?.talents ?? []).Select(ConfTalentGrid.Get).OfType<ConfTalentGrid>().ToList();
        var refund = TalentRefund.Of(hero?.talents ?? []);
        var bill =
            request.resetType == TalentReset.WithItem
                ? new Bill().AddItem(ConfConstants.Int("RESET_TALENT_GRID_ITEM"), ConfConstants.Int("RESET_TALENT_GRID_ITEM_COUNT"))
                : new Bill().Add(GameResourceID.GEM, refund.Gems);
        // The empty list is tested before paying, so a hero without talents costs the player
        // nothing.
        if (learned.Count == 0 || !bill.Pay(player))
        {
            player.Send(new SCResetHeroTalent { result = false });
            return;
        }
        var back = new DDropInfo();
        // Each kind of item gets its share of the emblems by what was spent on it, but at least 1.
        // With 80 Emblems, 100 Spent and a group that cost 30, the share is 80 * 30 / 100 = 24.
        foreach (var group in learned.GroupBy(cell => cell.reqItemId))
            back.Add(BonusType.Item, group.Key, Math.Max(1, refund.Emblems * group.Sum(cell => cell.reqItemCount) / refund.Spent));
        back.food = refund.Food;
        back.iron = refund.Iron;
        hero!.talents.Clear();
        Rewards.Grant(player, back, RewardSource.Unlisted);
        player.SendAfterUpdates(new SCResetHeroTalent { result = true, dropInfo = back });
    }
}
