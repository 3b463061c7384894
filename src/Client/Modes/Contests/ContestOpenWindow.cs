/// <summary>Announces a race or the tower with its name and its time.</summary>
public abstract class ContestOpenWindow : QuestBannerWindow
{
    /// <summary>
    /// Over from 0 seconds on. Without event data the pattern doesn't match, and the window doesn't
    /// count as over.
    /// </summary>
    protected override bool IsOver => DataAs<QuestInfo>() is { SecondsLeft: <= 0 };

    protected override void initUI()
    {
        if (DataAs<QuestInfo>() is { } quest)
            UpdateView(quest);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // ShowTime reads the seconds left from the event anew at each call and holds them at 0 or
        // more.
        WhileOpen.CountDown(ShowTime);
    }

    protected virtual void UpdateView(QuestInfo quest) => Bind<EventTitle>("Title").Show(quest);

    void ShowTime() =>
        Bind<Text>("Time/Text").Content =
            TextOf("event_quest_end_time_001") + Countdown.Text(Math.Max(0, DataAs<QuestInfo>()?.SecondsLeft ?? 0));
}
