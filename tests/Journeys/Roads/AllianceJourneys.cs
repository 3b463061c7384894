/*
 * Plays a member's life in an alliance: asking to join, chatting, founding, giving ranks, being
 * sent away and recalling a leader. The journeys tap through the client's windows by name, while
 * OnServers changes the servers' state for what others do, such as removing the player. LetPass
 * moves time on where an answer, a greeting or a letter has to come from somebody else. Results
 * are read from the screen, from Model as the client knows it, and through Booked from the
 * player's record.
 */
extern alias servers;
using Server = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

public sealed class AllianceJourneys : Journey
{
    const string Choice = "Window_AllianceCreatedScript";
    const string Camp = "Window_AllianceScript";
    const string Profile = "Window_RaidPlayerInfo/Plate";

    /// <summary>
    /// Asked for at each use, so that no journey holds on to an instance across leaving and
    /// arriving.
    /// </summary>
    static AllianceModel Model => AllianceModel.Instance;

    [Journey]
    public void Who_was_away_hears_of_a_new_notice_and_who_looks_elsewhere_that_they_were_sent_away()
    {
        const string notice = "Window_AllianceNoticeScript";
        Start(Gm.Veteran);
        Tap("Button_Alliance");
        Tap("Rect_Chat");
        See(notice);
        Tap("OK");
        Say("Good night, all");
        GoHome();
        Leave();
        // Set while the player is away, so the client can learn of it only on arrival. Fifteen
        // words of twelve wide letters and fourteen spaces make 194 characters.
        OnServers("the alliance has a long new notice", static player =>
            Server.Alliances.Of(player)!.Record.Settings.leagueNotice = string.Join(' ', Enumerable.Repeat("MMMMMMMMMMMM", 15))
        );
        Arrive();
        GoHome();
        // Counted before the chat is opened, since opening it shows the notice.
        Assert.Equal(1, RedDotManager.Instance.GetPoint(RedDotType.AllianceMeeageChat));
        Tap("Button_Alliance");
        Picture("a long notice");
        Tap("Rect_Chat");
        See(notice);
        Tap("OK");
        See("Good night, all");
        Back();

        Tap(Named("Member").Number(1));
        See(Profile);
        // The removal comes while a profile is open, and its message is looked for after going
        // back. Notify is handed both names, and the last check expects the same two in the text.
        OnServers("the leader sends the player away", static player =>
        {
            Server.Alliances.Remove(player, Server.Alliances.Of(player)!);
            Server.Alliances.Notify(player, servers::AllianceNotice.SentAway, "Wayside Inn", "Greta");
        });
        Wait(2);
        Back();
        See(TextOf("alliance_kick_panel_desc_002", "Wayside Inn", "Greta"));
    }

