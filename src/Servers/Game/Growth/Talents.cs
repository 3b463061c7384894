using Kettlehelm.Servers.Tables;

namespace Kettlehelm.Servers.Game;

/// <summary>What heroes learn beside their skill.</summary>
sealed class Talents : Domain
{
    const int WithItem = 1;
    const float TenThousandth = 0.0001f;
    const float Hundredth = 0.01f;

    public Talents()
    {
        On<CSLearnTalent>((player, request) => Learn(player, request.heroId, request.talentSN, gems: false));
        On<CSResetHeroTalent>(Forget);
    }

    public static bool Learn(Player player, int heroId, int cell, bool gems)
    {
        var hero = player.Get<HeroState>().Find(heroId);
        var done =
            hero != null
            && player.Get<HomeState>().LevelOf(BuildingKind.Stronghold) >= Constants.Number("TALENT_UNLOCK_CASTLE_LEVEL", 0)
            && ConfTalentGrid.Get(cell) is { } row
            && IsOpen(hero, row)
            && new Bill()
                .AddItem(row.reqItemId, row.reqItemCount)
                .Add((Resource)row.reqResId1, row.reqResCount1)
                .Add((Resource)row.reqResId2, row.reqResCount2)
                .Pay(player, gems);
        if (done)
        {
            hero!.talents.Add(cell);
            Progress.Count(player, Deed.TalentLearned);
        }
        player.SendAfterUpdates(new SCLearnTalent { result = done });
        return done;
    }

    static bool IsOpen(DHero hero, ConfTalentGrid cell) =>
        cell.talentGridId == TreeOf(hero)
        && !hero.talents.Contains(cell.sn)
        && !hero.talents.Contains(cell.oppositeId)
        && (cell.requirePosId1 == 0 || hero.talents.Contains(cell.requirePosId1) || hero.talents.Contains(cell.requirePosId2))
        && hero.rank >= cell.reqAscention
        && hero.level >= cell.reqLevel
        && hero.skillLevel >= cell.reqSpeicalSkillLevel;

    static int? TreeOf(DHero hero) =>
        ConfHero.Get(hero.confId) is { } kind
            ? ConfTalentClassRelation.array.Find(row => row.heroClass == kind.heroClass && row.star == kind.star)?.talentGridId
            : null;

    static void Forget(Player player, CSResetHeroTalent request)
    {
        var hero = player.Get<HeroState>().Find(request.heroId);
        var learned = (hero?.talents ?? []).Select(ConfTalentGrid.Get).OfType<ConfTalentGrid>().ToList();
        var items = Math.Max(1, Share("RESET_TALENT_GRID_GEM_RETURN_RATE", 5000, TenThousandth, learned.Sum(cell => cell.reqItemCount)));
        var bill =
            request.resetType == WithItem
                ? new Bill().AddItem(Constants.Number("RESET_TALENT_GRID_ITEM", 0), Constants.Number("RESET_TALENT_GRID_ITEM_COUNT", 1))
                : new Bill().Add(Resource.Gems, Share("RESET_TALENT_GRID_GEM_COST_RATE", 20_000, TenThousandth, items));
        if (learned.Count == 0 || !bill.Pay(player))
        {
            player.Send(new SCResetHeroTalent { result = false });
            return;
        }

        var back = new DDropInfo();
        foreach (var group in learned.GroupBy(cell => cell.reqItemId))
            back.Add(
                Rewards.ItemKind,
                group.Key,
                Math.Max(1, items * group.Sum(cell => cell.reqItemCount) / learned.Sum(cell => cell.reqItemCount))
            );
        back.food = Returned(Resource.Food);
        back.iron = Returned(Resource.Iron);
        hero!.talents.Clear();
        Rewards.Grant(player, back, RewardSource.Unlisted);
        player.SendAfterUpdates(new SCResetHeroTalent { result = true, dropInfo = back });

        int Returned(Resource resource) =>
            Share(
                "RESET_TALENT_RESOURCE_RETURN_RATE",
                50,
                Hundredth,
                learned.Sum(cell =>
                    (cell.reqResId1 == (int)resource ? cell.reqResCount1 : 0) + (cell.reqResId2 == (int)resource ? cell.reqResCount2 : 0)
                )
            );
    }

    // In single precision, as the client's window reckons: rounding up must give both the same.
    static int Share(string constant, int missing, float unit, int amount) =>
        (int)MathF.Ceiling(Constants.Number(constant, missing) * unit * amount);
}
