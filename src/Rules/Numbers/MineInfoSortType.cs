/// <summary>The order of the mines in their list.</summary>
public enum MineInfoSortType
{
    Power = 1,
    Time,
}
