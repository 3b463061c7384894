/// <summary>A runner in the race's ranking.</summary>
public class QuestMonthRaceRankItemScript : Component
{
    /// <summary>
    /// Only maps the runner's fields; the drawing is left to a RankingRow, which must sit on the
    /// same object or this throws.
    /// </summary>
    public void SetData(DHumanMonthRankingInfo runner, Action callback) =>
        GetComponent<RankingRow>()!
            .Show(
                runner.ranking,
                new(runner.name, runner.icon, runner.avatarInfo, runner.medal, runner.level),
                ScoreText.Of(runner.score),
                runner.id,
                callback
            );
}
