/// <summary>What the game tells its servers of the device.</summary>
public static class DeviceInfo
{
    public static string deviceModel => Device.Model;

    public static string operatingSystem => Device.OperatingSystemVersion;

    public static string netWork => Device.Reachability switch
    {
        Reachability.LocalNetwork => "WIFI",
        Reachability.MobileData => "23G",
        _ => "None",
    };

    /// <summary>1 for an iPhone, 2 for Android, 4 for everything else.</summary>
    public static int PlatformType => RunPlatformHelper.IsIPhone() ? 1 : RunPlatformHelper.IsAndroid() ? 2 : 4;

    public static string GetModelVersion() => $"{deviceModel}###{netWork}###{operatingSystem}";

    public static string GetMacAddress() => Device.UniqueId;
}
