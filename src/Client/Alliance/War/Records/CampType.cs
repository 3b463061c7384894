/// <summary>
/// Tells the sides of a war apart; None is the default, 0.
/// </summary>
public enum CampType
{
    None,
    Own,
    Enemy,
}
