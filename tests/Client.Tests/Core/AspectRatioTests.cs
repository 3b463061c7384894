/*
 * Checks how a screen size is fitted to the 1080 by 1920 layout: one side keeps its length and the
 * other grows, up to a limit.
 */
using System.Numerics;

public class AspectRatioTests : ClientTest
{
    /// <summary>
    /// At 1080 by 2640 the height stops at 1080 * 2.2 = 2376, and 2376 / 1920 = 1.2375. Both tablet
    /// rows end at 1920 * 3 / 4 = 1440, and 1440 / 1080 = 1.3333.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 1080, 1920, true, 1)]
    [InlineData(1080, 2340, 1080, 2340, false, 1.21875)]
    [InlineData(1080, 2640, 1080, 2376, false, 1.2375)]
    [InlineData(1536, 2048, 1440, 1920, true, 1.3333)]
    [InlineData(2048, 1536, 1440, 1920, true, 1.3333)]
    public void One_side_grows_within_the_accepted_shapes(float width, float height, float x, float y, bool wider, float multiple)
    {
        var info = new AspectRatioInfo(new Vector2(1, 2.2f), new Vector2(3, 4), new Vector2(1080, 1920));
        info.CalculationNowResolution(new Vector2(width, height));

        Assert.Equal(x, info.NowResolution.X, 1f);
        Assert.Equal(y, info.NowResolution.Y, 1f);
        Assert.Equal(wider, info.IsEnlargeWidth);
        Assert.Equal(multiple, info.EnlargeMultiple, 0.0001f);
    }
}
