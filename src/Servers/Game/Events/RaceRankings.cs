namespace Kettlehelm.Servers.Game;

/// <summary>Who leads the monthly race, and the prizes when it is over.</summary>
sealed class RaceRankings : Domain
{
    const int Shown = 100;

    public RaceRankings()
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

    public override void Enter(Player player)
    {
        ShowResult(player);
        Tick(player);
    }

    public override void Tick(Player player)
    {
        var state = player.Get<RaceState>();
        if (state.DecidedAt == 0 || player.World.Now < state.DecidedAt)
            return;
        state.DecidedAt = 0;
        CloseIfOver(player.World);
    }

    /// <summary>Notes the player's new total in a difficulty.</summary>
    public static void Post(Player player, EventRound race, int difficulty, int total)
    {
        CloseIfOver(player.World);
        player.World.Common.Get<RaceBoard>().Post(race, new RaceEntry(player.Id, difficulty, total));
        player.Get<RaceState>().DecidedAt = race.RewardsAt;
    }

    /// <summary>0 where he has no score.</summary>
    public static (int Easy, int Hard, int Legendary) RanksOf(Player player, EventRound race)
    {
        return (In(1), In(2), In(3));

        int In(int difficulty) => RankOf(player, Ranking(player.World, race, difficulty));
    }

    static int RankOf(Player player, List<RaceEntry> ranking) => ranking.FindIndex(entry => entry.Id == player.Id) + 1;

    static List<RaceEntry> Ranking(World world, EventRound race, int difficulty) =>
        [.. Bans.Ranked(world, world.Common.Get<RaceBoard>().Ranking(race, difficulty, world.Now), entry => entry.Id)];

    static EventRound? Race(Player player, int id) =>
        EventSchedule.Shown(id, player.World.Now) is { Kind: EventKind.MonthlyRace } race ? race : null;

    static void List(Player player, CSMonthRanking request)
    {
        var ranking = Race(player, request.activitySN) is { } race ? Ranking(player.World, race, request.difficultType) : [];
        player.Send(
            new SCMonthRanking
            {
                activitySN = request.activitySN,
                difficultType = request.difficultType,
                myrank = RankOf(player, ranking),
                rankings = [.. ranking.Take(Shown).Select((entry, i) => Describe(player.World, entry, i + 1))],
            }
        );
    }

    static DHumanMonthRankingInfo Describe(World world, RaceEntry entry, int rank)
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
            score = entry.Score,
            ranking = rank,
        };
    }

    /// <summary>Whoever first notices that the race is decided hands everybody his result, to keep until he comes for it.</summary>
    static void CloseIfOver(World world)
    {
        var board = world.Common.Get<RaceBoard>();
        if (board.IsClosed || board.Round is not { } race || world.Now < race.RewardsAt)
            return;
        board.IsClosed = true;
        var places = RacePrizes.Difficulties.SelectMany(difficulty =>
            Ranking(world, race, difficulty).Select((entry, i) => (Entry: entry, Rank: i + 1))
        );
        foreach (var own in places.Where(place => !Population.Has(place.Entry.Id)).GroupBy(place => place.Entry.Id))
        {
            var player = world.Player(own.Key);
            var results = player.Get<RaceState>().Results;
            results.Add(
                new SCMonthReward { activitySN = race.Id, rewards = [.. own.Select(place => Prize(race, place.Entry, place.Rank))] }
            );
            if (results.Count == 1)
                ShowResult(player);
        }
    }

    static DRewardInfo Prize(EventRound race, RaceEntry entry, int rank) =>
        new()
        {
            difficulty = entry.Difficulty,
            score = entry.Score,
            rank = rank,
            dropInfo = Rewards.Roll(RacePrizes.ForRank(race, entry.Difficulty, rank)),
        };

    /// <summary>One at a time: the request for the prizes doesn't say which result it means.</summary>
    static void ShowResult(Player player)
    {
        if (player.Get<RaceState>().Results is [var oldest, ..])
            player.Send(oldest);
    }

    static void TakePrizes(Player player)
    {
        var results = player.Get<RaceState>().Results;
        if (results.Count == 0)
        {
            player.Send(new SCObtainMonthReward { result = false });
            return;
        }
        var prizes = new DDropInfo();
        results[0].rewards.ForEach(reward => prizes.Join(reward.dropInfo!));
        results.RemoveAt(0);
        Rewards.Grant(player, prizes, RewardSource.MonthlyRace);
        player.Send(new SCObtainMonthReward { result = true, dropInfo = prizes });
        ShowResult(player);
    }
}
