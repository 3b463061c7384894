/// <summary>Notices that the device shows while the game is away.</summary>
public class LocalNotifactionManager
{
    public static readonly LocalNotifactionManager Instance = new();

    private readonly List<int> localNotifyIDs = [];

    /// <summary>Schedules what the player's home will have ready, if the player wants notices.</summary>
    public void SetLocalNotifation()
    {
    }

    public void Clear()
    {
        localNotifyIDs.Clear();
        LogHub.Info("CancelAllLocalPushOnce");
    }
}
