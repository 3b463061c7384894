/*
 * Holds what the game knows about its device and keeps registered stores saved. Initialize comes
 * first: it fills in the device facts and sets the frame rate that Resume later returns to. Stores
 * join through AddStoreable; Pause and Quit save them all through SaveStoreables, each into the
 * ShareObject of its Path.
 */
namespace Orvex.UI;

public enum QualityType
{
    AUTO,
    LOW,
    MEDIUM,
    HIGH,
    ULTRA,
}

/// <summary>
/// Counting starts at 1, so ANDROID is 2. DeviceTypeString uses the member's name, so renaming one
/// changes DeviceID too.
/// </summary>
public enum AppDeviceType
{
    PC = 1,
    ANDROID,
    IOS,
    WINPHONE,
}

/// <summary>Something that is saved whenever the game is left.</summary>
public interface IStoreable
{
    /// <summary>The store's name.</summary>
    string Path { get; }
    /// <summary>
    /// Called only when something is stored; otherwise the store keeps the values it started with.
    /// </summary>
    void Load(Dictionary<string, object?> data);
    /// <summary>
    /// The map still holds the earlier entries, so a value that should vanish must be removed from
    /// it. Whole numbers (int), truth values, floats and texts come back as they were; other types
    /// come back as text, a long 5 as "5".
    /// </summary>
    void Save(Dictionary<string, object?> data);
}

/// <summary>Facts about the machine, the frame rate, and the stores that are saved on pause and quit.</summary>
public static class AppManager
{
    static readonly List<IStoreable> storeables = [];
    static int mFrameRate = 60;

    public static string? DeviceToken { get; set; }
    public static string? DeviceModel { get; private set; }
    public static string? DeviceName { get; private set; }
    public static string? DeviceUniqueIdentifier { get; private set; }
    public static string? OperatingSystem { get; private set; }
    public static string? GraphicsDeviceName { get; private set; }

    /// <summary>Megabytes.</summary>
    public static int MemSize { get; private set; }
    public static int AvailableMemSize { get; private set; }
    public static int ProcessorCount { get; private set; }
    public static float RefDpi { get; private set; }
    public static QualityType GfxMode { get; private set; }
    public static QualityType MemMode { get; private set; }

    /// <summary>The servers know the game as an app of this kind.</summary>
    public static AppDeviceType DeviceType => AppDeviceType.ANDROID;
    public static string DeviceTypeString => DeviceType.ToString();
    public static string DeviceID => (DeviceTypeString + DeviceUniqueIdentifier).Replace("-", "").ToLowerInvariant();

    /// <summary>
    /// The fraction is cut off, so 1.9 seconds give 1; ClientTimeMSec keeps it.
    /// </summary>
    public static int ClientTimeSec => (int)(DeviceClock.UtcNow - DateTime.UnixEpoch).TotalSeconds;
    public static double ClientTimeMSec => (DeviceClock.UtcNow - DateTime.UnixEpoch).TotalMilliseconds;
    public static bool HasNetwork => Device.Reachability != Reachability.None;
    public static bool IsCarrierData => Device.Reachability == Reachability.MobileData;
    public static string ClientStoragePath => Folders.Data + "/";
    public static string ClientDataStoragePath => ClientStoragePath + "Data//";

    public static void Initialize(int frameRate)
    {
        // Kept because Pause lowers the target rate to 1 and Resume needs the old value.
        mFrameRate = frameRate;
        DeviceModel = Compact(Device.Model);
        DeviceName = Compact(Device.Name);
        GraphicsDeviceName = Compact(Device.GraphicsName);
        // A reading below 1 gets 4096 added, so 0 counts as 4096 megabytes.
        MemSize = Device.MemoryMegabytes < 1 ? Device.MemoryMegabytes + 4096 : Device.MemoryMegabytes;
        AvailableMemSize = -1;
        Clock.TargetFrameRate = mFrameRate;
    }

    /// <summary>Saves the stores and lets the game rest at one frame a second.</summary>
    public static void Pause()
    {
        SaveStoreables();
        Clock.TargetFrameRate = 1;
    }

    public static void Resume() => Clock.TargetFrameRate = mFrameRate;

    public static void Quit() => Pause();

    public static void AddStoreable(IStoreable store, bool autoLoad)
    {
        // Stores aren't checked for duplicates: one added twice is saved twice, and
        // RemoveStoreable takes out one entry per call.
        storeables.Add(store);
        if (autoLoad)
            LoadStoreable(store);
    }

    public static void RemoveStoreable(IStoreable store) => storeables.Remove(store);

    public static void LoadStoreable(IStoreable store)
    {
        var shared = ShareObject.GetLocal(store.Path);
        if (shared.Size > 0)
            store.Load(shared.Data);
    }

    public static void SaveStoreable(IStoreable store)
    {
        // GetLocal gives the same ShareObject for the same path each time, so two stores with one
        // Path share their entries. Flush must follow Save, as it writes what the map holds at
        // that moment.
        var shared = ShareObject.GetLocal(store.Path);
        store.Save(shared.Data);
        shared.Flush();
    }

    /// <summary>
    /// Walks over a copy of the list, so a store may add or remove stores while it saves.
    /// </summary>
    public static void SaveStoreables()
    {
        // One that fails must not cost the others.
        foreach (var store in storeables.ToArray())
            EventHelper.Instance.Do(SaveStoreable, store);
        // Also what an earlier frame couldn't write.
        SettingsStore.Save();
    }

    /// <summary>
    /// Log.Info drops its text and only makes sure that the console object exists, so these calls
    /// write no lines.
    /// </summary>
    public static void PrintGlobalSetting()
    {
        Log.Info("---global setting---");
        Log.Info("device model: " + DeviceModel);
        Log.Info("device type: " + DeviceTypeString);
        Log.Info("graphics device name: " + GraphicsDeviceName);
        Log.Info("screenWidth: " + Screen.Width);
        Log.Info("screenHeight: " + Screen.Height);
        Log.Info("ref dpi: " + RefDpi);
        Log.Info("processor count: " + ProcessorCount);
        Log.Info("mem size: " + MemSize);
        Log.Info("available mem size: " + AvailableMemSize);
        Log.Info("gfx mode:" + GfxMode);
        Log.Info("mem mode: " + MemMode);
    }

    /// <summary>
    /// Makes names comparable: "My Phone 7" becomes "myphone7", whatever the system's language.
    /// </summary>
    static string Compact(string text) => text.Replace(" ", "").ToLowerInvariant();
}
