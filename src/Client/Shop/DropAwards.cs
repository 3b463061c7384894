/// <summary>What a drop holds, in the order in which every gift shows it.</summary>
public static class DropAwards
{
    const int Layout = 1;

    public static List<AwardItemInfo> Of(DDropInfo? drop, float scale, bool withOre = false)
    {
        drop ??= new();
        (int Type, int Id, int Amount)[] awards =
        [
            (BonusType.Resource, GameResourceID.GEM, drop.diamond),
            (BonusType.Resource, GameResourceID.FOOD, drop.food),
            (BonusType.Resource, GameResourceID.IRON, drop.iron),
            (BonusType.Resource, GameResourceID.HUMAN, drop.farmer),
            (BonusType.Resource, GameResourceID.EXP, drop.exp),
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
