/// <summary>The seven days on each of which a new player may take a gift. The server says which of them is open.</summary>
public class SignInModel : Singleton<SignInModel>, IPlayerData
{
    const int Days = 7;
    /// <summary>
    /// The comparison is strict: having passed 10104 itself is not enough, while 10105 is.
    /// </summary>
    const int LastLevelWithout = 10104;

    List<DSevenDailyInfo>? _sevenDailyInfos;

    /// <summary>Null until the server has sent them.</summary>
    public List<DSevenDailyInfo>? SevenDailyInfos
    {
        get => _sevenDailyInfos;
        set
        {
            _sevenDailyInfos = value;
            UpdateRedDot();
        }
    }

    /// <summary>
    /// A null list fails the Count pattern, so this is false before the server's data arrives as
    /// well as after all seven gifts are claimed.
    /// </summary>
    public bool CanShow =>
        GetGotDailyInfos() is { Count: < Days }
        && ApplicationModel.Instance.OpenSignIn
        && WorldMapModel.Instance.PassNomalLevelIds.Exists(static level => level > LastLevelWithout);

    public bool CanSign => CanShow && GetCanFetchDailyInfo() != null;

    public void UpdateSevenDailyInfos(List<DSevenDailyInfo> changed)
    {
        // The assignment goes through the property, so a first update stores the new list and
        // notifies the red dot while it is still empty. The call at the end notifies again with
        // the days filled in.
        var days = SevenDailyInfos ??= [];
        foreach (var news in changed)
        {
            // Days are matched by sn and changed in place, so those missing from the message keep
            // their state and rows holding a day see its new values. An unknown day goes to the
            // end of the list.
            if (days.Find(known => known.sn == news.sn) is not { } day)
                days.Add(day = new() { sn = news.sn });
            day.droppId = news.droppId;
            day.param = news.param;
            day.status = news.status;
        }
        NotificationManager.Instance.Notify(ApplicationCMD.UPDATE_DAILY_INFO, changed);
        UpdateRedDot();
    }

    public DSevenDailyInfo? GetCanFetchDailyInfo() =>
        _sevenDailyInfos?.Find(static day => day.status == SignInDay.Open && Countdown.SecondsUntil(day.param) <= 0);

    public DSevenDailyInfo? GetCanFetchDailyInfoInOneDay() =>
        _sevenDailyInfos?.Find(static day => day.status == SignInDay.Open && Countdown.SecondsUntil(day.param) > 0);

    /// <summary>
    /// A gift that can be taken now goes before one that is still counting down. Null means that no
    /// day is open or that no data has come.
    /// </summary>
    public DSevenDailyInfo? GetNextDailyInfo() => GetCanFetchDailyInfo() ?? GetCanFetchDailyInfoInOneDay();

    public List<DSevenDailyInfo>? GetGotDailyInfos() => _sevenDailyInfos?.FindAll(static day => day.status == SignInDay.Claimed);

    public void UpdateRedDot() => NotificationManager.Instance.Notify(ApplicationCMD.UPDATE_DAILY_REDDOT);

    /// <summary>
    /// Writes the field and not the property, so clearing sends no red dot notification.
    /// </summary>
    void IPlayerData.ClearData() => _sevenDailyInfos = null;
}
