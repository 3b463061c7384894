/*
 * Checks the event bus: Notify only queues, Update hands out what is queued, NotifyImmediate runs
 * the handlers on the spot, and DeliverEarly brings forward the events of one name. The handlers
 * write into the shared log, so the asserts see what was delivered and in which order. xUnit
 * builds a new instance for every test, so bus and log start out empty.
 */
using Orvex.Engine;
using Orvex.UI;

public class NotificationManagerTests : ClientTest
{
    readonly NotificationManager bus = new();
    readonly List<string> log = [];

    [Fact]
    public void An_event_arrives_in_the_next_delivery_with_its_value()
    {
        // A lone argument reaches the handler bare, no argument as an empty array, several as one
        // array, and a null array as null.
        bus.Add("one", v => log.Add(
                v switch
                {
                    object?[] all => $"array of {all.Length}",
                    null => "null",
                    _ => v.ToString()!,
                }
            ));
        bus.Notify("one", 7);
        bus.Notify("one");
        bus.Notify("one", 1, 2);
        bus.Notify("one", (object?[]?)null);
        bus.Notify("nobody listens", 7);
        Assert.Empty(log);
        bus.Update();
        Assert.Equal(["7", "array of 0", "array of 2", "null"], log);
    }

    [Fact]
    public void What_a_handler_raises_waits_for_a_frame_without_fresh_events()
    {
        bus.Add("first", () =>
        {
            log.Add("first");
            bus.Notify("second");
        });
        bus.Add("second", () => log.Add("second"));
        bus.Notify("first");
        bus.Update();
        // The event raised during the first Update is still held back here; the third Update
        // delivers it.
        bus.Update();
        Assert.Equal(["first"], log);
        bus.Update();
        Assert.Equal(["first", "second"], log);
    }

    [Fact]
    public void What_must_show_at_once_is_delivered_early_in_its_order_and_only_once()
    {
        bus.Add("map", v => log.Add($"map {v}"));
        bus.Add("other", () => bus.Notify("map", "from a handler"));
        bus.Notify("other");
        bus.Update();
        bus.Notify("map", "last");
        bus.Notify("other");
        // Fresh events go before those raised by handlers, so "last" overtakes the older one. The
        // queued "other" is not run: it would raise "map" again, and the second call would log a
        // third entry.
        bus.DeliverEarly("map");
        Assert.Equal(["map last", "map from a handler"], log);
        bus.DeliverEarly("map");
        Assert.Equal(2, log.Count);
    }

    [Fact]
    public void A_failing_handler_is_logged_and_the_others_run()
    {
        bus.Add("it", () => throw new InvalidOperationException("broken"));
        bus.Add("it", () => log.Add("ran"));
        bus.NotifyImmediate("it");
        Assert.Equal(["ran"], log);
        Assert.StartsWith("CallbackError:it : System.InvalidOperationException: broken", TakeErrors().Single());
    }

    [Fact]
    public void A_name_keeps_its_kind_of_handler_for_good()
    {
        MsgCallbackForVoid handler = () => log.Add("void");
        bus.Add("it", handler);
        // Adding the same delegate twice registers it once, so one notification logs one entry.
        bus.Add("it", handler);
        bus.NotifyImmediate("it");
        Assert.Single(log);
        bus.Remove("it", handler);
        // Removing the handler does not free the name for a handler that takes a value.
        var failure = Assert.Throws<InvalidOperationException>(() => bus.Add("it", (object? _) => { }));
        Assert.Equal("重复类型注册消息", failure.Message);
    }
}
