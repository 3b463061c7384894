/*
 * Tests the chat from server message to screen and back. Receive and Push feed in what the server
 * would say, and the assertions then read the chat model, the rows of a window or the requests
 * passed to Listen in the constructor. Said numbers the messages as they are made, so the order of
 * its calls, not the order of arrival, is the order the chat should show. Most tests start with
 * OpenWith, which fills the Crossroads room before the window opens.
 */
using msg;
using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;

public sealed class ChatTests : GameTest
{
    const long Rowan = 8;
    const long Wick = 9;

    static readonly DZChatRoomInfo Crossroads = Room(101, 1);
    static readonly DZChatRoomInfo Alliance = Room(1000, 1);

    /// <summary>
    /// xUnit builds a new ChatTests for each test case, so the first message of a case has order 1.
    /// </summary>
    ulong order;

    public ChatTests() =>
        Listen(MsgDef.CSZChatSendMessage, MsgDef.CSZChatChangeChatRoom, MsgDef.CSZChatModifyBlackList, MsgDef.CSReportChat);

    static NewChatModel Chat => NewChatModel.Instance;

    /// <summary>
    /// The id is put together from both numbers: Room(102, 1) gives "102#1_1", which is what the
    /// test of changing rooms looks for in the request.
    /// </summary>
    static DZChatRoomInfo Room(uint type, uint kind) =>
        new()
        {
            roomId = $"{type}#{kind}_1",
            roomType = type,
            roomSubType = kind,
        };

    static string Words(IEnumerable<DZChatMessageInfo> messages) => string.Join(' ', messages.Select(static message => message.content));

    /// <summary>
    /// Sorted by place in the list, so that [^1] is the last message shown and not merely the last
    /// row object found.
    /// </summary>
    static List<ChatListItem> Bubbles(UIWindow chat) =>
        [.. Rows<ChatListItem>(chat).OrderBy(static row => row.GetComponent<ListItem>()!.Index)];

    /// <summary>
    /// The closing "!" only quiets the compiler. With no such tip showing the result is null, and
    /// the report test relies on that.
    /// </summary>
    static T Tip<T>()
        where T : Component =>
        LayerManager.GetLayerContainer(LayerType.TipLayer)!.SceneObject.GetComponentBelow<T>(includeInactive: false)!;

    /// <summary>
    /// The name carries a tag on purpose, so that a test can see whether names are shown as typed.
    /// Player 8 is called "&lt;b&gt;8".
    /// </summary>
    DZChatMessageInfo Said(long player, string content, uint type = ChatRules.PlayerLine) =>
        new()
        {
            order = ++order,
            content = content,
            contentType = type,
            receivedTime = Now,
            uidInfo = new() { uid = (ulong)player, name = $"<b>{player}" },
        };

    static void Push(DZChatRoomInfo room, params DZChatMessageInfo[] messages) =>
        Receive(new SCZChatSendMessage { chatRoom = room, chatMessage = [.. messages] });

    static UIWindow OpenWith(params DZChatMessageInfo[] messages)
    {
        Receive(new SCZChatGainMessage { chatRoom = Crossroads, chatMessage = [.. messages] });
        return Show(WindowType.Window_Chat);
    }

    // "‹" stands for a bracket that begins no tag.
    [Theory]
    [InlineData("<size=400>big</size> <color=red>red <3", "‹size=400>big‹/size> ‹color=red>red ‹3")]
    [InlineData("a<br>b<BR>c\nd", "a b c d")]
    [InlineData("<<sprite name=\"emoji_fire\">b>", "‹<size=130%><sprite name=\"emoji_fire\"></size>b>")]
    [InlineData("<sprite name=\"Ui_chat_frame_006\">", "‹sprite name=\"Ui_chat_frame_006\">")]
    [InlineData("oh shit", "oh ****")]
    public void Nothing_but_an_emoji_acts_as_a_tag(string content, string shown)
    {
        ApplicationModel.Instance.SetSwitch([new() { switchKey = "chat_filter_special_control", switchValue = "[{}]" }]);
        var row = Bubbles(OpenWith(Said(Rowan, content))).Single();
        Assert.Equal(("‹b>8", shown), (Marked(row.mNameText), Marked(row.mContentText)));

        // A bracket made harmless is followed by a zero-width space, which can't be seen in a
        // failure message. Swapping the pair for "‹" makes it visible, and a "<" left in the
        // result is then a live tag: "<b>8" has to come out as "‹b>8".
        static string Marked(Text text) => text.Content.Replace("<\u200B", "‹");
    }

