using System.Globalization;

public partial class PlayerModel
{
    /// <summary>What missing food costs in gems.</summary>
    public readonly List<DiamondPair> TableFood = [];

    /// <summary>What missing iron costs in gems.</summary>
    public readonly List<DiamondPair> TableIron = [];

    public long Gem { get; set; }

    public long Food { get; set; }

    /// <summary>Iron.</summary>
    public long Mineral { get; set; }

    /// <summary>Recruits.</summary>
    public long PeopleNum { get; set; }

    public long Ore { get; private set; }

    /// <summary>All that the account has ever paid.</summary>
    public long totalCost { get; set; }

    public long Max_Food => Limit("INIT_FOOD_LIMIT");

    public long Max_Mineral => Limit("INIT_IRON_LIMIT");

    public long Max_PeopleNum => Limit("INIT_PEOPLE_LIMIT");

    public bool IsFoodMax => Food >= Max_Food;

    public bool IsMineralMax => Mineral >= Max_Mineral;

    public bool IsPeopleMax => PeopleNum >= Max_PeopleNum;

    public void SetGem(long value) => Gem = value;

    public void SetFood(long value) => Food = value;

    public void SetMineral(long value) => Mineral = value;

    public void SetRecruitNum(long value) => PeopleNum = value;

    public void SetOreNum(long value) => Ore = value;

    public void SetTotalCost(long value) => totalCost = value;

    /// <summary>Reads the gem prices of food and iron.</summary>
    public void InitDiamondPairs()
    {
        TableFood.AddRange(ConfFoodPrice.array.Select(row => new DiamondPair(row.resource, row.diamond)));
        TableIron.AddRange(ConfIronPrice.array.Select(row => new DiamondPair(row.resource, row.diamond)));
    }

    /// <summary>The amount of a resource or energy by its type name; 0 for a name that isn't known.</summary>
    public int GetTokForString(string type) => type switch
    {
        "Food" => (int)Food,
        "Mineral" => (int)Mineral,
        "Gem" => (int)Gem,
        "Recruit" => (int)PeopleNum,
        "Ore" => (int)Ore,
        "PveEnergy" => PveEnergy,
        "RaidEnergy" => RaidEnergy,
        "BossEnergy" => BossEnergy,
        "BabylonTower" => BTEnergy,
        _ => 0,
    };

    /// <summary>The amount of a resource by its table key.</summary>
    public int GetTokForInt(int sn) => ConfGameResource.Get(sn) is { } row ? GetTokForString(row.resType) : 0;

    public string GetTokText(string type) => NumHelper.ToNumberString(GetTokForString(type));

    private static long Limit(string constant)
        => long.TryParse(ConfConstants.Get(constant)?.value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var limit) ? limit : 0;

    /// <summary>An amount of a resource and its price in gems.</summary>
    public class DiamondPair(int value, int diamond)
    {
        public readonly int value = value;
        public readonly int diamond = diamond;
    }
}
