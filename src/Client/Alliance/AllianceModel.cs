/// <summary>What the client knows of alliances.</summary>
public class AllianceModel : Singleton<AllianceModel>
{
    /// <summary>The player belongs to one.</summary>
    public bool HasLeague { get; set; }
}
