/// <summary>Announced, running, being counted, counted and still on show, gone.</summary>
public enum MonthRaceState
{
    None,
    Ready,
    Open,
    WaitAward,
    EndWait,
    End,
}

/// <summary>The same phases as those of the monthly race.</summary>
public enum BabylonTowerState
{
    None,
    Ready,
    Open,
    AwardIng,
    AwardEnd,
    End,
}

public enum QuestLevelState
{
    None,
    Lock,
    Unlock,
    Pass,
}