    [Fact]
    public void The_blocked_leave_every_list_and_come_back_in_their_places()
    {
        // Made in this order but delivered the other way round below, so "a b" at the end proves
        // sorting by order number.
        var first = Said(Rowan, "a");
        var second = Said(Wick, "b");
        Receive(new SCZChatGainMessage { chatRoom = Crossroads, chatMessage = [second, first] });
        Receive(new SCZChatGainMessage { chatRoom = Alliance, chatMessage = [Said(Rowan, "x")] });
        // A reply with a non-zero ret and no room. It must not disturb the current room, which is
        // compared with Crossroads at the end.
        Receive(new SCZChatGainMessage { ret = 1 });
        Receive(new SCZChatBlackList { blackList = [new() { uid = Rowan }] });
        // "c" comes from a player who is already blocked. It stays hidden now but must be kept,
        // because it takes its place between "b" and "d" after the unblocking.
        Push(Crossroads, Said(Rowan, "c"), Said(Wick, "d"));
        Assert.Equal(
            ("b d", "b d", ""),
            (Words(Chat.chatRoomMessageInfoList), Words(Chat.mainUIChatMsgList), Words(Chat.allianceChatList))
        );
        // Nothing from this call may turn up in the lists below; even an entry without text would
        // add a space to the joined words.
        Chat.AddNotice();
        // The message carries the whole black list, so an empty one unblocks everybody.
        Receive(new SCZChatBlackList());
        Assert.Equal(("a b c d", "x", Crossroads), (Words(Chat.mainUIChatMsgList), Words(Chat.allianceChatList), Chat.roomInfo));
    }

    /// <summary>
    /// The last three numbers are expected: unread messages, the notice's dot, and the stored mark
    /// that the notice was seen. A Join event counts as unread just as talk does. SetNewNotice
    /// lights both dots and takes the mark back to 0, RemoveNotice lights none but resets the mark
    /// too, and the broken JSON "[" changes nothing.
    /// </summary>
    [Theory]
    [InlineData(0, "hello", 1, 0, 1)]
    [InlineData(2, """{"type":"Join","params":["Wick"]}""", 1, 0, 1)]
    [InlineData(2, """{"type":"SetNewNotice"}""", 1, 1, 0)]
    [InlineData(2, """{"type":"RemoveNotice"}""", 0, 0, 0)]
    [InlineData(2, "[", 0, 0, 1)]
    public void The_alliances_messages_light_its_red_dots(uint type, string content, int unread, int notice, int isNoticeSeen)
    {
        Receive(new SCLeagueInit { hasLeague = true });
        // Sets the stored mark to 1. The rows that end in 1 expect it to outlive the second
        // SCLeagueInit.
        AllianceNoticeMarks.WasShown = true;
        // The next login tells it all again.
        Receive(new SCLeagueInit { hasLeague = true });
        Push(Alliance, Said(Rowan, content, type));
        var dots = RedDotManager.Instance;
        Assert.Equal(
            (unread, notice, isNoticeSeen),
            (
                dots.GetPoint(RedDotType.AllianceChat),
                dots.GetPoint(RedDotType.AllianceMeeageChat),
                SettingsStore.GetInt($"AllianceMeeageChat_{Me}")
            )
        );
    }

