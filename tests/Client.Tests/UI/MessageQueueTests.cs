/*
 * Tests which queued message opens its window, and when. The constructor gives the screen and
 * window managers fresh navigators and registers Popup for the ids used, with empty view roots in
 * place of templates. An opening Popup writes its id to the shared list, and a closing one asks
 * the queue to check again, so one closed window can bring up the next. The tests fill the queue,
 * trigger a check and read the list.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

/// <summary>What pops up on the home screen, and when.</summary>
public class MessageQueueTests : ClientTest
{
    const int Closing = 0;

    /// <summary>
    /// Static because the navigators are given only the Popup type and no link to the test
    /// instance. The constructor therefore has to empty it for a new test.
    /// </summary>
    static readonly List<string> shown = [];

    class Popup : UIWindow
    {
        protected override void OnOpen()
        {
            base.OnOpen();
            shown.Add($"{Id}");
        }

        protected override void OnClose()
        {
            base.OnClose();
            MessageQueueManager.Instance.CheckMessageQueue(Id);
        }
    }

    readonly MessageQueueManager queue;

    public MessageQueueTests()
    {
        shown.Clear();
        queue = MessageQueueManager.Instance;
        ScreenManager.Navigator = new(new SceneObject("screens").Transform, 0, null);
        WindowManager.Navigator = new(new SceneObject("windows").Transform, 0, null);
        foreach (
            var id in new[]
            {
                WindowType.Window_Rate,
                WindowType.Window_SignInPop,
                WindowType.Window_EnemyRaid,
                WindowType.Window_BabylonTowerResults,
                ScreenType.HOME_SCREEN,
            }
        )
        {
            var navigator = id == ScreenType.HOME_SCREEN ? ScreenManager.Navigator : WindowManager.Navigator;
            navigator.RegistWindow(id, typeof(Popup), null, null, false, false, AlignType.Center, false, 1, false, "");
            ((UIWindow)navigator.GetWindow(id)!).ViewRoot = new SceneObject($"{id}");
        }
        ScreenManager.Navigator.ShowWindow(ScreenType.HOME_SCREEN, null, null, -1, AlignType.None);
        // Opening the home screen has logged its own id, which must not count as a message.
        shown.Clear();
    }

    static string Shown()
    {
        // Gives the queue a moment to open its window before the list is read.
        EngineLoop.Run(0.1f);
        return string.Join(' ', shown);
    }

    [Fact]
    public void The_smallest_type_shows_first_and_its_closing_brings_the_next()
    {
        queue.AddMessage(MessageQueueType.Rate);
        queue.AddMessage(MessageQueueType.PVP);
        queue.AddMessage(MessageQueueType.SevenSignIn);
        // Adding alone shows nothing; the queue waits for a check.
        Assert.Equal("", Shown());
        queue.CheckMessageQueue(Closing);
        Assert.Equal("1905", Shown());
        // The closing window triggers the check itself, which brings up the sign-in. Rate, added
        // first, is still waiting.
        WindowManager.HideWindow(WindowType.Window_EnemyRaid);
        Assert.Equal("1905 4118", Shown());
        Assert.False(queue.IsContainKey(MessageQueueType.SevenSignIn));
        Assert.True(queue.IsContainKey(MessageQueueType.Rate));
    }

    [Fact]
    public void Nothing_shows_over_a_window_or_a_tutorial_step()
    {
        WindowManager.ShowWindow(WindowType.Window_Rate);
        // isCheck asks for a check at once, but the open window holds the message back.
        queue.AddMessage(MessageQueueType.PVP, isCheck: true);
        Assert.Equal("2601", Shown());
        // Closing the window would normally bring the next message, but a guide id other than 0
        // blocks it. Setting the id back to 0 shows nothing by itself, so the test checks again.
        GuideManager.Instance.Id = 5;
        WindowManager.HideWindow(WindowType.Window_Rate);
        Assert.Equal("2601", Shown());
        GuideManager.Instance.Id = 0;
        queue.CheckMessageQueue(Closing);
        Assert.Equal("2601 1905", Shown());
    }

    [Fact]
    public void One_type_can_be_shown_at_once_if_it_waits_with_data()
    {
        WindowManager.ShowWindow(WindowType.Window_Rate);
        // Nothing of this type waits yet, so the call must have no effect.
        queue.CheckMessageQueue(MessageQueueType.BabylonTowerEndReward);
        queue.AddMessage(MessageQueueType.BabylonTowerEndReward, false, "result");
        queue.AddMessage(MessageQueueType.BabylonTowerEndReward, false, "another");
        // Asking for one type opens it even over the open window 2601. Of the two messages added,
        // the first one's data is kept.
        queue.CheckMessageQueue(MessageQueueType.BabylonTowerEndReward);
        Assert.Equal("2601 5004", Shown());
        Assert.Equal("result", WindowManager.GetWindow(WindowType.Window_BabylonTowerResults)!.Data);
        Assert.False(queue.IsContainKey(MessageQueueType.BabylonTowerEndReward));
    }

    [Fact]
    public void An_offer_that_is_gone_leaves_the_queue_and_holds_up_nothing_behind_it()
    {
        // There is no gift to offer here, so the check drops this entry and goes on to the next
        // one.
        queue.AddMessage(MessageQueueType.ChristmasGift);
        queue.AddMessage(MessageQueueType.PVP);
        queue.CheckMessageQueue(Closing);
        Assert.Equal("1905", Shown());
        Assert.False(queue.IsContainKey(MessageQueueType.ChristmasGift));
    }

    [Fact]
    public void What_is_said_only_once_waits_for_its_player_until_it_has_shown()
    {
        const MessageQueueType prize = MessageQueueType.MonthRacePassReward;
        PlayerModel.Instance.SetUserID(1);
        queue.AddMessage(prize, false, new SCAllPassReward { dropInfo = new() { food = 5 } });
        // The order matters: another player must not get the prize, its owner still gets it
        // afterwards, and only RemoveMessage ends that.
        Assert.False(ComesBack(player: 2));
        Assert.True(ComesBack(player: 1));
        queue.RemoveMessage(prize);
        Assert.False(ComesBack(player: 1));

        bool ComesBack(int player)
        {
            // Clear empties the queue in memory but must leave the stored prize alone, so what is
            // found after Recall was read back for the current player.
            queue.Clear();
            PlayerModel.Instance.SetUserID(player);
            queue.Recall();
            return queue.IsContainKey(prize);
        }
    }
}
