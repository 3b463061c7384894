/// <summary>Whose team a slot card belongs to.</summary>
public enum OpenHeroInfoFrom
{
    Own,
    Other,
    MineTeamInfo,
}
