/// <summary>A season is a map: its number is the map's id.</summary>
public enum Season
{
    S1 = 1,
    S2,
    S3,
}

public enum LevelState
{
    None,
    Lock,
    Unlock,
    Pass,
}

public enum LevelMode
{
    None,
    Nomal,
    Hard,
}

public enum LevelType
{
    None,
    Normal,
    Elite,
    Boss,

    /// <summary>An outpost: it is taken from another player, and makes the watchtower gather more.</summary>
    Pvp,
}

public enum ChapterState
{
    None,
    Lock,
    Unlock,
    Pass,

    /// <summary>Its date has not come yet.</summary>
    NotOpen,
}

public enum ChapterBoxState
{
    None,
    Lock,
    Unlock,
    Receive,
}
