/// <summary>A member of an alliance; an update rewrites it in place.</summary>
public class AllianceMemberInfo
{
    /// <summary>
    /// Handed in by the owner of the list instead of being read from the member's record. The
    /// member rows compare it with the own alliance's id to decide whether a lamp can be shown.
    /// </summary>
    public long AllianceId { get; private set; }
    public long Id { get; private set; }
    public int IconId { get; private set; }
    public long AvatarInfo { get; private set; }
    public AllianceMemberType Type { get; private set; }
    public string Name { get; private set; } = "";
    public int Level { get; private set; }
    public int Trophies { get; private set; }

    /// <summary>In milliseconds.</summary>
    public long JoinTime { get; private set; }

    public bool IsMySelf => Id == PlayerModel.Instance.ID;

    public bool IsLeader => Type == AllianceMemberType.Leader;

    /// <summary>Answers the letters of those who want to join.</summary>
    public bool IsOfficer => Type is AllianceMemberType.Leader or AllianceMemberType.CoLeader or AllianceMemberType.Elder;

    /// <summary>
    /// Put together from the present values on each read, so a look that was taken before an update
    /// keeps the old ones.
    /// </summary>
    public PlayerLook Look => new(Name, IconId, AvatarInfo, Trophies, Level);

    public void SetAllianceMemberInfo(long allianceId, DLeagueMember record)
    {
        AllianceId = allianceId;
        Id = record.humanId;
        IconId = record.imageId;
        AvatarInfo = record.avatarInfo;
        // The cast checks nothing: a number that the enum doesn't name is kept, and such a member
        // counts neither as leader nor as officer.
        Type = (AllianceMemberType)record.rank;
        Name = record.name ?? "";
        Level = record.level;
        Trophies = record.medal;
        // Decides between members with equal trophies: the smaller value comes first in the
        // alliance's sorted list.
        JoinTime = record.joinTime;
    }
}
