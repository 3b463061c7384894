/*
 * Lets code written for IPortrait read and fill ranking records too, by redirecting portrait
 * members to fields with other names.
 */
namespace msg;

/// <summary>A player in a ranking.</summary>
public interface IRankingLine : IPortrait
{
    long id { get; set; }
    int score { get; set; }
    int ranking { get; set; }
    int icon { get; set; }

    /// <summary>
    /// A default for implementing classes, reached through IPortrait; it stores nothing besides
    /// icon.
    /// </summary>
    int IPortrait.imageId
    {
        get => icon;
        set => icon = value;
    }
}

public partial class DHumanRankingInfo : IRankingLine
{
    /// <summary>They are the score.</summary>
    int IPortrait.medal
    {
        get => score;
        // Overwrites the score, so of medal and score the one set last counts for both.
        set => score = value;
    }
}

public partial class DRankingInfo : IRankingLine;

public partial class DHumanMonthRankingInfo : IRankingLine;

public partial class DHumanBabelRankingInfo : IRankingLine;
