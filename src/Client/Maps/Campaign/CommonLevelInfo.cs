/// <summary>What a battle needs to know of its level, be it the campaign's or an event's.</summary>
public class CommonLevelInfo
{
    public ConfLevelData? LevelData { get; private set; }

    /// <summary>0 without one, as in every event.</summary>
    public int SuperElement { get; private set; }

    public void Init(ConfLevelInfo level)
    {
        LevelData = ConfLevelData.Get(level.battleData);
        SuperElement = level.superElement;
    }

    public void Init(ConfActiveInfo level) => LevelData = ConfLevelData.Get(level.battleData);
}
