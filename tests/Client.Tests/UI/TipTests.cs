/*
 * Exercises the static TipManager against the shipped templates: tips on the tip layer, and
 * dialogs and announcements on the top layer. A test shows something, lets Run pass time where
 * layout or timing matters, and then reads the live components below the layer, since the manager
 * hands back no object to look at. TipManager keeps its state between calls, so the order of calls
 * inside a test is part of what is tested: a later call must take over, replace or bring back what
 * an earlier one left.
 */
using System.Numerics;
using Orvex.Engine;
using Orvex.UI;

public sealed class TipTests : ShippedContentTest
{
    /// <summary>
    /// Tip coordinates start in the middle of the layer, so this size puts the edges at x = -540
    /// and 540 and y = -960 and 960. The corner test relies on these numbers.
    /// </summary>
    public TipTests() => Layer.Root.SizeDelta = new(1080, 1920);

    static Transform Layer => LayerManager.GetLayerContainer(LayerType.TipLayer)!;

    [Fact]
    public void A_tip_is_made_once_takes_each_callers_pivot_and_has_the_blocker_behind_it()
    {
        TipManager.ShowCommonTip("Food", "Feeds your heroes.", new(1000, 0));
        Run(0.5f);
        var tip = Layer.SceneObject.GetComponentsBelow<CommonTipsScript>().Single();
        // Pivot sets the Y part and X stays 0.5. The same component now shows "Iron", which proves
        // that it is reused, and the next call without a pivot must get 0.5 again rather than this
        // 1.
        TipManager.ShowCommonTip("Iron", "Builds your home.", new(0, 0), Pivot: 1);
        Assert.Equal(("Iron", new Vector2(0.5f, 1)), (tip.Text_Name.Content, tip.Transform.Pivot));
        TipManager.ShowCommonTip("Food", "Feeds your heroes.", new(0, 0));
        Assert.Equal(0.5f, tip.Transform.Pivot.Y);
        // Child 0 is the first sibling, so the blocker is drawn behind the tip.
        Assert.NotNull(Layer.GetChild(0).GetComponent<GuidePostEvent>());
        TipManager.HideAllTips(isTapped: true);
        // A hide that comes from a tap closes the tip but leaves the blocker on. It takes a second
        // hide without the flag to switch that off too.
        Assert.Equal((false, true), (tip.SceneObject.ActiveSelf, Layer.GetChild(0).SceneObject.ActiveSelf));
        TipManager.HideAllTips();
        Assert.False(Layer.GetChild(0).SceneObject.ActiveSelf);
    }

    [Theory]
    [InlineData(-540, 960)]
    [InlineData(540, -960)]
    public void Tips_stay_on_the_screen_when_they_open_in_a_corner(float x, float y)
    {
        var at = new Vector2(x, y);
        // 20 times 13 characters make 260, enough to give the tips a real size at the corner.
        var text = string.Concat(Enumerable.Repeat("A long road. ", 20));
        TipManager.ShowCommonTip("Food", text, at, Pivot: 0);
        TipManager.ShowBottomAnchorTip("Food", text, at);
        TipManager.ShowSummonTip("Odds", text, "More", text, "", "", at, Pivot: 1);
        TipManager.ShowItemTip(null, at, ConfItem.array[0].sn, true, PageTipType.Common);
        TipManager.ShowAllianceWarMenuTips(at, null, null, null);
        Run(0.5f);
        var tips = Layer.SceneObject.GetComponentsBelow<TipView>();
        // One view for each of the five calls above: showing one kind doesn't take the place of
        // another.
        Assert.Equal(5, tips.Count());
        Assert.All(tips, static tip =>
        {
            // The anchored position is where the pivot lies, so taking off pivot times size gives
            // the lower left corner. A tip 400 wide with pivot 0.5 at x = -540 would start at
            // -740, so it has to be moved to at least -340.
            var corner = tip.Transform.AnchoredPosition - tip.Transform.Pivot * tip.Transform.Size;
            // The right edge is the corner plus the width, hence the upper bound of 540 less the
            // width.
            Assert.InRange(corner.X, -540, 540 - tip.Transform.Size.X);
            Assert.InRange(corner.Y, -960, 960 - tip.Transform.Size.Y);
        });
    }

    /// <summary>
    /// The skip costs 20 gems. Having exactly 20 is enough and leads to the confirmation, while 19
    /// leads to the other window.
    /// </summary>
    [Theory]
    [InlineData(20, WindowType.Window_TwiceTokenConfirm)]
    [InlineData(19, WindowType.Window_TwiceNotarize)]
    public void Skipping_a_mission_box_asks_first_or_leads_to_more_gems(int gems, int window)
    {
        var entry = WindowList.All.Single(entry => entry.Id == window);
        WindowManager.RegistWindow(window, entry.Class, entry.Template, false, false, AlignType.Center, true, 2);
        PlayerModel.Instance.Gem = gems;
        // The callback stands for the skip itself. It fails the test if it runs before the player
        // has confirmed.
        TipManager.ShowMissionBoxTip("Soon", default, static () => Assert.Fail("Nobody has agreed yet."), 0.5f, 20);
        Layer.SceneObject.GetComponentsBelow<MissionBoxTipsScript>().Single().GameButton_Skip.ExecuteClickEvent();
        Run();
        Assert.Equal(window, WindowManager.CurrentWindow);
        // Neither the tip nor its blocker may stay on the layer once a window has taken over.
        Assert.DoesNotContain(Layer.Children, static child => child.SceneObject.ActiveSelf);
    }

