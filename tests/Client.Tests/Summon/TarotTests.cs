/// <summary>
/// Checks the sums behind the tarot screen: progress through gem tasks of 100, 200 and 300, the
/// bar's duration, the light's path and the chance shown.
/// </summary>
public class TarotTests
{
    static readonly int[] Tasks = [100, 200, 300];

    /// <summary>
    /// 250 gems pay the first 100 and leave 150 towards 200; 700 exceeds the sum of 600, so nothing
    /// is left to fill.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 100)]
    [InlineData(100, 1, 0, 200)]
    [InlineData(250, 1, 150, 200)]
    [InlineData(700, 3, 0, 0)]
    public void Gems_fill_one_task_after_the_other(int gems, int finished, int remain, int need) =>
        Assert.Equal(new(finished, remain, need), GemTasks.After(gems, Tasks));

    /// <summary>
    /// From 120 to 350 the bar touches the second and third task, hence two seconds.
    /// </summary>
    [Theory]
    [InlineData(0, 250, 2)]
    [InlineData(120, 350, 2)]
    [InlineData(0, 100, 1)]
    [InlineData(0, 700, 3)]
    public void The_bar_takes_a_second_for_each_task(int from, int to, float seconds) =>
        Assert.Equal(seconds, GemTasks.Seconds(from, to, Tasks));

    [Fact]
    public void The_light_skips_open_cards_and_ends_on_the_drawn_one() =>
        Assert.Equal([1, 3, 4, 6, 1, 3], TarotHighlight.Stops([1, 3, 4, 6], drawn: 3, laps: 1));

    /// <summary>
    /// 1 in 100,000 is 0.001 percent, which is raised to 0.01.
    /// </summary>
    [Theory]
    [InlineData(1, 100_000, "0.01")]
    [InlineData(1, 3, "33.33")]
    public void A_card_in_play_always_shows_a_chance(int weight, int total, string shown) =>
        Assert.Equal(shown, TarotDrawCardItem.Chance(weight, total));
}
