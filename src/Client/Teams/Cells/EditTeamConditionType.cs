/// <summary>Whose stars a special team limits.</summary>
public enum EditTeamConditionType : byte
{
    Hero = 3,
    Troop = 6,
    Item = 9,
    Artifact = 15,
}
