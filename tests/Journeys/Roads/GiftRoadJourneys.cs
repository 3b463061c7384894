extern alias servers;
using OrderState = servers::Kettlehelm.Servers.Game.OrderState;

namespace Kettlehelm.Journeys;

/// <summary>Every gift window as a player meets it, on his way up the levels and through the four weeks of the timetable.</summary>
public sealed class GiftRoadJourneys : Journey
{
    const int ByLevel = 1;
    const int ByTimetable = 2;
    const int MostPopUps = 3;

    /// <summary>The Monday on which a round of the timetable begins.</summary>
    internal static readonly DateTimeOffset FirstDay = new(2027, 2, 15, 9, 0, 0, TimeSpan.Zero);

    readonly HashSet<int> bought = [];

    static UIWindow Window => (UIWindow)WindowManager.GetWindow(WindowManager.CurrentWindow)!;

    [Journey(EndedBy = Interruption.Login | Interruption.Midnight)]
    public void Each_level_brings_its_pack_which_pops_up_has_an_icon_and_goes_when_it_is_bought()
    {
        Start();
        foreach (
            var pack in ConfSell.array.Where(static row => row.limitType == ByLevel).OrderBy(static row => int.Parse(row.value2)).ToList()
        )
        {
            // The pack that is there from the first day has only its icon.
            if (pack.value2 != "1")
            {
                Restart();
                Command(Gm.Level(int.Parse(pack.value2)));
                WaitUntil(() => GiftModel.Instance.GetGift(pack.sn) != null, "the pack has come");
                Tap("Button_World");
                Tap("Button_World");
                for (Wait(1); !Sees(pack.name); Wait(1))
                {
                    Assert.False(IsHome, $"{pack.name} has not popped up.");
                    Back();
                }
                GoHome();
            }
            Buy(ConfSell.Get(pack.sn)!);
            Assert.Null(GiftModel.Instance.GetGift(pack.sn));
        }
    }

    [Journey]
    public void However_many_offers_are_new_three_pop_up_and_no_more_come_after_a_lost_line()
    {
        Start();
        Leave();
        LetPass(days: 1);
        OnServers("he has grown meanwhile", static player => player.Human.level = 30);
        Assert.Equal(MostPopUps, ArriveAndCountOffers());
        LoseLine();
        RegainLine();
        Wait(10);
        Tap("Button_World");
        Tap("Button_World");
        Wait(1);
        Assert.True(IsHome);
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_night_road_pops_up_like_the_other_chains()
    {
        Beginning = FirstDay.AddDays(20);
        Start(Gm.Level(10));
        Leave();
        LetPass(days: 1);
        OnServers("he has paid, so the first-pay gift takes none of the three turns", static player =>
            player.Get<OrderState>().HasPaid = true
        );
        ArriveAt("Window_S3ChallengeGift");
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_first_week() => BuyEverything(week: 0, "Window_CalendarNewGift");

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_second_week() => BuyEverything(week: 1, "Window_CalendarGift");

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_third_week() => BuyEverything(week: 2, "Window_ChristmasGift");

    [Journey(EndedBy = Interruption.Midnight)]
    public void The_fourth_week() => BuyEverything(week: 3, "Window_AnniversaryGift");

    /// <summary>Comes once a day, and buys each offer of the timetable and each day of the calendar.</summary>
    void BuyEverything(int week, string calendar)
    {
        Beginning = FirstDay.AddDays(7 * week);
        Install(Gm.SkipTutorial, Gm.Level(10), Gm.Gems(5000));
        Assert.Equal(0, ArriveAndCountOffers());
        JoinAlliance("Old Mill Watch");
        GoHome();
        for (var day = 0; day < 7; day++)
        {
            if (day > 0)
            {
                Leave();
                LetPass(days: 1);
                Assert.InRange(ArriveAndCountOffers(), 1, MostPopUps);
            }
            BuyCalendarDay(calendar);
            foreach (var offer in Timetable().Where(offer => GiftModel.Instance.GetGift(offer.sn) != null && !bought.Contains(offer.sn)))
                Buy(offer);
        }
        Assert.Empty(Timetable().Where(offer => Opens(offer, week)).Select(static offer => offer.sn).Except(bought));
    }

    static List<ConfSell> Timetable() => ConfSell.array.FindAll(static row => row.limitType == ByTimetable && row.position != 0);

    static bool Opens(ConfSell offer, int week) =>
        ConfSellTime.array.Exists(line => line.sellSn == offer.sn && int.Parse(line.startTime) / 24 / 7 == week % (line.timeTypeId / 7));

    /// <summary>Closes what pops up, and answers how much of it was for sale.</summary>
    int ArriveAndCountOffers()
    {
        var offers = 0;
        Arrive();
        for (Wait(0.5f); !IsHome; Wait(0.2f))
        {
            if (
                Window is GiftWindow or Window_BattlePassOpenScript
                && !(Window is Window_FirstPayGift && GiftModel.Instance.alreadyFirstPay)
            )
                offers++;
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
        if (Window is Window_NewbieGift || place == 3 && Window is ChainGiftWindow or SeveralGiftsWindow)
            Picture($"{offer.sn}");
        BuyAsShown(way.Button, way.Goods);
    }
}
