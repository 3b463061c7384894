/// <summary>Notices that the device shows while the game is away.</summary>
public class LocalNotifactionManager
{
    public static readonly LocalNotifactionManager Instance = new();

    readonly List<int> localNotifyIDs = [];

    /// <summary>Schedules what the player's home will have ready, if the player wants notices.</summary>
    public void SetLocalNotifation()
    {
    }

    /// <summary>Cancels all notices.</summary>
    public void Clear()
    {
        var sdk = SDKManager.Instance;
        if (sdk == null)
            return;

        if (PlayerModel.Instance.PushSetting)
        {
            localNotifyIDs.ForEach(sdk.CancelLocalPushOnce);
            localNotifyIDs.Clear();
        }

        sdk.CancelAllLocalPushOnce();
        LogHub.Info("CancelAllLocalPushOnce");
    }
}
