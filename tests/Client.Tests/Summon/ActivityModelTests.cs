/*
 * Tests ActivityModel without windows: server records go straight to its handlers and the results
 * are read from its members. The calendar gift comes first, then the tarot. The constructor
 * empties the shared model and sets the clock to Noon. Several tests call ClearData and log in
 * again to play a restart, after which only what was stored can come back.
 */
using msg;
using Orvex.Engine;
using static ActivityModel;

public sealed class ActivityModelTests : ShippedContentTest
{
    /// <summary>
    /// Both are in seconds and are multiplied by 1000 for the server's milliseconds. Midnight is
    /// twelve hours after Noon.
    /// </summary>
    const long Noon = 1_000_000;
    const long Midnight = Noon + 43_200;

    public ActivityModelTests()
    {
        Model.ClearData();
        PlayerInfoModel.Instance.LoadServerTime(Noon * 1000);
    }

    static ActivityModel Model => ActivityModel.Instance;

    [Fact]
    public void The_calendar_follows_its_cells()
    {
        Model.OnSCCalendarGiftInit(5, 1003, 99, [new() { num = 1, status = 2 }, new() { num = 2, status = 1 }]);
        // Cell 9 is not in the calendar, so its update must be ignored and the list keeps two
        // cells.
        Model.OnSCCalendarGiftUpdate([new() { num = 1, status = 4 }, new() { num = 2, status = 3 }, new() { num = 9, status = 2 }]);
        Assert.Equal([4, 3], Model.calendarGiftList.Select(grid => grid.status));
        Assert.Equal((2, GiftType.CalendarGift), (Model.todayCalendarGiftInfo!.num, Model.GetActivityGiftType()));

        Model.OnSCActivityClose(5);
        Assert.Equal(0, Model.calendarGiftEndTime);
    }

    /// <summary>
    /// Without chosen cards the state is None even if isStart is 1. With a choice, isStart decides
    /// between Select and Start. Flipping is refused only in a started round without keys.
    /// </summary>
    [Theory]
    [InlineData(new int[0], 1, 0, TarotState.None, true)]
    [InlineData(new[] { 4 }, 0, 0, TarotState.Select, true)]
    [InlineData(new[] { 4 }, 1, 0, TarotState.Start, false)]
    [InlineData(new[] { 4 }, 1, 1, TarotState.Start, true)]
    public void The_record_gives_the_tarots_state(int[] chosen, int isStart, int keys, TarotState state, bool canFlip)
    {
        Model.SCActivityTarotUpdate(
            new()
            {
                tarot = new()
                {
                    selectSns = [.. chosen],
                    isStart = isStart,
                    gainKeys = keys,
                },
            }
        );
        Assert.Equal((state, canFlip), (Model.tarotState, Model.TarotCanFlop()));
    }

    /// <summary>
    /// The pause is in milliseconds, and 500 left already counts as over while 1000 does not. LogIn
    /// sets a flopCount of 2, so two adverts watched leave none.
    /// </summary>
    [Theory]
    [InlineData(0, 500, true)]
    [InlineData(0, 1000, false)]
    [InlineData(2, 0, false)]
    public void An_advert_needs_its_pause_and_one_left(int watched, int pauseLeft, bool canWatch)
    {
        LogIn();
        Model.SCActivityTarotUpdate(
            new()
            {
                tarot = new() { broadCount = watched },
                adCdTime = Noon * 1000 + pauseLeft,
            }
        );
        // Carries no adCdTime. The pause from the update before must stay, or the row with 1000
        // would allow an advert.
        Model.SCActivityTarotUpdate(new() { tarot = new() { broadCount = watched } });
        Assert.Equal(canWatch, Model.TarotCanAd());
    }

    /// <summary>
    /// The choice was made for tarot 1. It is still there when the new day ends at Noon + 86,400;
    /// one second later it is dropped and the cards last handed in, here 8, take its place. Another
    /// tarot drops it as well.
    /// </summary>
    [Theory]
    [InlineData(1, Noon + 86_400, new int[0], new[] { 5, 7 })]
    [InlineData(1, Midnight, new[] { 8 }, new[] { 5, 7 })]
    [InlineData(1, Noon + 86_401, new[] { 8 }, new[] { 8 })]
    [InlineData(2, Midnight, new int[0], new int[0])]
    public void A_begun_choice_survives_a_restart_within_its_day(int tarot, long dayEnd, int[] lastHandedIn, int[] marked)
    {
        LogIn();
        // A first argument of 1 marks a reward and 0 unmarks it. The second 5 is not added again,
        // and without 6 the list is 5, 7.
        foreach (var reward in new[] { 5, 6, 5, 7 })
            Model.SetSelectRewardList(1, reward);
        Model.SetSelectRewardList(0, 6);

        Model.ClearData();
        LogIn(tarot, dayEnd, lastHandedIn);

        Assert.Equal(marked, Model.GetSelectRewardList());
    }

    [Fact]
    public void A_damaged_choice_is_read_piece_by_piece()
    {
        // Written past the model, straight to the player's stored setting. "x" is no number and
        // the second 5 is a repeat, so both are skipped.
        SettingsStore.SetText($"TarotSelectReward_{PlayerModel.Instance.ID}", "5,x,5,7");
        Assert.Equal([5, 7], Model.GetSelectRewardList());
    }

    [Fact]
    public void Gems_fly_once_a_day()
    {
        LogIn();
        Model.SetLastPlayAnimDiamond(30);
        Assert.Equal(30, Model.GetLastPlayAnimDiamond());
        // The day now ends 24 hours later, so the stored 30 belongs to a past day and reads as 0.
        LogIn(dayEnd: Midnight + 86_400);
        Assert.Equal(0, Model.GetLastPlayAnimDiamond());
    }

    [Fact]
    public void Cards_that_have_changed_places_stay_there_for_their_day()
    {
        Deal(Midnight);
        // The arguments are places, not cards: swapping 1 and 3 turns 1 2 3 into 3 2 1, and
        // swapping 3 and 2 then gives 3 1 2.
        Model.ChangeTarotSeats(1, 3);
        Model.ChangeTarotSeats(3, 2);
        Model.ClearData();
        Deal(Midnight);
        Assert.Equal([3, 1, 2], Model.GetTarotSeats());
        // The same cards under a later day end are a new deal, so they lie in their first order
        // again.
        Deal(Midnight + 86_400);
        Assert.Equal([1, 2, 3], Model.GetTarotSeats());

        static void Deal(long dayEnd) =>
            Model.SCActivityTarotUpdate(
                new()
                {
                    tarot = new() { dayEndTime = dayEnd * 1000, selectSns = [5, 6, 7] },
                }
            );
    }

    /// <summary>
    /// The defaults describe the same tarot on the same day, so a test passes only what has changed
    /// since the last login. dayEnd is in seconds.
    /// </summary>
    static void LogIn(int tarot = 1, long dayEnd = Midnight, int[]? lastHandedIn = null) =>
        Model.SCActivityTarotInit(
            new()
            {
                tarotConf = new() { sn = tarot, flopConf = [new DActiveFlopConf { flopType = 1, flopCount = 2 }] },
                tarot = new() { dayEndTime = dayEnd * 1000 },
                selectSns = [.. lastHandedIn ?? []],
            }
        );
}
