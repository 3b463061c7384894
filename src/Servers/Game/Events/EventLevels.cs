/*
 * Lets players fight through the level list of a running event, each level until it is won. Start
 * checks the event, the level and the team before the shared Begin opens the battle; Settle pays a
 * win and records it for the round. In a champions round the heroes who fought are then barred
 * from the rest of it, and MayFight refuses any team that includes one.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Events that are a row of levels, each to be won once a round.</summary>
sealed class EventLevels : EventMode
{
    public EventLevels() => On<CSStageLevelActivityBattle>((player, request) => player.Send(Start(player, request)));

    public override int[] Types => [BattleType.QUEST_ACTIVITY_LEVEL];

    /// <summary>Champions have one try.</summary>
    public override bool CanBreakOff(Player player, BattleState battle) =>
        EventSchedule.Running(battle.Event, player.World.Now) is not { IsChampions: true };

    public override void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer)
    {
        // A battle that began in time pays even if the event has ended over it.
        if (result.isWin)
            Reward(player, battle, answer, RewardSource.Event);
        // Once the round is over, neither the pass nor the used heroes are recorded.
        if (EventSchedule.Running(battle.Event, player.World.Now) is not { } round)
            return;
        if (result.isWin)
            player.Get<EventState>().In(round).Pass(battle.Level);
        // Applies to a defeat as well, so a lost battle costs the heroes too.
        if (round.IsChampions)
            RetireFighters(player, round, battle.Level);
    }

    SCStageLevelActivityBattle Start(Player player, CSStageLevelActivityBattle request)
    {
        // Events without a level list are turned away here, as if they weren't running.
        if (EventSchedule.Running(request.activitySN, player.World.Now) is not { } round || !EventRules.HasLevelList(round.Kind))
            return new() { result = false, errorCode = EventRefusal.Over };
        // The level is looked up within the round, so one from another event isn't accepted.
        if (round.Level(request.levelSN) is not { } level || !MayFight(player, round, level, request.teamId))
            return new() { result = false, errorCode = EventRefusal.NotAllowed };
        return Begin<SCStageLevelActivityBattle>(player, BattleType.QUEST_ACTIVITY_LEVEL, level, request.teamId, round.Id);
    }

    static bool MayFight(Player player, EventRound round, ConfActiveInfo level, int team)
    {
        // The passes and used heroes are those of this round only.
        var progress = player.Get<EventState>().In(round);
        return IsOpenTo(player)
            && progress.HasReached(level)
            && !progress.Passed.Contains(level.sn)
            && (!round.IsClassTrial || player.Human.level >= level.needLevel)
            && !Teams.Line(player, team).battleHero.Exists(fighter => progress.UsedHeroes.Contains(fighter.id));
    }

    /// <summary>Champions fight once. They leave the team, so that it is ready for the next ones.</summary>
    static void RetireFighters(Player player, EventRound round, int level)
    {
        // Fighters was set when the battle began, so it names those who really fought, even if the
        // team has been changed since.
        var book = player.Get<EventState>();
        var used = book.In(round).UsedHeroes;
        // Adds to the saved list itself and skips heroes already in it: with 3 and 5 used,
        // fighters 5 and 8 give 3, 5, 8.
        used.AddRange(book.Fighters.FindAll(hero => !used.Contains(hero)));
        // Sends a copy of the whole list, not just the heroes added.
        player.Send(new SCHeroRecordUpdate { activitySN = round.Id, heroRecord = [.. used] });
        if (
            player.Get<TeamState>().Find(ConfActiveInfo.Get(level)?.teamId ?? 0) is { } team
            && team.items.RemoveAll(slot => used.Contains(slot.heroId)) > 0
        )
            player.Send(new SCTeamUpdate { teams = { team } });
    }
}
