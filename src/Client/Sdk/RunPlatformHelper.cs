/// <summary>What kind of program and network the game runs on.</summary>
public static class RunPlatformHelper
{
    /// <summary>The name by which the stores and the lobby know the game.</summary>
    public const string PackageName = "net.kettlehelm.game";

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
}
