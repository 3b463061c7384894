namespace msg;

/// <summary>The waves of a level and what winning it will bring, in the campaign and in events alike.</summary>
public interface ILevelBattle
{
    int levelId { get; }
    List<DBattleRoundInfo> roundInfo { get; }
    int itemAmount { get; }
    int item1Amount { get; }
    int item2Amount { get; }
    int heroAmount { get; }
    int foodReward { get; }
    int ironReward { get; }
    int recruitReward { get; }
    int diamondReward { get; }
    int expReward { get; }
}

public partial class DStageLevelBattle : ILevelBattle;

public partial class DStageLevelActivityBattle : ILevelBattle;
