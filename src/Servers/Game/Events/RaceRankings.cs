/*
 * Ranks the scores of the monthly race and turns the final ranks into prizes. MonthlyRace posts
 * totals to the RaceRankingState that the world shares, and rankings are built from it on request,
 * with pacemakers added and the list passed through Bans.Ranked. Settle closes a round once
 * RewardsAt has come and hands each player one result, which TakePrizes grants when asked.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Who leads the monthly race, and the prizes when it is over.</summary>
sealed class RaceRankings : ContestRankings<RaceState, SCMonthReward>
{
    public RaceRankings()
        : base(Settle)
    {
        On<CSMonthRanking>(List);
        On<CSMyMonthRanking>(
            (player, request) =>
            {
                var answer = new SCMyMonthRanking { activitySN = request.activitySN };
                if (Race(player, request.activitySN) is { } race)
                    (answer.easyRank, answer.hardRank, answer.legendRank) = RanksOf(player, race);
                player.Send(answer);
            }
        );
        On<CSObtainMonthReward>((player, _) => TakePrizes(player));
    }

    /// <summary>Notes the player's new total in a difficulty.</summary>
    public static void Post(Player player, EventRound race, int difficulty, int total)
    {
        // Settles first, because the first score of a new round wipes the board, and with it the
        // ranks that an unsettled round still has to pay for.
        Settle(player.World);
        player.World.Common.Get<RaceRankingState>().Post(race, new RaceEntry(player.Id, difficulty, total));
        player.Get<RaceState>().DecidedAt = race.RewardsAt;
    }

    /// <summary>0 where there is no score.</summary>
    public static (int Easy, int Hard, int Legendary) RanksOf(Player player, EventRound race)
    {
        return (In(RaceDifficulty.Rare), In(RaceDifficulty.Epic), In(RaceDifficulty.Legendary));

        int In(int difficulty) => RankOf(player, Ranking(player.World, race, difficulty));
    }

    /// <summary>
    /// FindIndex gives -1 for a player who isn't in the list, which becomes 0, while index 0
    /// becomes rank 1.
    /// </summary>
    static int RankOf(Player player, List<RaceEntry> ranking) => ranking.FindIndex(entry => entry.Id == player.Id) + 1;

    static List<RaceEntry> Ranking(World world, EventRound race, int difficulty) =>
        [.. Bans.Ranked(world, world.Common.Get<RaceRankingState>().Ranking(race, difficulty, world.Now), entry => entry.Id)];

    static EventRound? Race(Player player, int id) =>
        EventSchedule.Shown(id, player.World.Now) is { Kind: QuestMainType.MonthRace } race ? race : null;

    static void List(Player player, CSMonthRanking request)
    {
        var ranking = Race(player, request.activitySN) is { } race ? Ranking(player.World, race, request.difficultType) : [];
        player.Send(
            new SCMonthRanking
            {
                activitySN = request.activitySN,
                difficultType = request.difficultType,
                myrank = RankOf(player, ranking),
                rankings =
                [
                    .. ranking
                        .Take(Rankings.Shown)
                        .Select((entry, i) => Rankings.Line<DHumanMonthRankingInfo>(player.World.Player(entry.Id), entry.Score, i + 1)),
                ],
            }
        );
    }

    /// <summary>
    /// Does nothing before RewardsAt or once IsClosed is set, so calling it repeatedly pays a round
    /// only once.
    /// </summary>
    static void Settle(World world)
    {
        var board = world.Common.Get<RaceRankingState>();
        if (board.IsClosed || board.Round is not { } race || world.Now < race.RewardsAt)
            return;
        board.IsClosed = true;
        // Ranks are counted before the pacemakers are dropped below, so a player behind two of
        // them is third.
        var places = RacePrizes.Difficulties.SelectMany(difficulty =>
            Ranking(world, race, difficulty).Select((entry, i) => (Entry: entry, Rank: i + 1))
        );
        foreach (var own in places.Where(place => !Population.Has(place.Entry.Id)).GroupBy(place => place.Entry.Id))
            Hand(
                world.Player(own.Key),
                new() { activitySN = race.Id, rewards = [.. own.Select(place => Prize(race, place.Entry, place.Rank))] }
            );
    }

    /// <summary>
    /// Rolls the drop now, so the prize is fixed before the player takes it. With a reward group of
    /// 1000, difficulty 2 and bands from ranks 1, 4 and 11, rank 5 has reached two bands and gets
    /// drop 1000 + 20 + 2 = 1022.
    /// </summary>
    static DRewardInfo Prize(EventRound race, RaceEntry entry, int rank) =>
        new()
        {
            difficulty = entry.Difficulty,
            score = entry.Score,
            rank = rank,
            dropInfo = Rewards.Roll(RacePrizes.ForRank(race, entry.Difficulty, rank)),
        };

    static void TakePrizes(Player player)
    {
        if (Take(player) is not { } result)
        {
            player.Send(new SCObtainMonthReward { result = false });
            return;
        }
        // A result holds one reward for each difficulty the player was ranked in, so their drops
        // are joined and granted together.
        var prizes = new DDropInfo();
        result.rewards.ForEach(reward => prizes.Join(reward.dropInfo!));
        Rewards.Grant(player, prizes, RewardSource.MonthlyRace);
        player.Send(new SCObtainMonthReward { result = true, dropInfo = prizes });
        ShowResult(player);
    }
}
