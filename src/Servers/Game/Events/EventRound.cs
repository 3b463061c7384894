namespace Kettlehelm.Servers.Game;

/// <summary>One run of an event of the schedule. All runs of an event have its id, so what belongs to one keeps its start, too.</summary>
sealed record EventRound(ConfActiveRefresh Row, long Start, long End)
{
    public int Id => Row.sn;

    public QuestMainType Kind => (QuestMainType)Row.activeMainType;

    /// <summary>Every hero may fight only once in it.</summary>
    public bool IsChampions => Row.rarityLevel == EventRarity.Champion;

    public bool IsClassTrial => Row.rarityLevel == EventRarity.ClassTrial;

    /// <summary>From when it is announced.</summary>
    public long ShownFrom => Start - Margin("START_SHOW_TIME");

    /// <summary>When its ranking is final. Until then, battles that began in time still count.</summary>
    public long RewardsAt => End + Margin("REWARD_DELAY_TIME");

    public long ShownUntil => End + Margin("END_SHOW_TIME");

    public bool IsRunning(long now) => now >= Start && now < End;

    /// <summary>The level of that key if it is one of this event's.</summary>
    public ConfActiveInfo? Level(int key) => ConfActiveInfo.Get(key) is { } level && level.activeType == Row.activeType ? level : null;

    /// <summary>Only events with a ranking show before and after their time.</summary>
    long Margin(string name) =>
        Time.Second
        * Kind switch
        {
            QuestMainType.MonthRace => ConfConstants.Int($"MONTH_QUEST_{name}"),
            QuestMainType.BabylonTower => ConfConstants.Int($"TOWER_QUEST_{name}"),
            _ => 0,
        };
}