    [Fact]
    public void New_messages_leave_a_reader_where_they_are()
    {
        // The texts repeat their words 1 to 9 times, so the rows differ in height and a place
        // worked out from one fixed row height would be wrong.
        var chat = OpenWith([
            .. Enumerable.Range(0, 40).Select(i => Said(Rowan, string.Concat(Enumerable.Repeat("many words ", 1 + i % 9)))),
        ]);
        // The reader is still at the end here, so the list follows the new messages and needs no
        // arrow.
        Push(Crossroads, Said(Wick, "one"), Said(Wick, "two"));
        Assert.Equal(("two", false), (Bubbles(chat)[^1].mContentText.Content, Shows(chat, "arrow")));

        var list = chat.FindChildComponent<ListView>("ScrollView_Chat")!;
        // Ten steps of 0.05 move the list by 0.5 in all, with a Run after each so that it can lay
        // out its rows on the way.
        for (var turn = 0; turn < 10; turn++)
        {
            list.VerticalPosition += 0.05f;
            Run();
        }
        // Remembered by index and looked up again later, so the check holds even if the message
        // has been given another row object.
        var read = list.Shown.ElementAt(4).Index;
        var place = PlaceOfRead();
        Assert.False(Shows(chat, "arrow/New"));
        Push(Crossroads, Said(Wick, "three"));
        Assert.Equal(place, PlaceOfRead(), 0.01f);
        Assert.True(Shows(chat, "arrow/New"));

        // A message of the player's own is the exception: it takes the list to the end wherever
        // the reader was.
        Push(Crossroads, Said(Me, "mine"));
        Assert.Equal(("mine", false), (Bubbles(chat)[^1].mContentText.Content, Shows(chat, "arrow")));

        // Single throws when the row is no longer shown, so a list that jumped far away fails as
        // well.
        float PlaceOfRead() => list.Shown.Single(row => row.Index == read).Transform.Position.Y;
    }

    [Fact]
    public void What_was_written_is_sent_once_and_stays_until_it_has_come_back()
    {
        var chat = OpenWith();
        var input = chat.FindChildComponent<InputField>("inputField")!;
        input.Focus();
        // Blanks alone are not sent, even with Enter.
        Write("   \n");
        Assert.Empty(Sent<CSZChatSendMessage>());

        // 125 letters are typed (11, then 106, then 8) and the field keeps 120 of them. What is
        // sent is cut further: the double space becomes one, [smile] becomes a sprite tag and
        // nothing of "too much" is left. Enter is pressed twice, yet Single allows one request.
        var filling = new string('x', 106);
        Write($"hi  [smile]{filling}too much\n\n");
        Assert.Equal($"hi <sprite name=\"emoji_smile\">{filling}", Sent<CSZChatSendMessage>().Single().content);
        // Somebody else's message leaves the written text alone. Only the player's own message
        // coming back empties the field.
        Push(Crossroads, Said(Rowan, "not mine"));
        Assert.Equal((120, true), (input.Text.Length, Shows(chat, "char_left")));
        Push(Crossroads, Said(Me, "hi"));
        Assert.Equal("", input.Text);

        Click(chat, "bottom/emoji");
        Tip<ChatEmoji>().mGridLayoutGroup.Transform.GetChild(1).GetChild(2).GetComponent<GameButton>()!.ExecuteClickEvent();
        Run();
        Assert.Equal(ConfEmoji.Get(15)!.imageTxt, input.Text);
        // A banTime of -1 is in force although it is smaller than the clock, so it can't be
        // treated as a moment that has passed. The number of requests stays at one.
        BanModel.Instance.SCHumanBaninfoUpdate(new() { baninfos = [new() { banType = (int)BanType.CHAT, banTime = -1 }] });
        Click(chat, "bottom/gameButton_Send");
        Assert.Single(Sent<CSZChatSendMessage>());
        // One that is over counts no more.
        BanModel.Instance.SCHumanBaninfoUpdate(new() { baninfos = [new() { banType = (int)BanType.CHAT, banTime = 1 }] });
        Click(chat, "bottom/gameButton_Send");
        Assert.Equal(2, Sent<CSZChatSendMessage>().Count());

        // Enter is pressed for each line break, and Run comes only after the last key, so two
        // Enters in a row are both in before the client moves on.
        static void Write(string text)
        {
            foreach (var letter in text)
                if (letter == '\n')
                    KeyInput.Press(Key.Enter);
                else
                    KeyInput.Type($"{letter}");
            Run();
        }
    }

