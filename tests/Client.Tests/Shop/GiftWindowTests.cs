/*
 * Tests the gift windows' reports and how they redraw when offers shrink or vanish. The class is
 * its own activity, so analytics events come to Call, which boils them down to short words in
 * reports. Open sends a set of offers and opens the window of the first; the tests then click,
 * send updates and look at the cells. Windows are opened more than once on purpose, as leftovers
 * of the earlier content are what could go wrong.
 */
using System.Text.Json;
using msg;
using Orvex.Engine;
using Orvex.UI;

/// <summary>What the gift windows report, and what they do with offers that the shipped timetable never sends.</summary>
public sealed class GiftWindowTests : ShopTest, IActivity
{
    readonly List<string> reports = [];

    public GiftWindowTests()
    {
        GameConfigManager.EditedProject = Folders.Data;
        Activity.Current = this;
        SDKManager.Instance!.GetOs();
    }

    /// <summary>
    /// Argument 9 holds the event's name and argument 11 its details as JSON. A sale_shown event
    /// serves for both ends of a window: clickBuy 1 means bought, anything else closed. ToString
    /// lets clickBuy be a number or a text. Events with other names are left out.
    /// </summary>
    string? IActivity.Call(string method, params object[] arguments)
    {
        if (method != "SDKSendGameEvent")
            return null;
        var report = (string)arguments[9] switch
        {
            "shop_gems_chosen" => "entry",
            "sale_ordered" => "order",
            "sale_shown" => JsonDocument.Parse((string)arguments[11]).RootElement.GetProperty("clickBuy").ToString() == "1"
                ? "buy"
                : "close",
            _ => null,
        };
        if (report != null)
            reports.Add(report);
        return null;
    }

    /// <summary>The waiting window of an order takes the gift window's place, which some count as a closing.</summary>
    [Theory]
    [InlineData(10101, "GameButton_Ok", "entry order buy", "close")]
    [InlineData(30101, "GameButton_Ok", "entry order buy close", "close")]
    [InlineData(70301, "Image3/GameButton", "order buy", "")]
    [InlineData(30501, "GameButton_Confirm", "entry order buy", "close")]
    [InlineData(40101, "GameButton_Confirm", "order buy", "close")]
    [InlineData(12021, "GameButton_Confirm", "order buy", "close")]
    [InlineData(60101, "Items/Item1/GameButton", "order buy", "close")]
    [InlineData(60401, "Items/Item1/GameButton", "entry order buy", "close")]
    public void Analytics_hear_of_a_purchase_and_of_a_closing_as_each_window_counts_them(
        int sn,
        string price,
        string buying,
        string closing
    )
    {
        Click(Open(sn), price);
        Run();
        // Both sides are sorted, so the test fixes which reports come and how often, but not their
        // order.
        Assert.Equal(buying.Split(' ').Order(), reports.Order());
        Assert.Equal(sn, Assert.Single(Sent<CSRequestOrderId>()).productSn);

        // The closing is counted on a freshly opened window, so the reports of the purchase and of
        // opening have to be kept apart from it.
        reports.Clear();
        // The list must be emptied before this line and not after Open, because a report made by
        // opening would count as a failure too.
        Tap(Open(sn).FindChildComponent<GameButton>("GameButton_Close")!);
        Assert.Equal(closing, string.Join(' ', reports));
    }

    [Fact]
    public void A_slot_whose_offer_is_gone_is_hidden_and_a_smaller_pack_leaves_no_cell_of_the_last()
    {
        // The slots follow the offers: without 60103 the third is hidden while the second stays.
        var collection = Open(60101, 60102, 60103);
        Receive(new SCGiftUpdate { dels = [60103] });
        Assert.Equal((true, false), (Shows(collection, "Item2"), Shows(collection, "Item3")));

        var tales = Open(31201);
        Assert.Equal(5, Rows<AwardItemScript1>(tales).Count);
        var smaller = Gift(31201);
        // The drop sent along replaces the five cells with one for the single bonus; the 5
        // diamonds get no AwardItemScript1 cell.
        smaller.dropInfo = new()
        {
            diamond = 5,
            bonus =
            [
                new()
                {
                    type = BonusType.Item,
                    amountType = 601,
                    amount = 1,
                },
            ],
        };
        Receive(new SCGiftUpdate { mods = [smaller] });
        Assert.Single(Rows<AwardItemScript1>(tales));
    }

    [Fact]
    public void A_chain_that_has_lost_its_first_offer_marks_the_tab_of_the_one_it_shows()
    {
        // Without 12021, the window that is opened through 12022 orders 12023. The marker has to
        // sit under Page2 and not under the first tab.
        var chain = Open(12022, 12023);
        Assert.Equal("Page2", ((ChainGiftWindow)chain).selectEffectTf.Parent!.Name);
        Click(chain, "GameButton_Confirm");
        Assert.Equal(12023, Assert.Single(Sent<CSRequestOrderId>()).productSn);
    }

    [Fact]
    public void A_shorter_calendar_keeps_neither_the_days_nor_the_frame_of_the_one_before()
    {
        // Two grids with one and three days make four cells, and the grid of several days gets a
        // frame. The second calendar has single days, so two cells must be left and the frame must
        // be hidden.
        var window = ShowCalendar([1], [2, 3, 4]);
        Assert.Equal((4, 404), (Rows<ChristmasGiftItem>(window).Count, window.Bind<Transform>("CalendarFrameBg").Size.X));
        WindowManager.HideAllWindow();

        window = ShowCalendar([1], [2]);
        Assert.Equal((2, false), (Rows<ChristmasGiftItem>(window).Count, Shows(window, "CalendarFrameBg")));

        // Each list becomes one grid that is numbered by its first day, so a list must not be
        // empty. The first grid is today's and the others are still to come.
        static UIWindow ShowCalendar(params List<int>[] days)
        {
            var grids = days.Select(
                static (numbers, index) =>
                    new DDailyGrid
                    {
                        num = numbers[0],
                        gridNum = numbers,
                        status = (int)(index == 0 ? DayState.Today : DayState.Coming),
                        sn = 80111 + index,
                        dispearTime = Now + Hour,
                    }
            );
            ActivityModel.Instance.OnSCCalendarGiftInit(1, (int)ActivityType.ChristmasGift, Now + Hour, [.. grids]);
            return Show(WindowType.Window_ChristmasGift);
        }
    }

    /// <summary>
    /// The first offer decides which window opens, so it must have a row in ConfSell; the others
    /// are just in stock.
    /// </summary>
    static UIWindow Open(params int[] offers)
    {
        Receive(new SCGiftInit { giftInfos = [.. offers.Select(static sn => Gift(sn))] });
        MessageQueueManager.OpenGift(ConfSell.Get(offers[0])!);
        return Opened(WindowManager.CurrentWindow);
    }
}
