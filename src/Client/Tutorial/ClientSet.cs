/// <summary>How far the player is in the tutorial. The server keeps it as a text and hands it back at each login.</summary>
public class ClientSet
{
    public int GuideId { get; set; }

    /// <summary>The features' own guides that the player has been through.</summary>
    public List<int> CompleteAccwizList { get; set; } = [];
}
