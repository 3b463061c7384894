/*
 * Runs the battles of the monthly race, from the request to begin one to the points it brings.
 * Start checks that the race is running and the level unlocked; Battles calls Settle when the
 * result comes. Settle keeps the progress in EventState and hands a raised total to RaceRankings.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Levels fought for points, as often as one likes, in three difficulties with a team and a ranking each.</summary>
sealed class MonthlyRace : EventMode
{
    public MonthlyRace()
    {
        On<CSMonthBattle>((player, request) => player.Send(Start(player, request)));

        // The prize for all levels comes by itself with the last win, so there is never one to fetch.
        On<CSAllPassReward>(
            (player, request) =>
                player.Send(
                    new SCAllPassReward
                    {
                        result = false,
                        activitySN = request.activitySN,
                        difficultType = request.difficultType,
                    }
                )
        );
    }

    public override int[] Types => [BattleType.QUEST_MONTH_RACE];

    public override bool CanGoOnAfterResult => false;

    public override void Describe(Player player, EventRound round, DActivityBarrierInfo info)
    {
        if (round.Kind != QuestMainType.MonthRace)
            return;
        info.reward.AddRange(RacePrizes.Table(round));
        (info.easyRank, info.hardRank, info.legendRank) = RaceRankings.RanksOf(player, round);
    }

    public override void Settle(Player player, BattleState battle, DBattleResult result, SCBattleResult answer)
    {
        if (ConfActiveInfo.Get(battle.Level) is not { } level)
            return;
        var score = BattleScore.Count(level, battle, result, answer);
        // A win pays even when the race is over, since this comes before the check of the round.
        if (result.isWin)
            Reward(player, battle, answer, RewardSource.MonthlyRace);

        var now = player.World.Now;
        // Shown rather than Running, because a battle that ends after End still counts until
        // RewardsAt. Shown also finds rounds that are only announced, hence the check of Start.
        if (EventSchedule.Shown(battle.Event, now) is not { } race || now < race.Start || now >= race.RewardsAt)
            return;
        battle.HasCounted = score > 0;
        var progress = player.Get<EventState>().In(race);
        if (score > progress.Scores.GetValueOrDefault(level.sn))
        {
            // Stored before the sum below reads it: with bests of 300 and 200 in a difficulty, 250
            // on the second level posts 550.
            progress.Scores[level.sn] = score;
            RaceRankings.Post(
                player,
                race,
                level.difficult,
                progress.Scores.Where(best => race.Level(best.Key)?.difficult == level.difficult).Sum(best => best.Value)
            );
        }
        // Pass has a side effect, so the order matters: a defeat must not mark the level, but a
        // win must even when another level follows, since HasReached unlocks by it.
        if (result.isWin && progress.Pass(level.sn) && level.nextSn < 1)
        {
            var prize = Rewards.RollAndGrant(player, RacePrizes.ForAllLevels(race, level.difficult), RewardSource.MonthlyRace);
            player.Send(
                new SCAllPassReward
                {
                    result = true,
                    activitySN = race.Id,
                    difficultType = level.difficult,
                    dropInfo = prize,
                }
            );
        }
    }

    SCMonthBattle Start(Player player, CSMonthBattle request)
    {
        if (EventSchedule.Running(request.activitySN, player.World.Now) is not { Kind: QuestMainType.MonthRace } race)
            return new() { result = false, errorCode = EventRefusal.Over };
        if (!IsOpenTo(player) || race.Level(request.levelSN) is not { } level || !player.Get<EventState>().In(race).HasReached(level))
            return new() { result = false, errorCode = EventRefusal.NotAllowed };
        return Begin<SCMonthBattle>(player, BattleType.QUEST_MONTH_RACE, level, level.teamId, race.Id);
    }
}
