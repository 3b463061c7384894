using Orvex.Net;

/// <summary>
/// Tells the server of rewarded videos. One that was watched to its end stays noted in the settings until the server has answered
/// its claim, also over the end of the program.
/// </summary>
public class AdNetManager : Singleton<AdNetManager>
{
    /// <summary>0 while a watched video hasn't been paid.</summary>
    public const string PaidSetting = "HasGetRewardVideo";
    public const string TypeSetting = "CurrentRewardVideoType";

    const string MineTeamSetting = "CurrentMineVideoTeam";
    const int VideoSource = 1;

    /// <summary>What the last video that was begun is for.</summary>
    public AdType CurrentAdType { get; set; } = AdType.WatchTower;

    /// <summary>Asks the server whether the player may watch; its answer starts the video.</summary>
    public void WatchAdverRewardStart(AdType type)
    {
        CurrentAdType = type;
        if (type == AdType.AdTower)
            Net.Send(new CSWatchVideoAdverStart(), true);
        else
            Net.Send(new CSWatchAdverRewardStart { adType = (int)type }, false);
        LogHub.Info($"WatchAdverRewardStart type==={type}");
    }

    /// <summary>Notes that a video was watched to its end.</summary>
    public void ReadyGetReward()
    {
        SettingsStore.SetInt(PaidSetting, 0);
        SettingsStore.SetInt(TypeSetting, (int)CurrentAdType);
        if (CurrentAdType == AdType.MineWar)
            SettingsStore.SetInt(MineTeamSetting, MineBattleModel.Instance.currentJoinBattleTeamId);
    }

    /// <summary>Claims what a watched video has earned, if that is still open.</summary>
    public void GetAdReward()
    {
        if (SettingsStore.GetInt(PaidSetting, 1) != 0)
            return;
        var type = SettingsStore.GetInt(TypeSetting);
        Net.Send(
            (AdType)type switch
            {
                AdType.AdTower => new CSWatchVideoAdver { videoSource = VideoSource },
                AdType.MineWar => new CSWatchVideoComplete
                {
                    teamId = SettingsStore.GetInt(MineTeamSetting, (int)TeamType.MineWarFirstTeam),
                    videoSource = VideoSource,
                },
                _ => new CSWatchAdverReward { adType = type, videoSource = VideoSource },
            },
            true
        );
    }

    /// <summary>The server has answered the claim.</summary>
    public static void SetPaid()
    {
        SettingsStore.SetInt(PaidSetting, 1);
    }
}
