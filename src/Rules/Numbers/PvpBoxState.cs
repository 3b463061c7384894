public enum PvpBoxState
{
    None,
    Filling,
    Full,

    /// <summary>It was opened, and the next one is not there yet.</summary>
    Waiting,
}
