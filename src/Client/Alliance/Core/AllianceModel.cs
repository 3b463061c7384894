/// <summary>What the client knows of alliances.</summary>
public class AllianceModel : Singleton<AllianceModel>
{
    /// <summary>The player belongs to one.</summary>
    public bool HasLeague { get; set; }

    /// <summary>The player's own alliance, or none.</summary>
    public AllianceInfo? MyAllianceInfo { get; set; }

    /// <summary>How far the war of the player's alliance has come.</summary>
    public AllianceWarStage WarStage { get; set; }
}
