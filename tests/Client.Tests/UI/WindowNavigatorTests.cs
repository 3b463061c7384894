/*
 * Drives a WindowNavigator with fake windows whose loading the test controls. Show leads to
 * TestWindow.Load, which keeps the completion callback until Arrive builds a root and calls it, so
 * a test can hide, ask again or leave in between. The windows write their opening, closing and
 * data to a shared static log, which the tests compare in order. The navigator makes the windows
 * from their type, so what has to be set before that is static, and the constructor resets it for
 * each test.
 */
using Orvex.Engine;
using Orvex.UI;

/// <summary>The rules by which windows open, stack, replace each other and close.</summary>
public class WindowNavigatorTests : ClientTest
{
    static readonly List<string> log = [];

    /// <summary>A window whose template arrives when the test says so.</summary>
    class TestWindow : UIWindow
    {
        /// <summary>
        /// Set while a load is under way and null otherwise.
        /// </summary>
        Action<IView>? completion;

        public static bool LoadsAtOnce = true;
        public static Sprite? Picture;
        public Action? WhenOpened;
        public Action? WhenLeft;
        public bool LoadFails;
        public bool CoversAll;
        public int Loads;

        protected override bool IsFullScreen => CoversAll;

        /// <summary>
        /// Does nothing once there is a root. While a load is pending, a further request just swaps
        /// the callback, so the last one wins and Loads stays at 1.
        /// </summary>
        public override void Load(string? templateName, Action<IView>? onComplete, Action<float, string>? onProgress, bool isAsync)
        {
            if (ViewRoot != null)
                return;
            var isFirst = completion == null;
            completion = onComplete;
            if (!isFirst)
                return;
            Loads++;
            if (LoadsAtOnce)
                Arrive();
        }

        public override void Dispose()
        {
            // Without its callback a late Arrive does nothing, so a disposed window can't come
            // back.
            completion = null;
            base.Dispose();
        }

        public void Arrive()
        {
            if (completion == null)
                return;
            // A failed load still calls back. The missing ViewRoot is what tells the navigator.
            if (!LoadFails)
            {
                var root = new SceneObject($"window {Id}");
                root.AddComponent<Canvas>();
                root.AddComponent<Image>().Sprite = Picture;
                root.AddComponent<LanguageText>();
                ViewRoot = root;
            }
            var done = completion;
            // Cleared before the call, so that a Load made from within the callback counts as a
            // new first one.
            completion = null;
            done?.Invoke(this);
        }

        public override void OnBack() => WhenLeft?.Invoke();

        protected override void OnOpen()
        {
            base.OnOpen();
            log.Add($"open {Id}");
            WhenOpened?.Invoke();
        }

        protected override void OnClose()
        {
            base.OnClose();
            log.Add($"close {Id}");
        }

        /// <summary>
        /// Requests without data leave no trace in the log, which keeps the expected texts short.
        /// </summary>
        protected override void OnData()
        {
            if (Data != null)
                log.Add($"data {Id} {Data}");
        }
    }

    readonly WindowNavigator navigator;
    readonly Transform container;

    public WindowNavigatorTests()
    {
        log.Clear();
        TestWindow.LoadsAtOnce = true;
        container = new SceneObject("windows").Transform;
        navigator = new(container, 0.7f, null);
        // Code that goes through the static WindowManager now reaches this navigator too.
        WindowManager.Navigator = navigator;
    }

    void Register(int id, int level = 1, bool modal = false, bool autoHide = false, bool manual = false) =>
        navigator.RegistWindow(id, typeof(TestWindow), "t", "t", modal, autoHide, AlignType.Center, manual, level, false, "");

    TestWindow Window(int id) => (TestWindow)navigator.GetWindow(id)!;

    void Show(int id, object? data = null) => navigator.ShowWindow(id, data, null, -1, AlignType.None);

    /// <summary>
    /// Empties the log as it reads it, so the next check sees what happened since this one.
    /// </summary>
    string Log()
    {
        var text = string.Join(", ", log);
        log.Clear();
        return text;
    }

