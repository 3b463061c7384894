/// <summary>A level that is played for points: the race and the tower.</summary>
public abstract class ContestBattle : EventBattle
{
    public override bool IsScored => true;

    public override bool CanWait => false;

    public override string PriceOfFlight => TextOf("battle_exit_scored");

    protected abstract QuestMainType Event { get; }

    protected abstract int ResultWindow { get; }

    public override int Music(bool isBoss) => isBoss ? Tune.Boss : Tune.Contest;

    public override void SetUp(ScreenBattle screen, BattleStart start) => screen.Panel<RacePanel>().Open();

    /// <summary>
    /// Hands the total from ScoreOf to the mode through KeepScore, then lets the base class keep
    /// the reply and decide the return value.
    /// </summary>
    public override bool Keep(SCBattleResult reply)
    {
        KeepScore(reply, ScoreResultData.ScoreOf(reply));
        return base.Keep(reply);
    }

    public override void ShowResult(SCBattleResult reply, bool isFirst)
    {
        // The event may have ended during the battle, or the number may belong to another type of
        // event. EventOf gives null for both, and the player leaves without a result window, as
        // ScoreResultData needs the event.
        if (EventOf(reply.activitySn) is not { } quest)
        {
            LeaveEndedEvent();
            return;
        }
        WindowManager.ShowWindow(ResultWindow, ScoreResultData.Of(reply, quest));
        BattleExits.ShowScreen(false);
    }

    /// <summary>The analytics hear of the score instead.</summary>
    public override void BattleEndDataCollection(int levelId, bool win) { }

    /// <summary>
    /// The score arrives with the revival penalty already taken off, so an implementation must not
    /// subtract it again.
    /// </summary>
    protected abstract void KeepScore(SCBattleResult reply, int score);

    /// <summary>Null when it is over.</summary>
    protected QuestInfo? EventOf(int activitySn) => Quests.GetQuestInfo(activitySn) is { } quest && quest.MainType == Event ? quest : null;
}
