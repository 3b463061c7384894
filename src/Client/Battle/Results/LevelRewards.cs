/// <summary>What a level has paid, sorted into the three rows of its result window.</summary>
public class LevelRewards
{
    /// <param name="drop">Null for a level that was not finished: then the loot of its beaten enemies is told.</param>
    public LevelRewards(DDropInfo? drop)
    {
        if (drop == null)
        {
            ReadUnfinished(BattleServerModel.Instance);
            return;
        }
        AddToken(GameResourceID.EXP, drop.exp);
        AddToken(GameResourceID.FOOD, drop.food);
        AddToken(GameResourceID.IRON, drop.iron);
        AddToken(GameResourceID.HUMAN, drop.farmer);
        if (drop.diamond > 0)
            Items.Add(new(GameResourceID.GEM, drop.diamond, IconType.Token));
        foreach (var bonus in drop.bonus)
            Read(bonus.type, bonus.amountType, bonus.amount);
    }

    public List<ReqBaseData> Tokens { get; } = [];

    /// <summary>Gems come first.</summary>
    public List<ReqBaseData> Items { get; } = [];

    /// <summary>One entry for each hero, also where the server has joined equal ones.</summary>
    public List<ConfHero> Heroes { get; } = [];

    public List<ConfTroops> Troops { get; } = [];

    public int Recruits => Heroes.Count + Troops.Count;

    void AddToken(int resource, int amount)
    {
        if (amount > 0)
            Tokens.Add(new(resource, amount, IconType.Token));
    }

    void Read(int type, int id, int amount)
    {
        switch (type)
        {
            case BonusType.Item:
                Items.Add(new(id, amount, IconType.Item));
                break;
            case BonusType.Hero when ConfHero.Get(id) is { } hero:
                Heroes.AddRange(Enumerable.Repeat(hero, Math.Max(amount, 1)));
                break;
            case BonusType.Troop when ConfTroops.Get(id) is { } troop:
                Troops.AddRange(Enumerable.Repeat(troop, Math.Max(amount, 1)));
                break;
            case BonusType.Avatar when ConfHeadPhoto.Get(id) is { type: >= 1 and <= 3 } avatar:
                Items.Add(new(id, amount, avatar.Pictures()));
                break;
        }
    }

    void ReadUnfinished(BattleServerModel battle)
    {
        var food = (0.3f + 0.4f * MathUtil.Chance.NextSingle()) * battle.DropFoodAndIron;
        AddToken(GameResourceID.FOOD, (int)food);
        AddToken(GameResourceID.IRON, (int)(battle.DropFoodAndIron - food));
        AddToken(GameResourceID.HUMAN, battle.DropRNum);
        if (battle.Start?.Type == BattleType.STAGE_LEVEL)
            AddToken(GameResourceID.CHEST, battle.TotalBoxNum);
    }
}
