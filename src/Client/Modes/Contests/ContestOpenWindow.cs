/// <summary>Announces a race or the tower with its name and its time.</summary>
public abstract class ContestOpenWindow : QuestBannerWindow
{
    protected override void initUI()
    {
        if (DataAs<QuestInfo>() is { } quest)
            UpdateView(quest);
    }

    protected virtual void UpdateView(QuestInfo quest)
    {
        Bind<EventTitle>("Title").Show(quest);
        Bind<Text>("Time/Text").Content = TextOf("event_quest_end_time_001") + Countdown.Text(quest.SecondsLeft);
    }
}
