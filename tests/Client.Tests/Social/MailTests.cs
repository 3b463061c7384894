/*
 * Tests the mailbox, its letters and gifts, the invitations page and the window of recent rewards.
 * Mail builds a letter whose id is also its title, so Titles reads the ids back in the order of
 * the rows. Changed builds the server's answer to a change of state. The tests feed such messages
 * to Receive, click through the windows and compare rows, red dots and the requests named in the
 * constructor.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

public sealed class MailTests : GameTest
{
    /// <summary>
    /// In milliseconds, 24 × 60 × 60 × 1000, the same unit as Now.
    /// </summary>
    const long Day = 86_400_000;

    public MailTests() => Listen(MsgDef.CSModifyMailStateMessage, MsgDef.CSReceivingAwardsMessage, MsgDef.CSRewardRecord);

    static int Unread => RedDotManager.Instance.GetPoint(RedDotType.Email);

    static int GiftsLeft => RedDotManager.Instance.GetPoint(RedDotType.EmailGifts);

    /// <summary>
    /// A mail runs out 31 days after it was made: with daysAgo 5 it was created five days back and
    /// has 26 left. Each gift array becomes one list of numbers in the reward.
    /// </summary>
    static DMailMessageInfo Mail(string id, int daysAgo = 0, params uint[][] gifts) =>
        new()
        {
            mailId = id,
            createTime = (ulong)(Now - daysAgo * Day),
            invalidTimer = (ulong)(Now + (31 - daysAgo) * Day),
            content = new()
            {
                title = id,
                content = "Hello",
                url = "",
                reward = [.. gifts.Select(static gift => new DIntList { value = [.. gift] })],
            },
        };

    /// <summary>
    /// A result of 1 means the change was made. With 0 it was refused, and the mail must stay as it
    /// is.
    /// </summary>
    static SCModifyMailStateMessage Changed(string id, int state, int result = 1) =>
        new()
        {
            resultCode = result,
            mailId = id,
            state = state,
        };

    static string Titles(UIWindow box) => string.Join(' ', Rows<EmailItemScript>(box).Select(static row => row.Text_Title.Content));

    /// <summary>
    /// Each number is the count expected after its step, and the steps build on one another. A
    /// change to an unknown mail does nothing. The full list replaces "early", giving 3 and not 4.
    /// The repeated "c" is counted once, so only "d" raises the count. Reading "a" twice lowers it
    /// once, a refusal leaves it alone, deleting the unread "b" lowers it to 2, and the empty
    /// operator message brings it to 0.
    /// </summary>
    [Fact]
    public void The_red_dot_counts_the_unread_mails_whatever_is_said_twice()
    {
        (msg_base Message, int Unread)[] steps =
        [
            (Changed("a", MailStatus.Read), 0),
            (new SCNewMailNotifyMessage { mailMessage = [Mail("early")] }, 1),
            (new SCGainMailMessage { mailMessage = [Mail("a"), Mail("b"), Mail("c")] }, 3),
            (new SCNewMailNotifyMessage { mailMessage = [Mail("c"), Mail("d")] }, 4),
            (Changed("a", MailStatus.Read), 3),
            (Changed("a", MailStatus.Read), 3),
            (Changed("b", MailStatus.Read, result: 0), 3),
            (Changed("b", MailStatus.Deleted), 2),
            (new SCGainOperatorMailMessage(), 0),
        ];
        foreach (var (message, unread) in steps)
        {
            Receive(message);
            Assert.Equal(unread, Unread);
        }
    }

    [Fact]
    public void The_list_shows_the_newest_first_and_follows_the_server()
    {
        // The twins have the same age and are expected in the order they came in, below no older
        // mail.
        Receive(new SCGainMailMessage { mailMessage = [Mail("old", 5), Mail("twin1"), Mail("twin2")] });
        var box = Show(WindowType.Window_Email);
        Assert.Equal("twin1 twin2 old", Titles(box));
        // Only the mail from five days ago has a text for its time; those made just now leave it
        // empty.
        Assert.Equal([false, false, true], Rows<EmailItemScript>(box).Select(static row => row.Text_Time.Content.Length > 0));
        Receive(Changed("twin1", MailStatus.Read));
        // Deleting takes the row away, while "twin1", which was only read, keeps its place.
        Receive(Changed("old", MailStatus.Deleted));
        Assert.Equal("twin1 twin2", Titles(box));
        Receive(new SCGainMailMessage());
        Assert.Equal(("", true), (Titles(box), Shows(box, "Text_NoData")));

        WindowManager.HideWindow(WindowType.Window_Email);
        // Twenty mails give nine rows, so the number of rows can't be used to count the mails.
        Receive(new SCGainMailMessage { mailMessage = [.. Enumerable.Range(0, 20).Select(static i => Mail($"{i}", i))] });
        Assert.Equal("0 1 2 3 4 5 6 7 8", Titles(Show(WindowType.Window_Email)));
    }

    [Fact]
    public void A_gift_is_read_collected_and_only_then_deleted()
    {
        // Seven gift entries go in and four cells come out. Entries that yield no cell are passed
        // over and must not keep the others from showing.
        Receive(
            new SCGainMailMessage
            {
                mailMessage =
                [
                    Mail("gift", 0, [1, 1, 100], [3, 1101, 2, 1, 1], [3, 2101, 0, 1, 1], [5, 999, 1], [5, 302, 1], [9, 1, 1], [2]),
                ],
            }
        );
        var row = Rows<EmailItemScript>(Show(WindowType.Window_Email)).Single().GetComponent<GameButton>()!;
        row.ExecuteClickEvent();
        var letter = Opened(WindowType.Window_AwardEmail);
        var cells = Rows<BoxRewardScript>(letter).Single().Rect_RewardsContent!.Transform.Children;
        Assert.Equal(["TokenItem", "AvatarItem", "HeroItem", "HeroItem"], cells.Select(static cell => cell.Name.Replace("(Clone)", "")));
        // While the gift is waiting, the letter can't be deleted.
        Assert.False(Shows(letter, "GameButton_Delete"));
        Receive(Changed("gift", MailStatus.Read));
        // Reading settles the unread dot only; the dot for gifts stays until they are collected.
        Assert.Equal((0, 1), (Unread, GiftsLeft));

        // The second cell is the AvatarItem. Its tip has to show the pin and the frame as two
        // pictures beside the name.
        cells[1].Find("Rect_Efeect1/Rect_Efeect2/GameButton_Bg")!.GetComponent<GameButton>()!.ExecuteClickEvent();
        var tip = LayerManager
            .GetLayerContainer(LayerType.TipLayer)!
            .SceneObject.GetComponentBelow<HeadItemTipsScript>(includeInactive: false)!;
        Assert.Equal(
            ("Star pin", "photo_pin_star", "photo_frame_tin"),
            (tip.Text_Name.Content, tip.Image_Pin.Sprite!.Name, tip.Image_Bg.Sprite!.Name)
        );

        Click(letter, "Image_Bg/Rect_Button/GameButton_Claim");
        Assert.Equal("gift", Sent<CSReceivingAwardsMessage>().Single().mailId);
        // The click on Claim only asks. The gift counts as collected with this answer, whose
        // reward is true although the state is still Read.
        Receive(
            new SCReceivingAwardsMessage
            {
                resultCode = 1,
                mailId = "gift",
                state = MailStatus.Read,
                reward = true,
            }
        );
        Assert.Equal(0, GiftsLeft);
        // The mail is opened a second time. The window is the same object, so the letter found
        // earlier can still be clicked below.
        row.ExecuteClickEvent();
        Assert.False(Shows(Opened(WindowType.Window_AwardEmail), "GameButton_Claim"));
        Click(letter, "Image_Bg/Rect_Button/GameButton_Delete");
        // Two requests in all: opening the mail again must not report it as read once more.
        Assert.Equal([MailStatus.Read, MailStatus.Deleted], Sent<CSModifyMailStateMessage>().Select(static request => request.state));
    }

    /// <summary>
    /// With subType 0 the updateUrl is ignored, so the first row has a plain OK that opens nothing.
    /// In the second the spaces are trimmed and {0} becomes the escaped player id, "a&amp;b"
    /// turning into "a%26b". With subType 4 the updateUrl gets the main button when it is the only
    /// link, and a second button when url is there too.
    /// </summary>
    [Theory]
    [InlineData(0, "", "https://a.example/new", "OK", null, false)]
    [InlineData(0, " https://a.example/?who={0} ", "", "More", "https://a.example/?who=a%26b", false)]
    [InlineData(4, "", "https://a.example/new", "Update", "https://a.example/new", false)]
    [InlineData(4, "https://a.example/more", "https://a.example/new", "More", "https://a.example/more", true)]
    public void The_main_button_of_a_letter_follows_its_links(
        uint subType,
        string url,
        string updateUrl,
        string caption,
        string? opens,
        bool hasSecondButton
    )
    {
        string? opened = null;
        // Notes the address and returns true, as if the device had opened it.
        Device.Opener = address => (opened = address.AbsoluteUri) != null;
        PlayerModel.Instance.Uid = "a&b";
        var mail = Mail("news");
        mail.mailSubType = subType;
        mail.content.url = url;
        mail.content.updateUrl = updateUrl;
        var letter = Show(WindowType.Window_NormalEmail, new Window_NormalEmailScript.Param { EmailData = new(mail) });
        Assert.Equal(
            (caption, hasSecondButton),
            (TextAt(letter, "Image_Bg/Rect_Button/GameButton_OK/Text_OK"), Shows(letter, "GameButton_Update"))
        );
        Click(letter, "Image_Bg/Rect_Button/GameButton_OK");
        // A button that opens a link leaves the letter open, and one without a link closes it.
        Assert.Equal((opens, opens != null), (opened, letter.IsOpen));
    }

    /// <summary>
    /// A null status means the line of text is hidden. The last column lists the parts that must be
    /// visible. At level 4 a code can still be entered, at 5 it is too late, and at 10 only the
    /// button for inviting others is left.
    /// </summary>
    [Theory]
    [InlineData(4, 0, 0, "No code yet", "inputField")]
    [InlineData(4, 9, 0, "The code is right!", "reward_title")]
    [InlineData(5, 0, 0, "You have come too far", "reward_other")]
    [InlineData(9, 9, 1, "Collected", "reward_title reward_other")]
    [InlineData(10, 9, 1, null, "GameButton_Invite")]
    public void The_invitations_offer_what_fits_the_players_level(int level, long introducer, int taken, string? status, string shown)
    {
        // The models are filled before the window opens, so the page has these values from its
        // first drawing.
        PlayerModel.Instance.Level = level;
        InviteModel.Instance.introducer = introducer;
        InviteModel.Instance.introducerRewardIndex = taken;
        var box = Show(WindowType.Window_Email, new Window_EmailScript.Param { type = Window_EmailScript.InvitationsPage });
        Assert.Equal(status, Shows(box, "valid_invite") ? box.FindChildComponent<Text>("valid_invite")!.Content : null);
        // The order of the names matters, since the visible ones are compared as a sequence.
        // Rect_Messages is in no expected list, so the mails must be hidden on this page.
        Assert.Equal(
            shown.Split(' '),
            new[] { "inputField", "reward_title", "reward_other", "GameButton_Invite", "Rect_Messages" }.Where(child => Shows(box, child))
        );
    }

    [Fact]
    public void A_refused_code_can_be_sent_again_at_once()
    {
        var box = Show(WindowType.Window_Email, new Window_EmailScript.Param { type = Window_EmailScript.InvitationsPage });
        var send = box.FindChildComponent<GameButton>("gameButton_Send")!;
        Assert.False(send.IsButtonEnable);
        box.FindChildComponent<InputField>("inputField")!.Text = "ABC";
        // The code is typed once and must survive each refusal, because the button is used again
        // without more typing. Reasons 639 and 1052 have their own texts, and 7 gives "No answer".
        foreach (var (reason, status) in new[] { (639, "That code isn't right"), (1052, "You have come too far"), (7, "No answer") })
        {
            send.ExecuteClickEvent();
            // Off while the answer is awaited, so that a second click can't send the code twice.
            Assert.False(send.IsButtonEnable);
            SDKManager.Instance!.CheckInviteInfoFailed($"{reason}");
            Run();
            Assert.Equal((status, true), (box.FindChildComponent<Text>("valid_invite")!.Content, send.IsButtonEnable));
        }
        Receive(new SCInviteInfoMsg { introducer = 9, introducerName = "Rowan" });
        Assert.False(Shows(box, "inputField"));
    }

    [Fact]
    public void The_records_show_the_newest_first_and_grow_with_their_rewards()
    {
        // The type serves as the time too, so Record(12, 1) is the newest.
        static DRewardRecord Record(int type, int goods) =>
            new()
            {
                rewardType = type,
                rewardTime = type,
                rewards =
                [
                    .. Enumerable.Repeat(
                        new DBonus
                        {
                            type = BonusType.Resource,
                            amountType = 1,
                            amount = 5,
                        },
                        goods
                    ),
                ],
            };
        var window = Show(WindowType.Window_RecentActivity);
        Assert.True(Shows(window, "NoRecentActivity"));
        // Opening the window asks for the records once, and until the answer comes it says there
        // are none.
        Assert.Single(Sent<CSRewardRecord>());
        // Four records make three rows, in the order 12, 3, 1: the one without rewards is left
        // out, and type 12 has no name to show. Seven rewards fit the height of a row with one,
        // while eight make it taller.
        Receive(new SCRewardRecord { DRewardRecord = [Record(1, 8), Record(2, 0), Record(12, 1), Record(3, 7)] });
        var rows = Rows<RecentActivityItemScript>(window);
        Assert.Equal(["", "Arena", "Titan hunt"], rows.Select(static row => row.Text_Name.Content));
        Assert.True(rows[0].Transform.Size.Y == rows[1].Transform.Size.Y && rows[2].Transform.Size.Y > rows[1].Transform.Size.Y);
        Assert.False(Shows(window, "NoRecentActivity"));
    }
}
