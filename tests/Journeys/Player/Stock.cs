/*
 * Turns the client's models and the servers' player into two dictionaries of amounts, and each
 * disagreement between them into a sentence. Shown and Booked gather the two sides independently,
 * and Differences joins them by name alone. A label that is changed on one side must therefore be
 * changed on the other, or the same amount is reported twice, each time against zero.
 */
extern alias servers;

using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

/// <summary>All that a player owns and has under way, by name, as the game shows it and as the servers have booked it.</summary>
static class Stock
{
    /// <summary>Seconds by which a countdown may differ: it comes in whole seconds, and some time after it has been booked.</summary>
    const int Leeway = 3;

    /// <summary>
    /// Begins the name of each countdown on both sides; by it Differences knows which amounts get
    /// the leeway.
    /// </summary>
    const string End = "end of ";

    public static Dictionary<string, long> Shown()
    {
        var player = PlayerModel.Instance;
        return Count([
            ("gems", player.Gem),
            ("food", player.Food),
            ("iron", player.Mineral),
            ("recruits", player.PeopleNum),
            ("ore", player.Ore),
            ("level", player.Level),
            ("experience", player.Exp),
            ("medals", player.MedalNum),
            ("energy for the world", player.PveEnergy),
            ("energy for raids", player.RaidEnergy),
            ("energy for titans", player.BossEnergy),
            ("energy for the tower", player.BTEnergy),
            ("letters", EmailModel.Instance.NewestFirst().Count),
            .. ItemModel.Instance.GetAllValues().Select(static item => ($"item {item.ID}", (long)item.Num)),
            .. HeroModel.Instance.GetAllValues().Select(static hero => ($"level of hero {hero.ID}", (long)hero.HeroLevel)),
            ("troops", TroopModel.Instance.GetAllValues().Count()),
            ("artifacts", ArtifactModel.Instance.GetArtifactDatas().Count),
            .. HomeModel.Instance.GetBuildings().SelectMany(ShownOf),
            .. EditTeamNewModel.NormalTeamList.SelectMany(static team =>
                EditTeamNewModel.Instance.GetTeamData(team).heroDict.Select(place => (PlaceIn(team, place.Key), (long)place.Value))
            ),
        ]);
    }

    /// <summary>
    /// Must cover the same things as Shown. An end of work is divided down to whole seconds to
    /// match the building's timer, and teams outside NormalTeamList are left out because Shown does
    /// not list them either.
    /// </summary>
    public static Dictionary<string, long> Booked(Served.Player player) =>
        Count([
            ("gems", player.Human.diamond),
            ("food", player.Human.food),
            ("iron", player.Human.iron),
            ("recruits", player.Human.recruit),
            ("ore", player.Human.ore),
            ("level", player.Human.level),
            ("experience", player.Human.exp),
            ("medals", player.Human.medal),
            ("energy for the world", player.Human.pveEnergy),
            ("energy for raids", player.Human.raidEnergy),
            ("energy for titans", player.Human.bossEnergy),
            ("energy for the tower", player.Human.babelEnergy),
            ("letters", player.Get<Served.MailState>().Mails.Count),
            .. player.Get<Served.ItemState>().Records.Select(static item => ($"item {item.sn}", (long)item.count)),
            .. player.Get<Served.HeroState>().Records.Select(static hero => ($"level of hero {hero.id}", (long)hero.level)),
            ("troops", player.Get<Served.TroopState>().Records.Count),
            ("artifacts", player.Get<Served.ArtifactState>().Records.Count),
            .. player
                .Get<Served.HomeState>()
                .Buildings.Select(static building => ($"building {building.buildingId}", (long)building.confId)),
            .. player
                .Get<Served.HomeState>()
                .Jobs.Select(static job => ($"{End}work at building {job.Building}", job.End / Served.Time.Second)),
            .. player.Get<Served.WorkshopState>().All.SelectMany(BookedOf),
            .. player
                .Get<Served.TeamState>()
                .Teams.Where(static team => EditTeamNewModel.NormalTeamList.Contains(team.teamType))
                .SelectMany(static team => team.items.Select(place => (PlaceIn(team.teamType, place.positionId), (long)place.heroId))),
        ]);

    /// <summary>
    /// Takes the names of both sides, so that what only the servers have is found too; a missing
    /// name counts as 0. An end of work shown as 1000 and booked as 1003 passes, while 1004 is
    /// reported. For other amounts a difference of 1 is enough.
    /// </summary>
    public static List<string> Differences(Dictionary<string, long> shown, Dictionary<string, long> booked) =>
        [
            .. shown
                .Keys.Union(booked.Keys)
                .Where(name =>
                    Math.Abs(shown.GetValueOrDefault(name) - booked.GetValueOrDefault(name))
                    > (name.StartsWith(End, StringComparison.Ordinal) ? Leeway : 0)
                )
                .Select(name => $"The game has {shown.GetValueOrDefault(name)} for {name}, the servers {booked.GetValueOrDefault(name)}."),
        ];

    static IEnumerable<(string, long)> ShownOf(HomeBuildingData building)
    {
        var id = building.buildingId;
        // Without a config the building counts as 0, the same as one that is not there.
        yield return ($"building {id}", building.config?.sn ?? 0);
        if (building.IsBusy)
            yield return ($"{End}work at building {id}", building.timerEndTime);
        // A building without a workshop state ends here, so its research and production compare as
        // 0.
        if (WorkshopModel.Of(building.buildingType)?.GetState(id) is not { } shop)
            yield break;
        yield return ($"research in building {id}", shop.researchId);
        yield return ($"production in building {id}", shop.buildId);
    }

    /// <summary>
    /// Both entries are given whatever their values; a 0 agrees with a name that Shown leaves out.
    /// </summary>
    static IEnumerable<(string, long)> BookedOf(Served.Workshop shop) =>
        [($"research in building {shop.Building}", shop.Research), ($"production in building {shop.Building}", shop.Formula)];

    /// <summary>
    /// Both sides build the name here, so that places match. If hero 3101 is shown at position 2
    /// but booked at 1, and both places are otherwise empty, that gives two differences, one for
    /// each position.
    /// </summary>
    static string PlaceIn(int team, int position) => $"hero at {position} of team {team}";

    /// <summary>
    /// A name that comes twice throws an ArgumentException instead of hiding one of its amounts,
    /// which is why items, heroes and buildings carry their ids in their names.
    /// </summary>
    static Dictionary<string, long> Count((string Name, long Amount)[] entries) => entries.ToDictionary();
}
