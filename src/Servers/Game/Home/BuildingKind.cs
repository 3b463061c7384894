namespace Kettlehelm.Servers.Game;

/// <summary>The kinds of buildings, by the keys of the building class table.</summary>
enum BuildingKind
{
    Stronghold = 1,
    House = 2,
    FoodStorage = 3,
    IronStorage = 4,
    Forge = 5,
    Farm = 6,
    Mine = 7,
    TrainingCamp = 8,
    Watchtower = 9,
    MusterHall = 10,
    College = 11,
    ArtifactFurnace = 12,
    AdvancedMine = 13,
    AdvancedFarm = 14,
    AdvancedIronStorage = 15,
    AdvancedFoodStorage = 16,
    AdvancedHouse = 17,
    HunterLodge = 18,
}

/// <summary>What a builder is doing to a building.</summary>
enum BuildingWork
{
    None = 0,
    Construct = 1,
    Upgrade = 2,
    Convert = 3,
}
