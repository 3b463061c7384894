/// <summary>The pages of the race's and the tower's window.</summary>
public enum ContestTab
{
    Levels = 1,
    Ranking,
    Awards,
    Help,
}
