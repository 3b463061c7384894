/// <summary>What using an item from the bag does.</summary>
public static class ItemEffect
{
    public const int WorldEnergy = 3;
    public const int RaidEnergy = 4;
    public const int TitanEnergy = 5;
    public const int SackOfFood = 8;
    public const int SackOfIron = 9;
    public const int FoodBoost = 17;
    public const int IronBoost = 18;
    public const int TowerEnergy = 19;
}
