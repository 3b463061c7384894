/// <summary>
/// Checks that `EventHelper` passes exceptions of subscribers to the static `OnException` instead
/// of the caller, and that null delegates are ignored. `Dispose` clears the hook, which all users
/// of the class share.
/// </summary>
public class EventHelperTests : IDisposable
{
    readonly List<Exception> reported = [];

    public EventHelperTests() => EventHelper.OnException = reported.Add;

    public void Dispose() => EventHelper.OnException = null;

    [Fact]
    public void A_throwing_subscriber_ends_its_raise_and_is_reported_once()
    {
        var called = new List<string>();
        Action<string> raise = text => called.Add("1" + text);
        raise += _ => throw new InvalidOperationException("second");
        raise += text => called.Add("3" + text);

        EventHelper.Instance.Do(raise, "a");

        // A multicast delegate stops at the first exception, so the third subscriber is not
        // reached.
        Assert.Equal(["1a"], called);
        Assert.Equal("second", Assert.Single(reported).Message);
    }

    [Fact]
    public void Nothing_set_is_nothing_done()
    {
        EventHelper.Instance.Do(null);
        EventHelper.Instance.Do(null, 1, 2, 3, 4);

        Assert.Equal(0, ((Func<int>?)null).SafeInvoke());
        Assert.Empty(reported);
    }
}