    [Journey]
    public void A_lone_player_writes_to_an_alliance_is_taken_in_and_greeted_and_leaves_again()
    {
        // Level 7 is one short of the 8 that the message names, so the button first explains
        // itself and works after the next command.
        Start(Gm.Level(7));
        Tap("Button_Alliance");
        See(TextOf("alliance_unlock_panel_desc_001", 8));
        Tap("OK");
        Command(Gm.Level(8));
        FindAlliance("Tollgate Guard");
        Tap("ScoreButton");
        Tap(Named("Member").Number(1));
        See(Profile);
        Back();
        Tap("Ask to join");
        Type("Rect_Desc/Field", "I bring <b>tea</b>.");
        Tap("Send");
        See("Ask to join");
        // The letter is answered with time: before this minute the button still asks to join,
        // after it the player is a member.
        LetPass(minutes: 1);
        See(Target.Containing(TextOf("alliance_join_completion_desc_001", "Tollgate Guard")));
        Tap("OK");

        Tap("MembersButton");
        See("Hand over the lead");
        Back();
        LetPass(minutes: 1);
        WaitUntil(static () => RedDotManager.Instance.GetPoint(RedDotType.AllianceChat) > 0, "somebody has greeted the player");
        Tap("Rect_Chat");
        See("Window_AllianceNoticeScript");
        Tap("OK");
        Type("inputField", "Hello, all!");
        Tap("gameButton_Send");
        See("Hello, all!");
        // First relies on the greeting standing before the player's own line in the list. Its text
        // is kept because blocking, missing and finding the line again all go by it.
        var greeting = NewChatModel.Instance.allianceChatList.First(static line => line.contentType == ChatRules.PlayerLine).content;
        Tap(greeting);
        Tap("GameButton_View");
        See(Profile);
        Back();
        Tap(greeting);
        Tap("GameButton_Block");
        Tap("GameButton_Notarize");
        SeeNo(greeting);
        Tap("gameButton_Setting");
        Tap("GameButton_Blocked");
        Tap("Unblock");
        Tap("GameButton_Notarize");
        Back();
        See(greeting);
        Back();
        Tap("Fold");
        Tap("Unfold");
        Tap("War");
        See(Target.Containing(TextOf("alliance_war_join_error_001", 10)));
        Tap("OK");

        Tap("Others");
        Tap("Ranking");
        Tap(Named("Details").Number(1));
        // Who is already in an alliance must not be offered to join another.
        SeeNo("Join");
        Tap("Back");
        Back();
        See("InputField_Search");
        Picture("the other alliances");
        Tap("Members");
        Tap("LeaveButton");
        Tap("Leave");
        See(Choice);
        // Leaving has to empty the client's list as well, or old lines could show in the next
        // alliance.
        Assert.Empty(NewChatModel.Instance.allianceChatList);
    }

    /// <summary>The next day may be too late to gather for a war.</summary>
    [Journey(EndedBy = Interruption.Midnight)]
    public void A_founder_answers_letters_gives_ranks_and_hands_over_the_lead()
    {
        Start(Gm.Level(12), Gm.Gems(100));
        Tap("Button_Alliance");
        Tap("Toggle_Menu/Create");
        // No name has been typed yet, so this tap must bring the error message instead of a price.
        Tap("GameButton_Create");
        See("alliance_name_erroe_desc_001");
        Tap("OK");
        Type("Rect_Name/Field", "Tea Party");
        Tap("GameButton_Create");
        // With 100 gems the founding leads to the shop. It succeeds only after the next command,
        // and the check further down expects 100 to be left after the price.
        Tap("insufficient_gems_panel_btn_001");
        See("Window_ShopScript");
        Command(Gm.Gems(600));
        Back();
        Tap("Toggle_Menu/Create");
        Type("Rect_Name/Field", "Tea <i>Party");
        Type("Rect_Desc/Field", "We stop for tea [smile] at every milestone, and nobody is ever left behind on the road.");
        // The pattern moves by one tap, so its number is known exactly as 104. The symbol is
        // dragged, so the check only asks that it has gone beyond 205.
        Tap("Pattern/LeftButton");
        Drag("Symbol/Pieces", new Vector2(-150, 0));
        Tap("Type/RightButton");
        Tap("Language/LeftButton");
        Picture("the form");
        Tap("GameButton_Create");
        Tap("Window_TwiceTokenConfirmScript/GameButton_Confirm");
        Tap("OK");
        Assert.Equal(
            (100, 104, AllianceType.InviteOnly),
            (Booked(player => player.Human.diamond), Model.MyAllianceInfo.IconBgId, Model.MyAllianceInfo.Type)
        );
        Assert.True(Model.MyAllianceInfo.IconId > 205);
        See(Target.Containing("at every milestone"));
        SeeNo(Target.Containing("[smile]"));
        Tap("War");
        See("MatchmakingIn");
        Picture("the alliance gathers");
        Tap("Members");

        Tap("OptionButton");
        Tap("Items/Settings");
        Type("Rect_Message/Field", "Tea is at five.");
        Tap("Save");
        Tap("Items/Labels");
        Tap("Easy going");
        Tap("Good advice");
        Tap("Save");
        Tap("Letters");
        LetPass(minutes: 2);
        LetPass(minutes: 5);
        // Two letters are needed, one to accept and one to decline.
        WaitUntil(static () => Model.MyAllianceData.GetMemberRequestCount() >= 2, "two have written");
        // Kept before the letter is accepted, because the member is later found by this name
        // alone.
        var newcomer = Model.MyAllianceData.GetAllianceMemberRequestInfos()[0].Look.Name!;
        Tap(Named("Accept").Near(newcomer));
        Tap(Named("Decline").Number(1));
        Tap("OK");
        Back();

        Tap("Tea is at five.");
        Tap("Write anew");
        Type("Message/Field", string.Join(' ', Enumerable.Repeat("MMMMMMMMMMMM", 15)));
        LetPass(minutes: 2);
        Tap("Save");
        Tap("Image_DownTriangle");
        Picture("the end of a long notice");
        Tap("Write anew");
        Type("Message/Field", "Tea is at six.");
        LetPass(minutes: 2);
        Tap("Save");
        Tap("OK");
        See("Tea is at six.");

        OpenMember(newcomer);
        Tap("Promote");
        Tap("GameButton_Blue");
        SeeNo(Profile);
        OpenMember(newcomer);
        Tap("Demote");
        Tap("GameButton_Notarize");
        SeeNo(Profile);
        // The newcomer was promoted and demoted once, so the climb starts from the bottom again.
        // Steps 0 and 1 are confirmed with the blue button; step 2 hands over the lead and asks
        // with another one. Afterwards the newcomer leads and the player is co-leader.
        for (var step = 0; step < 3; step++)
        {
            OpenMember(newcomer);
            Tap("Promote");
            Tap(step < 2 ? "GameButton_Blue" : "GameButton_Notarize");
            SeeNo(Profile);
        }
        Tap("FirstLine");
        See(TextOf("alliance_main_panel_leader_001", newcomer));
        Tap("Own/Fold");
        Assert.Equal(AllianceMemberType.CoLeader, Model.MyAllianceMemberInfo.Type);
    }

