namespace Hot_Project;

/// <summary>Shows the pop-ups of kinds that only the patch knows. The game's queue hands them over by number.</summary>
public static class HotMessageQueueManager
{
    /// <summary>No such kind is in use: whatever comes is dropped, and the queue goes on.</summary>
    public static void MessageTip(int type) => LogHub.Info($"There is no pop-up of the kind {type}.");
}
