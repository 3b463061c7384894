/// <summary>
/// Sorts titans by their row: Rare where challengeOrder is 0, otherwise Ordinary.
/// </summary>
public enum TitanType
{
    None,
    Ordinary,
    Rare,
}
