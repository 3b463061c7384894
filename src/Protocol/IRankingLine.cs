namespace msg;

/// <summary>A player in a ranking, as a server fills him in: the same fields under different tags.</summary>
public interface IRankingLine
{
    long id { set; }
    string name { set; }
    int level { set; }
    int icon { set; }
    long avatarInfo { set; }
    int medal { set; }
    long leagueId { set; }
    string leagueName { set; }
    int score { set; }
    int ranking { set; }
}

public partial class DHumanRankingInfo : IRankingLine
{
    /// <summary>They are the score.</summary>
    int IRankingLine.medal
    {
        set { }
    }
}

public partial class DRankingInfo : IRankingLine;

public partial class DHumanMonthRankingInfo : IRankingLine;

public partial class DHumanBabelRankingInfo : IRankingLine;
