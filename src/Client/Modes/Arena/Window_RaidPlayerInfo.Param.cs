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

public partial class Window_RaidPlayerInfo
{
    public struct Param
    {
        /// <summary>The player whose profile shows; in the mine war the battle's parameter.</summary>
        public long targetId;

        /// <summary>The team that he has raced with.</summary>
        public int teamId;
        public bool isRobot;
        public OpenRaidPlayerInfoType OpenRaidPlayerInfoType;

        /// <summary>The mine war's kind of battle.</summary>
        public int pvpBattleType;
    }

    /// <summary>For an opener that stays open below it. Others go through <see cref="WindowMemoryManager"/>.</summary>
    public static void Open(Param param)
    {
        WindowMemoryManager.Forget(WindowType.WINDOW_PLAYERINFO);
        WindowManager.ShowWindow(WindowType.WINDOW_PLAYERINFO, param);
    }
}
