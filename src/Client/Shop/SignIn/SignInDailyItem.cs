/*
 * Shows one day of the sign-in as a row and lets the player ask for its gift. SetData must come
 * first, since it stores the day that the rest reads: it fills in the title and awards, and
 * UpdateState derives mask, button and text from the day's status and the seconds left. While an
 * open day still waits, isCountingDown makes the tick in Follow call UpdateState again.
 * SignInModel supplies the next day that DaysToGo counts from.
 */
using Orvex.Net;

/// <summary>A day of the sign-in: its gift, and the button that takes it or tells how long to wait.</summary>
public class SignInDailyItem : Follower
{
    const float GemScale = 1.2f;
    const float CountSize = 60;

    // The template sets these.
    public Text _txtTitle = null!;
    public Text _txtGot = null!;
    public Text _txtButtonState = null!;
    public GameButton _btnFetch = null!;
    public Transform _tranAwardParent = null!;
    public AwardItemScript1 _scriptAwardItem = null!;
    public SceneObject goMask = null!;

    readonly List<AwardItemScript1> cells = [];
    DSevenDailyInfo _data = null!;
    bool isCountingDown;

    public void SetData(DSevenDailyInfo day)
    {
        _data = day;
        _txtTitle.Content = TitleOf(day.sn);
        UpdateState();
        CanvasHelper.RefreshItemList(
            DropAwards.Of(DropHelper.GetDropInfo(day.droppId), 1),
            cells,
            _scriptAwardItem,
            _tranAwardParent,
            ShowAward
        );
    }

    /// <summary>Counted from today's gift, or from tomorrow's once that is taken.</summary>
    int DaysToGo
    {
        get
        {
            var next = SignInModel.Instance.GetNextDailyInfo();
            // The extra day is added when the next gift is itself still waiting. For day 5 with
            // day 3 ready now this gives 5 - 3 = 2, but with day 3 still counting down 5 - 3 + 1 =
            // 3.
            var isTomorrow = Countdown.SecondsUntil(next?.param ?? 0) > 0;
            return _data.sn - (next?.sn ?? 0) + (isTomorrow ? 1 : 0);
        }
    }

    /// <summary>
    /// The request carries no day number, and the handler reads nothing of this row, so it relies
    /// on UpdateState enabling the button only for an open day without a wait.
    /// </summary>
    protected override void OnCreate() => _btnFetch.onEnableClick.Add(static () => Net.Send(new CSObtainSevenDailyReward(), true));

    protected override void Follow(Subscriptions whileShown) => whileShown.Every(Countdown.Step, () =>
        {
            // When the wait reaches zero, UpdateState clears the flag and enables the button, and
            // later ticks do nothing until SetData brings another day.
            if (isCountingDown)
                UpdateState();
        });

    static string TitleOf(int day) =>
        day switch
        {
            1 => TextOf("signIn7_4"),
            2 => TextOf("signIn7_5"),
            3 => TextOf("signIn7_6"),
            4 => TextOf("signIn7_7"),
            5 => TextOf("signIn7_8"),
            6 => TextOf("signIn7_9"),
            _ => TextOf("signIn7_10"),
        };

    static void ShowAward(AwardItemScript1 cell, AwardItemInfo award)
    {
        var isGems = award is { Type: BonusType.Resource, Id: GameResourceID.GEM };
        cell.SetItemData(award.Type, award.Id, award.Num, isGems ? GemScale : 1, award.ShowType, false, CountSize);
    }

    void UpdateState()
    {
        var wait = Countdown.SecondsUntil(_data.param);
        var isOpen = _data.status == SignInDay.Open;
        isCountingDown = isOpen && wait > 0;
        goMask.SetActive(_data.status == SignInDay.Claimed);
        _txtGot.SceneObject.SetActive(_data.status == SignInDay.Claimed);
        // A claimed day has no button, while a later day shows a disabled one that tells the days
        // to go.
        _btnFetch.SceneObject.SetActive(isOpen || _data.status == SignInDay.Later);
        _btnFetch.SetButtonEnable(isOpen && !isCountingDown);
        if (isCountingDown)
            _txtButtonState.Content = TimeHelper.ToTimeText4((int)wait);
        else if (isOpen)
            _txtButtonState.Content = TextOf("signIn7_11");
        else
            _txtButtonState.Content = TextOf("signIn7_13", DaysToGo);
    }
}
