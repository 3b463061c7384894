/*
 * Steps the engine loop by hand and records in `calls` what ran, to check frame hooks, delayed
 * calls and work on scene objects. Nothing delayed happens until `EngineLoop.Step` or `Run` is
 * called, so the tests decide exactly when a frame passes. Errors are fetched with `TakeErrors`,
 * which also empties the list.
 */
using Orvex.Engine;

public class FrameTests : ClientTest
{
    readonly List<string> calls = [];

    [Fact]
    public void The_frame_hook_calls_whoever_subscribed_when_its_raise_began()
    {
        var timer = RunTimer.Instance;
        timer.OnUpdate += Once;
        timer.OnLateUpdate += () => calls.Add("late");

        EngineLoop.Step(0.01f);
        EngineLoop.Step(0.01f);

        Assert.Equal(["once", "late", "added", "late"], calls);
        Assert.Same(timer, RunTimer.Instance);

        // A named function is needed so that it can unsubscribe itself. Delegates are immutable,
        // so the raise under way keeps its old list and "added" is first called in the next frame.
        void Once()
        {
            calls.Add("once");
            timer.OnUpdate -= Once;
            timer.OnUpdate += () => calls.Add("added");
        }
    }

    [Fact]
    public void Delayed_calls_come_at_their_frame_and_time()
    {
        // A delay of 0 frames runs at once, before any step. The others run by their frame and not
        // in the order they were set.
        EngineUtil.SetFrameOut(0, () => calls.Add("0"));
        EngineUtil.SetFrameOut(2, () => calls.Add("2"));
        EngineUtil.SetFrameOut(1, () => calls.Add("1"));
        EngineUtil.SetTimeOut(0.5f, () => calls.Add("half"));
        EngineUtil.StopCoroution(EngineUtil.SetTimeOut(0.2f, () => calls.Add("stopped")));
        Assert.Equal(["0"], calls);

        EngineLoop.Step(0.1f);
        Assert.Equal(["0", "1"], calls);
        EngineLoop.Step(0.1f);
        Assert.Equal(["0", "1", "2"], calls);
        // At scale 0 the clock for `SetTimeOut` stands still, so two seconds of running bring
        // nothing. Only 0.2 of the 0.5 seconds have passed by then; the last run supplies the
        // rest.
        Clock.TimeScale = 0;
        EngineLoop.Run(2);
        Assert.Equal(3, calls.Count);
        Clock.TimeScale = 1;
        EngineLoop.Run(0.5f);
        Assert.Equal("half", calls[^1]);
    }

    [Fact]
    public void A_host_that_is_off_or_gone_takes_no_calls()
    {
        var parent = new SceneObject("parent");
        var host = new SceneObject("host", parent.Transform).Transform;
        // Only the parent is switched off, so the host's own flag is still on; what counts is
        // whether it is active in the tree. Even a delay of 0 frames is not run then, and the
        // timed variant returns null.
        parent.SetActive(false);

        EngineUtil.DelayFrameCall(0, host, () => calls.Add("frame"));
        Assert.Null(EngineUtil.DelayTimeCall(0, host, () => calls.Add("time")));
        EngineObject.DestroyNow(parent);
        EngineUtil.DelayFrameCall(0, host, () => calls.Add("frame"));
        Assert.Null(EngineUtil.DelayTimeCall(0, host, () => calls.Add("time")));

        EngineLoop.Run(1);
        Assert.Empty(calls);
    }

    [Fact]
    public void Children_are_found_near_ones_first()
    {
        var root = new SceneObject("root").Transform;
        var branch = new SceneObject("branch", root).Transform;
        var deep = new SceneObject("item_1", branch).Transform;
        var near = new SceneObject("item_2", root).Transform;

        // `item_2` wins although the branch with `item_1` was added first, because a level is
        // searched before the one below it. Here the name is a regular expression.
        Assert.Same(near, EngineUtil.FindChild(root, "^item_\\d$", true));
        // With false, `item_1` is not found, as it lies below `branch` and not directly below the
        // root.
        Assert.Null(EngineUtil.FindChild(root, "item_1", false));
        Assert.Same(deep, EngineUtil.FindChildIndexOfName(root, "_1", true));

        // The child passed in is kept. The others are switched off at once but leave the tree only
        // with the next step, whereas `DestoryAllChild` empties it immediately.
        EngineUtil.ClearChildren(root, branch.SceneObject);
        Assert.False(near.SceneObject.ActiveSelf);
        EngineLoop.Step(0.01f);
        Assert.Same(branch, Assert.Single(root.Children));
        EngineUtil.DestoryAllChild(root);
        Assert.Empty(root.Children);
    }

    [Fact]
    public void Without_a_template_nothing_is_made()
    {
        // The cast chooses the overload; a bare null would not say which one is meant.
        Assert.Null(EngineUtil.CreateObject((SceneObject?)null, null));
        Assert.Equal(["Try to Instantiate null Object."], TakeErrors());

        // The template exists but has no `Camera`, so the result is null and the message names
        // both.
        Assert.Null(EngineUtil.CreateObject<Camera>(new SceneObject("plain"), null));
        Assert.Equal(["Missing Component 'Orvex.Engine.Camera', name = plain"], TakeErrors());
    }
}
