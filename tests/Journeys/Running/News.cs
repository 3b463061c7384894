extern alias servers;
using servers::Kettlehelm.Servers.Game;
using ServerPlayer = servers::Kettlehelm.Servers.Game.Player;

namespace Kettlehelm.Journeys;

/// <summary>What the servers may tell a player at any moment.</summary>
/// <param name="Happen">Answers false when it can't happen to him now.</param>
sealed record News(string What, Func<ServerPlayer, bool> Happen)
{
    /// <summary>What can't always happen stands before something that can.</summary>
    public static readonly News[] All =
    [
        new("a research is finished", static player =>
            Finish(player, static shop => shop.ResearchEnd > 0, static (shop, now) => shop.ResearchEnd = now)
        ),
        new("a letter arrives", static player => MailState.Deliver(player, "letter_gm_title", "letter_gm_text") != null),
        new("a unit is finished", static player => Finish(player, static shop => shop.Units > 0, static (shop, now) => shop.UnitEnd = now)),
        new("a warden raids him in vain", static player =>
        {
            WardenRaids.RaidNow(player, isWon: false);
            return true;
        }),
        new("he reaches a new level", static player => servers::ConfHuman.Get(player.Human.level + 1) != null && ++player.Human.level > 0),
        new("a building is finished", FinishBuilding),
    ];

    /// <summary>The one that is under way, else some field grows.</summary>
    static bool FinishBuilding(ServerPlayer player)
    {
        var home = player.Get<HomeState>();
        if (home.Jobs.Find(job => job.End > player.World.Now) is { } job)
        {
            job.End = player.World.Now;
            return true;
        }
        return Buildings.Grant(player, (int)BuildingKind.Farm, home.LevelOf(BuildingKind.Farm) + 1);
    }

    static bool Finish(ServerPlayer player, Predicate<Workshop> isBusy, Action<Workshop, long> finish)
    {
        if (player.Get<WorkshopState>().All.Find(isBusy) is not { } shop)
            return false;
        finish(shop, player.World.Now);
        return true;
    }
}
