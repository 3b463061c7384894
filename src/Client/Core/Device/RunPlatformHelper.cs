using System.Text.Json;

/// <summary>What kind of program and network the game runs on.</summary>
public static class RunPlatformHelper
{
    /// <summary>The name by which the stores and the lobby know the game.</summary>
    public const string PackageName = "net.kettlehelm.game";

    const string ModelList = "Resources/DeviceInfo.txt";

    static readonly JsonSerializerOptions json = new() { IncludeFields = true };

    static DeviceInfo? deviceInfo;

    public static bool IsAndroid() => false;

    public static bool IsIPhone() => false;

    public static bool IsEditor() => false;

    public static bool IsWindowsEditor() => false;

    public static bool IsWindowsPlayer() => IsWindows();

    public static bool IsWindows() => Device.Platform == PlatformKind.Windows;

    /// <summary>The folder name in the paths of bundles, here and on the content server.</summary>
    public static string Platfrom() => "android";

    public static bool isWIFI() => Device.Reachability == Reachability.LocalNetwork;

    public static bool isCarrierNet() => Device.Reachability == Reachability.MobileData;

    public static bool isNetReachable() => Device.Reachability != Reachability.None;

    /// <summary>What the package's list of models says of this device. A package without a list knows none.</summary>
    public static DeviceInfo DeviceInfo() => deviceInfo ??= ReadModels(Path.Combine(Folders.Shipped, ModelList), Device.Model);

    /// <summary>The model's entry, else that of the platform's unknown models, else a modest guess.</summary>
    public static DeviceInfo ReadModels(string path, string model)
    {
        var models = File.Exists(path) ? JsonSerializer.Deserialize<Dictionary<string, DeviceInfo>>(File.ReadAllText(path), json) : null;
        var unknown =
            IsAndroid() ? "Unknown_Android"
            : IsIPhone() ? "Unknown_iPhone"
            : "Unknown";
        return models?.GetValueOrDefault(model)
            ?? models?.GetValueOrDefault(unknown)
            ?? new() { DeviceModel = "UnknownNull", RAMSize = 2048 };
    }
}
