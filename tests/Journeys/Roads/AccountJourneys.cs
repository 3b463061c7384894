/*
 * Plays scenes in which a second account is used on the same machine, to see what it inherits from
 * the first and what passes between the two. Each journey starts one account, then calls
 * BeginAnotherAccount or switches in the settings, and checks the screen or the client's models.
 * Those models are reached through static instances, so what one account leaves in them could show
 * in the next.
 */
namespace Kettlehelm.Journeys;

/// <summary>Two accounts on one machine.</summary>
public sealed class AccountJourneys : Journey
{
    [Journey]
    public void Nothing_of_one_account_reaches_the_next()
    {
        Start();
        Command(Gm.Level(12), Gm.Item(7021, 2), Gm.Troop(21101), Gm.Hero(3301));
        Tap("Bag");
        Tap("General");
        Tap("Use");
        Tap("Window_AddItemScript/GameButton_Use");
        GoHome();
        See("Rect_AddResItem");
        Command(Gm.Item(2001, 1));
        Tap("Rect_Chat");
        Type("inputField", "Only between us");
        GoHome();
        Tap("Button_Setting");
        Tap("Help");
        GoHome();

        // The steps above left a hero, a troop, a chat line and the help tab open; the steps below
        // look for each of them.
        BeginAnotherAccount();
        SeeNo("Rect_AddResItem");
        Assert.False(PlayerModel.Instance.IsLevelUp);
        Assert.DoesNotContain(HeroModel.Instance.GetAllValues(), static hero => hero.ConfHero.sn == 3301);
        Tap("Bag");
        Tap("Troops");
        See("Text_NullTroop");
        Tap("General");
        See("Text_Null");
        GoHome();
        Command(Gm.Level(12));
        Tap("Rect_Chat");
        SeeNo("Only between us");
        GoHome();
        Tap("Button_Setting");
        See("Music");
    }

    [Journey]
    public void A_line_that_is_lost_while_the_player_chooses_another_account_is_no_matter_of_that_one()
    {
        Start();
        Tap("Button_Player");
        Tap("Toggle_Settings");
        Tap("Switch account");
        Tap("GameButton_FB");
        LoseLine();
        // The line may return only once the dialog is up, or the game would never have given it
        // up.
        WaitUntil(static () => TipManager.IsDialogBinding, "the game gives the line up", 120);
        RegainLine();
        Tap("service_accounts_new");
        WaitUntil(static () => IsInGame, "the new account is in the game", LongestStart);
        SeeNo("Connection lost");
    }

    [Journey]
    public void Another_players_line_leads_to_their_profile_a_report_and_the_block_list()
    {
        Start();
        Command(Gm.Level(12));
        Tap("Button_Player");
        Tap("GameButton_EditName");
        Type("InputField_Name", "<b>Rusty");
        Tap("Rename");
        GoHome();
        Tap("Rect_Chat");
        Say("Buy my kettles");
        GoHome();

        BeginAnotherAccount();
        Command(Gm.Level(12));
        Tap("Rect_Chat");
        Tap("Buy my kettles");
        Tap("GameButton_View");
        See("Window_RaidPlayerInfo");
        // The name holds markup, which the profile has to show as plain text.
        See(PlayerText.Plain("<b>Rusty"));
        Back();
        Tap("Buy my kettles");
        Tap("GameButton_Report");
        Tap("Spam");
        Tap("gameButton_Report");
        // Reporting also blocks the sender, so the line returns only after the unblocking below.
        SeeNo("Buy my kettles");
        GoHome();

        Tap("Button_Setting");
        Tap("Blocked players");
        Tap("Unblock");
        Tap("GameButton_Notarize");
        GoHome();
        Tap("Rect_Chat");
        See("Buy my kettles");
    }

    [Journey]
    public void An_invited_friend_gets_a_gift_at_level_five()
    {
        Start();
        Command(Gm.Level(12));
        // Read before the account changes, because the instance then holds the second player.
        var code = PlayerModel.Instance.PlayerShrotId;

        BeginAnotherAccount();
        Tap("Mail");
        Tap("Friends");
        Type("inputField", TextOf("Mail.invite_friend.invite.sharetext", code));
        Tap("gameButton_Send");
        WaitUntil(static () => InviteModel.Instance.introducer > 0, "the code is taken");
        Picture("invited");
        Back();
        See("Window_Friend");
        Tap("GameButton_Ok");
        Command(Gm.Level(5));
        // The gift is offered on arrival, so the player leaves at level 5 and comes in again.
        Leave();
        ArriveAt("Window_FriendReward");
        Wait(2);
        Tap("Collect");
    }
}
