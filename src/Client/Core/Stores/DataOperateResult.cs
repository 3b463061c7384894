/// <summary>How a keyed store answered a change.</summary>
public enum DataOperateResult
{
    Error = 0,
    Success = 1,
    HasItem = 2,
    NoFind = 3,
}
