/// <summary>The sign that ends a battle. A titan hunt has its own, however it went.</summary>
public enum BattleEnding
{
    Defeat,
    Victory,
    Titan,
}
