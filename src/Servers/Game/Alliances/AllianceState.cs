using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>An alliance's settings, members and letters from those who want to join.</summary>
[ProtoContract]
[SavedAs("AllianceRecord")]
sealed class AllianceState
{
    public const int Leader = (int)AllianceMemberType.Leader;
    public const int Deputy = (int)AllianceMemberType.CoLeader;
    public const int Elder = (int)AllianceMemberType.Elder;
    public const int Plain = (int)AllianceMemberType.Member;

    [ProtoMember(1, IsRequired = true)]
    public DLeagueInfo Settings { get; set; } = new();

    [ProtoMember(2)]
    public List<DLeagueMember> Members { get; } = [];

    [ProtoMember(3)]
    public List<DLeagueRequest> Letters { get; } = [];

    /// <summary>Who is on line, as the members were told last.</summary>
    [ProtoMember(4)]
    public List<long> Online { get; set; } = [];

    /// <summary>The wardens who were refused or sent away; they don't ask again.</summary>
    [ProtoMember(5)]
    public HashSet<long> Unwanted { get; } = [];

    /// <summary>What everybody may see of the alliance, with its present numbers.</summary>
    public DLeagueInfo Describe(long id)
    {
        Settings.leagueId = id;
        Settings.memberAmount = Members.Count;
        Settings.leaderName = Members.Find(member => member.rank == Leader)?.name ?? "";
        Settings.totalMedals = Members.Sum(member => (long)member.medal);
        return Settings;
    }
}
