using System.Globalization;

/// <summary>Time-out and retries of a download: given values until the constants table is there.</summary>
sealed class DownloadSettings(float timeout)
{
    bool isSetConstants;

    public float Timeout { get; private set; } = timeout;

    /// <summary>Attempts after the first one.</summary>
    public int Retries { get; private set; } = 2;

    /// <summary>Takes the table's values once it has them.</summary>
    public void Read()
    {
        if (isSetConstants || ConfConstants.Get("Single_Download_Overtime") is not { } overtime)
            return;
        isSetConstants = true;
        Timeout = float.TryParse(overtime.value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var seconds)
            ? seconds
            : 0;
        if (ConfConstants.Get("Single_Download_retrytime") is { } attempts)
            Retries = (int.TryParse(attempts.value, CultureInfo.InvariantCulture, out var count) ? count : 0) - 1;
    }
}
