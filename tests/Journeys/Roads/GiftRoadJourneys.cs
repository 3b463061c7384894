/*
 * Buys its way through the gift offers: the packs that come with a level, and the timetable's four
 * weeks with their calendars. BuyEverything arrives once a day, counts what pops up, buys the
 * calendar's day and then the open offers, and expects none of the week's offers to be left at the
 * end. Buy finds the right button for the window at hand and records the offer in the set that
 * this last check reads.
 */
extern alias servers;
using OrderState = servers::Kettlehelm.Servers.Game.OrderState;

namespace Kettlehelm.Journeys;

/// <summary>Every gift window as a player meets it, on the way up the levels and through the four weeks of the timetable.</summary>
public sealed class GiftRoadJourneys : Journey
{
    const int ByLevel = 1;
    const int ByTimetable = 2;

    /// <summary>The Monday on which a round of the timetable begins.</summary>
    internal static readonly DateTimeOffset FirstDay = new(2027, 2, 15, 9, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Holds the sn of offers already bought, so that one which stays open isn't bought again the
    /// next day.
    /// </summary>
    readonly HashSet<int> bought = [];

    static UIWindow Window => (UIWindow)WindowManager.GetWindow(WindowManager.CurrentWindow)!;

    [Journey(EndedBy = Interruption.Login | Interruption.Midnight)]
    public void Each_level_brings_its_pack_which_has_an_icon_and_goes_when_it_is_bought()
    {
        Start();
        // value2 is text but sorted as a number, so that the levels go up: as text, 10 would come
        // before 2.
        foreach (
            var pack in ConfSell.array.Where(static row => row.limitType == ByLevel).OrderBy(static row => int.Parse(row.value2)).ToList()
        )
        {
            if (pack.value2 != "1")
            {
                Command(Gm.Level(int.Parse(pack.value2)));
                WaitUntil(() => GiftModel.Instance.GetGift(pack.sn) != null, "the pack has come");
                GoHome();
            }
            Buy(ConfSell.Get(pack.sn)!);
            Assert.Null(GiftModel.Instance.GetGift(pack.sn));
        }
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void One_offer_pops_up_a_day_and_each_day_another()
    {
        // Day 18 is the Friday of the third week, and the five days that follow reach into the
        // fourth.
        Beginning = FirstDay.AddDays(18);
        Start(Gm.Level(10));
        OnServers("the player has paid, so the first-pay gift takes no day", static player => player.Get<OrderState>().HasPaid = true);
        var seen = new List<string>();
        for (var day = 1; day <= 5; day++)
        {
            Leave();
            LetPass(days: 1);
            seen.Add(Assert.Single(ArriveAndListOffers()));
            Leave();
            // A second arrival on the same day must stay quiet.
            Assert.Empty(ArriveAndListOffers());
        }
        Assert.Equal(seen.Distinct(), seen);
        // The patch alone knows its kind.
        Assert.Contains("Window_S3ChallengeGift", seen);
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_first_week() => BuyEverything(week: 0, "Window_CalendarNewGift");

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_second_week() => BuyEverything(week: 1, "Window_CalendarGift");

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_third_week() => BuyEverything(week: 2, "Window_ChristmasGift");

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_fourth_week() => BuyEverything(week: 3, "Window_AnniversaryGift");

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_locked_offers_of_a_chain_count_down()
    {
        Beginning = FirstDay;
        Start(Gm.Level(10));
        var first = Timetable().Find(static offer => offer.type == (int)GiftType.ChallengeGift)!;
        while (GiftModel.Instance.GetGift(first.sn) == null)
            LetPass(days: 1);
        GoHome();
        OpenGift(first);
        var wait = Read("Page2/Label");
        LetPass(hours: 2);
        Assert.NotEqual(wait, Read("Page2/Label"));
    }

    /// <summary>Comes once a day, and buys each offer of the timetable and each day of the calendar.</summary>
    void BuyEverything(int week, string calendar)
    {
        Beginning = FirstDay.AddDays(7 * week);
        // Install leaves the arrival to the next line, which has to see for itself that nothing
        // pops up the first time.
        Install(Gm.SkipTutorial, Gm.Level(10), Gm.Gems(5000));
        Assert.Empty(ArriveAndListOffers());
        JoinAlliance("Old Mill Watch");
        GoHome();
        for (var day = 0; day < 7; day++)
        {
            if (day > 0)
            {
                Leave();
                LetPass(days: 1);
                Assert.Single(ArriveAndListOffers());
            }
            BuyCalendarDay(calendar);
            // Where is evaluated step by step, so an offer further down the table that a purchase
            // has just opened is still bought on the same day.
            foreach (var offer in Timetable().Where(offer => GiftModel.Instance.GetGift(offer.sn) != null && !bought.Contains(offer.sn)))
                Buy(offer);
        }
        Assert.Empty(Timetable().Where(offer => Opens(offer, week)).Select(static offer => offer.sn).Except(bought));
    }

    static List<ConfSell> Timetable() => ConfSell.array.FindAll(static row => row.limitType == ByTimetable && row.position != 0);

    /// <summary>
    /// startTime counts hours from the beginning of the timetable, and timeTypeId the days after
    /// which it repeats, at least 7. With 216 and 14, 216 / 24 / 7 gives 1, which fits weeks 1 and
    /// 3, since both leave 1 when divided by 2.
    /// </summary>
    static bool Opens(ConfSell offer, int week) =>
        ConfSellTime.array.Exists(line => line.sellSn == offer.sn && int.Parse(line.startTime) / 24 / 7 == week % (line.timeTypeId / 7));

    /// <summary>Closes what pops up, and answers what of it was for sale.</summary>
    List<string> ArriveAndListOffers()
    {
        var offers = new List<string>();
        Arrive();
        // The first pause gives windows time to pop up; without it a home screen that is still
        // empty could end the loop at once.
        for (Wait(0.5f); !IsHome; Wait(0.2f))
        {
            // The first-pay gift isn't counted once the player has paid, since it is then no
            // longer for sale.
            if (
                Window is GiftWindow or Window_BattlePassOpenScript
                && !(Window is Window_FirstPayGift && GiftModel.Instance.alreadyFirstPay)
            )
                offers.Add(Window.GetType().Name);
            Back();
        }
        return offers;
    }

    void BuyCalendarDay(string calendar)
    {
        if (ActivityModel.Instance.todayCalendarGiftInfo!.buyedAmount > 0)
            return;
        OpenCalendar();
        See(calendar);
        BuyAsShown(Sees("GameButton_DiamondBuy") ? "GameButton_DiamondBuy" : "GameButton_Buy", "RewardBg");
    }

    void Buy(ConfSell offer)
    {
        bought.Add(offer.sn);
        OpenGift(offer);
        See("GameButton_Close");
        // The priority is the offer's place in a window that several offers share. Place 3 of a
        // chain is chosen by Page3/Background first; where offers stand side by side, the place
        // goes straight into the button's path. In the tower window, places above 5 have a button
        // of their own, so their arm stands before the general one.
        var place = offer.priority;
        (Target? Choice, Target Button, Target Goods) way = Window switch
        {
            Window_OptionalGift => ($"MenuItems/Item{place}", "RewardItems/GameButton", "RewardItems"),
            Window_NewYearsGift => (null, $"Gift{place}/GameButton", $"Gift{place}"),
            MultiOfferGiftWindow => (null, $"Items/Item{place}/GameButton", $"Items/Item{place}"),
            Window_BabylonTowerGift when place > 5 => (null, "GameButton_Confirm_Bottom", "Rect_Reward_Buttom"),
            Window_BabylonTowerGift => ($"Page{place}/Background", "GameButton_Confirm_Middle", "Rect_Reward"),
            ChainGiftWindow => ($"Page{place}/Background", "GameButton_Confirm", "Rect_Reward"),
            Window_AllianceGift => (null, "GameButton_Confirm", "Diamond1"),
            Window_HeroUltimateTrainGift => (null, "Image3/GameButton", "body"),
            PlainPackWindow or Window_ElementGift => (null, "GameButton_Confirm", Window.ViewRoot!),
            _ => (null, "GameButton_Ok", Window.ViewRoot!),
        };
        if (way.Choice != null)
            Tap(way.Choice);
        // && binds tighter than ||, so the newbie window is pictured at each purchase, but a
        // shared window at its third place alone.
        if (Window is Window_NewbieGift || place == 3 && Window is ChainGiftWindow or SeveralGiftsWindow)
            Picture($"{offer.sn}");
        BuyAsShown(way.Button, way.Goods);
    }
}
