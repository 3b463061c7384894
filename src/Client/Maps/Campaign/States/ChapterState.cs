public enum ChapterState
{
    None,
    Lock,
    Unlock,
    Pass,

    /// <summary>Its date has not come yet.</summary>
    NotOpen,
}
