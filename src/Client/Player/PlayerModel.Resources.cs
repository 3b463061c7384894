using static ResourcesItem;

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

    public long Max_Food => HomeRules.Capacity(GameResourceID.FOOD, HomeModel.Instance.Rows);

    public long Max_Mineral => HomeRules.Capacity(GameResourceID.IRON, HomeModel.Instance.Rows);

    public long Max_PeopleNum => HomeRules.Capacity(GameResourceID.HUMAN, HomeModel.Instance.Rows);

    public bool IsFoodMax => Food >= Max_Food;

    public bool IsMineralMax => Mineral >= Max_Mineral;

    public bool IsPeopleMax => PeopleNum >= Max_PeopleNum;

    public long AmountOf(ResourceType type) =>
        type switch
        {
            ResourceType.Food => Food,
            ResourceType.Iron => Mineral,
            ResourceType.Ore => Ore,
            ResourceType.Recruits => PeopleNum,
            ResourceType.WorldEnergy => PveEnergy,
            ResourceType.RaidEnergy => RaidEnergy,
            ResourceType.TitanEnergy => BossEnergy,
            ResourceType.TowerEnergy => BTEnergy,
            _ => Gem,
        };

    public long LimitOf(ResourceType type) =>
        type switch
        {
            ResourceType.Food => Max_Food,
            ResourceType.Iron => Max_Mineral,
            ResourceType.Recruits => Max_PeopleNum,
            ResourceType.WorldEnergy => Max_PveEnergy,
            ResourceType.RaidEnergy => Max_RaidEnergy,
            ResourceType.TitanEnergy => Max_BossEnergy,
            ResourceType.TowerEnergy => CommonUtil.GetMaxBTEnergy(),
            _ => long.MaxValue,
        };

    public void SetGem(long value) => Gem = value;

    public void SetFood(long value) => Food = value;

    public void SetMineral(long value) => Mineral = value;

    public void SetRecruitNum(long value) => PeopleNum = value;

    public void SetOreNum(long value) => Ore = value;

    public void SetTotalCost(long value) => totalCost = value;

    /// <summary>Reads the gem prices of food and iron anew.</summary>
    public void InitDiamondPairs()
    {
        TableFood.Clear();
        TableIron.Clear();
        TableFood.AddRange(ConfFoodPrice.array.Select(row => new DiamondPair(row.resource, row.diamond)));
        TableIron.AddRange(ConfIronPrice.array.Select(row => new DiamondPair(row.resource, row.diamond)));
    }

    /// <summary>Stores the amount of a resource or energy by its type name, and tells of it in any case.</summary>
    public void UpDateTokNum(string type, long num)
    {
        switch (type)
        {
            case TokenType.Food:
                SetFood(num);
                break;
            case TokenType.Mineral:
                SetMineral(num);
                break;
            case TokenType.Gem:
                SetGem(num);
                break;
            case TokenType.Recruit:
                SetRecruitNum(num);
                break;
            case TokenType.Ore:
                SetOreNum(num);
                break;
            case TokenType.Exp:
                SetExp1(num);
                break;
            case TokenType.PveEnergy:
                SetPveEnergy((int)num);
                break;
            case TokenType.RaidEnergy:
                SetRaidEnergy((int)num);
                break;
            case TokenType.BossEnergy:
                SetBossEnergy((int)num);
                break;
            case TokenType.BT:
                SetBTEnergy((int)num);
                break;
        }
        EventHelper.Instance.Do(OnTokenChange);
        NotificationManager.Instance.Notify(ApplicationCMD.REFRESH_TOKEN);
    }

    /// <summary>The amount of a resource or energy by its type name; 0 for a name that isn't known.</summary>
    public int GetTokForString(string type) =>
        type switch
        {
            TokenType.Food => (int)Food,
            TokenType.Mineral => (int)Mineral,
            TokenType.Gem => (int)Gem,
            TokenType.Recruit => (int)PeopleNum,
            TokenType.Ore => (int)Ore,
            TokenType.PveEnergy => PveEnergy,
            TokenType.RaidEnergy => RaidEnergy,
            TokenType.BossEnergy => BossEnergy,
            TokenType.BT => BTEnergy,
            _ => 0,
        };

    /// <summary>The amount of a resource by its table key.</summary>
    public int GetTokForInt(int sn) => ConfGameResource.Get(sn) is { } row ? GetTokForString(row.resType) : 0;

    public string GetTokText(string type) => NumHelper.ToNumberString(GetTokForString(type));

    /// <summary>The cap of a resource or energy by its type name; 0 for what has none.</summary>
    public int GetTokMax(string type) =>
        type switch
        {
            TokenType.Food => (int)Max_Food,
            TokenType.Mineral => (int)Max_Mineral,
            TokenType.Ore => int.MaxValue,
            TokenType.PveEnergy => Max_PveEnergy,
            TokenType.RaidEnergy => Max_RaidEnergy,
            TokenType.BossEnergy => Max_BossEnergy,
            _ => 0,
        };

    /// <summary>By the resource's key; 0 for one that has no store.</summary>
    public int GetResourceNumber(int resource) =>
        resource is >= GameResourceID.GEM and <= GameResourceID.HUMAN ? GetTokForInt(resource) : 0;

    public int GetMaxResourceNumber(int resource) =>
        resource switch
        {
            GameResourceID.GEM => int.MaxValue,
            GameResourceID.FOOD => (int)Max_Food,
            GameResourceID.IRON => (int)Max_Mineral,
            GameResourceID.HUMAN => (int)Max_PeopleNum,
            _ => 0,
        };

    /// <param name="energy">1 world, 2 raid, 3 titan.</param>
    public int GetEnergyNumber(int energy) =>
        energy switch
        {
            1 => PveEnergy,
            2 => RaidEnergy,
            3 => BossEnergy,
            _ => 0,
        };

    /// <summary>What a missing amount costs in gems by a list of prices; -1 when the list isn't in order.</summary>
    public int GetLackTokForGem(long amount, List<DiamondPair> table) =>
        GemPrice.Of(amount, table.ConvertAll(static pair => (pair.value, pair.diamond)));

    /// <summary>An amount of a resource and its price in gems.</summary>
    public class DiamondPair(int value, int diamond)
    {
        public readonly int value = value;
        public readonly int diamond = diamond;
    }
}