    [Fact]
    public void The_alliances_tab_is_for_members()
    {
        // These arrive before the player has a league. They must be kept, since the tab shows them
        // once HasLeague is set.
        Push(Alliance, Said(Rowan, "ours"), Said(0, """{"type":"Join","params":["<i>Wick"]}""", ChatRules.EventLine));
        var tab = OpenWith(Said(Wick, "public")).FindChildComponent<Toggle>("Toggle_Alliance")!;
        Assert.False(tab.Interactable);
        WindowManager.HideWindow(WindowType.Window_Chat);

        AllianceModel.Instance.HasLeague = true;
        var chat = Show(WindowType.Window_Chat);
        // The toggle was found during the first showing and is used in the second, so the window
        // has to keep its objects while hidden.
        tab.OnPointerClick(new());
        // Single proves two things: "public" from the other room is gone, and the event line is no
        // bubble but a ChatListItemSystem row.
        Assert.Equal("ours", Bubbles(chat).Single().mContentText.Content);
        Assert.StartsWith("<\u200Bi>Wick walks", Rows<ChatListItemSystem>(chat).Single().mContentText.Content);
        chat.FindChildComponent<InputField>("inputField")!.Text = "hello";
        Click(chat, "bottom/gameButton_Send");
        Click(chat, "GameButton_Close");
        // The request names the channel as roomType 2, not the 1000 carried by the server's room.
        // The same 2 is remembered as the last tab after closing.
        Assert.Equal((2u, 2), (Sent<CSZChatSendMessage>().Single().roomType, CommonUtil.GetPreChatType()));
    }

    [Fact]
    public void Another_room_is_entered_only_when_it_is_confirmed()
    {
        PlayerModel.Instance.Level = 5;
        Receive(new SCZChatGainMessage { chatRoom = Room(101, 2) });
        var directory = new SCZChatGainRoomListMessage { roomInfos = [Room(102, 1), Room(101, 3), Room(101, 2), Room(101, 1)] };
        // Three rounds: choose and close, confirm without choosing, choose and confirm. Only the
        // last may send a request.
        foreach (
            var (language, button) in new[]
            {
                ("English", "content/Rect_Top/gameButton_Close"),
                (null, "content/gameButton_OK"),
                ("English", "content/gameButton_OK"),
            }
        )
        {
            var window = Show(WindowType.Window_ChatRoomList);
            Receive(directory);
            var rows = Rows<ChatRoomListItem>(window);
            Assert.Equal(4, rows.Count);
            // Checked again in each round, so a choice dropped in the first round must not still
            // be marked in the second.
            Assert.Equal(
                ["All languages", "Market\u00A01"],
                rows.Where(static row => row.selectImg.ActiveSelf).Select(static row => row.mNameText.Content)
            );
            // No row has a null name, so in the second round Find returns null and nothing is
            // clicked.
            rows.Find(row => row.mNameText.Content == language)?.GetComponent<GameButton>()!.ExecuteClickEvent();
            Click(window, button);
        }
        Assert.Equal("102#1_1", Sent<CSZChatChangeChatRoom>().Single().roomId);
    }

    [Fact]
    public void A_report_needs_a_reason_and_blocks_until_the_player_takes_that_back()
    {
        var bubbles = Bubbles(OpenWith(Said(Me, "mine"), Said(Rowan, "rude")));
        bubbles[0].showBtn.ExecuteClickEvent();
        // The player's own message offers no tip, hence no way to report oneself.
        Assert.Null(Tip<ChatTipScript>());
        bubbles[1].showBtn.ExecuteClickEvent();
        Tip<ChatTipScript>().reportBtn.ExecuteClickEvent();
        var report = Opened(WindowType.Window_ChatReport);
        // No reason is chosen yet, so this click must send nothing. The pattern below accepts
        // exactly one report.
        Click(report, "content/gameButton_Report");
        report.FindChildComponent<Toggle>("Harassment")!.IsOn = true;
        Click(report, "content/gameButton_Report");
        Assert.True(Sent<CSReportChat>() is [{ targetId: Rowan, reportType: 2, chatContent: "rude" }]);

        var blocked = Show(WindowType.Window_ChatBlockList);
        Receive(new SCZChatBlackList { blackList = [new() { uid = Rowan, name = "Rowan" }] });
        Rows<ChatBlockListItem>(blocked).Single().mUnBlockBtn.ExecuteClickEvent();
        Click(Opened(WindowType.Window_TwiceNotarize), "GameButton_Notarize");
        // The report itself sent the first change, with modifyType 0 for blocking. Type 1, the
        // unblocking, follows after the confirmation window.
        Assert.True(Sent<CSZChatModifyBlackList>() is [{ modifyType: 0, uid: Rowan }, { modifyType: 1, uid: Rowan }]);
    }
}
