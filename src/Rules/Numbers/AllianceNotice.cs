/// <summary>What a member is told in a dialog of its own. The numbers are those of the message.</summary>
public enum AllianceNotice
{
    Joined = 1,
    SentAway = 2,
    LeaderRecalled = 3,
    NewNotice = 4,
    LeftOutOfWar = 5,
}
