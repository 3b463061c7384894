/// <summary>Announces a race or the tower at home, and offers the way to the quest map.</summary>
public abstract class ContestOpenWindow : DialogWindow
{
    bool isGoing;

    protected override void bindingData()
    {
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_Go", OnGoClick);
    }

    protected override void initUI()
    {
        isGoing = false;
        if (DataAs<QuestInfo>() is { } quest)
            UpdateView(quest);
    }

    protected virtual void UpdateView(QuestInfo quest)
    {
        Bind<EventTitle>("Title").Show(quest);
        Bind<Text>("Time/Text").Content = TextOf("event_quest_end_time_001") + OfferClock.Text(quest.SecondsLeft);
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Home stays for a moment behind the cover, and the next pop-up would come along to the map.
        if (!isGoing)
            MessageQueueManager.Instance.CheckMessageQueue(Id);
        Dispose();
    }

    void OnGoClick()
    {
        isGoing = true;
        closeUI();
        NotificationManager.Instance.Notify(ApplicationCMD.JUMP_QUEST_MASK);
        JumpManager.Instance.EnterQuestScreen(isMask: true, 0, 0, isEffect: false);
    }
}
