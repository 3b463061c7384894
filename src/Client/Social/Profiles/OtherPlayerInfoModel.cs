/// <summary>The profile that was fetched last. Times are the server's milliseconds.</summary>
public class OtherPlayerInfoModel : Singleton<OtherPlayerInfoModel>, IPlayerData
{
    /// <summary>Null until one has come.</summary>
    public DPlayerInfo? Profile { get; private set; }

    /// <summary>-1 when the server doesn't tell.</summary>
    public long lastActiveTime => Profile is { lastActiveTimeSpecified: true } ? Profile.lastActiveTime : -1;

    /// <summary>By position, with null for an empty slot.</summary>
    public List<HeroData?> teamHeros { get; private set; } = [];

    public int teamPower { get; private set; }

    public int teamCost { get; private set; }

    public void OnSCGetPlayerInfo(SCGetPlayerInfo message) => SetPlayerInfo(message.result);

    public void OnSCGetPlayerInfo(SCMineDetailView message)
    {
        if (!message.result)
            LogHub.Info($"SCMineDetailView get player info null----{message.errorCode}");
        SetPlayerInfo(message.result ? message.opponentInfo : null);
    }

    /// <summary>Without a record the profile before stays, and whoever waits hears that none comes.</summary>
    public void SetPlayerInfo(DPlayerInfo? info)
    {
        if (info == null)
        {
            LogHub.Info("get player info null----------------");
            NotificationManager.Instance.Notify(ApplicationCMD.GetOtherPlayerInfoFailed);
            return;
        }
        Profile = info;
        teamHeros = MatchTeam.Slots(info.heros);
        teamPower = MatchTeam.Power(info.heros);
        teamCost = teamHeros.Sum(static hero => hero?.TeamCost ?? 0);
        NotificationManager.Instance.Notify(ApplicationCMD.GetOtherPlayerInfo);
    }

    public void ClearData() => Clear();
}
