/// <summary>The letter of a player who wants to join.</summary>
public class AllianceMemberRequestInfo
{
    /// <summary>
    /// The id of the player who wrote. OwnAllianceData uses it as the key, so it holds one letter
    /// for each player.
    /// </summary>
    public long Id;
    public string Name = "";
    public int IconId;
    public int Level;
    public long RequestTime;
    public string RequestDesc = "";

    /// <summary>The member's trophies.</summary>
    public int RaidsScore;
    public long AvatarInfo;

    /// <summary>
    /// Feeds the trophies from RaidsScore, so a letter can be drawn with the same badge data as a
    /// member.
    /// </summary>
    public PlayerLook Look => new(Name, IconId, AvatarInfo, RaidsScore, Level);

    public void SetAllianceMemberRequestInfo(DLeagueRequest record)
    {
        Id = record.humanId;
        Name = record.name ?? "";
        IconId = record.imageId;
        Level = record.level;
        RequestTime = record.requestTime;
        RequestDesc = record.requestContent ?? "";
        RaidsScore = record.medals;
        AvatarInfo = record.avatarInfo;
    }
}
