/// <summary>
/// Tells four kinds of energy apart, numbered from 0 in the order written.
/// </summary>
public enum EnergyType
{
    PveEnergy,
    PvpEnergy,
    MineEnergy,

    /// <summary>The tower's.</summary>
    BTEnergy,
}
