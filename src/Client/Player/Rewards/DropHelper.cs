/// <summary>What a row of the drop table gives for sure, in the forms that windows and messages use.</summary>
public static class DropHelper
{
    /// <summary>The gems, food, iron, recruits and experience of which there are any, in the order in which windows show them.</summary>
    public static IEnumerable<(int Id, int Amount)> Resources(ConfDrops row) =>
        Present(row.gemMax, row.foodMax, row.ironMax, row.farmerMax, row.exp);

    /// <inheritdoc cref="Resources(ConfDrops)"/>
    public static IEnumerable<(int Id, int Amount)> Resources(DDropInfo drop) =>
        Present(drop.diamond, drop.food, drop.iron, drop.farmer, drop.exp);

    /// <summary>An icon entry for each resource and thing; empty without a row.</summary>
    public static List<ReqBaseData> GetReqBaseDatas(int sn)
    {
        var entries = new List<ReqBaseData>();
        if (ConfDrops.Get(sn) is not { } row)
            return entries;
        entries.AddRange(Resources(row).Select(static resource => new ReqBaseData(resource.Id, resource.Amount, IconType.Token)));
        Add(row.sureItem, row.itemNum, IconType.Item);
        Add(row.sureHero, row.sureHeroNum, IconType.HeroIcon);
        Add(row.sureTroop, row.sureTroopNum, IconType.TroopsIcon);
        entries.AddRange(row.avatarDrop.Select(id => new ReqBaseData(id, 1, IconType.HeroPhoto)));
        return entries;

        void Add(int[] ids, int[] amounts, IconType type) => entries.AddRange(ids.Select((id, i) => new ReqBaseData(id, amounts[i], type)));
    }

    /// <summary>The drop as the server would tell it, without avatars and artifacts; null without a row.</summary>
    public static DDropInfo? GetDropInfo(int dropId)
    {
        if (ConfDrops.Get(dropId) is not { } row)
            return null;
        var info = CommonInfo(row);
        if (row.aetherOreMax > 0)
            info.mine = row.aetherOreMax;
        return info;
    }

    /// <summary>The drop as the server would tell it, without aether ore; empty without a row.</summary>
    public static DDropInfo GetDDropInfo(int sn)
    {
        if (ConfDrops.Get(sn) is not { } row)
            return new();
        var info = CommonInfo(row);
        foreach (var id in row.avatarDrop)
            info.bonus.Add(
                new DBonus
                {
                    type = BonusType.Avatar,
                    amountType = id,
                    amount = 1,
                }
            );
        AddBonuses(info, BonusType.Artifact, row.sureArtifact, row.sureArtifactNum);
        return info;
    }

    static IEnumerable<(int Id, int Amount)> Present(int gems, int food, int iron, int recruits, int exp) =>
        new (int Id, int Amount)[]
        {
            (GameResourceID.GEM, gems),
            (GameResourceID.FOOD, food),
            (GameResourceID.IRON, iron),
            (GameResourceID.HUMAN, recruits),
            (GameResourceID.EXP, exp),
        }.Where(static resource => resource.Amount > 0);

    static DDropInfo CommonInfo(ConfDrops row)
    {
        var info = new DDropInfo();
        if (row.gemMax > 0)
            info.diamond = row.gemMax;
        if (row.foodMax > 0)
            info.food = row.foodMax;
        if (row.ironMax > 0)
            info.iron = row.ironMax;
        if (row.farmerMax > 0)
            info.farmer = row.farmerMax;
        if (row.exp > 0)
            info.exp = row.exp;
        AddBonuses(info, BonusType.Item, row.sureItem, row.itemNum);
        AddBonuses(info, BonusType.Hero, row.sureHero, row.sureHeroNum);
        AddBonuses(info, BonusType.Troop, row.sureTroop, row.sureTroopNum);
        return info;
    }

    static void AddBonuses(DDropInfo info, int type, int[] ids, int[] amounts)
    {
        for (var i = 0; i < ids.Length; i++)
            info.bonus.Add(
                new DBonus
                {
                    type = type,
                    amountType = ids[i],
                    amount = amounts[i],
                }
            );
    }
}
