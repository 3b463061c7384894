public enum LevelType
{
    None,
    Normal,
    Elite,
    Boss,

    /// <summary>An outpost: it is taken from another player, and makes the watchtower gather more.</summary>
    Pvp,
}
