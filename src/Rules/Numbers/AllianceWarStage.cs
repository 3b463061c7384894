/// <summary>
/// Numbers the stages of an alliance war; the last three stand apart, from 91 on.
/// </summary>
public enum AllianceWarStage
{
    None = 0,
    MatchBefore = 1,
    Matching = 2,
    BattleBefore = 3,
    BattleBegan = 4,
    BattleEnd = 5,
    Close = 91,
    Upinopen = 92,
    MatchingFailure = 93,
}
