/// <summary>One attack on the titan, or all of one member's together.</summary>
public sealed record AllianceTitanEvent
{
    public long MemberId { get; set; }
    public string MemberName { get; set; } = "";
    public int Damage { get; set; }

    /// <summary>In milliseconds; 0 for the sum of several.</summary>
    public long LogTime { get; set; }
    public int MemberIconId { get; set; }
    public int MemberTrophies { get; set; }
    public long AvatarInfo { get; set; }

    public PlayerLook Look => new(MemberName, MemberIconId, AvatarInfo, MemberTrophies);

    public void SetAllianceTitanEvent(DLeagueBossEvent record)
    {
        MemberId = record.humanId;
        MemberName = record.name ?? "";
        Damage = record.damage;
        LogTime = record.logTime;
        MemberIconId = record.imageId;
        MemberTrophies = record.medal;
        AvatarInfo = record.avatarInfo;
    }
}
