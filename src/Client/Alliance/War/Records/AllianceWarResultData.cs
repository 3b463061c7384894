/// <summary>How the last war has ended.</summary>
[Orvex.HotfixAttribute]
public class AllianceWarResultData
{
    public WarOutcome WinStatus { get; private set; }

    /// <summary>Null for a player who hasn't attacked.</summary>
    public DDropInfo? DropInfo { get; private set; }

    /// <summary>One for each alliance.</summary>
    public List<AllianceWarResultInfo> AllianceWarResultInfos { get; } = [];

    public void SCLeagueWarReward(SCLeagueWarReward message)
    {
        WinStatus = (WarOutcome)message.winStatus;
        DropInfo = message.dropInfo;
        AllianceWarResultInfos.Clear();
        foreach (var record in message.infos)
        {
            var entry = new AllianceWarResultInfo();
            entry.SetAllianceWarResultInfo(record);
            AllianceWarResultInfos.Add(entry);
        }
    }
}
