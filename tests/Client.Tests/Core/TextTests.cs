/// <summary>
/// Checks how numbers and strings are turned into text for display: shortened counts, Roman
/// numerals, changes of letters and formatting that does not fail. The helpers are called directly
/// with values on both sides of each threshold.
/// </summary>
public class TextTests
{
    /// <summary>
    /// Thousands begin at 100000 in general but at 10000 on boxes, millions at 10000000 for both.
    /// The rest is cut, not rounded, so 9999999 gives 9999K. Negative counts stay as they are.
    /// </summary>
    [Theory]
    [InlineData(99999, "99999", "99K")]
    [InlineData(100000, "100K", "100K")]
    [InlineData(9999, "9999", "9999")]
    [InlineData(10000, "10000", "10K")]
    [InlineData(9999999, "9999K", "9999K")]
    [InlineData(10000000, "10M", "10M")]
    [InlineData(0, "0", "0")]
    [InlineData(-250000, "-250000", "-250000")]
    public void Counts_are_shortened(int count, string text, string boxText)
    {
        Assert.Equal(text, NumHelper.ToNumberString(count));
        Assert.Equal(text, NumHelper.ToNumberString((long)count));
        Assert.Equal(boxText, NumHelper.ToBoxNumberString(count));
    }

    /// <summary>
    /// A count below 10000 is shortened if it is a whole number of hundreds; 2450 is not, so it
    /// stays in full.
    /// </summary>
    [Theory]
    [InlineData(900, "900")]
    [InlineData(2400, "2.4K")]
    [InlineData(2450, "2450")]
    [InlineData(28000, "28K")]
    [InlineData(100050, "100K")]
    public void Small_cells_write_round_thousands_short(int count, string text) => Assert.Equal(text, NumHelper.ToCellString(count));

    [Fact]
    public void Large_counts_stay_in_millions()
    {
        Assert.Equal("5000M", NumHelper.ToNumberString(5000000000));
        // The number of millions would be about 9.2 trillion; it stops at the largest int.
        Assert.Equal("2147483647M", NumHelper.ToNumberString(long.MaxValue));
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(4, "Ⅳ")]
    [InlineData(10, "Ⅹ")]
    [InlineData(11, "")]
    public void Roman_numerals(int number, string text) => Assert.Equal(text, NumHelper.ToRome(number));

    [Fact]
    public void Letters_change_without_touching_the_given_text()
    {
        const string path = "Assets/ICON İÄ x";

        // Only ASCII letters change; İ and Ä stay as they are.
        Assert.Equal("assets/icon İÄ x", path.ToLower2());
        Assert.Equal("ASSETS/ICON İÄ X", path.ToUpper2());
        Assert.Equal("Assets/ICON_İÄ_x", path.Replace2(' ', '_'));
        Assert.Equal("Assets/ICON İÄ x", path);
    }

    /// <summary>
    /// One argument is passed, so {1} has nothing to stand for and the format itself is returned
    /// instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("{0} of {1}", "{0} of {1}")]
    [InlineData("{0", "{0")]
    [InlineData("{0}!", "1.5!")]
    public void A_format_that_does_not_fit_comes_back_as_it_is(string format, string text) =>
        Assert.Equal(text, format.FormatException(1.5));
}
