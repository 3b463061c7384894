/*
 * Runs two clients against the same servers and checks that what one player does reaches the
 * other. Plain steps act in the player's game and steps inside `Friend` act in the friend's, so a
 * journey reads as a conversation between the two. IDs and names are fetched first, since each
 * side is later looked up by them in the other's windows. `Booked` and `OnServers` reach the state
 * both share. The order across the games matters, as one side often waits in a window for what the
 * other is about to do.
 */
extern alias servers;
using Server = servers::Kettlehelm.Servers.Game;

namespace Kettlehelm.Journeys;

/// <summary>Two real games on one machine.</summary>
public sealed class TogetherJourneys : Journey
{
    /// <summary>
    /// Opponents are offered by chance, so the search for the friend needs an end: after 200
    /// rerolls without him the journey fails instead of running on.
    /// </summary>
    const int MostRerolls = 200;
    const string Notice = "Window_AllianceNoticeScript";

    static AllianceModel Model => AllianceModel.Instance;

    /// <summary>
    /// Belongs to whichever game evaluates it: inside `Friend` it is the friend's ID, outside it
    /// the player's own.
    /// </summary>
    static long OwnId => PlayerModel.Instance.ID;

    [Journey(EndedBy = Interruption.Midnight | Interruption.News | Interruption.Login)]
    public void Two_players_raid_each_other_and_each_is_told()
    {
        Start(Gm.Veteran);
        StartFriend();
        var (friendId, friend) = Friend(() => (OwnId, PlayerModel.Instance.Name!));
        var (ownId, name) = (OwnId, PlayerModel.Instance.Name!);
        Assert.NotEqual(ownId, friendId);

        // The friend leaves the alliance so that the two aren't allies, and fields a weak team so
        // that the raid succeeds.
        Friend(() =>
        {
            LeaveAlliance();
            GoHome();
            FieldTheWeakest();
        });
        FieldTheStrongest([]);
        Tap("Button_Arena");
        Tap("Find an opponent");
        See("Attack");
        for (var rerolls = 0; RaidsModel.Instance.dMatchInfo!.id != friendId; rerolls++)
        {
            Assert.NotEqual(MostRerolls, rerolls);
            Tap("Another");
        }
        See(friend);
        var loot = RaidsModel.Instance.dMatchInfo.foodReward;
        // Read before the attack, because the check afterwards expects the friend to have lost
        // exactly the food that was offered as loot.
        var food = Booked(friendId, player => player.Human.food);
        AttackOpponent();
        PlayToTheEnd(WindowType.Window_PvpBattleResult);
        Assert.Equal(food - loot, Booked(friendId, player => player.Human.food));
        Tap("gameButton_Next");
        GoHome();

        // The friend strikes back from the report and flees. The player's own report of that
        // attack must offer no revenge, so the quarrel ends there.
        Friend(() =>
        {
            AwaitReport();
            Tap(Named("Revenge").Near(name));
            See("Attack");
            See(name);
            AttackAndFlee();
        });
        AwaitReport();
        See(friend);
        SeeNo("Revenge");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void Two_players_share_an_alliance_until_one_sends_the_other_away()
    {
        Start(Gm.Level(12), Gm.Gems(600));
        StartFriend();
        var (friendId, friend) = Friend(() => (OwnId, PlayerModel.Instance.Name!));
        var name = PlayerModel.Instance.Name!;
        Tap("Button_Alliance");
        Tap("Toggle_Menu/Create");
        Type("Rect_Name/Field", "Tea for Two");
        Tap("Type/RightButton");
        Tap("GameButton_Create");
        Tap("Window_TwiceTokenConfirmScript/GameButton_Confirm");
        Tap("OK");

        Friend(() =>
        {
            FindAlliance("Tea for Two");
            Tap("Ask to join");
            Type("Rect_Desc/Field", "It's me.");
            Tap("Send");
        });
        // The friend's letter is the one thing waiting, and it must show on the button before the
        // window is opened.
        Assert.Equal(1, ReadNumber("OptionButton"));
        Tap("OptionButton");
        Tap("Letters");
        See("It's me.");
        Tap(Named("Accept").Near(friend));
        Back();
        Back();
        See(Named("Online").Near(friend));
        Friend(() =>
        {
            Tap("OK");
            See(Named("Online").Near(name));
            Tap("Rect_Chat");
            Say("Is the kettle on?");
            Back();
        });
        // The message has to show on the alliance's page, since the player hasn't opened the chat.
        See(Target.Containing("Is the kettle on?"));

        Tap("OptionButton");
        Tap("Items/Settings");
        Type("Rect_Message/Field", "Tea is at five.");
        Tap("Save");
        Back();
        // The notice is written twice, so that the friend can be seen to get the newer words.
        Tap("Tea is at five.");
        Tap("Write anew");
        Type("Message/Field", "Tea is at six.");
        Tap("Save");
        Tap("OK");
        Friend(() =>
        {
            See("Tea is at six.");
            // Checked before the chat is opened. Opening it shows the notice once; the second
            // opening must go straight to the chat.
            Assert.Equal(1, RedDotManager.Instance.GetPoint(RedDotType.AllianceMeeageChat));
            Tap("Rect_Chat");
            See(Notice);
            Tap("OK");
            Back();
            Tap("Rect_Chat");
            SeeNo(Notice);
            // The friend is taken out to the world map first, so he learns that he was sent away
            // when he next opens the alliance.
            GoHome();
            Tap("Button_World");
        });

        OpenMember(friend);
        Tap("Send away");
        Tap("GameButton_Notarize");
        SeeNo(friend);
        Friend(() =>
        {
            Tap("Button_Alliance");
            See(TextOf("alliance_kick_panel_desc_002", "Tea for Two", name));
            Tap("OK");
            See("Window_AllianceCreatedScript");
            GoHome();
            JoinAlliance("Old Mill Watch");
        });
        Assert.DoesNotContain(friendId, Model.MyAllianceData.AllianceMemberInfoDict);
    }

    [Journey(EndedBy = Interruption.Midnight | Interruption.News | Interruption.Login)]
    public void A_blocked_ally_goes_unnoticed_and_one_who_is_sent_away_keeps_their_words_to_themselves()
    {
        Start(Gm.Veteran);
        StartFriend();
        // The friend's chat stays open after this, which lets him speak again later without
        // finding the way back.
        var friendId = Friend(() =>
        {
            OpenAllianceChat();
            Say("Is the kettle on?");
            return OwnId;
        });
        OpenAllianceChat();
        Tap("Is the kettle on?");
        Tap("GameButton_Block");
        Tap("GameButton_Notarize");
        SeeNo("Is the kettle on?");
        Back();
        Friend(() =>
        {
            Say("Hello? Hello?");
            // Typed but not sent, so that there are words in the field when the friend loses his
            // allies.
            Type("inputField", "Only for allies");
        });
        // The friend has spoken again since he was blocked, but no red dot may tell the player of
        // it.
        Assert.Equal(0, RedDotManager.Instance.GetPoint(RedDotType.AllianceChat));

        OnServers("the leader sends the friend away", player =>
        {
            var friend = player.World.Player(friendId);
            Server.Alliances.Remove(friend, Server.Alliances.Of(friend)!);
        });
        Friend(() =>
        {
            See("alliance_chat_error_desc_001");
            Picture("the allies are gone");
            // Sending fails without an alliance, and the words must stay in the field. In the
            // global chat the field has to be empty, or words meant for allies could go out to
            // everybody.
            Tap("gameButton_Send");
            See("Only for allies");
            Tap("Toggle_Global");
            See("Write something");
        });
    }

    [Journey(EndedBy = Interruption.Sleep | Interruption.Midnight)]
    public void Two_players_see_each_other_hunt_and_go_to_war()
    {
        BeginBeforeWar();
        Start(Gm.Veteran);
        StartFriend();
        var name = PlayerModel.Instance.Name!;
        Tap("Button_Alliance");
        Friend(() =>
        {
            Tap("Button_Alliance");
            Tap("Titans");
            Tap("Attack");
        });
        Tap("Titans");
        // The first tap opens the titan's window, where the friend is waiting too, and the second
        // goes on to the team. The friend stays there, so the attack must appear in his log
        // without his doing anything.
        Tap("Attack");
        Tap("Attack");
        Fight();
        PlayToTheEnd(WindowType.Window_AllianceTitanHuntResult);
        Friend(() => Assert.Contains(name, Read(Named("Log/Attack").Number(1))));

        // Both go home before time is moved, and the stages pass until the war is at the point of
        // fighting.
        Friend(GoHome);
        GoHome();
        while (!War.IsRaging)
            LetStagePass();
        Friend(GoToBattlefield);
        GoToBattlefield();
        // Picks an enemy nobody is fighting, as one already engaged would refuse the attack.
        var enemy = War.EnemyWarButtleInfo.GetWarMemberInfos().First(member => member.Status == WarStatus.Free).Id;
        Tap(Fighter(enemy));
        Tap("GameButton_Attack");
        // The player has chosen the enemy but is still at his team. The friend must already see
        // who holds that enemy and be turned away; once the battle starts, the mark changes from
        // Rect_Fighting to Rect_Vs.
        Friend(() =>
        {
            Assert.Equal(name, Read(Named("Rect_Fighting").Near(Fighter(enemy))));
            Tap(Fighter(enemy));
            Tap("GameButton_Attack");
            See("alliance_war_attack_error_001");
        });
        Tap("Fill up");
        Fight();
        Friend(() => Assert.Equal(name, Read(Named("Rect_Vs").Near(Fighter(enemy)))));
        PlayUntil(static () => War.GetMemberPoint(OwnId) > 0, "the player's points have come");
        Friend(() => Assert.Contains(name, Read("Rect_Log")));
        // The entry was written under the old name, so the friend's open map has to put the new
        // one into a log line it already shows.
        OnServers("the player has a new name", static player => player.Human.name = "Ada the Second");
        Friend(() => WaitUntil(() => Read("Rect_Log").Contains("Ada the Second"), "the map shows the new name"));
    }

    void OpenAllianceChat()
    {
        Tap("Button_Alliance");
        Tap("Rect_Chat");
        See(Notice);
        Tap("OK");
    }

    void GoToBattlefield()
    {
        // Going home first gives the path the same start from whichever window the caller is in.
        GoHome();
        Tap("Button_Alliance");
        Tap("War");
        Tap("Battlefield");
    }

    /// <summary>It doesn't interrupt: it comes when the player next closes a window.</summary>
    void AwaitReport()
    {
        // Entering the arena and leaving it again provides the closing of a window that the report
        // waits for.
        Tap("Button_Arena");
        Back();
        See("Window_EnemyRaidScript");
    }
}
