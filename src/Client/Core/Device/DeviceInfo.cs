using System.Globalization;

/// <summary>What the game tells its servers of the device, and what it knows of a model.</summary>
public class DeviceInfo
{
    const string AndroidName = "android os";

    static DeviceInfo? mInst;

    public string DeviceModel = "";

    /// <summary>In megabytes.</summary>
    public int RAMSize;

    public static DeviceInfo instance => mInst ??= new();

    public static string deviceModel => Device.Model;

    public static string generation => deviceModel;

    public static string operatingSystem => Device.OperatingSystemVersion;

    public static string netWork =>
        Device.Reachability switch
        {
            Reachability.LocalNetwork => "WIFI",
            Reachability.MobileData => "23G",
            _ => "None",
        };

    public static int internetReachability => (int)Device.Reachability;

    /// <summary>Width and height in real pixels.</summary>
    public static string resolution => $"{Pixels(Screen.Width)}_{Pixels(Screen.Height)}";

    /// <summary>"ios" or "android" where the servers should take the game for one of these; null otherwise.</summary>
    public static string? PlatformName { get; set; }

    public static int PlatformType =>
        PlatformName switch
        {
            "ios" => 1,
            "android" => 2,
            _ => 4,
        };

    /// <summary>Nothing that the game may tell.</summary>
    public static string DisplayTypeAndAddress() => "";

    public static string GetSystemInfo() => $"{deviceModel}-{netWork}-{operatingSystem}";

    public static string GetModelVersion() => $"{deviceModel}###{netWork}###{operatingSystem}";

    public static string GetMacAddress() => Device.UniqueId;

    /// <summary>The version of Android with the spaces around it; null on other systems.</summary>
    public static string? getOSVersion() => AndroidVersion(operatingSystem);

    /// <summary>1 when this device's Android is newer than the version, -1 when it is older. Other systems count as newer.</summary>
    public static int compareVersion(string? version) => Compare(getOSVersion(), version);

    /// <summary>The version in the text by which a system calls itself; see <see cref="getOSVersion"/>.</summary>
    public static string? AndroidVersion(string system)
    {
        if (!system.Contains(AndroidName, StringComparison.OrdinalIgnoreCase))
            return null;
        return system[AndroidName.Length..].Split('/')[0];
    }

    /// <summary>Compares part by part. What can't be compared counts as newer.</summary>
    public static int Compare(string? own, string? other)
    {
        if (string.IsNullOrEmpty(own) || string.IsNullOrEmpty(other))
            return 1;
        if (own == other)
            return 0;
        var ownParts = own.Split('.');
        var otherParts = other.Split('.');
        foreach (var (mine, theirs) in ownParts.Zip(otherParts))
        {
            if (!TryRead(mine, out var a) || !TryRead(theirs, out var b))
                return 1;
            if (a != b)
                return a > b ? 1 : -1;
        }
        return ownParts.Length.CompareTo(otherParts.Length);
    }

    static bool TryRead(string part, out int number) => int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    static int Pixels(float layout) => (int)MathF.Round(layout * Screen.PixelRatio);
}
