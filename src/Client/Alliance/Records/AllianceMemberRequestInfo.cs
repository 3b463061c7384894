/// <summary>The letter of a player who wants to join.</summary>
public sealed record AllianceMemberRequestInfo(long Id, PlayerLook Look, long RequestTime, string RequestDesc)
{
    public static AllianceMemberRequestInfo Of(DLeagueRequest record) =>
        new(
            record.humanId,
            new(record.name, record.imageId, record.avatarInfo, record.medals, record.level),
            record.requestTime,
            record.requestContent ?? ""
        );
}
