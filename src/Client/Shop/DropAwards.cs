/// <summary>What a drop holds, in the order in which every gift shows it.</summary>
public static class DropAwards
{
    /// <summary>A count on things, stars on heroes.</summary>
    public const int Layout = 1;

    /// <summary>Without the gems and the resources.</summary>
    public static List<AwardItemInfo> Things(DDropInfo drop, float scale, int layout = Layout) =>
        drop.bonus.ConvertAll(bonus => new AwardItemInfo(bonus.type, bonus.amountType, bonus.amount, 0, scale, layout));

    public static List<AwardItemInfo> GemsAndThings(DDropInfo drop, float scale) =>
        Of(new() { diamond = drop.diamond, bonus = drop.bonus }, scale);

    public static List<AwardItemInfo> Of(DDropInfo? drop, float scale, bool withOre = false)
    {
        drop ??= new();
        (int Type, int Id, int Amount)[] awards =
        [
            .. DropHelper.Resources(drop).Select(static resource => (BonusType.Resource, resource.Id, resource.Amount)),
            (BonusType.Resource, GameResourceID.ORE, withOre ? drop.mine : 0),
            .. drop.bonus.Select(static bonus => (bonus.type, bonus.amountType, bonus.amount)),
        ];
        return
        [
            .. awards
                .Where(static award => award.Amount > 0)
                .Select(award => new AwardItemInfo(award.Type, award.Id, award.Amount, 0, scale, Layout)),
        ];
    }
}
