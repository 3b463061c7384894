/// <summary>How far a hunt has come.</summary>
public enum TitanState
{
    Hunted = 1,
    Defeated,
    Escaped,
}
