/*
 * Checks how the alliance's model, red dots, windows and notices answer to messages from the
 * server. Enter puts the player, Me, into an alliance with a given rank, Update sends a change to
 * it, and Hear delivers a chat line; the tests then look at the model, the messages sent or the
 * current window. Update marks the player as a member, so a test calls Enter before it.
 */
using msg;
using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;
using static AllianceMemberType;

public class AllianceTests : GameTest
{
    const int Joined = 1;
    const int Removed = 2;

    static AllianceModel Model => AllianceModel.Instance;

    /// <summary>
    /// Reads both counts anew at each use; as a pair, they can be checked in one assertion.
    /// </summary>
    static (int Entry, int Chat) Dots =>
        (RedDotManager.Instance.GetPoint(RedDotType.Alliance), RedDotManager.Instance.GetPoint(RedDotType.AllianceChat));

    [Fact]
    public void Members_are_sorted_anew_after_each_change_however_quickly_they_come()
    {
        // More medals come first, and a tie goes to whoever joined earlier: 3 has 70, 2 and 1 have
        // 50 each but 2 joined before 1, and Me has none.
        Enter(Leader, Fellow(1, medals: 50, joined: 2), Fellow(2, medals: 50, joined: 1), Fellow(3, medals: 70));
        Assert.Equal([3, 2, 1, Me], Order());

        // Member 3 is changed and removed in the same message. The removal must win, or its 99
        // medals would put it at the top.
        Update(new() { memberMod = [Fellow(1, medals: 90), Fellow(3, medals: 99)], memberDel = [3] });
        Assert.Equal([1, 2, Me], Order());
    }

    /// <summary>
    /// Two chat lines and a notice make 3 for everybody; the two requests to join count for the
    /// elder only, which makes 5.
    /// </summary>
    [Theory]
    [InlineData(Member, 3)]
    [InlineData(Elder, 5)]
    public void The_dots_count_the_chat_also_in_a_second_alliance_and_letters_for_officers(AllianceMemberType rank, int entry)
    {
        // The first alliance leaves a chat line behind. Leaving must clear the list and both dots,
        // or the second alliance would start with a count that is too high.
        Enter(Leader);
        Hear();
        Receive(new SCLeagueInit { hasLeague = false });
        Assert.Equal((0, 0), Dots);
        Assert.Empty(NewChatModel.Instance.allianceChatList);

        Enter(rank);
        Update(new() { requestAdd = [new() { humanId = 1 }, new() { humanId = 2 }] });
        Hear();
        Hear();
        Receive(new SCLeagueNotice { type = 4 });
        Assert.Equal((entry, 3), Dots);
    }

    [Fact]
    public void Settings_carry_only_what_has_changed_also_when_that_is_empty_or_off()
    {
        Listen(MsgDef.CSLeagueChangeSetting);
        Enter(Leader);
        // Enter has set a notice and an open war, so the empty text and false are real changes,
        // while the other settings are copied as they are.
        Model.CSLeagueChangeSetting(Model.MyAllianceInfo.Settings with { Notice = "", IsWar = false });
        var sent = Assert.Single(Sent<CSLeagueChangeSetting>());
        // An empty text or false looks like a field that was never set; the Specified flags tell
        // the two apart.
        Assert.True(sent is { leagueNoticeSpecified: true, battleOpenSpecified: true, battleOpen: false });
        Assert.False(sent.nameSpecified || sent.bannerSpecified || sent.needRequestSpecified || sent.languageSpecified);
    }

    [Theory]
    [InlineData(WindowType.Window_AllianceOption)]
    [InlineData(WindowType.Window_AllianceOptionStting)]
    [InlineData(WindowType.Window_AllianceOptionLabel)]
    [InlineData(WindowType.Window_AllianceApplyForList)]
    [InlineData(WindowType.Window_AllianceNotice)]
    public void A_members_windows_go_with_the_membership_and_do_not_come_back(int window)
    {
        Enter(CoLeader);
        Show(WindowType.Window_Alliance);
        Show(window);
        // Sent without the Update helper, which would set hasLeague back to true.
        Receive(new SCLeagueUpdate { updateInfo = new() { hasLeague = false } });
        // -1 stands for no open window.
        Assert.Equal(-1, WindowManager.CurrentWindow);

        // Asks for both windows again, now without an alliance. Run gives them the chance to open,
        // so the check would notice if they did.
        WindowManager.ShowWindow(window);
        WindowManager.ShowWindow(WindowType.Window_Alliance);
        Run();
        Assert.Equal(-1, WindowManager.CurrentWindow);
    }

    [Fact]
    public void Of_the_notices_that_wait_the_newest_is_told_over_its_window()
    {
        // Both notices arrive before the queue is checked, so they wait together and only the
        // later one may be told.
        Receive(new SCLeagueNotice { type = Joined, @params = ["Kettle On"] });
        Receive(new SCLeagueNotice { type = Removed, @params = ["Kettle On", "Rowan"] });
        MessageQueueManager.Instance.CheckMessageQueue(MessageQueueType.AllianceJoin);
        Opened(WindowType.Window_AllianceCreated);
        var dialog = Opened(WindowType.Window_AllianceTwiceNotarize);
        // The notice carries the alliance first and the person second, while the sentence names
        // them the other way round.
        Assert.Equal("Rowan has sent you away from Kettle On.", dialog.FindChild("Text_Info")!.GetComponent<Text>()!.Content);
    }

    /// <summary>
    /// Keeps the order in which the model returns the members; sorting here would hide what the
    /// test is after.
    /// </summary>
    static long[] Order() => [.. Model.MyAllianceData.GetAllianceMemberInfos().Select(static member => member.Id)];

    static DLeagueMember Fellow(long id, int medals = 0, long joined = 0, AllianceMemberType rank = Member) =>
        new()
        {
            humanId = id,
            medal = medals,
            joinTime = joined,
            rank = (int)rank,
        };

    /// <summary>
    /// The player has neither medals nor a joining time, so anyone with medals ranks above.
    /// </summary>
    static void Enter(AllianceMemberType rank, params DLeagueMember[] others) =>
        Receive(
            new SCLeagueInit
            {
                hasLeague = true,
                leagueInfo = new()
                {
                    leagueId = 5,
                    name = "Kettle On",
                    leagueNotice = "Tea is at five.",
                    warOpen = true,
                },
                members = [Fellow(Me, rank: rank), .. others],
            }
        );

    static void Update(DLeagueUpdateInfo update)
    {
        // Set on the caller's object, because an update without it means that the player has left
        // the alliance.
        update.hasLeague = true;
        Receive(new SCLeagueUpdate { updateInfo = update });
    }

    static void Hear()
    {
        // Goes straight to the chat model instead of through Receive, and then runs the engine
        // before the caller looks at the dots.
        NewChatModel.Instance.SCSendChatMessage(
            new()
            {
                chatRoom = new() { roomType = NewChatModel.AllianceChat },
                chatMessage = [new() { content = "Hello", uidInfo = new() }],
            }
        );
        Run();
    }
}
