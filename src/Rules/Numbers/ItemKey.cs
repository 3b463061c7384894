/// <summary>The items that have a rule of their own.</summary>
public static class ItemKey
{
    public const int Harpoon = 621;
    public const int WorldEnergy = 4001;
    public const int RaidEnergy = 4002;
    public const int TitanEnergy = 4003;
    public const int MineEnergy = 4004;
    public const int TowerEnergy = 4005;

    /// <summary>Wins a level once more without a battle.</summary>
    public const int LootTicket = 5005;
}
