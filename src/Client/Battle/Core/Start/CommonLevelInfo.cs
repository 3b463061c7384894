/// <summary>What a battle needs to know of its level, be it the campaign's or an event's.</summary>
public class CommonLevelInfo
{
    public ConfLevelData? LevelData { get; private set; }

    /// <summary>0 without one, as in every event.</summary>
    public int SuperElement { get; private set; }

    public CommonLevelInfo Init(ConfLevelInfo level)
    {
        LevelData = ConfLevelData.Get(level.battleData);
        SuperElement = level.superElement;
        return this;
    }

    public CommonLevelInfo Init(ConfActiveInfo level)
    {
        LevelData = ConfLevelData.Get(level.battleData);
        return this;
    }
}
