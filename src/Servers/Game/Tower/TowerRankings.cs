/*
 * Answers the messages about the tower's ranking and settles a round without a timer: Board,
 * through which posting, ranks and lists all go, hands out the results when it is first called at
 * or after RewardsAt. Each result carries the rank and the prize rolled for it, and a later
 * CSCollectBabelReward takes it and grants the reward. The prizes shown and those handed out both
 * come from Prize, so they follow the same bands.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Who has climbed best, and the prizes when a round is over. Their drops are numbered from the round's reward group on.</summary>
sealed class TowerRankings : ContestRankings<TowerResultState, SCSendSettlementUI>
{
    public TowerRankings()
        : base(static world => Board(world))
    {
        On<CSBabelRankInfo>(List);
        On<CSRankReward>((player, request) => player.Send(Tower.Shown(player, request.activitySN) is { } round ? Prizes(round) : new()));
        On<CSCollectBabelReward>((player, _) => TakePrize(player));
    }

    /// <summary>The best rank of each band.</summary>
    static int[] Bands => ConfConstants.Ints("TOWER_QUEST_RANK_BANDS");

    public static void Post(Player player, EventRound round, TowerEntry entry)
    {
        // Board runs first, so a round that is due is settled before the new entry goes in.
        Board(player.World).Post(round, entry);
        player.Get<TowerResultState>().DecidedAt = round.RewardsAt;
    }

    /// <summary>0 before the first battle.</summary>
    public static int RankOf(Player player, EventRound round) =>
        Board(player.World).Ranking(player.World, round).FindIndex(entry => entry.Id == player.Id) + 1;

    /// <summary>The game reads a band from its worst rank to its best; the last one is open.</summary>
    public static SCRankReward Prizes(EventRound round)
    {
        // With bands 1, 4 and 11 the entries run from 3 to 1, from 10 to 4 and from 0 to 11, where
        // 0 marks the open end. This needs the bands in ascending order.
        var bands = Bands;
        return new()
        {
            rankInfo =
            [
                .. bands.Select(
                    (best, i) =>
                        new DRankRewardInfo
                        {
                            rankBegin = i + 1 < bands.Length ? bands[i + 1] - 1 : 0,
                            rankEnd = best,
                            reward = Prize(round, best),
                        }
                ),
            ],
        };
    }

    /// <summary>
    /// Counts the bands whose best rank is reached: with 1, 4 and 11, rank 5 gives the group plus
    /// 2.
    /// </summary>
    static DDropInfo Prize(EventRound round, int rank) => Rewards.Roll(round.Row.monthRewardGroupId + Bands.Count(best => best <= rank));

    static void List(Player player, CSBabelRankInfo request)
    {
        var answer = new SCBabelRankInfo { activitySN = request.activitySN };
        if (Tower.Shown(player, request.activitySN) is { } round)
        {
            answer.selfRank = RankOf(player, round);
            answer.rankings =
            [
                .. Board(player.World)
                    .Ranking(player.World, round)
                    .Take(Rankings.Shown)
                    .Select((entry, i) => Line(player.World, entry, i + 1)),
            ];
        }
        player.Send(answer);
    }

    static DHumanBabelRankingInfo Line(World world, TowerEntry entry, int rank)
    {
        var line = Rankings.Line<DHumanBabelRankingInfo>(world.Player(entry.Id), entry.Score, rank);
        line.floor = entry.Floor;
        return line;
    }

    /// <summary>The results have been handed out if its round is decided.</summary>
    static TowerRankingState Board(World world)
    {
        var board = world.Common.Get<TowerRankingState>();
        if (!board.IsOpen || board.Round is not { } round || world.Now < round.RewardsAt)
            return board;
        // Closed before anything is handed out, so that a later call returns early instead of
        // paying the round again.
        board.IsOpen = false;
        // Places are numbered before the wardens are left out, so a player behind two wardens
        // still gets rank 3.
        foreach (var (i, entry) in board.Ranking(world, round).Index().Where(place => !Population.Has(place.Item.Id)))
            Hand(
                world.Player(entry.Id),
                new()
                {
                    activitySN = round.Id,
                    floor = entry.Floor,
                    score = entry.Score,
                    ranking = i + 1,
                    reward = Prize(round, i + 1),
                }
            );
        return board;
    }

    static void TakePrize(Player player)
    {
        if (Take(player) is not { } result)
            return;
        Rewards.Grant(player, result.reward, RewardSource.Tower);
        ShowResult(player);
    }
}
