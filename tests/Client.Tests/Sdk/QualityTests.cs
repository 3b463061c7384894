/*
 * Pins the limits between the quality levels, for telephones by their figures and for iPads by
 * their model name.
 */
using static QualityLv;

public sealed class QualityTests
{
    /// <summary>
    /// At 1521 MHz, 1601 of memory gives high even with 100 of video; with 1600 of memory, 1023 of
    /// video gives medium.
    /// </summary>
    [Theory]
    [InlineData(1489, 4096, 8000, low)]
    [InlineData(1520, 1024, 1600, medium)]
    [InlineData(1520, 511, 8000, low)]
    [InlineData(1521, 4096, 1124, low)]
    [InlineData(1521, 100, 1601, high)]
    [InlineData(1521, 1024, 1125, high)]
    [InlineData(1521, 1023, 1600, medium)]
    public void A_telephone_is_rated_by_its_processor_first(int megahertz, int video, int memory, QualityLv level) =>
        Assert.Equal(level, CustomQualitySetting.DeviceInfo.ComputeHardwarePerformance(megahertz, video, memory));

    /// <summary>
    /// Upper and lower case count, so "ipad3,6" misses the entry for low and comes out as high.
    /// </summary>
    [Theory]
    [InlineData("iPad3,6", low)]
    [InlineData("iPad4,1", medium)]
    [InlineData("ipad3,6", high)]
    public void A_model_counts_only_by_its_exact_name(string model, QualityLv level) =>
        Assert.Equal(level, IOSDefine.GetDeviceLevel(model));
}
