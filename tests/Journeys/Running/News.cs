/*
 * Lists events that can be brought about directly in the servers' state of a player, without a
 * request from the game. Each entry of All pairs a description with a function that tries the
 * event at once and answers whether it could happen; the helpers below look for what the event
 * needs before they change anything. Work under way isn't completed here: only its end is moved to
 * the present.
 */
extern alias servers;
using servers::Kettlehelm.Servers.Game;
using ServerPlayer = servers::Kettlehelm.Servers.Game.Player;

namespace Kettlehelm.Journeys;

/// <summary>What the servers may tell a player at any moment.</summary>
/// <param name="Happen">Answers false when it can't happen to the player now.</param>
/// <param name="EndsJourney">Too much is different from then on.</param>
sealed record News(string What, Func<ServerPlayer, bool> Happen, bool EndsJourney = false)
{
    /// <summary>What can't always happen stands before something that can.</summary>
    public static readonly News[] All =
    [
        new("a research is finished", static player =>
            Finish(player, static shop => shop.ResearchEnd > 0, static (shop, now) => shop.ResearchEnd = now)
        ),
        new("a letter arrives", static player => MailState.Deliver(player, "letter_pass_title", "letter_pass_text") != null),
        new(
            "a unit is finished",
            static player => Finish(player, static shop => shop.Units > 0, static (shop, now) => shop.UnitEnd = now),
            EndsJourney: true
        ),
        new("a warden raids the player in vain", static player => Raid(player, isWon: false)),
        new("a warden carries off all that is in reach", static player => Raid(player, isWon: true), EndsJourney: true),
        new("the player reaches a new level", static player =>
            servers::ConfHuman.Get(player.Human.level + 1) != null && ++player.Human.level > 0
        ),
        new("an alliance sends the player away", SendAway, EndsJourney: true),
        new("an alliance takes the player in", TakeIn, EndsJourney: true),
        new("the player gets a team that was paid for", BringTeam),
        new("a building is finished", FinishBuilding, EndsJourney: true),
        new("a farm grows", static player =>
            Buildings.Grant(player, (int)servers::eBuildingType.Farm, player.Get<HomeState>().LevelOf(servers::eBuildingType.Farm) + 1)
        ),
    ];

    static bool Raid(ServerPlayer player, bool isWon)
    {
        WardenRaids.RaidNow(player, isWon);
        // It stays the only one.
        WardenRaids.KeepAway(player);
        return true;
    }

    /// <summary>
    /// Needs an alliance with a leader other than the player, since the notice names the leader as
    /// the one who did it. Alliance and leader are looked up before the removal, and the notice
    /// still uses both afterwards.
    /// </summary>
    static bool SendAway(ServerPlayer player)
    {
        if (
            Alliances.Of(player) is not { } alliance
            || alliance.Record.Members.Find(member => member.rank == AllianceState.Leader) is not { } leader
        )
            return false;
        if (leader.humanId == player.Id)
            return false;
        Alliances.Remove(player, alliance);
        Alliances.Notify(player, servers::AllianceNotice.SentAway, alliance.Record.Settings.name, leader.name);
        return true;
    }

    static bool TakeIn(ServerPlayer player)
    {
        // The lowest id makes the choice the same each time for the same database.
        var alliance = player.World.Alliance(player.World.Database.Find<long>("SELECT MIN(id) FROM alliance"));
        // Any answer but 0 is a reason against admitting the player.
        if (alliance is null || Alliances.WhyNot(player, alliance) != 0)
            return false;
        Alliances.Admit(player, alliance);
        return true;
    }

    static bool BringTeam(ServerPlayer player)
    {
        // Rows are counted from 1: a player who has bought two teams gets the third row, and where
        // there is none, nothing happens.
        if (servers::ConfAddTeam.Get(player.Get<TeamState>().Bought.Count + 1) is not { } row)
            return false;
        // The price is given first, so the purchase doesn't hang on the gems that the player
        // happens to have.
        player.Human.Change(GameResourceID.GEM, row.addPrice);
        return Teams.BuyTeam(player);
    }

    static bool FinishBuilding(ServerPlayer player)
    {
        // Jobs whose end has come already are passed over. With the time at 100 and jobs that end
        // at 90 and 160, the second now ends at 100.
        if (player.Get<HomeState>().Jobs.Find(job => job.End > player.World.Now) is not { } job)
            return false;
        job.End = player.World.Now;
        return true;
    }

    /// <summary>
    /// Shared by research and units: isBusy picks the first workshop with such work, and finish
    /// sets the matching end to the servers' present time. Without such a workshop nothing changes
    /// and the answer is false.
    /// </summary>
    static bool Finish(ServerPlayer player, Predicate<Workshop> isBusy, Action<Workshop, long> finish)
    {
        if (player.Get<WorkshopState>().All.Find(isBusy) is not { } shop)
            return false;
        finish(shop, player.World.Now);
        return true;
    }
}