    [Fact]
    public void A_window_replaces_those_that_are_not_on_a_lower_level()
    {
        Register(1);
        Register(2);
        Register(3, level: 2);
        Register(4);
        Register(5, manual: true);
        Show(5);
        Show(1);
        Show(2);
        Show(3);
        // 5 is manual and is never replaced here. 2 pushed out 1 on the same level, while 3 on
        // level 2 left the lower 2 alone.
        Assert.Equal([5, 2, 3], navigator.ActiveWindows);
        Show(4);
        Assert.Equal([5, 4], navigator.ActiveWindows);
        // Those replaced close from the top down, 3 before 2, and before the new window opens. The
        // list of inactive ones keeps that order of closing, and the last to close is the previous
        // window.
        Assert.Equal("open 5, open 1, close 1, open 2, open 3, close 3, close 2, open 4", Log());
        Assert.Equal([1, 3, 2], navigator.InActiveWindows);
        Assert.Equal(2, navigator.PreviousWindow);
    }

    [Fact]
    public void An_open_window_only_gets_the_new_data()
    {
        Register(1);
        Register(2, level: 2);
        Show(1, "a");
        Show(2);
        Log();
        Show(1, "b");
        Assert.Equal("data 1 b", Log());
        // Showing the lower window again neither closes the one above it nor changes their order.
        Assert.Equal([1, 2], navigator.ActiveWindows);
    }

    [Fact]
    public void The_last_request_wins_while_a_template_loads()
    {
        Register(1);
        TestWindow.LoadsAtOnce = false;
        Show(1, "a");
        navigator.HideWindow(1);
        Show(1, "b");
        // A loading window already counts as active. IsOpen turns true when its template has
        // arrived.
        Assert.Equal([1], navigator.ActiveWindows);
        Window(1).Arrive();
        // "a" is never delivered, and the data arrives before the opening, so OnOpen can rely on
        // it.
        Assert.Equal("data 1 b, open 1", Log());
        Assert.True(navigator.IsOpen(1));
        Assert.Equal(1, Window(1).Loads);
    }

    [Fact]
    public void Hidden_while_loading_it_opens_and_closes_once()
    {
        Register(1);
        TestWindow.LoadsAtOnce = false;
        Show(1);
        navigator.HideWindow(1);
        Window(1).Arrive();
        // Hiding doesn't cancel the load: the window opens on arrival and closes right away, so
        // both hooks run as a pair.
        Assert.Equal("open 1, close 1", Log());
        Assert.False(navigator.IsActive(1));
        Assert.Equal([1], navigator.InActiveWindows);
    }

    [Fact]
    public void What_loads_while_the_player_leaves_opens_only_when_it_is_asked_for_again()
    {
        Register(1);
        TestWindow.LoadsAtOnce = false;
        Show(1, "his");
        // Unlike HideWindow, this makes the pending request void: the arrival opens nothing.
        navigator.Vacate();
        Window(1).Arrive();
        Assert.Equal("", Log());
        Assert.False(navigator.IsActive(1));

        Show(1, "hers");
        Window(1).Arrive();
        Assert.Equal("data 1 hers, open 1", Log());
    }

    [Fact]
    public void A_window_may_close_itself_while_it_opens()
    {
        Register(1);
        // Runs inside OnOpen, while ShowWindow is still at work. The navigator must not list the
        // window as active afterwards.
        Window(1).WhenOpened = () => navigator.HideWindow(1);
        Show(1);
        Assert.Empty(navigator.ActiveWindows);
        Assert.False(navigator.IsActive(1));
        Assert.False(Window(1).ViewRoot!.ActiveSelf);
    }

    [Fact]
    public void A_template_that_fails_leaves_everything_as_it_was_and_can_be_tried_again()
    {
        Register(1);
        Register(2);
        Show(1);
        Window(2).LoadFails = true;
        Show(2);
        // Both are on level 1, so 2 would replace 1. That has to wait until the template is there,
        // or a failed load would leave an empty screen.
        Assert.Equal([1], navigator.ActiveWindows);
        Assert.Contains("Window 2 can't be shown", TakeErrors().Single());
        Window(2).LoadFails = false;
        Show(2);
        Assert.Equal([2], navigator.ActiveWindows);
    }

