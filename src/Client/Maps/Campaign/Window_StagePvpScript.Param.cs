/// <summary>Where an outpost's window is opened from.</summary>
public enum StagePvpFrom
{
    Stage,
    RaidReadyToBattle,
}

public partial class Window_StagePvpScript
{
    public struct Param
    {
        /// <summary>Null for the outpost that showed last.</summary>
        public ConfLevelInfo? levelInfo;
        public bool isComplete;
        public StagePvpFrom StagePvpFrom;
    }
}
