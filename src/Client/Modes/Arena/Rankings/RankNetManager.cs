/*
 * Sends the requests for rankings without waiting for a reply. The global, local, alliance and
 * combined ones share Request, which writes the type as a number; the mine war has a message of
 * its own.
 */
using Orvex.Net;

/// <summary>Asks for rankings; the answers reach <see cref="RankModel"/>.</summary>
public class RankNetManager : Singleton<RankNetManager>
{
    public void RequestGlobalRankData() => Request(RankingType.Global);

    public void RequestLocalRankData() => Request(RankingType.Local);

    public void RequestAllianceRankData() => Request(RankingType.Alliance);

    public void RequestAllRankData() => Request(RankingType.All);

    public void RequestMineRankData() => Net.Send(new CSMineRanking(), false);

    public void Request(RankingType type) => Net.Send(new CSGainRanking { rankingType = (int)type }, false);
}
