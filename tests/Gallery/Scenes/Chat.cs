/*
 * Fills the chat models with made-up players, rooms and messages, then opens the chat window and,
 * if asked, one more window or tip over it. Build works in a fixed order: the stage, the player's
 * own data, the rooms, the messages of two rooms, the block list, and last Show. Message and Room
 * turn short arguments into the objects a server would send, so the models are filled through
 * their own handlers. Show relies on all of that being in place, since it only picks the tab and
 * opens windows.
 */
using msg;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// The chat with a sample talk. "Chat alliance" shows the other tab; "rooms", "rules", "blocked", "report", "menu" and "emoji" what opens
/// from it.
/// </summary>
sealed class Chat : GalleryScene
{
    /// <summary>
    /// The index is the speaker's number in Talk and Message; the uid is that index plus one. Tolly
    /// therefore has uid 1, the ID Build gives the player, and his lines count as the player's own.
    /// </summary>
    static readonly string[] Speakers = ["Tolly", "Brock", "Rowan", "Wick"];

    /// <summary>
    /// Oldest line first. Build derives the ages from the position, so the order here is also the
    /// order in time.
    /// </summary>
    static readonly (int Who, string Words)[] Talk =
    [
        (1, "My forge is free if you need axes."),
        (2, "Two more for the titan hunt tonight? It has 20% health left, and Wick has promised to stay out of its way this time."),
        (0, "Mine are ready. Going in now [swords]"),
        (3, "Hello! Where do I put this cone? <size=99>HELP</size> <3"),
        (2, "On your head [laugh] Welcome to the Wardens!"),
        (0, "ok"),
    ];

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        new SceneObject("SDKManager").AddComponent<SDKManager>();
        PlayerInfoModel.Instance.LoadServerTime(TimeHelper.GetCurrentUTC());
        PlayerModel.Instance.ID = 1;
        PlayerModel.Instance.Level = 24;
        AllianceModel.Instance.HasLeague = true;

        var chat = NewChatModel.Instance;
        // Lines are four minutes apart and the last is new: with six lines, the first is (6 - 1 -
        // 0) * 4 = 20 minutes old, the third 12 and the fourth 8.
        List<DZChatMessageInfo> said =
        [
            .. Talk.Select(static (line, i) => Message(line.Who, line.Words, minutesAgo: (Talk.Length - 1 - i) * 4)),
        ];
        // Nine minutes puts this event between the third line (12) and the fourth (8), which is
        // why it is spliced in after said[..3] below. Change one and the other must follow.
        var joined = Message(3, """{"type":"Join","params":["Wick"]}""", 9);
        joined.contentType = ChatRules.EventLine;
        // Makes one room for every pair of language and kind. Rooms are announced before messages
        // arrive for them.
        chat.SCGainRoomListMessage(
            new()
            {
                roomInfos =
                [
                    .. ConfChatRoomLanguage.array.SelectMany(static language =>
                        ConfChatRoom.array.Select(kind => Room(language.sn, kind.sn))
                    ),
                ],
            }
        );
        chat.OnSCGainChatMessage(new() { chatRoom = Room(101, 1), chatMessage = said });
        chat.OnSCGainChatMessage(
            new() { chatRoom = Room((int)NewChatModel.AllianceChat, 1), chatMessage = [.. said[..3], joined, .. said[3..]] }
        );
        // Uid 9 belongs to none of the speakers, whose uids are 1 to 4, so the talk is not by a
        // blocked player.
        chat.SCBlackList(new() { blackList = [new() { uid = 9, name = "Loud Larry" }] });
        Show(Arguments.FirstOrDefault(), said[1]);
    }

    /// <summary>
    /// The id is built from type and kind, as in "101#1_1", so two calls with the same numbers name
    /// the same room.
    /// </summary>
    static DZChatRoomInfo Room(int type, int kind) =>
        new()
        {
            roomId = $"{type}#{kind}_1",
            roomType = (uint)type,
            roomSubType = (uint)kind,
        };

    /// <summary>
    /// Everything about the sender follows from his index, which must be within Speakers. Levels
    /// fall from 35 to 8, and Wick (3) has an empty alliance name.
    /// </summary>
    static DZChatMessageInfo Message(int who, string words, int minutesAgo) =>
        new()
        {
            content = PlayerText.ToSend(words),
            receivedTime = (ulong)(TimeHelper.GetCurrentUTC() - minutesAgo * 60_000),
            uidInfo = new()
            {
                uid = (ulong)who + 1,
                name = Speakers[who],
                level = 35 - who * 9,
                medal = who == 2 ? 2000 : 0,
                imageId = 205 + who,
                avatarInfo = PlayerAvatarModel.Pack(104 - who, who == 1 ? 302 : 0),
                leagueName = who == 3 ? "" : "Road Wardens",
                leagueRank = who + 1,
            },
        };

    /// <summary>
    /// The message is the one that "report" and "menu" are about. An unknown word or null leaves
    /// just the chat with the room tab.
    /// </summary>
    static void Show(string? what, DZChatMessageInfo message)
    {
        // Set before the window opens, so that it opens on the wanted tab.
        NewChatModel.Instance.roomType = what == "alliance" ? ChatType.ALLIANCECHAT : ChatType.ROOMCHAT;
        WindowManager.ShowWindow(WindowType.Window_Chat);
        switch (what)
        {
            case "rooms":
                WindowManager.ShowWindow(WindowType.Window_ChatRoomList);
                break;
            case "rules":
                WindowManager.ShowWindow(WindowType.Window_ChatRule);
                break;
            case "blocked":
                WindowManager.ShowWindow(WindowType.Window_ChatBlockList);
                break;
            case "report":
                WindowManager.ShowWindow(WindowType.Window_ChatReport, message);
                break;
            case "menu":
                TipManager.ShowChatTip(new(0, 0), message);
                break;
            case "emoji":
                TipManager.ShowChatEmoji();
                break;
        }
    }
}
