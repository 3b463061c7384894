/// <summary>The player's own alliance: he also knows its letters and who is on line. It keeps the alliance's red dots.</summary>
public class OwnAllianceData : AllianceData
{
    readonly Dictionary<long, AllianceMemberRequestInfo> requests = [];
    HashSet<long> online = [];
    int unreadChat;

    public OwnAllianceData()
    {
        Hunt = new(this);
        War = new(AllianceInfo);
        NotificationManager.Instance.Follow(ApplicationCMD.ALLIANCE_CHAT_RED, count => SetAllianceChatRedDot((int)count!));
    }

    public AllianceTitanData Hunt { get; }

    public AllianceWarData War { get; }

    /// <summary>An empty record, without a rank, while he is no member.</summary>
    public AllianceMemberInfo AllianceSelfInfo => AllianceMemberInfoDict.GetValueOrDefault(PlayerModel.Instance.ID) ?? new();

    public bool IsOnline(long memberId) => online.Contains(memberId);

    public int GetMemberRequestCount() => requests.Count;

    /// <summary>The oldest first.</summary>
    public List<AllianceMemberRequestInfo> GetAllianceMemberRequestInfos() =>
        [.. requests.Values.OrderBy(static request => request.RequestTime)];

    public void Init(SCLeagueInit message)
    {
        Replace(message.leagueInfo, message.members);
        requests.Clear();
        AddRequests(message.requests);
        Hunt.SetAllianceTitanData(message.bossInfo);
        SetMemberRequestRedDot();
    }

    public void Update(DLeagueUpdateInfo update)
    {
        SetAllianceInfo(update.leagueInfo);
        SetAllianceMemberInfos(update.memberAdd);
        SetAllianceMemberInfos(update.memberMod);
        RemoveAllianceMemberInfos(update.memberDel);
        AddRequests(update.requestAdd);
        foreach (var id in update.requestDel)
            requests.Remove(id);
        if (update.bossInfo != null)
            Hunt.SetAllianceTitanData(update.bossInfo);
        if (update.needUpdateOnline)
            online = [.. update.onlineMember];
        SetMemberRequestRedDot();
    }

    public void Clear()
    {
        Replace(null, []);
        requests.Clear();
        online.Clear();
        Hunt.SetAllianceTitanData(null);
        War.Init(new());
        RedDotManager.Instance.SetPoint(RedDotType.AllianceMeeageChat, 0, 0);
        SetAllianceChatRedDot(0);
    }

    public void SetMemberRequestRedDot()
    {
        var dots = RedDotManager.Instance;
        var unread = dots.GetPoint(RedDotType.AllianceMeeageChat) + unreadChat;
        dots.SetPoint(RedDotType.Alliance, unread + (AllianceSelfInfo.IsOfficer ? requests.Count : 0), 0);
        dots.SetPoint(RedDotType.AllianceChat, unread, 0);
    }

    void SetAllianceChatRedDot(int count)
    {
        unreadChat = count;
        SetMemberRequestRedDot();
    }

    void AddRequests(List<DLeagueRequest> records)
    {
        foreach (var record in records)
            requests[record.humanId] = AllianceMemberRequestInfo.Of(record);
    }
}
