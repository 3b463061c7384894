/*
 * Compares what the game shows the player to own with what the servers have booked, and writes the
 * day's figures into Today. Holdings turns either side into a set of short sentences, so
 * Difference is a plain set comparison and its result can be read as it stands. CompareBooks fails
 * the journey when the two sides do not come to agree. TakeStock reads the game's own models,
 * except for the mine raids, which it takes from the servers' log.
 */
extern alias servers;

using msg;
using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

// What the player owns.
public sealed partial class MonthPlayer
{
    static int Count(int item) => ItemModel.Instance.GetItemNumber(item);

    static bool CanPay(int resource, int amount) => Me.GetTokForInt(resource) >= amount;

    /// <summary>Energy that comes back is told once a second.</summary>
    void CompareBooks()
    {
        // The sides are compared again and again, since one may hear of a change a moment before
        // the other. Only a difference that lasts is a fault.
        if (!FramesUntil(() => Difference() is null, 2))
            throw new JourneyFault(Difference()!);
    }

    /// <summary>
    /// Null when both sides agree. Otherwise it names what stands on one side alone: food 120
    /// against 100 gives "The game has food 120; the servers have food 100."
    /// </summary>
    string? Difference()
    {
        // Holdings pairs amounts with names by position, so this list, the servers' list below and
        // the names there must keep the same order and length.
        var shown = Holdings(
            [Me.Level, Me.Exp, Me.Gem, Me.Food, Me.Mineral, Me.PeopleNum, Me.Ore, Me.MedalNum, Me.PveEnergy, Me.RaidEnergy],
            HeroModel.Instance.GetAllValues().Select(static hero => hero.Dhero),
            Count
        );
        var booked = Booked(static player =>
        {
            var he = player.Human;
            return Holdings(
                [he.level, he.exp, he.diamond, he.food, he.iron, he.recruit, he.ore, he.medal, he.pveEnergy, he.raidEnergy],
                player.Get<Served.HeroState>().Records,
                player.Get<Served.ItemState>().CountOf
            );
        });
        return shown.SetEquals(booked)
            ? null
            : $"The game has {string.Join(", ", shown.Except(booked))}; the servers have {string.Join(", ", booked.Except(shown))}.";
    }

    /// <summary>
    /// Each configured item gets an entry even when none is owned, so an item that one side lacks
    /// shows as 0 against the other's count.
    /// </summary>
    static HashSet<string> Holdings(long[] amounts, IEnumerable<DHero> heroes, Func<int, int> countOf)
    {
        string[] names = ["level", "experience", "gems", "food", "iron", "recruits", "ore", "trophies", "energy", "raid energy"];
        return
        [
            .. names.Zip(amounts, static (name, amount) => $"{name} {amount}"),
            .. heroes.Select(static hero => $"hero {hero.id} at rank {hero.rank}, level {hero.level} with {hero.exp}"),
            .. ConfItem.array.Select(item => $"{countOf(item.sn)} of item {item.sn}"),
        ];
    }

    void TakeStock()
    {
        var passed = Levels.Where(static level => level.LevelState == LevelState.Pass).ToList();
        // One level for each map: the passed normal level with the highest Id.
        var furthest = passed
            .Where(static level => level.LevelMode == LevelMode.Nomal)
            .GroupBy(static level => level.MapId, static (_, levels) => levels.MaxBy(static level => level.Id)!);

        Today.Level = Me.Level;
        Today.Stronghold = Home.StrongholdLevel;
        // Sorted so that equal teams give equal text: stars 3, 5 and 4 become "543".
        Today.Stars = string.Concat(MainTeam.Heroes.Select(static hero => hero.ConfHero.star).OrderDescending());
        Today.Power = Power;
        Today.Passed = passed.Count;
        Today.Furthest = string.Join(", ", furthest.Select(static level => $"{level.ChapterId}-{level.Index}"));
        Today.Gems = Me.Gem;
        Today.Food = Me.Food;
        Today.Iron = Me.Mineral;
        Today.ArtifactPower = WornArtifacts.Sum(static worn => worn.Power);

        // The log is filtered in milliseconds: the fights of the last 24 hours in which the player
        // was attacked, each reduced to whether it was won.
        var yesterday = Now.AddDays(-1).ToUnixTimeMilliseconds();
        var raids = Booked(player =>
            player
                .Get<Served.MineLogState>()
                .Records.FindAll(fight => !fight.isAttacker && fight.createTime > yesterday)
                .ConvertAll(static fight => fight.isWin)
        );
        Today.MineRaids = raids.Count;
        Today.MinesKept = raids.Count(static isKept => isKept);
    }
}
