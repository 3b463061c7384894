extern alias servers;

using Served = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

/// <summary>All that a player owns, by name, as his game shows it and as the servers have booked it.</summary>
static class Stock
{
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
            .. ItemModel.Instance.GetAllValues().Select(static item => ($"item {item.ID}", (long)item.Num)),
            .. HeroModel.Instance.GetAllValues().Select(static hero => ($"level of hero {hero.ID}", (long)hero.HeroLevel)),
            ("troops", TroopModel.Instance.GetAllValues().Count()),
            ("artifacts", ArtifactModel.Instance.GetArtifactDatas().Count),
        ]);
    }

    public static Dictionary<string, long> Booked(Served.Player player) =>
        Count([
            ("gems", player.Human.diamond),
            ("food", player.Human.food),
            ("iron", player.Human.iron),
            ("recruits", player.Human.recruit),
            ("ore", player.Human.ore),
            ("level", player.Human.level),
            .. player.Get<Served.ItemBag>().Records.Select(static item => ($"item {item.sn}", (long)item.count)),
            .. player.Get<Served.HeroBag>().Records.Select(static hero => ($"level of hero {hero.id}", (long)hero.level)),
            ("troops", player.Get<Served.TroopBag>().Records.Count),
            ("artifacts", player.Get<Served.ArtifactBag>().Records.Count),
        ]);

    public static List<string> Differences(Dictionary<string, long> shown, Dictionary<string, long> booked) =>
        [
            .. shown
                .Keys.Union(booked.Keys)
                .Where(name => shown.GetValueOrDefault(name) != booked.GetValueOrDefault(name))
                .Select(name => $"The game has {shown.GetValueOrDefault(name)} for {name}, the servers {booked.GetValueOrDefault(name)}."),
        ];

    static Dictionary<string, long> Count((string Name, long Amount)[] entries) => entries.ToDictionary();
}
