/*
 * Answers a client's request for the medal and alliance rankings, filling one reply according to
 * the requested type. Each ranking pairs the asker's own line with a list of the best, and both
 * break ties by the lower id, so the two agree. The own place is counted by a query rather than
 * looked up in the list, so it is also known for those far below the last line shown.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Who has the most medals, and which alliance is the strongest.</summary>
sealed class Rankings : Domain
{
    /// <summary>A ranking's list ends there.</summary>
    public const int Shown = 100;

    public Rankings() =>
        On<CSGainRanking>(
            (player, request) =>
            {
                var kind = (RankingType)request.rankingType;
                // The type goes back as it came. A type that none of the conditions below accepts
                // still gets this answer, only without rankings.
                var answer = new SCGainRanking { rankingType = request.rankingType };
                if (kind is RankingType.Global or RankingType.Local or RankingType.All)
                {
                    // PlaceOf compares the medals in memory with the stored ones of the others and
                    // skips the player's own row, so a stored count that lags behind cannot shift
                    // the place. With 500 medals and id 7, one rival with 500 and id 3 gives place
                    // 2.
                    answer.rankings1 = Line<DHumanRankingInfo>(player, player.Human.medal, PlaceOf(player));
                    answer.rankings2 = BestPlayers(player.World);
                }
                // everybody on this server is a neighbour
                if (kind is RankingType.All)
                {
                    // Both pairs hold the same objects, so changing a line or list in one would
                    // change the other.
                    answer.rankings3 = answer.rankings1;
                    answer.rankings4 = answer.rankings2;
                }
                if (kind is RankingType.Alliance or RankingType.All)
                    AddAlliances(player, answer);
                player.Send(answer);
            }
        );

    /// <summary>The player's place by medals, where the older account goes first among equals; 0 while banned from the rankings.</summary>
    public static int PlaceOf(Player player) =>
        Bans.Find(player, BanKind.Rankings) != null
            ? 0
            : 1
                + player.World.Database.Find<int>(
                    $"SELECT COUNT(*) FROM player WHERE medal >= $1 AND (medal > $1 OR id < $2) AND id != $2 AND {Bans.IsRanked}",
                    player.World.Now,
                    player.Human.medal,
                    player.Id
                );

    /// <summary>A player as any ranking shows them.</summary>
    public static T Line<T>(Player player, int score, int place)
        where T : IRankingLine, new() =>
        player.Portray(
            new T
            {
                id = player.Id,
                score = score,
                ranking = place,
            }
        );

    /// <summary>
    /// The place is the index plus one, which holds only because the query sorts exactly as PlaceOf
    /// counts.
    /// </summary>
    static List<DHumanRankingInfo> BestPlayers(World world) =>
        world
            .Database.Read(
                $"SELECT id FROM player WHERE {Bans.IsRanked} ORDER BY medal DESC, id LIMIT $1",
                static row => row.GetInt64(0),
                world.Now,
                Shown
            )
            .Select(world.Player)
            .Select((player, i) => Line<DHumanRankingInfo>(player, player.Human.medal, i + 1))
            .ToList();

    static void AddAlliances(Player player, SCGainRanking answer)
    {
        var best = player.World.Database.Read(
            "SELECT id, score FROM alliance ORDER BY score DESC, id LIMIT $0",
            static row => (Id: row.GetInt64(0), Score: row.GetInt64(1)),
            Shown
        );
        answer.leagueRankings2 = best.Select((line, i) => Describe(player.World.Alliance(line.Id)!, line.Score, i + 1)).ToList();
        // Without an alliance the player still gets the list, but no line of their own.
        if (Alliances.Of(player) is not { } own)
            return;
        // Read from the same table as the list, so that the own line and the list go by the same
        // score.
        var score = player.World.Database.Find<long>("SELECT score FROM alliance WHERE id = $0", own.Id);
        // AND binds before OR, so this counts higher scores and equal scores with a lower id. With
        // 900, 700 (id 4) and 700 (id 9), alliance 9 gets 2 + 1 = 3.
        answer.leagueRankings1 = Describe(
            own,
            score,
            (int)player.World.Database.Find<long>("SELECT COUNT(*) FROM alliance WHERE score > $0 OR score = $0 AND id < $1", score, own.Id)
                + 1
        );
    }

    static DLeagueRankingInfo Describe(Alliance alliance, long score, int place)
    {
        var info = alliance.Record.Describe(alliance.Id);
        return new DLeagueRankingInfo
        {
            id = alliance.Id,
            name = info.name,
            leader = info.leaderName,
            banner = info.banner,
            bannerBackgroud = info.bannerBackgroud,
            score = (int)score,
            ranking = place,
        };
    }
}
