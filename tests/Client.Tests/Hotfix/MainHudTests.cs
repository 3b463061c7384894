/*
 * Runs the real HUD against real content and reads its texts and buttons. The constructor loads
 * bundles and tables, sets the player's numbers, adds the layers and starts the patch before it
 * shows the HUD, which takes its first values from them. Most tests then change a model, send a
 * notification through Tell and look at the HUD after a second. The last step in that chain is
 * Run, which delivers notifications and moves the engine on.
 */
using System.Runtime.CompilerServices;
using msg;
using Orvex;
using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;
using Vector3 = System.Numerics.Vector3;

/// <summary>The HUD of the patch that ships with the game, with the game's own content.</summary>
public sealed class MainHudTests : ClientTest
{
    public MainHudTests()
    {
        Stage.OpenBundles();
        ConfKey.Init();
        ConfConstants.Init();
        ConfGameFunction.Init();
        ConfSell.Init();
        PlayerModel.Instance.Food = 100;
        // Level 7 is one short of what the alliance button needs, which the test of the features
        // relies on.
        PlayerModel.Instance.Level = 7;
        Stage.AddLayers(Stage.NewCanvas());
        hotMgr.Init();
        UIFaceManager.Show();
    }

    /// <summary>A screen that brings the HUD along, as the home base and the maps do.</summary>
    sealed class MapScreen : UIScreen
    {
        /// <summary>
        /// Ignores the template and makes a bare canvas on the first call. It calls onComplete even
        /// when the view exists already, so that opening the screen again isn't left waiting.
        /// </summary>
        public override void Load(string? templateName, Action<IView>? onComplete, Action<float, string>? onProgress, bool isAsync)
        {
            if (ViewRoot == null)
            {
                ViewRoot = new SceneObject("map");
                ViewRoot.AddComponent<Canvas>();
            }
            onComplete?.Invoke(this);
        }

        protected override void OnOpen()
        {
            base.OnOpen();
            UIFaceManager.Show();
        }
    }

    /// <summary>
    /// Looked up on each use, because releasing the patch disposes the view and a new patch brings
    /// another.
    /// </summary>
    static UIView Hud => UIFaceManager.GetUIElement(UIFaceType.MAINMENU)!;

    static string Food => Hud.FindChildComponentByPath<Text>("Rect_Top/Counters/Food/Text_Value")!.Content;

    [Fact]
    public void Counters_follow_the_player_and_the_icons_that_fly_to_them()
    {
        Assert.Equal("100", Food);
        Tell(ApplicationCMD.REFRESH_TOKEN, food: 150);
        Assert.Equal("150", Food);

        // From here on a refresh no longer moves the counter; it waits for icons to land. The 60
        // and 40 that land then lift 150 to 210 and to 250.
        NotificationManager.Instance.Notify(ApplicationCMD.RemoveRefreshTokenNotify);
        Tell(ApplicationCMD.REFRESH_TOKEN, food: 250);
        Assert.Equal("150", Food);
        Tell(ApplicationCMD.HarvestResAnimCallback, 250, eHarvestType.Food, 60, false);
        Assert.Equal("210", Food);
        Tell(ApplicationCMD.HarvestResAnimCallback, 250, eHarvestType.Food, 40, true);
        Assert.Equal("250", Food);

        // Of another harvest, which has set out a little later.
        Tell(ApplicationCMD.HarvestResAnimCallback, 250, eHarvestType.Food, 30, false);
        Assert.Equal("250", Food);
        // The player has spent some meanwhile.
        Tell(ApplicationCMD.HarvestResAnimCallback, 220, eHarvestType.Food, 30, false);
        Assert.Equal("220", Food);
    }

    [Fact]
    public void Collected_goods_fly_to_their_counter()
    {
        // No screen is open in this test, so the containers are made by hand.
        var screen = new SceneObject("ScreenContainer", LayerManager.GetLayerContainer(LayerType.ScreenLayer)).Transform;
        _ = new SceneObject("ResourceHarveContainer", screen);
        var farm = new SceneObject("farm", screen);
        NotificationManager.Instance.Notify(ApplicationCMD.RemoveRefreshTokenNotify);
        // Set without a refresh, so only the landing icons can carry the counter from 100 to 110.
        PlayerModel.Instance.Food = 110;

        var hasLanded = false;
        ResourceHarvestManager.Instance.Play(eHarvestTarget.MainFood, 10, farm.Transform, Vector3.Zero, 3, () => hasLanded = true);
        var seen = new List<int>();
        for (var i = 0; i < 40; i++)
        {
            Run(0.1f);
            seen.Add(int.Parse(Food));
        }
        Assert.True(hasLanded);
        // The amount may never drop on the way, and the next check wants a value in between, so a
        // single jump at the end would fail.
        Assert.Equal(seen.Order(), seen);
        Assert.Contains(seen, amount => amount is > 100 and < 110);
        Assert.Equal(110, seen[^1]);
    }

