/// <summary>A level of the pass, and which of its two rewards the player has taken.</summary>
public class BattlepassLevelInfo
{
    public DActivityBattlepassLevelConf Conf { get; set; } = new();

    public int Flag { get; set; }

    public int Level => Conf.level;

    /// <summary>The points from the level below; 0 beyond the top.</summary>
    public int ReqExp => Conf.reqExp;

    public bool HasFreeReward => Conf.freePassRewardType != 0;

    public bool IsFreeTaken => HasFreeReward && (Flag & PassReward.Free) != 0;

    public bool IsPaidTaken => (Flag & PassReward.Paid) != 0;

    public bool HoldsReward(bool isBought) => Flag == 0 && HasFreeReward || Flag is 0 or PassReward.Free && isBought;

    public int PriceFrom(int exp) => GemPrice.OfPoints(Conf.reqGemsPerExp, ReqExp - exp);
}
