using Kettlehelm.Servers.Tables;

namespace Kettlehelm.Servers.Game;

/// <summary>Who has climbed best, and the prizes when a round is over. Their drops are numbered from the round's reward group on.</summary>
sealed class TowerRankings : Domain
{
    const int Shown = 100;

    public TowerRankings()
    {
        On<CSBabelRankInfo>(List);
        On<CSRankReward>((player, request) => player.Send(Tower.Shown(player, request.activitySN) is { } round ? Prizes(round) : new()));
        On<CSCollectBabelReward>((player, _) => TakePrize(player));
    }

    /// <summary>The best rank of each band.</summary>
    static int[] Bands => Constants.Numbers("TOWER_QUEST_RANK_BANDS", 1);

    public override void Enter(Player player)
    {
        Tick(player);
        ShowResult(player);
    }

    public override void Tick(Player player)
    {
        var results = player.Get<TowerResults>();
        if (results.DecidedAt > 0 && results.DecidedAt <= player.World.Now)
        {
            results.DecidedAt = 0;
            Board(player.World);
        }
    }

    public static void Post(Player player, EventRound round, TowerEntry entry)
    {
        Board(player.World).Post(round, entry);
        player.Get<TowerResults>().DecidedAt = round.RewardsAt;
    }

    /// <summary>0 before his first battle.</summary>
    public static int RankOf(Player player, EventRound round) =>
        Board(player.World).Ranking(player.World, round).FindIndex(entry => entry.Id == player.Id) + 1;

    /// <summary>The game reads a band from its worst rank to its best; the last one is open.</summary>
    public static SCRankReward Prizes(EventRound round)
    {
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

    static DDropInfo Prize(EventRound round, int rank) => Rewards.Roll(round.Row.monthRewardGroupId + Bands.Count(best => best <= rank));

    static void List(Player player, CSBabelRankInfo request)
    {
        var answer = new SCBabelRankInfo { activitySN = request.activitySN };
        if (Tower.Shown(player, request.activitySN) is { } round)
        {
            answer.selfRank = RankOf(player, round);
            answer.rankings =
            [
                .. Board(player.World).Ranking(player.World, round).Take(Shown).Select((entry, i) => Describe(player.World, entry, i + 1)),
            ];
        }
        player.Send(answer);
    }

    static DHumanBabelRankingInfo Describe(World world, TowerEntry entry, int rank)
    {
        var who = world.Player(entry.Id).Human;
        return new()
        {
            id = entry.Id,
            name = who.name,
            level = who.level,
            icon = who.imageId,
            medal = who.medal,
            avatarInfo = who.avatarInfo,
            floor = entry.Floor,
            score = entry.Score,
            ranking = rank,
        };
    }

    /// <summary>Whoever first looks at the board of a round that is decided hands everybody his result, on line or not.</summary>
    static TowerBoard Board(World world)
    {
        var board = world.Common.Get<TowerBoard>();
        if (!board.IsOpen || board.Round is not { } round || world.Now < round.RewardsAt)
            return board;
        board.IsOpen = false;
        foreach (var (i, entry) in board.Ranking(world, round).Index().Where(place => !Population.Has(place.Item.Id)))
        {
            var player = world.Player(entry.Id);
            var waiting = player.Get<TowerResults>().Waiting;
            waiting.Add(
                new SCSendSettlementUI
                {
                    activitySN = round.Id,
                    floor = entry.Floor,
                    score = entry.Score,
                    ranking = i + 1,
                    reward = Prize(round, i + 1),
                }
            );
            if (waiting.Count == 1 && player.Session is { IsEntered: true })
                ShowResult(player);
        }
        return board;
    }

    /// <summary>One at a time: the request for the prize doesn't say which result it means.</summary>
    static void ShowResult(Player player)
    {
        if (player.Get<TowerResults>().Waiting is [var oldest, ..])
            player.Send(oldest);
    }

    static void TakePrize(Player player)
    {
        if (player.Get<TowerResults>().Waiting is not [var oldest, ..] waiting)
            return;
        waiting.RemoveAt(0);
        Rewards.Grant(player, oldest.reward, RewardSource.Tower);
        ShowResult(player);
    }
}
