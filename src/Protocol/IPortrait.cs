namespace msg;

/// <summary>What others see of a player: the same fields under different tags.</summary>
public interface IPortrait
{
    string name { get; set; }
    int level { get; set; }
    int medal { get; set; }
    int imageId { get; set; }
    long avatarInfo { get; set; }

    /// <summary>0 without an alliance.</summary>
    long leagueId { get; set; }

    string leagueName { get; set; }
}

public partial class DPlayerInfo : IPortrait;

public partial class DMatchInfo : IPortrait;

public partial class DMineMatchInfo : IPortrait;

public partial class DZChatUserInfo : IPortrait;
