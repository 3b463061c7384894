/// <summary>The player's artifacts.</summary>
public class ArtifactModel : Singleton<ArtifactModel>
{
    /// <summary>Whether the server offers artifacts at all.</summary>
    public bool CheckArtifactOpen() => ConfConstants.Get("SWITCH_OF_ARTIFACT") is not { } row || row.value == "1";
}
