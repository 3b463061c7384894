public enum WorldMapState
{
    None,
    WorldMap,
    ChapterLevel,
}

/// <summary>What a world map is opened with.</summary>
public readonly record struct WorldMapParam(WorldMapState WorldMapState, int ChapterId, bool IsEffect);

public enum QuestMapState
{
    None,
    QuestMap,
    QuestLevel,
    QuestMineBattle,
}
