/// <summary>A pop-up at home that tells of something new on the quest map, and offers the way there.</summary>
public abstract class QuestBannerWindow : DialogWindow
{
    bool isGoing;

    /// <summary>On the way, home stays for a moment behind the cover, and the next pop-up would come along to the map.</summary>
    protected override bool MakesWayForPopUps => !isGoing;

    /// <summary>It has ended while the pop-up was open.</summary>
    protected virtual bool IsOver => false;

    protected override void bindingData()
    {
        BindButton("GameButton_Close", closeUI);
        BindButton("GameButton_Go", OnGoClick);
    }

    protected override void OnOpen()
    {
        isGoing = false;
        base.OnOpen();
    }

    protected override void OnClose()
    {
        base.OnClose();
        Dispose();
    }

    void OnGoClick()
    {
        if (IsOver)
        {
            CloseAndRun(static () => QuestMapModel.TellEventOver(null));
            return;
        }
        isGoing = true;
        closeUI();
        NotificationManager.Instance.Notify(ApplicationCMD.JUMP_QUEST_MASK);
        JumpManager.Instance.EnterQuestScreen(isMask: true, 0, 0, isEffect: false);
    }
}
