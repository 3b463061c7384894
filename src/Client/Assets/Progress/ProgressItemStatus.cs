/// <summary>
/// The order of the values matters: setStatus ignores any value that isn't higher.
/// </summary>
public enum ProgressItemStatus
{
    Init = 0,
    Run = 1,
    Finished = 2,
    Stop = 3,
    Dispose = 4,
}
