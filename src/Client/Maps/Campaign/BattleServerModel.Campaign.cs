// How a level of the campaign starts.
public partial class BattleServerModel
{
    /// <summary>Whether the level that was started last had never been won.</summary>
    public bool IsFrist { get; private set; }

    public void SCStageLevelBattle(SCStageLevelBattle reply)
    {
        if (!StartLevel(BattleType.STAGE_LEVEL, reply))
            return;
        IsFrist = reply.isFirst;
        MissionAnalytics.Started(Start!.LevelId);
        Announce(ApplicationCMD.BEFORE_BATTLEUT);
        WinUnfought();
    }

    /// <summary>A battle of the first tutorial that no window has prepared: the level's rows hold all of it.</summary>
    public void TakeTutorialLevel(int levelId) =>
        TryTake(TutorialStart.Of(new() { Type = BattleType.STAGE_LEVEL, LevelId = levelId }), new());
}