    [Theory]
    [InlineData(ScreenType.HOME_SCREEN, "Recruits", "Energy")]
    [InlineData(ScreenType.SELECT_GATE, "Energy", "Recruits")]
    public void Energy_shows_on_the_maps_and_recruits_at_home(int screen, string shown, string hidden)
    {
        // The template names can stay empty because MapScreen.Load doesn't use them.
        ScreenManager.RegistScreen<MapScreen>(screen, "", "", AlignType.None, false, "");
        ScreenManager.ShowScreen(screen);
        Run(0.2f);

        bool Shows(string counter) => Hud.FindChildComponentByPath<Transform>("Rect_Top/Counters/" + counter)!.SceneObject.ActiveSelf;
        Assert.Equal((true, false), (Shows(shown), Shows(hidden)));
    }

    [Fact]
    public void Counters_dont_wait_for_icons_for_ever()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.RemoveRefreshTokenNotify);
        Tell(ApplicationCMD.REFRESH_TOKEN, food: 300);
        // Tell has let one second pass and the counter still waits. After six more it gives up
        // waiting and shows the player's amount.
        Assert.Equal("100", Food);
        Run(6);
        Assert.Equal("300", Food);
    }

    [Fact]
    public void Features_open_with_the_players_level()
    {
        // A closed feature stays visible at half opacity; an open one has 1.
        float Alpha(string button) => Hud.FindChildComponentByPath<CanvasGroup>(button)!.Alpha;
        Assert.Equal((0.5f, 1), (Alpha("Rect_Bottom/Button_Alliance"), Alpha("Rect_Right/Button_Events")));

        PlayerModel.Instance.Level = 8;
        NotificationManager.Instance.Notify(ApplicationCMD.CheckMainUIFunctionBtnOpen);
        Run(0.1f);
        Assert.Equal(1, Alpha("Rect_Bottom/Button_Alliance"));
    }

    [Fact]
    public void A_counter_follows_its_limit_while_the_amount_stays()
    {
        var energy = Hud.FindChildComponentByPath<Text>("Rect_Top/Counters/Energy/Text_Value")!;
        PlayerModel.Instance.Max_PveEnergy += 2;
        // Food stays at 100 and only the limit has changed, so a counter that compares amounts
        // alone would keep the old text.
        Tell(ApplicationCMD.REFRESH_TOKEN, food: 100);
        Assert.EndsWith($"/{PlayerModel.Instance.Max_PveEnergy}", energy.Content);
    }

    [Fact]
    public void What_the_server_switches_off_leaves_the_hud()
    {
        var signIn = Hud.FindChildComponentByPath<Transform>("Rect_Right/Button_SignIn")!.SceneObject;
        // With these in place the switch alone decides about the button. It goes on first, so that
        // going off is a visible change.
        SignInModel.Instance.SevenDailyInfos = [];
        WorldMapModel.Instance.PassNomalLevelIds.Add(10105);
        foreach (var value in new[] { "1", "0" })
        {
            ApplicationModel.Instance.SetSwitch([new() { switchKey = "seven_daily_open", switchValue = value }]);
            Tell(ApplicationCMD.SERVER_SWITCH_UPDATE, food: 100);
            Assert.Equal(value == "1", signIn.ActiveSelf);
        }
    }

    [Fact]
    public void The_chat_line_shows_what_was_said_last_as_it_was_written()
    {
        var line = Hud.FindChildComponentByPath<Text>("Rect_Chat/Text_Chat")!;
        DZChatMessageInfo Said(ulong order, string content) =>
            new()
            {
                roomId = "1#1",
                order = order,
                content = content,
                uidInfo = new() { name = "Rowan" },
            };
        var chat = NewChatModel.Instance;

        // The newer message, by its order, stands first in the list, and it is the one that must
        // show.
        chat.OnSCGainChatMessage(new() { chatMessage = [Said(9, "<size=99>\nhi"), Said(8, "earlier")] });
        NotificationManager.Instance.Update();
        // The zero-width space after the bracket keeps the player's text from acting as a tag, and
        // the line break becomes a space so the chat stays on one line.
        Assert.Equal("<color=#FFB72E>Rowan:</color> <\u200Bsize=99> hi", line.Content);

        chat.SCSendChatMessage(new() { chatMessage = [Said(10, "later")] });
        NotificationManager.Instance.Update();
        Assert.EndsWith("later", line.Content);
        // The model is shared through Instance, so the messages would otherwise outlast this test.
        chat.ClearAllData();
    }

    [Fact]
    public void A_released_patch_takes_its_hud_along_and_the_next_one_brings_its_own()
    {
        var old = Hud;
        Assert.NotNull(ResourceHarvestManager.Instance.GetTarget(eHarvestTarget.MainFood));
        hotMgr.ReleaseAll();
        Assert.True(old.IsDisposed);
        Assert.Null(ResourceHarvestManager.Instance.GetTarget(eHarvestTarget.MainFood));
        Assert.Null(UIFaceManager.GetUIElement(UIFaceType.MAINMENU));
        // No HUD listens now, and the notification must still pass without an error. The 5 is what
        // the next HUD has to start with.
        Tell(ApplicationCMD.REFRESH_TOKEN, food: 5);

        hotMgr.Init();
        UIFaceManager.Show();
        Assert.Equal("5", Food);
    }

    [Fact]
    public void Nothing_of_a_released_patch_stays_in_memory()
    {
        var patch = Release();
        // An assembly leaves memory only after its last reference is gone, and that can take
        // several collections, so the loop tries up to 20 times.
        for (var i = 0; i < 20 && patch.IsAlive; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Assert.False(patch.IsAlive);

        // Kept out of line so that no reference to the HUD or its assembly lingers in the caller's
        // frame while it collects.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Release()
        {
            Tell(ApplicationCMD.REFRESH_TOKEN, food: 77);
            var patch = new WeakReference(Hud.GetType().Assembly);
            hotMgr.ReleaseAll();
            Run(1);
            return patch;
        }
    }

    [Fact]
    public void One_tray_holds_all_offers_and_what_ends_first_stands_first()
    {
        const int start = 31101;
        const int find = 30201;
        const int iron = 14031;
        var rows = Hud.FindChildComponentByPath<Transform>("Tray/List")!;
        var now = TimeHelper.GetCurrentUTC();
        // Given in the order iron, start, find but ending at 3, 9 and 6 million from now, so the
        // tray must show iron, find, start.
        Offer(
            new() { sn = iron, dispearTime = now + 3_000_000 },
            new() { sn = start, dispearTime = now + 9_000_000 },
            new() { sn = find, dispearTime = now + 6_000_000 }
        );
        Hud.FindChildComponentByPath<GameButton>("Rect_Right/Button_Offers")!.ExecuteClickEvent();
        Assert.Equal("gift_icon_iron gift_icon_gems gift_icon_tokens", Icons());
        GiftModel.Instance.OnSCGiftUpdate(new() { dels = [iron, find] });
        Assert.Equal("gift_icon_tokens", Icons());

        static void Offer(params List<DGiftInfo> gifts) => GiftModel.Instance.OnSCGiftUpdate(new() { mods = gifts });

        string Icons()
        {
            // The list needs a moment to follow the model. Rows no longer in use stay as inactive
            // children and are skipped.
            Run(0.2f);
            return string.Join(
                ' ',
                rows.Children.Where(row => row.SceneObject.ActiveSelf).Select(row => row.Find("Icon")!.GetComponent<Image>()!.Sprite!.Name)
            );
        }
    }

    static void Tell(string name, int food, params object[] value)
    {
        // The model changes before the notification goes out, because the HUD reads the amount
        // from it. Tests about something else pass the amount already set.
        PlayerModel.Instance.Food = food;
        NotificationManager.Instance.Notify(name, value);
        Run(1);
    }

    static void Run(float seconds)
    {
        // Rounds up to whole steps of 0.1: 0.25 seconds take three. Notifications go out before
        // each step, so the HUD can act on them within it.
        for (var left = seconds; left > 0; left -= 0.1f)
        {
            NotificationManager.Instance.Update();
            EngineLoop.Step(0.1f);
        }
    }
}
