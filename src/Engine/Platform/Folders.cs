using System.Reflection;

namespace Orvex.Engine;

/// <summary>The folders the game may use, named after its program. Tests use folders of their own.</summary>
public static class Folders
{
    static readonly string AppName = Assembly.GetEntryAssembly()?.GetName().Name ?? "Game";

    /// <summary>Survives the program: settings, downloads, logs. The game's own; it may delete what it finds there.</summary>
    public static string Data { get; set; } =
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            AppName
        );

    /// <summary>May vanish between two starts.</summary>
    public static string Cache { get; set; } = Path.Combine(Path.GetTempPath(), AppName);

    /// <summary>The files that came with the program; read only.</summary>
    public static string Shipped { get; set; } = Path.Combine(AppContext.BaseDirectory, "shipped");
}
