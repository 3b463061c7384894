/// <summary>
/// Waiting objects sort their loads by these numbers, reporting the highest first.
/// </summary>
public enum LoadPriority
{
    eLow = 0,
    eNormal = 1,
    eHigh = 2,
}
