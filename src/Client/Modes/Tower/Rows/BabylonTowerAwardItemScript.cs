/// <summary>What the tower pays a band of ranks.</summary>
public class BabylonTowerAwardItemScript : ContestAwardRow
{
    public void SetData(DRankRewardInfo band, int curRank)
    {
        ShowBand(best: band.rankEnd, worst: band.rankBegin, curRank);
        SetAwardItems(band.reward is { } drop ? PrizesOf(drop) : []);
    }

    static IEnumerable<(int, int, int)> PrizesOf(DDropInfo drop) =>
        Prizes(DropHelper.Resources(drop))
            .Concat(drop.bonus.Where(IsShown).Select(static bonus => (bonus.type, bonus.amountType, bonus.amount)));

    static bool IsShown(DBonus bonus) =>
        bonus.type is BonusType.Item or BonusType.Hero or BonusType.Troop or BonusType.Artifact or GameResourceID.EXP;
}
