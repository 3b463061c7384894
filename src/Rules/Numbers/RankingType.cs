/// <summary>
/// Numbers the rankings from 1 to 4, so a default 0 names none.
/// </summary>
public enum RankingType
{
    Global = 1,
    Local,
    Alliance,
    All,
}