    [Fact]
    public void An_items_tip_tells_what_fits_the_page()
    {
        // The indexer replaces a row with this key, where Add would throw if one were there
        // already.
        ConfItem.dic[-1] = new ConfItem
        {
            sn = -1,
            name = "Soup",
            des = "Hot.",
            tips = "Holds {0}.",
            star = 2,
            type = 5,
            useType = 3,
        };
        TipManager.ShowItemTip(null, new(0, 0), -1, false, PageTipType.Inventory);
        var tip = Layer.SceneObject.GetComponentsBelow<ItemTipsScript>().Single();
        Assert.Equal(
            ("Soup", "Hot.", 2),
            (tip.Text_Name.Content, tip.Text_Info.Content, tip.Rect_Stars.Count(static s => s.SceneObject.ActiveSelf))
        );
        Assert.Equal((true, false), (tip.Text_DropOut.SceneObject.ActiveSelf, tip.Text_Get.SceneObject.ActiveSelf));
        // The same component is looked at again, so what the inventory page switched on must be
        // switched off for this page.
        TipManager.ShowItemTip(null, new(0, 0), -1, false, PageTipType.EditTeam);
        Assert.False(tip.Text_Info.SceneObject.ActiveSelf);
        // Nothing is known of it: no empty tip.
        TipManager.ShowItemTip(null, new(0, 0), -2, false, PageTipType.Common);
        // The tip was still open from the call before. Asking for an item without a row closes it
        // instead of leaving the old text there.
        Assert.False(tip.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Announcements_wait_for_each_other()
    {
        // "Second." comes twice in a row but is shown for one turn: hiding it further down leads
        // straight to "Third.".
        foreach (var text in new[] { "First.", "Second.", "Second.", "Third." })
            TipManager.SystemDialog("News", text, "OK", null, false);
        Assert.Equal("First.", Said());
        TipManager.HideSystemDialog();
        Assert.Equal("Second.", Said());
        // A lost line has its say first.
        TipManager.Dialog("Lost", "No connection.", "Again", null, false);
        // The announcement is set aside, not dropped. Closing the dialog brings "Second." back,
        // and it still needs its own hide.
        Assert.Null(Said());
        TipManager.HideAllTips();
        Assert.Equal("Second.", Said());
        TipManager.HideSystemDialog();
        Assert.Equal("Third.", Said());
        TipManager.HideSystemDialog();
        Assert.Null(Said());

        // Gives null when no announcement is active, because the ?. skips the rest of the chain.
        // Two active ones at once would make SingleOrDefault throw.
        static string? Said() =>
            LayerManager
                .GetLayerContainer(LayerType.TopLayer)!
                .SceneObject.GetComponentsBelow<Window_SystemDialog>()
                .SingleOrDefault(static dialog => dialog.SceneObject.ActiveSelf)
                ?.Transform.Find("Image/Text_Info")!
                .GetComponent<Text>()!
                .Content;
    }

    [Fact]
    public void An_announcement_under_a_resting_pointer_takes_no_press_that_was_meant_for_something_else()
    {
        var ground = Screen.Size * new Vector2(0.5f, 0.05f);
        PointerInput.Move(ground);
        Run(1);
        TipManager.SystemDialog("News", "We are back.", "OK", null, true);
        // The first press comes 0.5 s after the announcement appears and must be ignored. The
        // second comes at about 1.2 s (0.5 + 0.2 for the tap + 0.5) and closes it.
        Run(0.5f);
        Tap();
        Assert.True(TipManager.IsAnnouncing);
        Run(0.5f);
        Tap();
        Assert.False(TipManager.IsAnnouncing);

        void Tap()
        {
            PointerInput.Press(ground);
            Run(0.1f);
            PointerInput.Release(ground);
            Run(0.1f);
        }
    }

    [Fact]
    public void The_dialog_and_the_announcement_show_in_one_run()
    {
        TipManager.SystemDialog("News", "We are back.", "OK", null, false);
        TipManager.Dialog("Lost", "No connection.", "Again", null, false);
        Assert.True(TipManager.IsDialogBinding);
        // Both are closed so that the next dialog starts from nothing: the flag must be worked out
        // anew and not stay true from the first one.
        TipManager.HideDialog();
        TipManager.HideSystemDialog();
        TipManager.Dialog("Lost", "No connection.", "Again", null, true);
        Assert.False(TipManager.IsDialogBinding);
    }
}
