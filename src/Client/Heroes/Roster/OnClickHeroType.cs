/// <summary>Where a tap in the list of heroes leads.</summary>
public enum OnClickHeroType
{
    ShowInfo = 0,
    ShowLevelUp = 1,
    ShowTalent = 2,
}
