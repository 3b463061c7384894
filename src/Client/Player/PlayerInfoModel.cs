/// <summary>The server's clock, and what else comes with the login.</summary>
public partial class PlayerInfoModel : Singleton<PlayerInfoModel>
{
    public event Action? OnLogout;

    /// <summary>Server time in seconds when the clock was last set.</summary>
    public int LoginTimestamp { get; private set; }

    /// <summary>The push topics to subscribe to, separated by commas.</summary>
    public string newTopics { get; private set; } = "";

    /// <summary>The push topics to leave, separated by commas.</summary>
    public string cancelTopic { get; private set; } = "";

    /// <summary>Server time in seconds. Every countdown and expiry goes by it.</summary>
    public int CurrentTimestamp => ServerClock.Instance.Seconds;

    /// <summary>Server time in milliseconds.</summary>
    public long CurrentTimestampMiSecond => ServerClock.Instance.Milliseconds;

    /// <summary>Server time as local date.</summary>
    public DateTime ServerTime => TimeHelper.JavaLongTimeToDateTime(CurrentTimestampMiSecond);

    /// <summary>Sets the clock to a server time in milliseconds.</summary>
    public void LoadServerTime(long time)
    {
        ServerClock.Instance.Set(time);
        LoginTimestamp = CurrentTimestamp;
    }

    /// <summary>Seconds since the clock was last set.</summary>
    public int GetOnLineTime() => CurrentTimestamp - LoginTimestamp;

    public void Logout() => EventHelper.Instance.Do(OnLogout);

    public void NewTopics(string topics) => newTopics = topics;

    public void CancelTopics(string topics) => cancelTopic = topics;
}
