/// <summary>The player's own alliance, with its letters, its hunt and its war. It keeps the alliance's red dots.</summary>
public class OwnAllianceData : AllianceData
{
    readonly Dictionary<long, AllianceMemberRequestInfo> m_AllianceMemberRequestInfoDict = [];
    /// <summary>
    /// The last count that ALLIANCE_CHAT_RED brought. It is one part of the unread sum; the other
    /// is read from the AllianceMeeageChat dot.
    /// </summary>
    int m_AllianceChatNum;

    public OwnAllianceData()
    {
        // The hunt keeps this object and asks it for the members only when a damage list is
        // wanted, so it doesn't matter that they are still missing here.
        AllianceTitanData = new(this);
        AllinaceWarData = new(this);
        NotificationManager.Instance.Follow(ApplicationCMD.ALLIANCE_CHAT_RED, OnAllianceChatRed);
    }

    public AllianceTitanData AllianceTitanData { get; }

    public AllianceWarData AllinaceWarData { get; }

    /// <summary>An empty record, without a rank, while the player is no member.</summary>
    public AllianceMemberInfo AllianceSelfInfo => AllianceMemberInfoDict.GetValueOrDefault(PlayerModel.Instance.ID) ?? new();

    /// <summary>The ids of the members who are on line.</summary>
    public HashSet<long> AllianceMemberOnlineStatus { get; private set; } = [];

    public int GetMemberRequestCount() => m_AllianceMemberRequestInfoDict.Count;

    /// <summary>The oldest first.</summary>
    public List<AllianceMemberRequestInfo> GetAllianceMemberRequestInfos() =>
        [.. m_AllianceMemberRequestInfoDict.Values.OrderBy(static request => request.RequestTime)];

    /// <summary>
    /// Replaces the whole set: an id that is missing from the new list counts as off line from then
    /// on.
    /// </summary>
    public void SetAllianceMemberOnline(IEnumerable<long> ids) => AllianceMemberOnlineStatus = [.. ids];

    public void SetAllianceMemberRequestInfos(List<DLeagueRequest> records)
    {
        // Each record gets a new object, even for a known player, so a list that was handed out
        // earlier keeps the old letter. Of two records from one player the later one stays.
        foreach (var record in records)
            (m_AllianceMemberRequestInfoDict[record.humanId] = new()).SetAllianceMemberRequestInfo(record);
        SetMemberRequestRedDot();
    }

    public void RemoveAllianceMemberRequestInfos(IEnumerable<long> ids)
    {
        foreach (var id in ids)
            m_AllianceMemberRequestInfoDict.Remove(id);
        SetMemberRequestRedDot();
    }

    public void ClearAllianceMemberRequestInfos()
    {
        m_AllianceMemberRequestInfoDict.Clear();
        SetMemberRequestRedDot();
    }

    /// <summary>
    /// The player's own rank counts here, and the member updates of the base class don't call this.
    /// It has to run again after that rank changes.
    /// </summary>
    public void SetMemberRequestRedDot()
    {
        var dots = RedDotManager.Instance;
        var unread = dots.GetPoint(RedDotType.AllianceMeeageChat) + m_AllianceChatNum;
        // Letters count only for those who may answer them. With 3 and 2 unread and 4 letters an
        // officer's alliance dot shows 9 and a plain member's 5, while the chat dot shows 5 for
        // both.
        dots.SetPoint(RedDotType.Alliance, unread + (AllianceSelfInfo.IsOfficer ? GetMemberRequestCount() : 0));
        dots.SetPoint(RedDotType.AllianceChat, unread);
    }

    /// <summary>
    /// Empties the parts in place, so holders of this object, its hunt and its war keep valid
    /// references when the player leaves.
    /// </summary>
    public void Clear()
    {
        Replace(null, []);
        ClearAllianceMemberRequestInfos();
        SetAllianceMemberOnline([]);
        AllianceTitanData.SetAllianceTitanData(null);
        AllinaceWarData.Clear();
        EditTeamNewModel.Instance.SetAllianceWarAtkTeamUsedHero([]);
        // Must come before the next line, which adds this dot to the chat count and writes the
        // totals. The other way round, the old unread number would stay in both dots.
        RedDotManager.Instance.SetPoint(RedDotType.AllianceMeeageChat, 0);
        SetAllianceChatRedDot(0);
    }

    /// <summary>
    /// The notice has to carry a boxed int; null or another type throws here.
    /// </summary>
    void OnAllianceChatRed(object? count) => SetAllianceChatRedDot((int)count!);

    void SetAllianceChatRedDot(int count)
    {
        m_AllianceChatNum = count;
        SetMemberRequestRedDot();
    }
}
