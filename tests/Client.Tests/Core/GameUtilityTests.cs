/*
 * Checks the small conversions in `GameUtility`: texts to numbers and vectors, seconds to clock
 * texts, and a count to a fan of angles. The methods are static and their results are compared
 * directly.
 */
using System.Globalization;
using System.Numerics;

public class GameUtilityTests
{
    /// <summary>
    /// A fraction as in "12.0" is accepted, but a sign, a blank or a group separator makes the
    /// result 0 and not an exception.
    /// </summary>
    [Theory]
    [InlineData("12", 12)]
    [InlineData("12.0", 12)]
    [InlineData("-12", 0)]
    [InlineData(" 12", 0)]
    [InlineData("1,200", 0)]
    [InlineData("abc", 0)]
    [InlineData(null, 0)]
    public void Only_plain_digits_are_a_number(string? text, int number) => Assert.Equal(number, GameUtility.ParseInt(text));

    [Fact]
    public void Places_read_alike_in_every_culture()
    {
        var before = CultureInfo.CurrentCulture;
        // German uses the comma for decimals, so reading "1.5" by the current culture would give
        // 15. The old culture is put back for later tests.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            Assert.Equal(new Vector3(1.5f, -2, 3), GameUtility.LoadVector3ByStr("1.5#-2#3"));
            Assert.Equal(Vector3.Zero, GameUtility.LoadVector3ByStr("1#2"));
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void Times_fill_their_format()
    {
        Assert.Equal("1:02:05", GameUtility.TimeFormat_HH_MM_SS(3725));
        // 90061 seconds are one day, one hour, one minute and one second; `daytohour` turns the
        // day into 24 more hours.
        Assert.Equal("25:01:01", GameUtility.TimeFormat_HH_MM_SS(90061, daytohour: true));
        Assert.Equal("62:05", GameUtility.TimeFormat_MM_SS(3725));
        Assert.Equal("01:02:05", GameUtility.TimeFormatDD_HH_MM_SS(3725));
        // With a day to show, the seconds part of the pattern is left out, though one second
        // remains.
        Assert.Equal("01天01时01分", GameUtility.TimeFormatDD_HH_MM_SS(90061, "dd天hh时mm分ss秒"));
    }

    [Fact]
    public void Angles_fan_out_around_zero()
    {
        Assert.Equal([10, -10, 20, -20, 0], GameUtility.GetAngleArrayByParm(5, 10));
        // An even count has no middle, so it starts at half a step in whole numbers: 15 / 2 = 7,
        // then 7 + 15 = 22. An odd count uses full steps and puts 0 last.
        Assert.Equal([7, -7, 22, -22], GameUtility.GetAngleArrayByParm(4, 15));
        Assert.Equal([0], GameUtility.GetAngleArrayByParm(1, 10));
        Assert.Empty(GameUtility.GetAngleArrayByParm(0, 10));
    }
}
