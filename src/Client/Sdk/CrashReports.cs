using System.Globalization;

/// <summary>Writes down what has ended the program, for whoever mends it.</summary>
static class CrashReports
{
    static bool isOn;

    /// <summary>The short id of who is playing.</summary>
    public static string? Player { get; set; }

    /// <param name="isDetailed">Notes the program's state too.</param>
    public static void Start(bool isDetailed)
    {
        if (isOn)
            return;
        isOn = true;
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => Write(crash.ExceptionObject, isDetailed);
    }

    static void Write(object error, bool isDetailed)
    {
        var time = DeviceClock.UtcNow.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        var state = isDetailed ? $"{DeviceInfo.GetModelVersion()}, {GC.GetTotalMemory(false) >> 20} MB\n" : "";
        try
        {
            File.AppendAllText(
                Path.Combine(Folders.Data, "crash.log"),
                $"{time} {GlobalConstants.ClientVersion} {Player}\n{state}{error}\n\n"
            );
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(error);
        }
    }
}
