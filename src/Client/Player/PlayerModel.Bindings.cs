/// <summary>The player's accounts at other services: whether each is bound, and its name there. Kept as the publisher tells them.</summary>
public partial class PlayerModel
{
    public string? IsGoogle { get; set; }
    public string? GoogleName { get; set; }
    public string? IsTw { get; set; }
    public string? TwName { get; set; }
    public string? IsLine { get; set; }
    public string? LineName { get; set; }
    public string? IsFB { get; set; }
    public string? FBName { get; set; }
    public string? IsNaver { get; set; }
    public string? NaverName { get; set; }
    public string? GameCenterName { get; set; }
}
