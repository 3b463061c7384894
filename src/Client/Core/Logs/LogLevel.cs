/// <summary>How serious a line of the log file is.</summary>
public enum LogLevel
{
    Log = 0,
    Warning = 1,
    Exception = 2,
    Assert = 3,
    Error = 4,
}
