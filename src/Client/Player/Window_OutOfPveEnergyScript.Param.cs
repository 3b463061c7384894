public enum EnergyType
{
    PveEnergy,
    PvpEnergy,
    MineEnergy,

    /// <summary>The tower's.</summary>
    BTEnergy,
}

public partial class Window_OutOfPveEnergyScript
{
    public struct Param
    {
        /// <summary>The energy that is short.</summary>
        public EnergyType energyType;

        /// <summary>Comes back after the shop, with <see cref="Data"/>.</summary>
        public int goBackWindow;
        public object? Data;
    }
}
