/// <summary>
/// Checks that a StopwatchItem counts as over just while it runs, and that an unknown budget type
/// is reported through the static EventHelper.OnException, which Dispose clears for the tests that
/// follow.
/// </summary>
public class StopwatchTests : IDisposable
{
    public void Dispose() => EventHelper.OnException = null;

    [Fact]
    public void Only_a_running_stopwatch_is_over()
    {
        // A budget of 0 is used up at once, so the answer depends on the running state alone.
        var item = new StopwatchItem(0L, false);
        Assert.False(item.CheckTimeOver());
        item.Start();
        Assert.True(item.CheckTimeOver());
        item.Stop();
        Assert.False(item.CheckTimeOver());
    }

    [Fact]
    public void An_unknown_budget_is_reported_and_never_over()
    {
        var reported = new List<string>();
        EventHelper.OnException = e => reported.Add(e.Message);

        var item = new StopwatchItem((StopwatchUseType)7, true);

        Assert.Equal(["未找到使用类型:7"], reported);
        Assert.False(item.CheckTimeOver());
    }
}
