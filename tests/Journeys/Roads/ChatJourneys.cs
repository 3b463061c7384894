/*
 * Follows a player through the chat: what is said must stay in its room over days, a lost line and
 * a restart, and a tip left open there must not catch a tap meant for the home screen.
 */
namespace Kettlehelm.Journeys;

public sealed class ChatJourneys : Journey
{
    [Journey]
    public void What_is_said_stays_in_its_room_also_over_days_and_a_lost_line()
    {
        Start();
        Tap("Rect_Chat");
        Tap("chat_notice");
        Tap("Window_ChatRuleScript/gameButton_OK");
        Say("Hello from the road");
        Picture("said");
        Tap("emoji");
        Tap("Emoji2");
        Picture("emoji");
        Back();
        See("Window_ChatScript");
        Back();
        Tap("Rect_Chat");
        // The emoji was picked but not sent before the window closed. It must not come back as
        // bare image text, and sending it must still yield the sprite code.
        SeeNo(ConfEmoji.Get(2)!.imageTxt);
        Tap("gameButton_Send");
        WaitUntil(
            static () => NewChatModel.Instance.chatRoomMessageInfoList[^1].content == ConfEmoji.Get(2)!.spriteCode,
            "the emoji is said"
        );

        LetPass(days: 2);
        LoseLine();
        Wait(2);
        RegainLine();
        Wait(10);
        Say("Back again");

        Tap("room");
        Tap("Deutsch");
        Tap("Enter");
        SeeNo("Hello from the road");
        See("chat_notice");

        Restart();
        Tap("Rect_Chat");
        SeeNo("Hello from the road");
        // The greeting belongs to this room, so it shows again once the player has changed back
        // from Deutsch.
        Tap("room");
        ScrollTo("All languages");
        Tap("All languages");
        Tap("Enter");
        See("Hello from the road");
    }

    [Journey]
    public void A_tip_that_was_left_with_the_back_key_swallows_no_tap()
    {
        Start();
        Tap("Rect_Chat");
        Tap("gameButton_Setting");
        GoHome();
        Tap("Button_Setting");
        See("Window_GameSettingScript");
    }
}
