/// <summary>How a war has ended for the player's side.</summary>
public enum WarOutcome
{
    Victory = 1,
    Defeat = 2,
    Draw = 3,
}
