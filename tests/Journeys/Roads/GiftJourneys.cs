/*
 * Walks through what surrounds a purchase in the gift windows: days that are too early or too
 * late, tabs, tips, offers for alliance members and a payment that is cut off. StartOn places a
 * journey on a day of the timetable; those that don't depend on it call Start themselves. With an
 * empty purse a button for gems leads to the shop, and closing the shop must bring the same gift
 * window back. Gem counts at the end show that a reward was paid exactly once.
 */
extern alias servers;
using System.Numerics;
using MailState = servers::Kettlehelm.Servers.Game.MailState;

namespace Kettlehelm.Journeys;

/// <summary>What the gift windows do besides selling: short purses, tabs, tips, and a payment that is cut off.</summary>
public sealed class GiftJourneys : Journey
{
    const string ToTheShop = "insufficient_gems_panel_btn_001";
    const string CloseShop = "Window_ShopScript/gameButton_Close";

    /// <summary>Where a tap closes a tip and does nothing else.</summary>
    static Vector2 Beside => new(Screen.Width / 2, Screen.Height * 0.78f);

    [Journey(EndedBy = Interruption.Midnight)]
    public void A_calendar_tells_why_a_day_is_closed_and_leads_through_the_shop_and_back()
    {
        StartOn(day: 15, Gm.Gems(0));
        OpenCalendar();
        Tap(Target.Of<ChristmasGiftItem>());
        See("Too late");
        // Toasts come a second apart at most.
        Wait(1);
        Tap("CalendarFrameBg/Image_Icon");
        See("Not yet");
        Tap("GameButton_DiamondBuy");
        Tap(ToTheShop);
        Tap("$0.99");
        PayAtCheckout();
        Tap("Collect");
        Tap(CloseShop);
        // The calendar must lie uncovered again, and the gems just paid for must be enough for the
        // day's gift.
        See("Frost Week");
        BuyAsShown("GameButton_DiamondBuy", "RewardBg");

        LetPass(days: 2);
        OpenCalendar();
        Picture("a gift of three days");
        GoHome();
        LetPass(days: 2);
        GoHome();
        OpenCalendar();
        // This icon said "Not yet" on the first day; four days later its own day is over.
        Tap("CalendarFrameBg/Image_Icon");
        See("Too late");
        BuyAsShown("GameButton_Buy", "RewardBg");
        OpenCalendar();
        See("Collected");
        Picture("taken today");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_market_sells_a_second_offer_on_its_last_days()
    {
        StartOn(day: 4, Gm.Gems(0));
        OpenCalendar();
        // The second offer is still hidden on day 4 and shows up a day later.
        SeeNo("Bottom");
        Tap(Target.Of<CalendarGiftItem>().Number(6));
        See("Not yet");
        Wait(1);
        Tap(Target.Of<CalendarGiftItem>().Number(1));
        See("Too late");
        Tap("GameButton_DiamondBuy");
        Tap(ToTheShop);
        Tap(CloseShop);
        See("Market Week");
        Back();
        LetPass(days: 1);
        OpenCalendar();
        BuyAsShown("GameButton_BottomBuy", "RewardBg_Bottom");
        OpenCalendar();
        See("Sold out");
        Picture("the second offer sold");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void An_open_calendar_makes_way_for_one_of_another_kind()
    {
        // Day 13 is the Sunday of the second week, so midnight starts the third, whose calendar
        // has another window. The open one has to go.
        StartOn(day: 13);
        OpenCalendar();
        BringAbout(Interruption.Midnight, seed: 0);
        SeeNo("CalendarPosList");
        GoHome();
        OpenCalendar();
        See("Frost Week");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void An_offer_keeps_its_slot_until_all_are_sold_out_and_a_chain_its_tabs()
    {
        StartOn(day: 3);
        var collection = ConfSell.Get(60101)!;
        // Slots 1 and 2 sell twice and slot 3 once. When slot 2 is bought, slot 1 must still stand
        // there as sold out, instead of the others moving up.
        foreach (var slot in new[] { 1, 1, 2, 2, 3 })
        {
            OpenGift(collection);
            if (slot == 2)
                Assert.Equal(TextOf("hero_summon_sold_out_txt"), Read("Items/Item1/GameButton"));
            BuyAsShown($"Items/Item{slot}/GameButton", $"Items/Item{slot}");
        }
        Assert.Null(GiftModel.Instance.GetGift(GiftType.CollectionGift));

        LetPass(days: 5);
        var hall = ConfSell.Get(12041)!;
        OpenGift(hall);
        // The journey began at 9:00 UTC, so a little under 15 hours remain to midnight, shown as
        // 14h. Page 4 opens a day after page 3, with about 38 hours to go, shown as one day.
        Assert.Equal(("14h", TextOf("time_days", 1)), (Read("Page3/Label"), Read("Page4/Label")));
        Tap("Page3/Background");
        See("$4.99");
        Tap("Page1/Background");
        BuyAsShown("GameButton_Confirm", "Rect_Reward");
        OpenGift(hall);
        See("$4.99");
        Tap("Page1/Background");
        See("Sold out");
        Picture("a tab sold out");
    }

    [Journey]
    public void Each_window_for_gems_comes_back_from_the_shop()
    {
        StartOn(day: 11, Gm.Gems(0));
        foreach (var (offer, button) in new[] { (21021, "GameButton_Confirm"), (12051, "GameButton_Confirm_Bottom") })
        {
            OpenGift(ConfSell.Get(offer)!);
            Tap(button);
            Tap(ToTheShop);
            Tap(CloseShop);
            See(ConfSell.Get(offer)!.name);
            Back();
        }
    }

    [Journey]
    public void Heroes_items_and_help_explain_themselves()
    {
        StartOn(day: 16, Gm.Level(16));
        DoubleTap("Button_Offers", pause: 0.5f);
        Picture("the tray");
        Back();
        // One Back must be enough, so the double tap may have opened the tray just once.
        SeeNo("Tray");
        Tap("Button_Offers");
        TapAt(new(Screen.Width / 2, Screen.Height * 0.3f));
        OpenGift(ConfSell.Get(70201)!);
        Tap("HeroItem1/Image_Head");
        See("Window_HeroInfoScript");
        Back();
        Tap("PropItem1/Image_Icon");
        See("item_text_8001");
        TapAt(Beside);
        GoHome();

        OpenGift(ConfSell.Get(17011)!);
        Tap("GameButton_Help");
        See("ascension_meterials_offer_tips_desc");
    }

    [Journey]
    public void A_round_is_offered_to_members_only_and_reaches_the_others_by_mail()
    {
        StartOn(day: 12);
        Assert.Null(GiftModel.Instance.GetGift(GiftType.AllianceGift));
        JoinAlliance("Old Mill Watch");
        GoHome();
        WaitUntil(static () => GiftModel.Instance.GetGift(GiftType.AllianceGift) != null, "the round is offered");
        OpenGift(ConfSell.Get(19011)!);
        foreach (var (badge, text) in new[] { ("Diamond1", "gift_round_own_text"), ("Diamond2", "gift_round_others_text") })
        {
            Tap($"{badge}/Tip");
            See(text);
            TapAt(Beside);
        }
        BuyAsShown("GameButton_Confirm", "Diamond1");

        // Counts for each member the mails whose reward is exactly the one entry [2, 4001, 2]. The
        // buyer must have none and the others one each.
        var shares = Booked(player =>
            servers::Kettlehelm
                .Servers.Game.Alliances.Of(player)!
                .Record.Members.ToDictionary(
                    static member => member.humanId,
                    member =>
                        player
                            .World.Player(member.humanId)
                            .Get<MailState>()
                            .Mails.Count(static mail => mail.content.reward is [{ value: [2, 4001, 2] }])
                )
        );
        // Without a second member the next check would look at the buyer alone.
        Assert.True(shares.Count > 1);
        Assert.All(shares, static share => Assert.Equal(share.Key == PlayerModel.Instance.ID ? 0 : 1, share.Value));

        // Alone, the player could buy the second round for nobody.
        Assert.NotNull(GiftModel.Instance.GetGift(GiftType.AllianceGift));
        Tap("Button_Alliance");
        Tap("LeaveButton");
        Tap("Leave");
        WaitUntil(static () => GiftModel.Instance.GetGift(GiftType.AllianceGift) == null, "the round is taken back");
    }

    [Journey]
    public void Empty_stores_bring_their_convoys_and_the_first_payment_its_thanks()
    {
        Start(Gm.Level(4), Gm.Food(0), Gm.Iron(0), Gm.Gems(0));
        OpenGift(ConfSell.Get(501)!);
        Tap(ToTheShop);
        Tap(CloseShop);
        foreach (var convoy in new[] { 14021, 14031 })
        {
            OpenGift(ConfSell.Get(convoy)!);
            BuyAsShown("GameButton_Confirm", "Rect_Reward");
        }
        // This pack sent the player to the shop before. Now that the convoys are paid for, the
        // same button hands out the reward.
        OpenGift(ConfSell.Get(501)!);
        Tap("GameButton_Confirm");
        See("Window_SummonBoxGetReward");
        GoHome();
        Assert.Equal(400, Gems);
    }

    [Journey]
    public void A_pack_comes_once_though_the_game_is_killed_between_paying_and_receiving()
    {
        Start(Gm.Level(8), Gm.Gems(0));
        OpenGift(ConfSell.Get(30201)!);
        Tap("GameButton_Ok");
        See("PaySheet");
        // The line is cut before the checkout and the game left right after it, so the goods can't
        // arrive before the next visit.
        LoseLine();
        PayAtCheckout();
        Leave();
        Machine.StartServers();
        ComeBack();
        WaitUntil(static () => PlayerModel.Instance.Gem > 0, "the payment has been confirmed");
        Restart();
        // A second delivery at the restart would raise the sum above 2400.
        Assert.Equal(2400, Gems);
        Assert.Null(GiftModel.Instance.GetGift(30201));
    }

    [Journey]
    public void A_gift_bag_tells_its_odds_and_costs_what_its_button_says()
    {
        Start(Gm.Level(10), Gm.Gems(1000));
        Tap("Shop");
        Tap("Featured");
        // A gift bag is told from the shop's other cells by its active help button.
        var bag = Target.Of<ShopGiftItemScript>(static cell => cell.GameButton_Help.SceneObject.ActiveSelf);
        ScrollTo(bag);
        Tap(bag.Find()[0].GetComponent<ShopGiftItemScript>()!.GameButton_Buy);
        Tap("Window_BuyGiftBagScript/GameButton_Help");
        See("summon_probability_tips_title_001");
        TapAt(Beside);
        // Read from the button, so that the journey doesn't depend on a certain price: what is
        // shown and what is charged have to agree.
        var price = ReadNumber("Window_BuyGiftBagScript/GameButton_Buy");
        Tap("Window_BuyGiftBagScript/GameButton_Buy");
        See("Window_SummonBoxGetReward");
        GoHome();
        Assert.Equal(1000 - price, Gems);
    }

    /// <param name="day">Of the timetable's four weeks, counted from 0.</param>
    void StartOn(int day, params string[] commands)
    {
        // Set before Start, so that the player arrives on that day; 15, for instance, is the
        // Tuesday of the third week. Level 10 stands first in the list, so a journey's own level
        // command follows it.
        Beginning = GiftRoadJourneys.FirstDay.AddDays(day);
        Start([Gm.Level(10), .. commands]);
    }
}
