/// <summary>Where a profile is opened from, which decides how it is asked for.</summary>
public enum OpenRaidPlayerInfoType
{
    FromReadyToBattle,
    FromServerMsg,

    /// <summary>One of the alliance's lists; only here can officers act.</summary>
    FromAlliance,
    FromeMonthRace,
    FromeBabylonTower,
    FromMine,
}
