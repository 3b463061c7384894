/*
 * Checks how an Android version is read from the system's text and compared, and how a device's
 * model is found in a JSON list.
 */
using Orvex.Engine;

public sealed class DeviceInfoTests : ClientTest
{
    /// <summary>
    /// The result is 1 when the system is newer. Parts compare as numbers, so 10 beats 9.1, and a
    /// further part wins, so 10.0 is below 10.0.1. An unreadable version such as "ten" ranks below
    /// any shown here, and a system other than Android above even 99.
    /// </summary>
    [Theory]
    [InlineData("Android OS 10 / API-29", "10", 0)]
    [InlineData("Android OS 10 / API-29", "9.1", 1)]
    [InlineData("Android OS 9", "10", -1)]
    [InlineData("android os 10.0/x", "10.0.1", -1)]
    [InlineData("Android OS 10.0.1", "10.0", 1)]
    [InlineData("Android OS 10", "ten", 1)]
    [InlineData("Android OS 10", "", 1)]
    [InlineData("Ubuntu 24.04", "99", 1)]
    public void Versions_of_Android_are_compared_part_by_part(string system, string version, int expected) =>
        Assert.Equal(expected, DeviceInfo.Compare(DeviceInfo.AndroidVersion(system), version));

    /// <summary>
    /// "Box" is looked up first, then the entry "Unknown"; without either, or without a file, the
    /// result is UnknownNull with 2048.
    /// </summary>
    [Theory]
    [InlineData("""{"Box":{"DeviceModel":"A box","RAMSize":512},"Unknown":{"DeviceModel":"Any","RAMSize":4096}}""", "A box", 512)]
    [InlineData("""{"Unknown":{"DeviceModel":"Any","RAMSize":4096}}""", "Any", 4096)]
    [InlineData("{}", "UnknownNull", 2048)]
    [InlineData(null, "UnknownNull", 2048)]
    public void A_model_that_is_not_listed_is_taken_for_an_unknown_one(string? list, string name, int memory)
    {
        var path = $"{Folders.Data}/models.txt";
        if (list != null)
            File.WriteAllText(path, list);
        var device = RunPlatformHelper.ReadModels(path, "Box");
        Assert.Equal((name, memory), (device.DeviceModel, device.RAMSize));
    }
}