    [Journey]
    public void Who_is_taken_in_while_founding_an_alliance_is_asked_for_no_price_any_more()
    {
        Start(Gm.Level(12), Gm.Gems(600));
        Tap("Button_Alliance");
        Tap("Toggle_Menu/Create");
        Type("Rect_Name/Field", "Tea Party");
        Tap("GameButton_Create");
        See("Window_TwiceTokenConfirmScript");
        // The question about the price is still open when the servers admit the player. The client
        // has to drop it for the welcome, and the 600 gems must remain untouched.
        OnServers("another alliance takes the player in", static player =>
            Server.Alliances.Admit(player, Server.Population.Alliances(player.World).First())
        );
        See(Target.Containing(TextOf("alliance_join_completion_desc_001", Model.MyAllianceInfo.Name)));
        Tap("OK");
        See(Camp);
        Assert.Equal(600, Booked(player => player.Human.diamond));
    }

    [Journey]
    public void A_leader_who_stays_away_is_recalled_by_one_who_has_been_there_long_enough()
    {
        Start(Gm.Level(8), Gm.Peace);
        JoinAlliance("Old Mill Watch");
        // Kept because the last wait compares the leader of that time with this name.
        var leader = Model.MyAllianceLeaderInfo.Name;
        OpenMember(leader);
        Tap("Take over");
        See("alliance_recall_panel_desc_003");

        Leave();
        // The first try was answered with a message only. After three days and a minute without
        // the player, the same button asks for confirmation.
        LetPass(days: 3, minutes: 1);
        ComeBack();
        Tap("Button_Alliance");
        OpenMember(leader);
        Tap("Take over");
        Tap("GameButton_Notarize");
        WaitUntil(() => Model.MyAllianceInfo.LeaderName != leader, "somebody else leads");
        See(Camp);
    }
}
