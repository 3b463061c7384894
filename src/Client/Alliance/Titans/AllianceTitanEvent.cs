/// <summary>One attack on the titan, or all of one member's together.</summary>
/// <param name="LogTime">In milliseconds; 0 for the sum of several.</param>
public sealed record AllianceTitanEvent(long MemberId, PlayerLook Look, int Damage, long LogTime)
{
    public string MemberName => PlayerText.Plain(Look.Name);

    public static AllianceTitanEvent Of(DLeagueBossEvent record) =>
        new(record.humanId, new(record.name, record.imageId, record.avatarInfo, record.medal), record.damage, record.logTime);
}
