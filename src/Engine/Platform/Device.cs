using System.Runtime.InteropServices;

namespace Orvex.Engine;

public enum PlatformKind
{
    Windows,
    Mac,
    Linux,
}

public enum Reachability
{
    None,
    MobileData,
    LocalNetwork,
}

/// <summary>What the game may know of the machine it runs on.</summary>
public static class Device
{
    const string IdSetting = "deviceId";

    public static PlatformKind Platform { get; } =
        OperatingSystem.IsWindows() ? PlatformKind.Windows
        : OperatingSystem.IsMacOS() ? PlatformKind.Mac
        : PlatformKind.Linux;

    public static string Name => Environment.MachineName;

    public static string Model { get; } = $"{RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}";

    public static string OperatingSystemVersion => RuntimeInformation.OSDescription;

    /// <summary>Tells this player's installation from all others. Made at random once, and kept with the settings.</summary>
    public static string UniqueId
    {
        get
        {
            if (SettingsStore.GetText(IdSetting) is { Length: > 0 } id)
                return id;
            id = Guid.NewGuid().ToString("N");
            SettingsStore.SetText(IdSetting, id);
            SettingsStore.Save();
            return id;
        }
    }

    /// <summary>The graphics device's name; the window fills it in.</summary>
    public static string GraphicsName { get; set; } = "";

    public static int MemoryMegabytes { get; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>OpenGL doesn't tell; a graphics device that shares the main memory gets up to half of it.</summary>
    public static int VideoMegabytes => MemoryMegabytes / 2;

    /// <summary>0 when the system doesn't tell.</summary>
    public static int ProcessorMegahertz { get; } = ReadMegahertz();

    /// <summary>Always the local kind: the game's servers may run on this machine, which needs no cable to reach them.</summary>
    public static Reachability Reachability => Reachability.LocalNetwork;

    /// <summary>Keeps the screen from going dark; the window follows it.</summary>
    public static bool KeepAwake { get; set; }

    /// <summary>The system clipboard; the window connects it.</summary>
    public static IClipboard Clipboard { get; set; } = new OwnClipboard();

    /// <summary>Shows an address in the player's browser. Only web addresses are opened.</summary>
    public static bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttp && uri.Scheme != Uri.UriSchemeHttps)
        {
            LogHub.Warning("An address was not opened: it is no web address.");
            return false;
        }
        return Opener(uri);
    }

    /// <summary>How an address reaches the browser; tests replace it.</summary>
    public static Func<Uri, bool> Opener { get; set; } =
        static uri =>
        {
            try
            {
                using var process = System.Diagnostics.Process.Start(
                    new System.Diagnostics.ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true }
                );
                return true;
            }
            catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException)
            {
                LogHub.Warning($"No browser could be opened: {e.Message}");
                return false;
            }
        };

    static int ReadMegahertz()
    {
        if (!OperatingSystem.IsLinux() || !File.Exists("/proc/cpuinfo"))
            return 0;
        var line = File.ReadLines("/proc/cpuinfo").FirstOrDefault(static l => l.StartsWith("cpu MHz", StringComparison.Ordinal));
        return
            line is not null
            && float.TryParse(line.AsSpan(line.IndexOf(':') + 1), System.Globalization.CultureInfo.InvariantCulture, out var mhz)
            ? (int)mhz
            : 0;
    }

    sealed class OwnClipboard : IClipboard
    {
        public string Text { get; set; } = "";
    }
}

public interface IClipboard
{
    string Text { get; set; }
}
