/// <summary>An alliance with its members.</summary>
public class AllianceData
{
    /// <summary>
    /// Keyed by the member's id, so a second record for the same player updates the entry instead
    /// of adding another.
    /// </summary>
    readonly Dictionary<long, AllianceMemberInfo> members = [];

    /// <summary>Null after each change.</summary>
    List<AllianceMemberInfo>? sorted;

    public AllianceInfo AllianceInfo { get; } = new();

    public IReadOnlyDictionary<long, AllianceMemberInfo> AllianceMemberInfoDict => members;

    /// <summary>An empty record where there is none.</summary>
    public AllianceMemberInfo AllianceLeaderInfo => members.Values.FirstOrDefault(static member => member.IsLeader) ?? new();

    public bool IsCanAppointCoLeader => HasPlaceFor(AllianceMemberType.CoLeader);

    /// <summary>
    /// Counts the present holders of the rank and compares strictly: with a limit of 2, one holder
    /// leaves a place and two don't. The rank needs a row in ConfAllianceRank.
    /// </summary>
    public bool HasPlaceFor(AllianceMemberType rank) =>
        members.Values.Count(member => member.Type == rank) < ConfAllianceRank.Get((int)rank)!.number;

    /// <summary>The most trophies first; of equals the one who joined earlier.</summary>
    public IReadOnlyList<AllianceMemberInfo> GetAllianceMemberInfos() =>
        sorted ??= [.. members.Values.OrderByDescending(static member => member.Trophies).ThenBy(static member => member.JoinTime)];

    /// <summary>
    /// Null leaves the present values alone; it doesn't empty them. Replace therefore clears the
    /// info itself before it calls this.
    /// </summary>
    public void SetAllianceInfo(DLeagueInfo? record)
    {
        if (record != null)
            AllianceInfo.SetAllianceInfo(record);
    }

    /// <summary>Adds members, or rewrites those who are there.</summary>
    public void SetAllianceMemberInfos(IEnumerable<DLeagueMember> records)
    {
        foreach (var record in records)
        {
            if (!members.TryGetValue(record.humanId, out var member))
                members[record.humanId] = member = new();
            // Stamps the member with the id that AllianceInfo holds now, so the info has to be set
            // before the members. A known member is rewritten in place, and whoever holds the
            // object sees the new values.
            member.SetAllianceMemberInfo(AllianceInfo.Id, record);
            // Also needed for a known member, whose trophies may have changed. The old list is
            // dropped and not altered, so a caller who still holds it keeps its length and order.
            sorted = null;
        }
    }

    public void RemoveAllianceMemberInfos(IEnumerable<long> ids)
    {
        foreach (var id in ids)
            if (members.Remove(id))
                sorted = null;
    }

    /// <summary>
    /// Empties everything before it fills anything, so no member of the former alliance stays
    /// behind. The info goes in before the members because they take their alliance's id from it.
    /// With null and no records the result is an empty alliance.
    /// </summary>
    public void Replace(DLeagueInfo? info, IEnumerable<DLeagueMember> records)
    {
        AllianceInfo.Clear();
        members.Clear();
        sorted = null;
        SetAllianceInfo(info);
        SetAllianceMemberInfos(records);
    }
}
