namespace Hot_Project;

/// <summary>Shows the pop-ups of kinds that only the patch knows. The game's queue hands them over by number.</summary>
public static class HotMessageQueueManager
{
    /// <summary>The calendar is the only one; whatever else comes is dropped.</summary>
    public static void MessageTip(int type)
    {
        if (type == (int)MessageQueueType.CalendarGift)
            Calendar.PopUp();
        else
            LogHub.Info($"There is no pop-up of the kind {type}.");
    }
}