    [Fact]
    public void An_unknown_id_opens_nothing_and_is_reported()
    {
        Register(1);
        Show(1);
        Show(99);
        navigator.PreInitWindow(98, 1);
        Assert.Equal([1], navigator.ActiveWindows);
        Assert.Equal(2, TakeErrors().Count);
    }

    [Fact]
    public void A_prepared_window_waits_closed_and_opens_without_a_load()
    {
        Register(1, level: 2);
        navigator.PreInitWindow(1, 1);
        Assert.False(navigator.IsActive(1));
        Assert.False(Window(1).ViewRoot!.ActiveSelf);
        Assert.Equal("", Log());
        Show(1);
        Assert.Equal((1, "open 1"), (Window(1).Loads, Log()));
        // Registered with level 2 but prepared with 1, and the later Show with its -1 leaves that
        // as it is.
        Assert.Equal(1, navigator.GetWindowData(1)!.Level);
    }

    [Fact]
    public void The_blocker_lies_directly_below_the_topmost_modal_window()
    {
        Register(1, level: 1, modal: true);
        Register(2, level: 2, modal: true, autoHide: true);
        Register(3, level: 3);
        Show(1);
        Show(2);
        Show(3);
        // Later children are drawn on top. Window 3 isn't modal, so the blocker stays below window
        // 2 and doesn't follow the topmost window.
        Assert.Equal(["window 1", "ModalBlocker", "window 2", "window 3"], Children());
        navigator.HideWindow(3);
        Assert.Equal(["window 1", "ModalBlocker", "window 2"], Children());
        Window(2).WhenLeft = static () => log.Add("left");
        Blocker().OnPointerDown(new());
        Blocker().OnPointerClick(new());
        // Press and click both hit the blocker of an autoHide window, so it is told through OnBack
        // first and then closed.
        Assert.EndsWith("left, close 2", Log());
        Assert.Equal(["ModalBlocker", "window 1"], Children());

        // The press was meant for what lay there before.
        Blocker().OnPointerDown(new());
        Show(2);
        // The press began when window 1 was on top. Window 2 came in between, so this click must
        // not close it, even though it has autoHide.
        Blocker().OnPointerClick(new());
        Assert.True(navigator.IsOpen(2));
        navigator.HideWindow(2);
        Blocker().OnPointerDown(new());
        Blocker().OnPointerClick(new());
        // A full press and click, but window 1 was registered without autoHide.
        Assert.True(navigator.IsOpen(1));
        navigator.HideWindow(1);
        // The blocker goes a moment after the last modal window, which is why time has to pass
        // before the list is empty.
        EngineLoop.Run(0.1f);
        Assert.Empty(Children());

        List<string> Children() => [.. container.Children.Where(static c => c.SceneObject.ActiveSelf).Select(static c => c.Name)];

        UIEventListener Blocker() => container.Find("ModalBlocker")!.GetComponent<UIEventListener>()!;
    }

    [Fact]
    public void The_blocker_stays_from_one_modal_window_to_the_next()
    {
        Register(1, modal: true);
        Register(2, modal: true);
        Show(1);
        TestWindow.LoadsAtOnce = false;
        navigator.HideWindow(1);
        EngineUtil.SetFrameOut(2, () => Show(2));
        // The step is in the loop's increment, so the first check comes before any frame has
        // passed. Window 2 is asked for after two frames and then keeps loading, and the blocker
        // must bridge both gaps.
        for (var frame = 0; frame < 10; frame++, EngineLoop.Step(1 / 60f))
            Assert.True(IsDim());
        Window(2).Arrive();
        Assert.True(IsDim());
        navigator.HideWindow(2);
        EngineLoop.Run(0.1f);
        Assert.False(IsDim());

        bool IsDim() => container.Find("ModalBlocker")!.SceneObject.ActiveSelf;
    }

