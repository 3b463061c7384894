/// <summary>What the server says of a calendar's day.</summary>
public enum DayState
{
    Empty = 0,
    Coming = 1,
    Today = 2,
    TakenToday = 3,
    Missed = 4,
    Taken = 5,
}
