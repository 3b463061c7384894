/// <summary>The last rankings that the server has sent, each with the player's own entry.</summary>
public class RankModel : Singleton<RankModel>, IPlayerData
{
    /// <summary>
    /// Null before the first answer, and when the server sends no entry for the player.
    /// </summary>
    public DHumanRankingInfo? curGlobalRank { get; private set; }

    public List<DHumanRankingInfo> globalRankList { get; private set; } = [];

    public DHumanRankingInfo? curLocalRank { get; private set; }

    public List<DHumanRankingInfo> localRankList { get; private set; } = [];

    public DLeagueRankingInfo? curAllianceRank { get; private set; }

    public List<DLeagueRankingInfo> allianceRankList { get; private set; } = [];

    public int ownMineRank { get; private set; }

    public List<DRankingInfo> mineRankList { get; private set; } = [];

    /// <summary>When the mine war's ranking is made anew, on the server's clock.</summary>
    public long nextRefreshTime { get; private set; }

    /// <summary>The ore that counts for the player in the mine war's ranking.</summary>
    public long collectAmount { get; set; }

    /// <summary>
    /// Spreads one answer over up to three rankings. Global, local and alliance lists each raise
    /// their own event, so an answer of type All raises three.
    /// </summary>
    public void SCGainRanking(SCGainRanking message)
    {
        var type = (RankingType)message.rankingType;
        if (type is RankingType.Global or RankingType.All)
            SetGlobal(message.rankings1, message.rankings2);
        // The local ranking changes its place in the message: alone it comes in rankings1 and
        // rankings2, but with All those hold the global one and it moves to rankings3 and
        // rankings4.
        if (type == RankingType.Local)
            SetLocal(message.rankings1, message.rankings2);
        else if (type == RankingType.All)
            SetLocal(message.rankings3, message.rankings4);
        if (type is RankingType.Alliance or RankingType.All)
            SetAlliances(message.leagueRankings1, message.leagueRankings2);
    }

    public void SCMineRanking(SCMineRanking message)
    {
        ownMineRank = message.myrank;
        mineRankList = message.rankings;
        nextRefreshTime = message.nextRefreshTime;
        NotificationManager.Instance.Notify(ApplicationCMD.RANK_MINE_LIST);
    }

    /// <summary>Empties the lists; the own entries stay.</summary>
    public void ClearRankData()
    {
        // Assigns new lists instead of emptying the old ones, because an open ranking window may
        // still be drawing its rows from the same list object.
        globalRankList = [];
        localRankList = [];
        allianceRankList = [];
        mineRankList = [];
        nextRefreshTime = collectAmount = ownMineRank = 0;
    }

    public void ClearData()
    {
        // This leaves the own entries alone, so they are set to null separately below.
        ClearRankData();
        curGlobalRank = curLocalRank = null;
        curAllianceRank = null;
    }

    void SetGlobal(DHumanRankingInfo? own, List<DHumanRankingInfo> all)
    {
        curGlobalRank = own;
        globalRankList = all;
        // Without an own entry the player's global rank becomes 0. It is set before the event, so
        // listeners already read the new rank.
        PlayerModel.Instance.SetGlobalRank(own?.ranking ?? 0);
        NotificationManager.Instance.Notify(ApplicationCMD.RANK_GLOBAL_LIST);
    }

    /// <summary>
    /// Unlike SetGlobal, this doesn't touch PlayerModel, which takes only the global rank from
    /// here.
    /// </summary>
    void SetLocal(DHumanRankingInfo? own, List<DHumanRankingInfo> all)
    {
        curLocalRank = own;
        localRankList = all;
        NotificationManager.Instance.Notify(ApplicationCMD.RANK_LOCAL_LIST);
    }

    void SetAlliances(DLeagueRankingInfo? own, List<DLeagueRankingInfo> all)
    {
        curAllianceRank = own;
        allianceRankList = all;
        NotificationManager.Instance.Notify(ApplicationCMD.RANK_ALLIANCE_LIST);
    }
}