    [Fact]
    public void Nothing_is_dimmed_while_a_full_screen_window_comes_or_goes()
    {
        Register(1, modal: true);
        Register(2, level: 2, modal: true);
        Window(1).CoversAll = true;
        Show(1);
        // The blocker is there, but fully transparent, because the window above it covers the
        // screen anyway.
        Assert.Equal(0, Darkness());
        Show(2);
        Assert.True(Darkness() > 0);
        navigator.HideWindow(2);
        navigator.HideWindow(1);
        // It must also stay transparent while the covering window leaves, or the screen would
        // flash dark.
        Assert.Equal(0, Darkness());

        float Darkness() => container.Find("ModalBlocker")!.GetComponent<Image>()!.Color.A;
    }

    [Fact]
    public void The_back_key_is_used_up_by_any_window()
    {
        Assert.False(navigator.HidePopWindow());
        Register(1);
        Show(1);
        Assert.True(navigator.HidePopWindow());
        Assert.Empty(navigator.ActiveWindows);
        TestWindow.LoadsAtOnce = false;
        Register(2);
        Show(2);
        Assert.True(navigator.HidePopWindow());
        // The key is used up, yet the loading window is not called off.
        Assert.True(navigator.IsLoading(2));
    }

    [Fact]
    public void Hiding_all_ends_whatever_the_windows_do()
    {
        Register(1, manual: true);
        Register(2);
        Show(1);
        Show(2);
        navigator.UnRegistWindow(1);
        // Setting -1 hides all windows. Window 1 is still open but no longer registered, so a loop
        // that waits for it to close in the normal way might never end.
        navigator.CurrentWindow = -1;
        Assert.Empty(navigator.ActiveWindows);
        Assert.Equal(-1, navigator.CurrentWindow);
    }

    [Fact]
    public void A_window_that_fails_at_its_opening_can_still_be_closed()
    {
        Register(1);
        Window(1).WhenOpened = static () => throw new InvalidOperationException("no hero");
        Show(1);
        // The exception is logged and not passed on, and the window counts as open, so that the
        // back key can still reach it.
        Assert.True(navigator.IsOpen(1));
        navigator.HidePopWindow();
        Assert.Empty(navigator.ActiveWindows);
        Assert.Equal(["InvalidOperationException: no hero"], TakeErrors());
    }

    [Fact]
    public void A_window_that_a_patch_replaces_is_gone()
    {
        Register(1);
        Show(1);
        navigator.RegistWindow(1, new TestWindow(), "t", "t", false, false, AlignType.Center, false, 1, true, "");
        // The root of the replaced window is removed from the container, not just hidden.
        Assert.Equal(0, container.ChildCount);
        Assert.Empty(navigator.ActiveWindows);
    }

    [Fact]
    public void A_thousand_openings_leave_no_object_handler_or_texture_behind()
    {
        var texture = new Texture(SkiaSharp.SKImage.Create(new(1, 1)));
        TestWindow.Picture = Sprite.Of(texture);
        Register(1, modal: true);
        // One round before counting, so that what is made once and kept, such as the blocker, is
        // already included.
        OpenAndClose(1);
        var objects = Count();
        var roots = Enumerable.Range(0, 1000).Select(OpenAndClose).ToList();
        EngineLoop.Step(0.016f);
        Assert.Equal(objects, Count());
        // The windows were disposed on hiding, so none waits for reuse.
        Assert.Empty(navigator.InActiveWindows);

        // Whoever still had a handler of a window would keep it in memory. The engine's own lists may remember the last ones for a while.
        GC.Collect();
        Assert.InRange(roots.Count(static r => r.IsAlive), 0, 3);
        // The field is static and would carry the sprite on into other tests.
        TestWindow.Picture = null;
        EngineObject.DestroyNow(texture);
        // The variable still holds its reference: the engine's equality treats a destroyed object
        // as null.
        Assert.True(texture == null);

        // Counts inactive objects too, so a window that is merely hidden would be noticed.
        int Count() => Scene.Roots.Sum(static root => root.SceneObject.GetComponentsBelow<Transform>(includeInactive: true).Count);

        // Has its own stack frame, so no local of the test keeps a root alive when the garbage is
        // collected.
        WeakReference OpenAndClose(int data)
        {
            Show(1, data);
            var root = new WeakReference(Window(1).ViewRoot);
            EngineLoop.Step(0.016f);
            navigator.HideWindow(1, true);
            return root;
        }
    }
}
