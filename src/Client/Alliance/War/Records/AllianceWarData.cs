/// <summary>What an alliance has of wars: its chest, the present war, and how the last one has ended.</summary>
[Orvex.HotfixAttribute]
public class AllianceWarData(AllianceData owner)
{
    public int CurChestScore { get; private set; }
    public bool WarChestComplete { get; private set; }

    /// <summary>The player's share of the chest's score.</summary>
    public int JoinPoint { get; private set; }

    public int MaxChestScore => ConfConstants.Int("ALLIANCE_WAR_CHEST_MAX_NUMBER");

    public AllianceWarInfo AllianceWarInfo { get; } = new(owner);

    public AllianceWarResultData AllianceWarResultData { get; } = new();

    public void SCLeagueWarInit(SCLeagueWarInit message)
    {
        CurChestScore = message.warChestAmount;
        WarChestComplete = message.warChestComplete;
        JoinPoint = message.joinPoint;
        AllianceWarInfo.SCLeagueWarInit(message);
    }

    /// <summary>What the message leaves out stays as it is.</summary>
    public void SCLeagueWarUpdate(SCLeagueWarUpdate message)
    {
        CurChestScore = message.warChestAmountSpecified ? message.warChestAmount : CurChestScore;
        WarChestComplete = message.warChestCompleteSpecified ? message.warChestComplete : WarChestComplete;
        JoinPoint = message.joinPointSpecified ? message.joinPoint : JoinPoint;
        AllianceWarInfo.SCLeagueWarUpdate(message);
    }

    /// <summary>The last result stays: its window may still wait in the queue.</summary>
    public void Clear() => SCLeagueWarInit(new());
}
