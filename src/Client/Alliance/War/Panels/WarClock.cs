/// <summary>The stage of a declared war with what is left of it, or the outcome. Its style is "war-clock".</summary>
public class WarClock : Follower
{
    public Text title = null!;
    public Text time = null!;

    protected override void Follow(Subscriptions whileShown) => whileShown.CountDown(Refresh);

    void Refresh()
    {
        var war = AllianceModel.Instance.War;
        var left = TimeHelper.ToTimeText4(AllianceWarData.SecondsUntil(war.EndTime));
        (title.Content, time.Content) = (war.WarStage, war.IsEndTime) switch
        {
            (AllianceWarStage.BattleBefore, false) => (TextOf("alliance_war_start_in"), left),
            (AllianceWarStage.BattleBefore, true) => (TextOf("alliance_war_preparation_title"), TextOf("alliance_war_start_soon")),
            (AllianceWarStage.BattleBegan, false) => (TextOf("alliance_war_end_in"), left),
            (AllianceWarStage.BattleBegan, true) => (TextOf("alliance_war_finish"), TextOf("event_quest_processing_txt")),
            _ => (TextOf("alliance_war_finish"), AllianceWarData.OutcomeOf(war.WinStatus)),
        };
    }
}
