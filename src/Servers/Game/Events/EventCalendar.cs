/*
 * Keeps each client's list of events in step with the schedule. Enter sends the whole list and
 * remembers it; each Tick compares the schedule with what was remembered, sends only the
 * differences and remembers the new state. The event modes add their own details to a description
 * through Describe and send further messages through Introduce. Two requests clear the badge for
 * new events, for one event or for all that are shown.
 */
using System.Runtime.CompilerServices;

namespace Kettlehelm.Servers.Game;

/// <summary>Tells the players which events are on, and when one comes or goes.</summary>
sealed class EventCalendar : Domain
{
    /// <summary>
    /// Each is asked about every round and has to pick out its own.
    /// </summary>
    readonly EventMode[] modes;

    /// <summary>What each client knows.</summary>
    readonly ConditionalWeakTable<Player, Known> told = [];

    public EventCalendar(IEnumerable<EventMode> modes)
    {
        // Copied into an array, so the sequence passed in is run through once and not again for
        // each round.
        this.modes = [.. modes];
        On<CSClearAllActivityNewStatus>(
            (player, _) =>
            {
                // Marks only the rounds shown now; one that appears later still comes with its
                // badge.
                EventSchedule.Shown(player.World.Now).ForEach(round => player.Get<EventState>().In(round).IsSeen = true);
                player.Send(new SCClearAllActivityNewStatus { result = true });
            }
        );
        On<CSClearActivityNewStatus>(
            (player, request) =>
            {
                // Null for an event that isn't shown, which the answer reports as a failure.
                var round = EventSchedule.Shown(request.activitySN, player.World.Now);
                if (round != null)
                    player.Get<EventState>().In(round).IsSeen = true;
                player.Send(new SCClearActivityNewStatus { result = round != null, activitySN = request.activitySN });
            }
        );
    }

    public override void Enter(Player player)
    {
        var shown = EventSchedule.Shown(player.World.Now);
        // Tick compares against this snapshot, so it must match the list sent next. The table
        // holds players weakly, so entries need no removal when a player leaves.
        told.AddOrUpdate(player, new(shown, EventMode.IsOpenTo(player)));
        player.Send(new SCActivityBarrierInit { infos = shown.ConvertAll(round => Describe(player, round)) });
        shown.ForEach(round => Introduce(player, round));
    }

    public override void Tick(Player player)
    {
        // Before Enter has sent the full list there is nothing to compare with.
        if (!told.TryGetValue(player, out var known))
            return;
        var now = new Known(EventSchedule.Shown(player.World.Now), EventMode.IsOpenTo(player));
        // Rounds are compared as wholes, not by their number alone.
        foreach (var round in known.Rounds.Except(now.Rounds))
            player.Send(new SCActivityBarrierDel { activitySN = round.Id });
        foreach (var round in now.Rounds.Except(known.Rounds))
        {
            // The event itself goes first, so that what the modes send in Introduce refers to one
            // the client knows.
            player.Send(new SCActivityBarrierAdd { barrierInfos = Describe(player, round) });
            Introduce(player, round);
        }
        // The player has just reached the level for the events, so these are new.
        if (now.AreOpen && !known.AreOpen)
            player.Send(new SCActivityBarrierUpdate { barrierInfos = now.Rounds.ConvertAll(round => Describe(player, round)) });
        // Without this, the next tick would find the same differences and send them again.
        told.AddOrUpdate(player, now);
    }

    void Introduce(Player player, EventRound round) => Array.ForEach(modes, mode => mode.Introduce(player, round));

    DActivityBarrierInfo Describe(Player player, EventRound round)
    {
        var row = round.Row;
        // Belongs to the round, so badge, passed levels and scores are kept for each round
        // separately.
        var progress = player.Get<EventState>().In(round);
        var info = new DActivityBarrierInfo
        {
            activeRefresh = new DActiveRefreshInfo
            {
                activitySN = row.sn,
                activeMainType = row.activeMainType,
                activeType = row.activeType,
                rarityLevel = row.rarityLevel,
                difficultType = row.difficultType,
                startTime = round.Start,
                endTime = round.End,
                coordinateID = row.coordinateID,
                monthShowSn = row.monthShowSn,
                normalActiveId = row.normalActiveId,
                hardActiveId = row.hardActiveId,
                legendaryActiveId = row.legendaryActiveId,
                monthRewardGroupId = row.monthRewardGroupId,
            },
            endTime = round.End,

            // No badge for what the player cannot look at yet.
            isNew = !progress.IsSeen && EventMode.IsOpenTo(player),
            stageSns = [.. progress.Passed],
            stageRecords = [.. progress.Scores.Select(best => new DStagePoint { levelId = best.Key, point = best.Value })],
            heroRecord = [.. progress.UsedHeroes],
        };
        // Runs after the common fields are filled, so a mode can add to them or replace them.
        foreach (var mode in modes)
            mode.Describe(player, round, info);
        return info;
    }

    /// <summary>
    /// What a client was last told: the rounds, and whether the player's level had opened them.
    /// </summary>
    sealed record Known(List<EventRound> Rounds, bool AreOpen);
}
