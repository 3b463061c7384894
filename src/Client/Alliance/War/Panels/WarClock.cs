/// <summary>The stage of a declared war with what is left of it, or the outcome. Its style is "war-clock".</summary>
public class WarClock : Component
{
    public Text Text_TimeTitle = null!;
    public Text Text_Time = null!;

    public void Show(string title, AllianceWarInfo war)
    {
        Text_TimeTitle.Content = title;
        Text_Time.Content = war switch
        {
            { WarStage: AllianceWarStage.BattleEnd } => Highlighted(war.WinStatus.Word()),
            { IsEndTime: false } => TimeHelper.ToTimeText4(AllianceWarInfo.SecondsUntil(war.EndTime)),
            { WarStage: AllianceWarStage.BattleBefore } => Highlighted(TextOf("alliance_war_start_soon")),
            _ => Highlighted(TextOf("event_quest_processing_txt")),
        };
    }

    static string Highlighted(string words) => $"<color=#FFEE2D>{words.ToUpperInvariant()}</color>";
}
